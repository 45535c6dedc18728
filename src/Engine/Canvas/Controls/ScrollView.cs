namespace Grimhold.Engine;

/// <summary>
/// Scrolls large content behind a viewport by drag, fling and wheel, in real time. Content that is smaller than the
/// viewport is aligned by its pivot.
/// </summary>
public class ScrollView : Element, IDragHandler, IWheelHandler
{
    /// <summary>The share of its speed that a fling still has after a second.</summary>
    private const float Glide = 0.1f;

    /// <summary>How quickly the content springs back from beyond an end, and follows the wheel; per second.</summary>
    private const float Spring = 14;

    private const float UnitsPerNotch = 170;
    private const float RestingSpeed = 8;

    /// <summary>A list that glides as fast as this is seen to move, and is stopped by a tap.</summary>
    private const float CatchableSpeed = 100;

    /// <summary>Raised with <see cref="Position"/> in each frame in which the content has moved.</summary>
    [Authored] public readonly WiredEvent<Vector2> OnScrolled = new();

    /// <summary>What is moved. Its parent is the viewport, and carries the <see cref="Mask"/>.</summary>
    [Authored] public Rect Content = null!;

    [Authored] public bool Horizontal;

    [Authored] public bool Vertical = true;

    /// <summary>Whether the content can be pulled beyond its ends.</summary>
    [Authored] public bool IsElastic = true;

    /// <summary>Lets the content stay beyond its ends, for an owner that places it.</summary>
    [Authored] public bool IsUnbounded;

    /// <summary>Whether the content glides on after the finger has let go.</summary>
    [Authored] public bool HasInertia = true;

    private readonly float?[] _wish = new float?[2];
    private long _wishFrame;
    private int? _finger;
    private Vector2 _pulled;
    private Vector2 _wheelWay;
    private Vector2 _lastPlace;

    public Rect Viewport => Content.ParentRect ?? Rect;

    /// <summary>The speed of the content in units per second.</summary>
    public Vector2 Velocity { get; set; }

    public bool IsDragged => _finger is not null;

    /// <summary>How much larger the content is than the viewport, never below 0.</summary>
    public Vector2 Range => Vector2.Max(Content.Size - Viewport.Size, Vector2.Zero);

    public Vector2 Position
    {
        get => new(HorizontalPosition, VerticalPosition);
        set => (HorizontalPosition, VerticalPosition) = (value.X, value.Y);
    }

    /// <summary>0 shows the left end, 1 the right.</summary>
    public float HorizontalPosition { get => PositionOn(0); set => Wish(0, value); }

    /// <summary>1 shows the top, 0 the bottom. Set before the content has its layout, it is applied with it.</summary>
    public float VerticalPosition { get => PositionOn(1); set => Wish(1, value); }

    private Vector2 Axes => new(Horizontal ? 1 : 0, Vertical ? 1 : 0);

    /// <summary>From the lower left corner of the content to that of the viewport.</summary>
    private Vector2 Offset => Viewport.Box.Min - Content.Box.Min - Content.Transform.LocalPosition.AsVector2();

    /// <summary>The offset that would bring the content back between its ends.</summary>
    private Vector2 WayBack
    {
        get
        {
            if (IsUnbounded) return Vector2.Zero;

            var least = Vector2.Min(Content.Size - Viewport.Size, Vector2.Zero) * Content.Pivot;
            return (Offset - Vector2.Clamp(Offset, least, least + Range)) * Axes;
        }
    }

    public void StopMovement() => (Velocity, _wheelWay) = (Vector2.Zero, Vector2.Zero);

    public virtual bool WantsDrag(PointerEvent pointer)
    {
        var way = Vector2.Abs(pointer.Position - pointer.PressPosition);
        return way.X > way.Y ? Horizontal : Vertical;
    }

    public virtual void OnDragBegin(PointerEvent pointer)
    {
        if (IsDragged) return;

        (_finger, _pulled) = (pointer.Finger, Content.Position);
        StopMovement();
        Array.Clear(_wish);
    }

