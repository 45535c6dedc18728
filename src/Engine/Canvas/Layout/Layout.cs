namespace Grimhold.Engine;

/// <summary>Something in a rectangle that knows how much space it needs. Axis 0 is the width, 1 the height.</summary>
internal interface IContent
{
    float Measure(int axis);
}

/// <summary>
/// Places the children of its element. Hidden and destroyed ones leave no gap.
/// After changing a setting of a layout that is already shown, call <see cref="Rect.RebuildNow"/>.
/// </summary>
public abstract class Layout : Element, IContent
{
    /// <summary>Space that stays free along the edges, in units.</summary>
    [Authored] public Padding Padding;

    /// <summary>Where the children stand when there is space to spare: one of <see cref="Anchor"/>.</summary>
    [Authored] public Vector2 Align = Anchor.Center;

    private readonly List<Rect> _items = [];

    float IContent.Measure(int axis) => Measure(Items(), axis) + Padding.Total[axis];

    protected override void OnEnabled() => LayoutQueue.ChildrenChanged(Object);

    internal override void OnChildrenChanged() => LayoutQueue.ChildrenChanged(Object);

    internal void Arrange(int axis) => Arrange(Items(), axis, Rect.Size[axis] - Padding.Total[axis]);

    private protected abstract float Measure(List<Rect> items, int axis);

    /// <param name="space">The length inside the padding.</param>
    private protected abstract void Arrange(List<Rect> items, int axis, float space);

    /// <summary>The part of some spare space that goes in front: to the left, or above.</summary>
    private protected float Lead(int axis, float spare) => spare * (axis == 0 ? Align.X : 1 - Align.Y);

    /// <param name="start">From the padding's left or upper edge.</param>
    private protected void Place(Rect item, int axis, float start, float length)
    {
        var size = item.Size.WithAxis(axis, length);
        item.AnchorMin = item.AnchorMax = Anchor.TopLeft;
        item.Size = size;

        var place = axis == 0
            ? Padding.Left + start + length * item.Pivot.X
            : -Padding.Top - start - length * (1 - item.Pivot.Y);
        item.Position = item.Position.WithAxis(axis, place);
    }

    private List<Rect> Items()
    {
        _items.Clear();

        for (var i = 0; i < Object.ChildCount; i++)
        {
            var child = Object.ChildAt(i);
            if (!child.IsActiveSelf || child.Get<LayoutItem>() is { IsIgnored: true }) continue;
            if (child.Get<Rect>() is { } rect) _items.Add(rect);
        }

        return _items;
    }
}
