namespace Grimhold.Engine;

/// <summary>Finds space for rectangles in a square: each lies as low as it can on top of those before it.</summary>
internal sealed class Skyline(int size)
{
    /// <summary>The upper edges of what is stacked so far, from left to right.</summary>
    private readonly List<Roof> _roofs = [new(0, size, 0)];

    public bool TryPlace(int width, int height, out int x, out int y)
    {
        (x, y) = (0, size);
        var first = -1;
        for (var i = 0; i < _roofs.Count && _roofs[i].Left + width <= size; i++)
        {
            var foot = HeightAbove(i, width);
            if (foot >= y || foot + height > size) continue;

            (first, x, y) = (i, _roofs[i].Left, foot);
        }

        if (first < 0) return false;

        Cover(first, new Roof(x, x + width, y + height));
        return true;
    }

    /// <summary>How high a rectangle comes to lie whose left edge is that of a roof.</summary>
    private int HeightAbove(int first, int width)
    {
        var height = 0;
        for (var i = first; i < _roofs.Count && _roofs[i].Left < _roofs[first].Left + width; i++)
            height = Math.Max(height, _roofs[i].Height);

        return height;
    }

    private void Cover(int first, Roof roof)
    {
        var next = first;
        while (next < _roofs.Count && _roofs[next].Right <= roof.Right) next++;
        if (next < _roofs.Count) _roofs[next] = _roofs[next] with { Left = Math.Max(_roofs[next].Left, roof.Right) };

        _roofs.RemoveRange(first, next - first);
        _roofs.Insert(first, roof);
    }

    private readonly record struct Roof(int Left, int Right, int Height);
}
