namespace Grimhold.Engine.Wayfinding;

/// <summary>
/// A bucket queue of cells, the cheapest first. Costs are whole numbers that lie close together, so a ring of lists,
/// one for each cost, is quicker than a heap.
/// </summary>
internal sealed class CostQueue
{
    /// <summary>A power of two above the largest difference of queued costs, which is two diagonal steps.</summary>
    private const int Ring = 16;

    private readonly int[][] _cells = new int[Ring][];
    private readonly int[] _counts = new int[Ring];

    public CostQueue()
    {
        for (var i = 0; i < Ring; i++) _cells[i] = new int[1024];
    }

    /// <summary>The cost of the cell taken last.</summary>
    public int Cost { get; private set; }

    /// <summary>Clears the queue and adds the first cell.</summary>
    public void Start(int cell, int cost)
    {
        Array.Clear(_counts);
        Cost = cost;
        Add(cell, cost);
    }

    public void Add(int cell, int cost)
    {
        var slot = cost & (Ring - 1);
        var cells = _cells[slot];
        ref var count = ref _counts[slot];
        if (count == cells.Length) cells = Grow(slot);

        cells[count++] = cell;
    }

    public bool TryTake(out int cell)
    {
        for (var i = 0; i < Ring; i++)
        {
            var slot = Cost & (Ring - 1);
            ref var count = ref _counts[slot];
            if (count > 0)
            {
                cell = _cells[slot][--count];
                return true;
            }

            Cost++;
        }

        cell = -1;
        return false;
    }

    private int[] Grow(int slot)
    {
        Array.Resize(ref _cells[slot], _cells[slot].Length * 2);
        return _cells[slot];
    }
}
