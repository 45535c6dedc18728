namespace Grimhold.Engine;

/// <summary>A vertex of a canvas shape: its position, its pixel in the atlas, and its colour.</summary>
public readonly record struct CanvasVertex(Vector2 Position, Vector2 Source, Color Color)
{
    /// <summary>Clips a convex polygon to a box, and returns its new vertex count: at most four more.</summary>
    internal static int Cut(Span<CanvasVertex> shape, int count, Box2 box)
    {
        Span<CanvasVertex> other = stackalloc CanvasVertex[shape.Length];

        for (var axis = 0; axis < 2; axis++)
        {
            count = Cut(shape[..count], other, axis, box.Min[axis], keptSide: 1);
            count = Cut(other[..count], shape, axis, box.Max[axis], keptSide: -1);
        }

        return count;
    }

    private static int Cut(ReadOnlySpan<CanvasVertex> shape, Span<CanvasVertex> rest, int axis, float at, int keptSide)
    {
        var count = 0;

        for (var i = 0; i < shape.Length; i++)
        {
            var (from, to) = (shape[i], shape[(i + 1) % shape.Length]);
            var (depth, nextDepth) = ((from.Position[axis] - at) * keptSide, (to.Position[axis] - at) * keptSide);

            if (depth >= 0) rest[count++] = from;
            if (depth * nextDepth < 0) rest[count++] = Lerp(from, to, depth / (depth - nextDepth));
        }

        return count;
    }

    private static CanvasVertex Lerp(in CanvasVertex from, in CanvasVertex to, float share) => new(
        Vector2.Lerp(from.Position, to.Position, share),
        Vector2.Lerp(from.Source, to.Source, share),
        Color.Lerp(from.Color, to.Color, share));
}
