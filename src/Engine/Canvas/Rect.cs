namespace Grimhold.Engine;

/// <summary>
/// The rectangle of an element of a canvas, held by anchors in that of its parent. Lengths are units, y points up.
/// Its pivot is the position of the <see cref="Transform"/>: moving either moves both.
/// </summary>
public sealed partial class Rect : SceneComponent
{
    [Authored] private Vector2 _anchorMin = Anchor.Center;
    [Authored] private Vector2 _anchorMax = Anchor.Center;
    [Authored] private Vector2 _pivot = Anchor.Center;
    [Authored] private Vector2 _sizeDelta = new(100);
    [Authored] private Vector2 _size = new(100);

    /// <summary>Where the anchors hold the pivot, in the space of the parent.</summary>
    [Authored] private Vector2 _anchorPoint;

    /// <summary>Raised when width or height have changed.</summary>
    public event Action? Resized;

    /// <summary>The lower left anchor, as a share of the parent's size.</summary>
    public Vector2 AnchorMin { get => _anchorMin; set => Change(ref _anchorMin, value); }

    /// <summary>The upper right anchor. Where the two differ, the rectangle stretches with its parent.</summary>
    public Vector2 AnchorMax { get => _anchorMax; set => Change(ref _anchorMax, value); }

    /// <summary>The point that is placed, and around which the element turns and scales.</summary>
    public Vector2 Pivot { get => _pivot; set => Change(ref _pivot, value); }

    /// <summary>The anchored position: from the anchors to the pivot.</summary>
    public Vector2 Position
    {
        get => Transform.LocalPosition.AsVector2() - _anchorPoint;
        set => Transform.LocalPosition = new Vector3(_anchorPoint + value, Transform.LocalPosition.Z);
    }

    /// <summary>How much larger it is than the space between its anchors.</summary>
    public Vector2 SizeDelta { get => _sizeDelta; set => Change(ref _sizeDelta, value); }

    /// <summary>The size as it is seen, whatever the anchors.</summary>
    public Vector2 Size { get => _size; set => SizeDelta = value - Anchors.Size; }

    public float Width { get => _size.X; set => Size = _size with { X = value }; }

    public float Height { get => _size.Y; set => Size = _size with { Y = value }; }

    /// <summary>From the lower left anchor to the lower left corner.</summary>
    public Vector2 OffsetMin { get => Position - _sizeDelta * _pivot; set => SetOffsets(value, OffsetMax); }

    /// <summary>From the upper right anchor to the upper right corner.</summary>
    public Vector2 OffsetMax { get => OffsetMin + _sizeDelta; set => SetOffsets(OffsetMin, value); }

    /// <summary>The rectangle in its own space, in which the pivot is the origin.</summary>
    public Box2 Box => new(-_size * _pivot, _size * (Vector2.One - _pivot));

    /// <summary>The pixels that it covers, on a canvas of any kind.</summary>
    public Box2 ScreenBox
    {
        get
        {
            var corner = LocalToScreen(Box.Min);
            return new Box2(corner, corner)
                .Encapsulating(LocalToScreen(Box.At(Anchor.TopLeft)))
                .Encapsulating(LocalToScreen(Box.At(Anchor.TopRight)))
                .Encapsulating(LocalToScreen(Box.At(Anchor.BottomRight)));
        }
    }

    /// <summary>The rectangle of the parent object, if that has one.</summary>
    public Rect? ParentRect => Object.Parent?.Get<Rect>();

    private Box2 Anchors => ParentRect?.Box is { } space ? new(space.At(_anchorMin), space.At(_anchorMax)) : default;

    public Vector2 LocalToScreen(Vector2 point) => Canvas.RootOf(Object) is { IsInWorld: true } canvas
        ? canvas.CanvasToScreen(Vector2.Transform(point, Surroundings.Of(Object, canvas).ToCanvas))
        : Transform.ToWorld(new Vector3(point, 0)).AsVector2();

    /// <summary>The point of its own space that lies under a pixel.</summary>
    public Vector2 ScreenToLocal(Vector2 pixel)
    {
        if (Canvas.RootOf(Object) is not { IsInWorld: true } canvas)
        {
            return Transform.ToLocal(new Vector3(pixel, 0)).AsVector2();
        }

        return Surroundings.Of(Object, canvas).ToLocal(canvas.ScreenToCanvas(pixel));
    }

    /// <summary>Lays out this element and all that depends on it at once, instead of before the next drawing.</summary>
    public void RebuildNow() => LayoutQueue.Rebuild(this);

    protected override void OnEnabled()
    {
        Refresh();
        LayoutQueue.ChildrenChanged(Object.Parent);
    }

    protected override void OnDisabled() => LayoutQueue.ChildrenChanged(Object.Parent);

    /// <summary>Anchors it in a new parent, keeping either its place or its anchored position.</summary>
    internal void OnParentChanged(bool staysInPlace)
    {
        if (staysInPlace) _anchorPoint = Anchors.At(_pivot);
        Refresh(movesChildren: true);
    }

    private void SetOffsets(Vector2 min, Vector2 max)
    {
        SizeDelta = max - min;
        Position = min + _sizeDelta * _pivot;
    }

    private void Change(ref Vector2 setting, Vector2 value)
    {
        if (setting == value || IsGone) return;

        setting = value;
        Refresh(movesChildren: true);
    }

    private void Refresh(bool movesChildren = false)
    {
        var (anchors, position, oldSize) = (Anchors, Position, _size);

        _size = anchors.Size + _sizeDelta;
        if (_anchorPoint != anchors.At(_pivot))
        {
            _anchorPoint = anchors.At(_pivot);
            Position = position;
        }

        if (_size == oldSize && !movesChildren) return;

        for (var i = 0; i < Object.ChildCount; i++) Object.ChildAt(i).Get<Rect>()?.Refresh();
        if (_size == oldSize) return;

        LayoutQueue.SizeChanged(this);
        Log.GuardEach(Resized, this);
    }
}
