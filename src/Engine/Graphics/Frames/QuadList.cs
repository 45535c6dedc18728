namespace Grimhold.Engine;

/// <summary>
/// Flat pictures of one frame in the order in which they are drawn: letters, icons, panels, particles,
/// marks on the floor. All of them come from one atlas, so the whole list is one draw call.
/// </summary>
public sealed class QuadList
{
    private const int CornersPerQuad = 4;

    private QuadVertex[] _corners = new QuadVertex[1024 * CornersPerQuad];

    public int Count { get; private set; }

    public ReadOnlySpan<QuadVertex> Corners => _corners.AsSpan(0, Count * CornersPerQuad);

    public void Clear() => Count = 0;

    /// <summary>
    /// Adds a picture that stands freely in the scene. The two directions lead from its centre to its edges.
    /// </summary>
    public void Add(Vector3 centre, Vector3 toRight, Vector3 toTop, AtlasRegion region, PackedColor color) =>
        Add(centre, toRight, toTop, region.Area, color, color);

    /// <summary>The same for any part of the atlas, with a colour that may change from top to bottom.</summary>
    public void Add(
        Vector3 centre, Vector3 toRight, Vector3 toTop, PixelArea source, PackedColor top, PackedColor bottom)
    {
        if (source.Width <= 0) return;

        var (left, right) = (Steps(source.X), Steps(source.Right));
        var (upper, lower) = (Steps(source.Y), Steps(source.Bottom));

        var corners = Next();
        corners[0] = new(centre - toRight + toTop, left, upper, top);
        corners[1] = new(centre - toRight - toTop, left, lower, bottom);
        corners[2] = new(centre + toRight - toTop, right, lower, bottom);
        corners[3] = new(centre + toRight + toTop, right, upper, top);
    }

    /// <summary>Adds a slice of a picture. Its two edges are given in turns, clockwise from the top.</summary>
    public void AddSector(
        Vector3 centre, Vector3 toRight, Vector3 toTop, PixelArea source, PackedColor color, float from, float to)
    {
        const float eighth = 0.125f;
        if (source.Width <= 0) return;

        var middle = Corner(Vector2.Zero);

        // Cut at every eighth of a turn, each piece ends on one straight edge of the picture.
        while (from < to)
        {
            var next = MathF.Min(to, (MathF.Floor(from / eighth) + 1) * eighth);
            Add(middle, Corner(OnEdge(from)), Corner(OnEdge(next)), middle);
            from = next;
        }

        QuadVertex Corner(Vector2 place) => QuadVertex.At(
            centre + toRight * place.X + toTop * place.Y,
            new Vector2(source.CentreX + place.X * source.Width / 2, source.CentreY - place.Y * source.Height / 2),
            color);

        static Vector2 OnEdge(float turn)
        {
            var (x, y) = MathF.SinCos(turn * MathF.Tau);
            return new Vector2(x, y) / MathF.Max(MathF.Abs(x), MathF.Abs(y));
        }
    }

    /// <summary>Adds any four corners, listed around the edge. Two may fall together to make a triangle.</summary>
    public void Add(in QuadVertex a, in QuadVertex b, in QuadVertex c, in QuadVertex d)
    {
        var corners = Next();
        (corners[0], corners[1], corners[2], corners[3]) = (a, b, c, d);
    }

    private static ushort Steps(float pixels) => (ushort)(pixels * QuadVertex.StepsPerPixel);

    private Span<QuadVertex> Next()
    {
        var start = Count * CornersPerQuad;
        if (start == _corners.Length) Array.Resize(ref _corners, _corners.Length * 2);

        Count++;
        return _corners.AsSpan(start, CornersPerQuad);
    }
}
