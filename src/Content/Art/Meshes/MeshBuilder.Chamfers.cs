namespace Grimhold.Content.Art;

/// <summary>
/// Boxes whose edges are cut off with one flat strip. The light still bends around it, so a narrow one passes for a
/// rounding, at less than half the triangles.
/// </summary>
public sealed partial class MeshBuilder
{
    /// <summary>The bevel in metres beyond which the outline would give the flat strip away.</summary>
    private const float WidestChamfer = 0.11f;

    /// <summary>A flat cut takes more away than a rounding of the same radius.</summary>
    private const float ChamferPerBevel = 0.8f;

    /// <summary>
    /// A corner's number has one bit for each axis, set at the upper end. It has a vertex on each of its three faces.
    /// </summary>
    private void AddChamferedBox(RoundedBox box)
    {
        var first = _vertices.Count;
        for (var corner = 0; corner < 8; corner++) AddChamferedCorner(box, corner);

        for (var axis = 0; axis < 3; axis++)
        {
            var (across, along) = ((axis + 1) % 3, (axis + 2) % 3);
            var (a, b, c, d) = (0, 1 << across, 1 << across | 1 << along, 1 << along);
            var far = 1 << axis;

            AddSide(axis, far | a, far | b, far | c, far | d);
            if (axis != UpAxis || box.HasUnderside) AddSide(axis, d, c, b, a);

            AddEdge(a, far | a, across, along);
            AddEdge(b, far | b, along, across);
            AddEdge(c, far | c, across, along);
            AddEdge(d, far | d, along, across);
        }

        for (var corner = 0; corner < 8; corner++)
        {
            var (second, third) = int.IsOddInteger(int.PopCount(corner)) ? (1, 2) : (2, 1);
            if (IsCut(corner)) AddTriangle(_shape, Vertex(corner, 0), Vertex(corner, second), Vertex(corner, third));
        }

        int Vertex(int corner, int face) => first + corner * 3 + face;

        bool IsCut(int corner) => box.HasUnderside || (corner >> UpAxis & 1) == 1;

        void AddSide(int face, int a, int b, int c, int d) =>
            AddQuad(_shape, Vertex(a, face), Vertex(b, face), Vertex(c, face), Vertex(d, face));

        void AddEdge(int start, int end, int from, int to)
        {
            if (IsCut(end)) AddQuad(_shape, Vertex(start, from), Vertex(start, to), Vertex(end, to), Vertex(end, from));
        }
    }

    private void AddChamferedCorner(RoundedBox box, int corner)
    {
        var side = new Vector3(corner & 1, corner >> 1 & 1, corner >> 2) * 2 - Vector3.One;
        var inner = side * (box.Half - new Vector3(box.Bevel * ChamferPerBevel));
        if (side.Y < 0 && !box.HasUnderside) inner.Y = -box.Half.Y;

        foreach (var axis in (ReadOnlySpan<Vector3>)[Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ])
        {
            var faceNormal = side * axis;
            var point = inner * (Vector3.One - axis) + faceNormal * box.Half;

            // The point lies on a flat face, where the box is the same with sharp edges.
            var (position, normal, height) = (box with { Bevel = 0 }).Surface(point, faceNormal);
            AddVertex(position, normal, height);
        }
    }
}
