namespace Grimhold.Engine.Wayfinding;

/// <summary>An A* search for the shortest path. A long search can be spread over several frames.</summary>
internal sealed class PathSearch(CellGrid grid)
{
    private readonly CostQueue _waiting = new();
    private readonly int[] _costs = new int[grid.Count];
    private readonly int[] _cameFrom = new int[grid.Count];

    /// <summary>Which search reached a cell last. So nothing has to be cleared between two of them.</summary>
    private readonly int[] _reachedBy = new int[grid.Count];

    private int _search;
    private int _startCell;
    private int _goalCell;
    private int _nearest;

    public Vector2 Goal { get; private set; }

    /// <summary>The goal, or the place nearest to it that can be reached.</summary>
    public Vector2 End => _nearest == _goalCell ? Goal : grid.CenterOf(_nearest);

    public void Start(Vector2 from, Vector2 goal)
    {
        Goal = goal;
        _search++;
        _startCell = grid.CellAt(from);
        _goalCell = grid.CellAt(goal);
        _nearest = _startCell;
        _reachedBy[_startCell] = _search;
        _costs[_startCell] = 0;
        _waiting.Start(_startCell, Estimate(_startCell));
    }

    /// <summary>Visits more cells, taking them off the budget, and returns whether the search is over.</summary>
    public bool Continue(ref int budget)
    {
        while (budget > 0)
        {
            if (_nearest == _goalCell || !_waiting.TryTake(out var cell)) return true;

            var estimate = Estimate(cell);
            var isOutdated = _waiting.Cost != _costs[cell] + estimate;
            if (isOutdated) continue;

            if (estimate < Estimate(_nearest)) _nearest = cell;
            Visit(cell);
            budget--;
        }

        return false;
    }

    /// <summary>Fills in the cells from the start, which is left out, to the end.</summary>
    public PathKind GetWay(List<int> cells)
    {
        cells.Clear();
        for (var cell = _nearest; cell != _startCell; cell = _cameFrom[cell]) cells.Add(cell);
        cells.Reverse();
        return _nearest == _goalCell ? PathKind.Complete : PathKind.Partial;
    }

    private void Visit(int cell)
    {
        var exits = (int)grid.Exits[cell];
        for (var i = 0; exits != 0; i++, exits >>= 1)
        {
            if ((exits & 1) == 0) continue;

            var neighbour = cell + grid.Steps[i];
            var cost = _costs[cell] + (i < 4 ? CellGrid.StraightCost : CellGrid.DiagonalCost);
            if (_reachedBy[neighbour] == _search && _costs[neighbour] <= cost) continue;

            _reachedBy[neighbour] = _search;
            _costs[neighbour] = cost;
            _cameFrom[neighbour] = cell;
            _waiting.Add(neighbour, cost + Estimate(neighbour));
        }
    }

    /// <summary>The heuristic: what the rest would cost without obstacles.</summary>
    private int Estimate(int cell)
    {
        var columns = Math.Abs(cell % grid.Columns - _goalCell % grid.Columns);
        var rows = Math.Abs(cell / grid.Columns - _goalCell / grid.Columns);
        var diagonal = Math.Min(columns, rows);
        var straight = Math.Max(columns, rows) - diagonal;
        return straight * CellGrid.StraightCost + diagonal * CellGrid.DiagonalCost;
    }
}
