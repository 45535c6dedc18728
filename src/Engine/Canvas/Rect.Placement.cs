namespace Grimhold.Engine;

// Fluent placement for screens: parent.AddElement("Close").At(Anchor.TopRight, -24, -24).Sized(96).
public sealed partial class Rect
{
    /// <summary>Adds a child in the middle, 100 units wide and high.</summary>
    public Rect AddElement(string name) => Object.AddElement(name);

    /// <summary>Adds a component to its object.</summary>
    public T Add<T>() where T : SceneComponent, new() => Object.Add<T>();

    public T Add<T>(T component) where T : SceneComponent => Object.Add(component);

    /// <summary>Puts one of its points on the same point of the parent, moved by an offset: x right, y up.</summary>
    public Rect At(Vector2 anchor, float x = 0, float y = 0) => Hold(anchor, anchor, pivot: anchor).Moved(x, y);

    /// <summary>Puts its middle on a point of the parent, as a badge sits on a corner.</summary>
    public Rect On(Vector2 anchor, float x = 0, float y = 0) => Hold(anchor, anchor, Anchor.Center).Moved(x, y);

    public Rect Sized(float width, float height)
    {
        Size = new Vector2(width, height);
        return this;
    }

    public Rect Sized(float side) => Sized(side, side);

    /// <summary>Fills the parent, but for a margin.</summary>
    public Rect Stretch(Padding margin = default) => Between(Vector2.Zero, Vector2.One, margin);

    public Rect Stretch(float left, float top, float right, float bottom) =>
        Stretch(new Padding(left, top, right, bottom));

    /// <summary>Fills a part of the parent, given by shares of its size, but for a margin.</summary>
    public Rect Between(Vector2 min, Vector2 max, Padding margin = default)
    {
        Hold(min, max, Anchor.Center);
        SetOffsets(new Vector2(margin.Left, margin.Bottom), -new Vector2(margin.Right, margin.Top));
        return this;
    }

    /// <summary>Runs along the top of the parent, at a distance from it and from both sides.</summary>
    public Rect AlongTop(float height, float distance = 0, float sides = 0) =>
        Along(Anchor.TopLeft, Anchor.TopRight, new Vector2(-2 * sides, height)).Moved(0, -distance);

    public Rect AlongBottom(float height, float distance = 0, float sides = 0) =>
        Along(Anchor.BottomLeft, Anchor.BottomRight, new Vector2(-2 * sides, height)).Moved(0, distance);

    public Rect AlongLeft(float width, float distance = 0, float ends = 0) =>
        Along(Anchor.BottomLeft, Anchor.TopLeft, new Vector2(width, -2 * ends)).Moved(distance, 0);

    public Rect AlongRight(float width, float distance = 0, float ends = 0) =>
        Along(Anchor.BottomRight, Anchor.TopRight, new Vector2(width, -2 * ends)).Moved(-distance, 0);

    /// <summary>Moves the pivot and leaves the rectangle where it is.</summary>
    public Rect PivotAt(Vector2 pivot)
    {
        var (min, max) = (OffsetMin, OffsetMax);
        Pivot = pivot;
        SetOffsets(min, max);
        return this;
    }

    private Rect Along(Vector2 from, Vector2 to, Vector2 sizeDelta)
    {
        SizeDelta = sizeDelta;
        return Hold(from, to, pivot: (from + to) / 2);
    }

    private Rect Hold(Vector2 min, Vector2 max, Vector2 pivot)
    {
        (_anchorMin, _anchorMax, _pivot) = (min, max, pivot);
        Refresh(movesChildren: true);
        return this;
    }

    private Rect Moved(float x, float y)
    {
        Position = new Vector2(x, y);
        return this;
    }
}
