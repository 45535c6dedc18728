namespace Grimhold.Engine;

/// <summary>
/// An element that reacts to the pointer. Its whole rectangle catches presses, with or without a picture.
/// </summary>
public abstract class Control : Element, IPointerDownHandler, IPointerUpHandler
{
    private const float ScalePerSecond = 1.2f;

    /// <summary>When off it is greyed, raises nothing, and still covers what lies behind it.</summary>
    [Authored] public bool Interactable = true;

    /// <summary>The colour through which it is seen while it is not interactable.</summary>
    [Authored] public Color DisabledTint = new(0.62f, 0.6f, 0.68f);

    /// <summary>How small it is drawn under the finger. Its transform is left alone, and free for animations.</summary>
    [Authored] public float PressedScale = 1;

    /// <summary>Whether both its own switch and the groups above it let it respond.</summary>
    public bool IsInteractable => Interactable && Group.Allow(Object);

    public bool IsPressed { get; private set; }

    internal float DrawnScale { get; private set; } = 1;

    public virtual void OnPointerDown(PointerEvent pointer) => IsPressed = IsInteractable;

    public virtual void OnPointerUp(PointerEvent pointer) => IsPressed = false;

    protected override void OnUpdate() =>
        DrawnScale = Mathf.MoveTowards(DrawnScale, IsPressed ? PressedScale : 1, ScalePerSecond * Time.RealDelta);

    protected override void OnDisabled() => (IsPressed, DrawnScale) = (false, 1);

    internal override bool Catches(Vector2 point) => Rect.Box.Contains(point);
}
