namespace Grimhold.Base;

// The object that is measured is never moved: the pose says where it is assumed to stand.
public static partial class GridUtility
{
    private const float LeastExtentsSquared = 0.001f;

    public static GridSelectionFilter CalculateObjectMeshFilter(
        this IGrid grid, SceneObject target, TransformData pose, uint mask) =>
        grid.CalculateObjectFilter(pose, target.CalculateMeshBoundData(mask));

    /// <summary>Triggers do not count.</summary>
    public static GridSelectionFilter CalculateObjectColliderFilter(
        this IGrid grid, SceneObject target, TransformData pose, uint mask) =>
        grid.CalculateObjectFilter(pose, target.CalculateColliderBoundData(mask));

    /// <summary>The tiles that a box touches, seen from above. The gaps between tiles belong to none.</summary>
    public static GridSelectionFilter CalculateObjectFilter(
        this IGrid grid, TransformData pose, LocalBoundData localBounds)
    {
        if (localBounds.Extents.LengthSquared() <= LeastExtentsSquared) return GridSelectionFilter.Empty;

        var corners = CornersOf(localBounds).Select(corner => pose.TransformPoint(corner, useScale: true)).ToList();
        var tiles = corners.ConvertAll(corner => grid.GetCoordinateForPosition(corner));
        var hull = ComputeConvexHull(corners.ConvertAll(corner => grid.ToLocal(corner).AsVector2())).ToArray();
        var origin = grid.GetCoordinateForPosition(pose.position);
        var (firstRow, lastRow) = (tiles.Min(tile => tile.x), tiles.Max(tile => tile.x));
        var (firstColumn, lastColumn) = (tiles.Min(tile => tile.y), tiles.Max(tile => tile.y));

        var offsets = new List<GridCoordinate>();
        Span<Vector2> outline = stackalloc Vector2[MostSides];
        for (var row = firstRow; row <= lastRow; row++)
        {
            for (var col = firstColumn; col <= lastColumn; col++)
            {
                if (MathExtensions.IsIntersecting(outline, grid.GetCornersLocal(row, col, outline), hull, hull.Length))
                    offsets.Add(new GridCoordinate(row, col) - origin);
            }
        }

        return new GridSelectionFilter(offsets);
    }

    /// <summary>The convex hull of the points, clockwise from the leftmost.</summary>
    public static List<Vector2> ComputeConvexHull(List<Vector2> points)
    {
        if (points.Count < 2) return points;

        var sorted = points.OrderBy(point => point.X).ThenBy(point => point.Y).ToList();
        return [.. HalfHull(sorted), .. HalfHull(Enumerable.Reverse(sorted))];
    }

    /// <summary>One half of the hull: the points at which the chain turns right, without the last one.</summary>
    private static List<Vector2> HalfHull(IEnumerable<Vector2> points)
    {
        var chain = new List<Vector2>();
        foreach (var point in points)
        {
            while (chain is [.., var before, var last] && Vector2.Cross(last - before, point - last) >= 0)
                chain.RemoveAt(chain.Count - 1);

            chain.Add(point);
        }

        return chain[..^1];
    }

    private static IEnumerable<Vector3> CornersOf(LocalBoundData box) =>
        from x in new[] { -1, 1 }
        from y in new[] { -1, 1 }
        from z in new[] { -1, 1 }
        select box.Center + box.Extents * new Vector3(x, y, z);
}
