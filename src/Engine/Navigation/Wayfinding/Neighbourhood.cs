namespace Grimhold.Engine.Wayfinding;

/// <summary>A spatial grid of walkers: sorted by square, so that neighbours are adjacent in one list.</summary>
internal sealed class Neighbourhood
{
    private const float SquareSize = Walker.PersonalSpace;

    private readonly Vector2 _origin;
    private readonly int _columns;

    /// <summary>The first walker of each square. Its last one stands before the first of the next square.</summary>
    private readonly int[] _first;

    private Walker[] _walkers = new Walker[64];
    private int _count;

    public Neighbourhood(CellGrid grid)
    {
        // One more square on each side, so that every walker has neighbours all around.
        _origin = grid.Origin - new Vector2(SquareSize);
        _columns = (int)(grid.Columns * CellGrid.CellSize / SquareSize) + 3;
        var rows = (int)(grid.Rows * CellGrid.CellSize / SquareSize) + 3;
        _first = new int[_columns * rows + 1];
    }

    public Span<Walker> Walkers => _walkers.AsSpan(0, _count);

    /// <summary>Takes in all agents that stand on the surface.</summary>
    public void Sort(List<Agent> agents)
    {
        Array.Clear(_first);
        foreach (var agent in agents)
        {
            if (agent.Cell >= 0) _first[SquareOf(agent)]++;
        }

        // Counting sort: the running sums give each square's end. Filling it backwards leaves the index of its first
        // walker.
        _count = 0;
        foreach (ref var first in _first.AsSpan())
        {
            _count += first;
            first = _count;
        }

        if (_count > _walkers.Length) _walkers = new Walker[_count * 2];

        foreach (var agent in agents)
        {
            if (agent.Cell < 0) continue;

            var square = SquareOf(agent);
            _walkers[--_first[square]] = new Walker(agent, square);
        }
    }

    /// <summary>The walkers in three squares side by side: around a square, or in the row before or after it.</summary>
    public (int First, int End) InRow(int square, int row)
    {
        var left = square - 1 + row * _columns;
        return (_first[left], _first[left + 3]);
    }

    private int SquareOf(Agent agent)
    {
        var square = (agent.Position.ToGround() - _origin) / SquareSize;
        return (int)square.Y * _columns + (int)square.X;
    }
}
