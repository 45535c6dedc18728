namespace Grimhold.Engine;

/// <summary>Places its children side by side, from the left.</summary>
public sealed class Row() : LineLayout(along: 0);

/// <summary>Places its children one below the other, from the top.</summary>
public sealed class Column() : LineLayout(along: 1);

/// <summary>Places its children one after the other. They keep their own sizes unless they are told to fill.</summary>
public abstract class LineLayout(int along) : Layout
{
    /// <summary>The gap between two children, in units.</summary>
    [Authored] public float Spacing;

    /// <summary>Makes the children as high as a row, or as wide as a column.</summary>
    [Authored] public bool FillsAcross;

    /// <summary>Divides the length evenly among the children.</summary>
    [Authored] public bool FillsAlong;

    /// <summary>Begins with the last child.</summary>
    [Authored] public bool IsReversed;

    private protected override float Measure(List<Rect> items, int axis)
    {
        if (axis == along) return Taken(items, out _);

        var widest = 0f;
        foreach (var item in items) widest = MathF.Max(widest, item.Size[axis]);
        return widest;
    }

    private protected override void Arrange(List<Rect> items, int axis, float space)
    {
        if (axis == along)
        {
            ArrangeAlong(items, space);
            return;
        }

        foreach (var item in items)
        {
            var length = FillsAcross ? space : item.Size[axis];
            Place(item, axis, Lead(axis, space - length), length);
        }
    }

    private void ArrangeAlong(List<Rect> items, float space)
    {
        var spare = space - Taken(items, out var shares);
        var start = shares > 0 ? 0 : Lead(along, spare);
        if (IsReversed) items.Reverse();

        foreach (var item in items)
        {
            var growth = GrowthOf(item);
            var length = growth > 0 ? MathF.Max(0, spare) * growth / shares : item.Size[along];
            Place(item, along, start, length);
            start += length + Spacing;
        }
    }

    /// <summary>The length of the gaps and of the children that do not grow.</summary>
    private float Taken(List<Rect> items, out float shares)
    {
        var length = Spacing * Math.Max(0, items.Count - 1);
        shares = 0;

        foreach (var item in items)
        {
            if (GrowthOf(item) is > 0 and var growth) shares += growth;
            else length += item.Size[along];
        }

        return length;
    }

    private float GrowthOf(Rect item) => item.Object.Get<LayoutItem>()?.Grow ?? (FillsAlong ? 1 : 0);
}
