namespace Grimhold.Content.Art;

/// <summary>Boxes: most of the world is made of them.</summary>
public sealed partial class MeshBuilder
{
    private const int UpAxis = 1;

    private static readonly Vector3[] Axes = [Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ];

    /// <summary>A box with round edges, centred on its place.</summary>
    /// <param name="bevel">Radius of the edges.</param>
    /// <param name="top">Factor for the width at the upper end, and for the depth unless that has its own.</param>
    /// <param name="bottom">The same for the lower end.</param>
    /// <param name="smooth">Gives the edges more vertices, for faces and other things that draw the eye.</param>
    public MeshBuilder Box(
        float width,
        float height,
        float depth,
        float bevel = 0.04f,
        float top = 1,
        float bottom = 1,
        float? topDepth = null,
        float? bottomDepth = null,
        bool smooth = false)
    {
        if (IsTooSmallToShow(width, depth)) return this;

        var half = new Vector3(width, height, depth) / 2;
        bevel = MathF.Min(bevel, MathF.Min(half.X, MathF.Min(half.Y, half.Z)) * 0.99f);

        var upperScale = new Vector3(top, 1, topDepth ?? top);
        var lowerScale = new Vector3(bottom, 1, bottomDepth ?? bottom);
        var lines = GridLines(MathF.Min(width, MathF.Min(height, depth)), bevel, smooth);
        var isRound = lines.Length > 2;
        var hasUnderside = detail == MeshDetail.Full || _pose.M22 <= 0.5f;

        var box = new RoundedBox(half, isRound ? bevel : 0, lowerScale, upperScale, hasUnderside);
        if (isRound && detail == MeshDetail.Standard && bevel <= WidestChamfer) AddChamferedBox(box);
        else AddBox(box, lines);

        if (ThrowsShadow)
        {
            var size = (lowerScale + upperScale) * half - new Vector3(bevel * 0.3f);
            AddShadowBox(size.X, height, size.Z);
        }

        return this;
    }

    private bool IsTooSmallToShow(float width, float depth) =>
        detail == MeshDetail.Plain && _isOrnament && !_isTinted && _glow == 0 && MathF.Max(width, depth) < 0.13f;

    /// <summary>
    /// Where the corners lie along an edge: ±1 is where its rounding begins, ±2 is the outermost point.
    /// Sharp edges need their two ends only.
    /// </summary>
    private float[] GridLines(float smallestSize, float bevel, bool smooth)
    {
        if (detail == MeshDetail.Full) return smooth ? [-2, -1.42f, -1, 1, 1.42f, 2] : [-2, -1, 1, 2];

        var isSharp = detail == MeshDetail.Plain || smallestSize < 0.1f || bevel < 0.035f;
        return isSharp ? [-2, 2] : [-2, -1, 1, 2];
    }

    private void AddBox(RoundedBox box, float[] lines)
    {
        // Without an underside there is no lower rounding: the sides run straight to the ground.
        float[] upright = box.HasUnderside || lines.Length == 2 ? lines : [-2, 1, 2];

        for (var axis = 0; axis < 3; axis++)
        {
            var (across, along) = ((axis + 1) % 3, (axis + 2) % 3);
            var linesAcross = across == UpAxis ? upright : lines;
            var linesAlong = along == UpAxis ? upright : lines;

            AddFace(box, axis, side: 1, linesAcross, linesAlong);
            if (axis != UpAxis || box.HasUnderside) AddFace(box, axis, side: -1, linesAcross, linesAlong);
        }
    }

    private void AddFace(RoundedBox box, int axis, int side, float[] linesAcross, float[] linesAlong)
    {
        // Sums of axes, not writes by index: the runtime's optimiser gets those wrong here, and boxes vanish.
        var (normal, across, along) = (Axes[axis] * side, Axes[(axis + 1) % 3], Axes[(axis + 2) % 3]);
        var first = _vertices.Count;

        for (var j = 0; j < linesAlong.Length; j++)
        {
            for (var i = 0; i < linesAcross.Length; i++)
            {
                // The opposite face is walked backwards, so that it looks the other way.
                var lineAlong = side > 0 ? linesAlong[j] : linesAlong[^(j + 1)];

                var point = normal * box.Half
                    + across * PlaceOnEdge(linesAcross[i], Vector3.Dot(box.Half, across), box.Bevel)
                    + along * PlaceOnEdge(lineAlong, Vector3.Dot(box.Half, along), box.Bevel);

                var (position, surfaceNormal, height) = box.Surface(point, normal);
                AddVertex(position, surfaceNormal, height);
            }
        }

        AddGrid(_shape, first, columns: linesAcross.Length, rows: linesAlong.Length);
    }

    private static float PlaceOnEdge(float line, float half, float bevel) =>
        MathF.Sign(line) * (half - bevel + bevel * (MathF.Abs(line) - 1));

    /// <summary>A plain box that only casts a shadow. It has no underside either: ten triangles.</summary>
    private void AddShadowBox(float width, float height, float depth)
    {
        var first = _vertices.Count;

        for (var corner = 0; corner < 8; corner++)
        {
            var x = (corner & 1) == 0 ? -width : width;
            var y = (corner & 2) == 0 ? -height : height;
            var z = (corner & 4) == 0 ? -depth : depth;
            AddVertex(new Vector3(x, y, z) / 2, Vector3.UnitY);
        }

        AddQuad(_shadow, first + 1, first + 3, first + 7, first + 5);
        AddQuad(_shadow, first, first + 4, first + 6, first + 2);
        AddQuad(_shadow, first + 2, first + 6, first + 7, first + 3);
        AddQuad(_shadow, first + 4, first + 5, first + 7, first + 6);
        AddQuad(_shadow, first, first + 2, first + 3, first + 1);
    }
}
