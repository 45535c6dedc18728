namespace Grimhold.Engine.Wayfinding;

/// <summary>
/// The distance to one target from everywhere around it. Following the gradient leads to the target, so any number of
/// chasers share one field. A new field is computed in slices while agents still use the old one.
/// </summary>
internal sealed class FlowField(CellGrid grid)
{
    private const int Unreached = int.MaxValue;

    /// <summary>How far down the slope an agent looks, in cells.</summary>
    private const int LookAhead = 48;

    // Needed for each of millions of cells, so kept at hand.
    private readonly Exits[] _exits = grid.Exits;
    private readonly int _columns = grid.Columns;

    private readonly CostQueue _waiting = new();
    private int[] _distances = NewDistances(grid);
    private int[] _next = NewDistances(grid);
    private int _nextTarget;
    private bool _isWhole;

    /// <summary>The cell to which the field in use leads, or -1 at first.</summary>
    public int Target { get; private set; } = -1;

    public bool IsComputing { get; private set; }

    /// <summary>Whether all these cells have a path to the target, as far as one exists.</summary>
    public bool Reaches(ReadOnlySpan<int> cells)
    {
        if (_isWhole) return true;

        foreach (var cell in cells)
        {
            if (_distances[cell] == Unreached) return false;
        }

        return true;
    }

    /// <summary>In metres, and infinite without a path.</summary>
    public float DistanceFrom(int cell)
    {
        const float metres = CellGrid.CellSize / CellGrid.StraightCost;
        return _distances[cell] == Unreached ? float.PositiveInfinity : _distances[cell] * metres;
    }

    public void Start(int target)
    {
        Array.Fill(_next, Unreached);
        _next[target] = 0;
        _nextTarget = target;
        _waiting.Start(target, 0);
        IsComputing = true;
    }

    /// <summary>
    /// Spreads over some more cells. Once it has reached all chasers, the new field replaces the old one.
    /// </summary>
    public void Compute(int cells, ReadOnlySpan<int> chasers)
    {
        while (cells > 0)
        {
            if (!_waiting.TryTake(out var cell))
            {
                Finish(isWhole: true);
                return;
            }

            var isOutdated = _next[cell] != _waiting.Cost;
            if (isOutdated) continue;

            SpreadFrom(cell, _waiting.Cost);
            cells--;
        }

        if (AreReached(chasers)) Finish(isWhole: false);
    }

    /// <summary>Where to head for: the farthest place down the slope that is in plain sight.</summary>
    public Vector2 AimFrom(Vector2 place, Vector2 target)
    {
        var cell = grid.CellAt(place);
        var isClose = _distances[cell] < LookAhead * CellGrid.StraightCost;
        if (isClose && grid.Sees(place, target)) return target;

        Span<int> way = stackalloc int[LookAhead];
        var count = 0;
        while (count < LookAhead)
        {
            var next = Downhill(cell);
            if (next == cell) break;

            way[count++] = cell = next;
        }

        return count == 0 ? place : grid.CenterOf(way[grid.FarthestSeen(place, way[..count])]);
    }

    private void Finish(bool isWhole)
    {
        (_distances, _next) = (_next, _distances);
        Target = _nextTarget;
        IsComputing = false;
        _isWhole = isWhole;
    }

    private int Downhill(int cell)
    {
        var lowest = cell;
        var exits = (int)_exits[cell];
        for (var i = 0; exits != 0; i++, exits >>= 1)
        {
            var neighbour = cell + grid.Steps[i];
            if ((exits & 1) != 0 && _distances[neighbour] < _distances[lowest]) lowest = neighbour;
        }

        return lowest;
    }

    private void SpreadFrom(int cell, int distance)
    {
        var exits = _exits[cell];
        var north = cell + _columns;
        var south = cell - _columns;

        var straight = distance + CellGrid.StraightCost;
        if ((exits & Exits.East) != 0) Reach(cell + 1, straight);
        if ((exits & Exits.North) != 0) Reach(north, straight);
        if ((exits & Exits.West) != 0) Reach(cell - 1, straight);
        if ((exits & Exits.South) != 0) Reach(south, straight);

        var diagonal = distance + CellGrid.DiagonalCost;
        if ((exits & Exits.NorthEast) != 0) Reach(north + 1, diagonal);
        if ((exits & Exits.NorthWest) != 0) Reach(north - 1, diagonal);
        if ((exits & Exits.SouthWest) != 0) Reach(south - 1, diagonal);
        if ((exits & Exits.SouthEast) != 0) Reach(south + 1, diagonal);
    }

    private void Reach(int cell, int distance)
    {
        if (distance >= _next[cell]) return;

        _next[cell] = distance;
        _waiting.Add(cell, distance);
    }

    private bool AreReached(ReadOnlySpan<int> cells)
    {
        foreach (var cell in cells)
        {
            if (_next[cell] > _waiting.Cost) return false;
        }

        return true;
    }

    private static int[] NewDistances(CellGrid grid)
    {
        var distances = new int[grid.Count];
        Array.Fill(distances, Unreached);
        return distances;
    }
}
