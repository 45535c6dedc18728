/*
 * Rebuilds the part of a cell grid that a changed area can affect, writing straight into the
 * shared grid. Build clears those cells, lays the floors, blocks cells near floor edges and
 * obstacles, and then works out the exits. The order matters: laying a floor frees cells, so
 * blocking must follow it, and exits read the finished free flags. Edges and obstacles are blocked
 * alike, since CutEdge turns a run of edge cells into a Footprint for Cut.
 */
namespace Grimhold.Engine.Wayfinding;

/// <summary>Turns floors and obstacles into free cells. Only what a change can reach is built anew.</summary>
internal sealed class GridBuilder(CellGrid grid, float agentRadius)
{
    /// <summary>Agents climb a step of this height, in metres. At a higher one their floor ends.</summary>
    private const float HighestStep = 0.4f;

    public void Build(in Area changed, List<FloorPatch> floors, List<Obstacle> obstacles)
    {
        // An obstacle blocks cell centres up to the agent's radius away, and an edge's footprint
        // lies one cell outside its floor, so the rebuilt range reaches that much past the change.
        var cells = grid.CellsIn(changed.GrownBy(agentRadius + CellGrid.CellSize)).Within(grid.Inside);
        if (cells.IsEmpty) return;

        Clear(cells);
        foreach (var floor in floors) Lay(floor, cells);
        // Needs the heights of all floors: with a neighbour not yet laid, the seam between two
        // level floors would pass for an edge.
        foreach (var floor in floors) CutEdges(floor, cells);
        foreach (var obstacle in obstacles) Cut(obstacle.Footprint, cells);
        // One cell wider, because cells just outside keep their own free flag but may gain or lose
        // a neighbour. The grid's border of two cells keeps these lookups inside the arrays.
        FindExits(cells.GrownBy(1));
    }

    private void Clear(in CellRange cells)
    {
        for (var row = cells.FirstRow; row <= cells.LastRow; row++)
        {
            var first = grid.IndexOf(cells.FirstColumn, row);
            grid.IsFree.AsSpan(first, cells.Width).Clear();
            grid.Height.AsSpan(first, cells.Width).Fill(float.NaN);
        }
    }

    private void Lay(FloorPatch floor, in CellRange cells)
    {
        var covered = grid.CellsIn(floor.Area).Within(cells);
        // The width can be negative here, and slicing with it would throw.
        if (covered.IsEmpty) return;

        for (var row = covered.FirstRow; row <= covered.LastRow; row++)
        {
            var first = grid.IndexOf(covered.FirstColumn, row);
            var heights = grid.Height.AsSpan(first, covered.Width);
            grid.IsFree.AsSpan(first, covered.Width).Fill(true);
            for (var i = 0; i < heights.Length; i++)
            {
                var height = floor.HeightAt(grid.CenterOf(covered.FirstColumn + i, row));
                // Comparing with NaN gives false, so the first floor on a cell needs its own test.
                if (float.IsNaN(heights[i]) || height > heights[i]) heights[i] = height;
            }
        }
    }

    private void CutEdges(FloorPatch floor, in CellRange cells)
    {
        // Clipped to the grid and not to the rebuilt cells, because an edge outside them can still
        // block cells inside.
        var covered = grid.CellsIn(floor.Area).Within(grid.Inside);
        var reach = (int)(agentRadius / CellGrid.CellSize) + 2;
        if (covered.Within(cells.GrownBy(reach)).IsEmpty) return;

        var corner = grid.IndexOf(covered.FirstColumn, covered.FirstRow);
        var farCorner = grid.IndexOf(covered.LastColumn, covered.LastRow);
        var nextRow = grid.Columns;
        CutEdge(cells, corner, 1, covered.Width, outwards: -nextRow);
        CutEdge(cells, corner, nextRow, covered.Depth, outwards: -1);
        CutEdge(cells, farCorner, -1, covered.Width, outwards: nextRow);
        CutEdge(cells, farCorner, -nextRow, covered.Depth, outwards: 1);
    }

    /// <summary>Follows one side of a floor. Wherever it ends there, the cells beyond are an obstacle.</summary>
    private void CutEdge(in CellRange cells, int start, int step, int length, int outwards)
    {
        var found = 0;
        // One pass beyond the end closes a run that reaches the corner. With edges at 2, 3 and 4,
        // pass 5 has found = 3 and cuts from 2 to 4, shifted outwards.
        for (var i = 0; i <= length; i++)
        {
            var cell = start + i * step;
            if (i < length && IsEdge(cell, cell + outwards))
            {
                found++;
                continue;
            }

            if (found > 0) Cut(Around(cell - found * step + outwards, cell - step + outwards), cells);
            found = 0;
        }
    }

    /// <summary>Missing heights are NaN and compare as false, so they count as an edge.</summary>
    private bool IsEdge(int cell, int beyond) => !(MathF.Abs(grid.Height[cell] - grid.Height[beyond]) <= HighestStep);

    private Footprint Around(int firstCell, int lastCell)
    {
        var first = grid.CenterOf(firstCell);
        var last = grid.CenterOf(lastCell);
        // Two sides are walked backwards, hence Abs. Three cells in a row have their outer centres
        // 0.5 m apart, so half the length is 0.25 + 0.125 = 0.375 m and covers them whole.
        return new Footprint((first + last) / 2, Vector2.Abs(last - first) / 2 + new Vector2(CellGrid.CellSize / 2));
    }

    private void Cut(in Footprint obstacle, in CellRange cells)
    {
        var touched = grid.CellsIn(obstacle.Bounds.GrownBy(agentRadius)).Within(cells);
        for (var row = touched.FirstRow; row <= touched.LastRow; row++)
        {
            for (var column = touched.FirstColumn; column <= touched.LastColumn; column++)
            {
                ref var isFree = ref grid.IsFree[grid.IndexOf(column, row)];
                // Turns free into blocked but never back, so overlapping obstacles can be cut in
                // any order.
                isFree = isFree && !obstacle.IsNearer(grid.CenterOf(column, row), agentRadius);
            }
        }
    }

    private void FindExits(in CellRange cells)
    {
        for (var row = cells.FirstRow; row <= cells.LastRow; row++)
        {
            for (var column = cells.FirstColumn; column <= cells.LastColumn; column++)
            {
                var cell = grid.IndexOf(column, row);
                grid.Exits[cell] = grid.IsFree[cell] ? ExitsOf(cell) : Exits.None;
            }
        }
    }

    /// <summary>A diagonal step needs both cells beside it, so that nobody cuts a corner.</summary>
    private Exits ExitsOf(int cell)
    {
        var free = grid.IsFree;
        var north = cell + grid.Columns;
        var south = cell - grid.Columns;

        // The bit positions must match the order of grid.Steps, since FlowField.Downhill pairs
        // them by index.
        var exits = Exits.None;
        if (free[cell + 1]) exits |= Exits.East;
        if (free[north]) exits |= Exits.North;
        if (free[cell - 1]) exits |= Exits.West;
        if (free[south]) exits |= Exits.South;

        if (free[cell + 1] && free[north] && free[north + 1]) exits |= Exits.NorthEast;
        if (free[cell - 1] && free[north] && free[north - 1]) exits |= Exits.NorthWest;
        if (free[cell - 1] && free[south] && free[south - 1]) exits |= Exits.SouthWest;
        if (free[cell + 1] && free[south] && free[south + 1]) exits |= Exits.SouthEast;
        return exits;
    }
}