    public virtual void OnDrag(PointerEvent pointer)
    {
        if (pointer.Finger != _finger) return;

        var way = Viewport.ScreenToLocal(pointer.Position) - Viewport.ScreenToLocal(pointer.Position - pointer.Delta);
        Content.Position = _pulled += way * Axes;

        // The further it is pulled beyond an end, the less it gives.
        var back = WayBack;
        var given = IsElastic ? back / (new Vector2(2) + Vector2.Abs(back) / 300) : Vector2.Zero;
        Content.Position += back - given;
    }

    public virtual void OnDragEnd(PointerEvent pointer)
    {
        if (pointer.Finger != _finger) return;

        _finger = null;
        if (pointer.IsCancelled || !HasInertia) StopMovement();
    }

    public void OnWheel(float notches)
    {
        Array.Clear(_wish);
        _wheelWay += (Vertical ? -Vector2.UnitY : Vector2.UnitX) * Axes * notches * UnitsPerNotch;
    }

    protected override void OnUpdate()
    {
        if (Time.RealDelta <= 0) return;

        if (IsDragged) Velocity = Vector2.Lerp(Velocity, (Content.Position - _lastPlace) / Time.RealDelta, 0.4f);
        else Coast(Time.RealDelta);

        if (Content.Position == _lastPlace) return;

        _lastPlace = Content.Position;
        OnScrolled.Invoke(Position);
    }

    protected override void OnDisabled()
    {
        _finger = null;
        StopMovement();
    }

    /// <summary>Stops the lists that glide with an object. Returns whether a tap on it was most likely meant to.</summary>
    internal static bool Catch(SceneObject? pressed)
    {
        var isCaught = false;
        for (var list = pressed?.FindAbove<ScrollView>(); list is not null;
            list = list.Object.Parent?.FindAbove<ScrollView>())
        {
            isCaught |= list.Velocity.Length() > CatchableSpeed;
            list.Velocity = Vector2.Zero;
        }

        return isCaught;
    }

    internal override bool Catches(Vector2 point) => Rect.Box.Contains(point);

    /// <summary>Applies the position that was asked for, if there is something to scroll.</summary>
    internal void ApplyWish()
    {
        for (var axis = 0; axis < 2 && Content is not null; axis++)
        {
            if (_wish[axis] is not { } share || Range[axis] <= 0) continue;

            Content.Position += Vector2.Zero.WithAxis(axis, Offset[axis] - share * Range[axis]);

            // Rows may still be added in the frame of the request, so it is applied throughout that frame.
            if (Time.Frame > _wishFrame && Object.IsActive && !LayoutQueue.IsWaiting(Content)) _wish[axis] = null;
        }
    }

    private float PositionOn(int axis) => _wish[axis] ?? (Range[axis] > 0 ? Offset[axis] / Range[axis] : axis);

    private void Wish(int axis, float share)
    {
        (_wish[axis], _wishFrame) = (share, Time.Frame);
        StopMovement();
        ApplyWish();
    }

    private void Coast(float seconds)
    {
        ApplyWish();
        var share = 1 - MathF.Exp(-Spring * seconds);

        if (_wheelWay != Vector2.Zero)
        {
            var step = _wheelWay.Length() < 1 ? _wheelWay : _wheelWay * share;
            _wheelWay -= step;
            Content.Position += step;
            Content.Position += WayBack;
        }

        if (Velocity != Vector2.Zero) Content.Position += Velocity * Axes * seconds;
        Velocity = Velocity.Length() < RestingSpeed ? Vector2.Zero : Velocity * MathF.Pow(Glide, seconds);

        var back = WayBack;
        if (back.Length() < 0.01f) return;

        Content.Position += IsElastic && back.Length() > 1 ? back * share : back;
        Velocity *= IsElastic ? MathF.Exp(-2 * Spring * seconds) : 0;
    }
}
