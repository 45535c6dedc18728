namespace Grimhold.Engine;

/// <summary>Finds space for rectangles in a square: side by side on shelves, each with others of its height.</summary>
internal sealed class Shelves(int size)
{
    private readonly List<(int Y, int Height, int Used)> _shelves = [];
    private int _bottom;

    public bool TryPlace(int width, int height, out int x, out int y)
    {
        (x, y) = (0, 0);
        if (width > size) return false;

        var index = LowestThatFits(width, height);
        var shelfHeight = Math.Min(ShelfFor(height), size - _bottom);
        var wastesRoom = index < 0 || _shelves[index].Height > shelfHeight * 3 / 2;

        if (wastesRoom && height <= shelfHeight)
        {
            index = _shelves.Count;
            _shelves.Add((_bottom, shelfHeight, 0));
            _bottom += shelfHeight;
        }

        if (index < 0) return false;

        var shelf = _shelves[index];
        (x, y) = (shelf.Used, shelf.Y);
        _shelves[index] = shelf with { Used = shelf.Used + width };
        return true;
    }

    /// <summary>Shelves come in few heights, or nearly every picture would open one of its own.</summary>
    private static int ShelfFor(int height)
    {
        var step = Math.Max(4, (1 << BitOperations.Log2((uint)height)) / 4);
        return (height + step - 1) / step * step;
    }

    private int LowestThatFits(int width, int height)
    {
        var best = -1;

        for (var i = 0; i < _shelves.Count; i++)
        {
            if (_shelves[i].Height < height || _shelves[i].Used + width > size) continue;
            if (best < 0 || _shelves[i].Height < _shelves[best].Height) best = i;
        }

        return best;
    }
}
