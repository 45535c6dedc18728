/*
 * Tells whether tiles are connected, and by which path, stepping only onto available tiles inside
 * the grid. HasPath and FindPath share Search, an A* search whose nodes link back to their
 * parents. HasAnyPath is a flood fill over many starts and goals that yields no path. A
 * destination must itself be available, unless it is the start.
 */
namespace Grimhold.Base;

/// <summary>
/// Finds paths on a grid. The availability has one entry for each tile, by flat index; a start tile's own entry is not
/// looked at.
/// </summary>
public static class GridPathfindingUtility
{
    /// <summary>
    /// Tiles are numbered row by row: column 2 of row 3, with 5 columns, gives 2 + 3 * 5 = 17.
    /// </summary>
    public static int GetIndex(int column, int row, int totalColumns) => column + row * totalColumns;

    public static bool HasPath(
        IGrid grid, GridCoordinate start, GridCoordinate destination, ReadOnlySpan<bool> tileAvailability) =>
        Search(grid, start, destination, tileAvailability) is not null;

    /// <summary>
    /// Fills the list with a shortest path, both ends included. If there is none, the list is unchanged.
    /// </summary>
    public static bool FindPath(
        IGrid grid, GridCoordinate start, GridCoordinate destination, ReadOnlySpan<bool> tileAvailability,
        List<GridCoordinate> pathBuffer)
    {
        if (Search(grid, start, destination, tileAvailability) is not { } end) return false;

        pathBuffer.Clear();
        // Parents lead from the destination back to the start, hence the reversal below. If both
        // are the same tile, the list holds just that one.
        for (var node = end; node is not null; node = node.ParentNode) pathBuffer.Add(node.Coordinate);
        pathBuffer.Reverse();
        return true;
    }

    /// <summary>Whether a path leads from any of the starts to any of the goals. It allocates nothing.</summary>
    public static bool HasAnyPath(
        IGrid grid, ReadOnlySpan<GridCoordinate> starts, ReadOnlySpan<GridCoordinate> goals,
        ReadOnlySpan<bool> tileAvailability)
    {
        Span<bool> reached = stackalloc bool[grid.Length];
        // Room for the starts plus one entry per tile. Starts are not marked as reached, so one
        // may be pushed again as a neighbour, but the marks let no tile be pushed twice by the
        // loop.
        Span<GridCoordinate> open = stackalloc GridCoordinate[grid.Length + starts.Length];
        Span<GridCoordinate> neighbors = stackalloc GridCoordinate[GridUtility.MostSides];
        starts.CopyTo(open);

        for (var count = starts.Length; count > 0;)
        {
            var tile = open[--count];
            // Tested before availability, so a start that is also a goal succeeds even on an
            // unavailable tile.
            if (goals.Contains(tile)) return true;

            foreach (var next in neighbors[..grid.GetNeighbors(tile, neighbors)])
            {
                if (!grid.TryGetIndex(next, out var index) || !tileAvailability[index] || reached[index]) continue;

                reached[index] = true;
                open[count++] = next;
            }
        }

        return false;
    }

    private static GridNode? Search(
        IGrid grid, GridCoordinate start, GridCoordinate destination, ReadOnlySpan<bool> tileAvailability)
    {
        var open = new PriorityQueue<GridNode>(grid.Length);
        var bestCosts = new Dictionary<GridCoordinate, double>(grid.Length) { [start] = 0 };
        Span<GridCoordinate> neighbors = stackalloc GridCoordinate[GridUtility.MostSides];
        open.Enqueue(new GridNode(start, 0, 0, null));

        while (open.Any())
        {
            var node = open.Dequeue();
            if (node.Coordinate == destination) return node;

            var cost = node.CostFromStart + 1;
            foreach (var next in neighbors[..grid.GetNeighbors(node.Coordinate, neighbors)])
            {
                if (!grid.TryGetIndex(next, out var index) || !tileAvailability[index]) continue;
                // A tile is queued again only for a strictly cheaper way. The start, known at cost
                // 0, is therefore never entered again.
                if (bestCosts.TryGetValue(next, out var known) && known <= cost) continue;

                bestCosts[next] = cost;
                open.Enqueue(new GridNode(next, cost, grid.ManhattanDistance(next, destination), node));
            }
        }

        return null;
    }

    private sealed record GridNode(
        GridCoordinate Coordinate, double CostFromStart, double EstimatedCostToGoal, GridNode? ParentNode)
        : IComparable<GridNode>
    {
        private double TotalEstimatedCost => CostFromStart + EstimatedCostToGoal;

        /// <summary>
        /// Ranks nodes by steps taken plus the estimate: 2 taken and 3 estimated count as 5.
        /// </summary>
        public int CompareTo(GridNode? other) => TotalEstimatedCost.CompareTo(other!.TotalEstimatedCost);
    }
}
