namespace Grimhold.Gameplay;

/// <summary>The joystick. While shown it follows the finger; while hidden it gives no input.</summary>
public sealed class VJHandler : SceneService<VJHandler>
{
    private const float CentrePixels = 0.001f;

    /// <summary>The knob.</summary>
    [Authored] public Rect joystick = null!;

    /// <summary>
    /// The area that the base never leaves, unless the finger touches beside it. The base is anchored at its middle.
    /// </summary>
    [Authored] public Rect parent = null!;

    /// <summary>Maps the knob's deflection to the share of full speed.</summary>
    [Authored] public Curve animationCurve = Curve.Linear();

    private Rect myRectTransform = null!;
    private float maxRadius;
    private bool started;

    /// <summary>The stick's direction on the floor plane: a unit vector, or zero at rest.</summary>
    public Vector3 InputDirection { get; private set; }

    /// <summary>The same direction, scaled by how far the stick is pushed.</summary>
    public Vector3 InputDistance { get; private set; }

    public bool isInput { get; private set; }

    protected override void OnWake()
    {
        base.OnWake();
        myRectTransform = Object.Rect;
    }

    protected override void OnStarted()
    {
        started = true;
        maxRadius = (myRectTransform.Width - joystick.Width) / 2;
        Object.SetActive(false);
    }

    protected override void OnEnabled()
    {
        if (!started) return;

        var finger = parent.ScreenToLocal(BGRaycaster.instance.Landing);
        var room = Vector2.Max((parent.Size - myRectTransform.Size) / 2, Vector2.Zero);
        var isBeside = MathF.Abs(finger.X) > parent.Width / 2;
        myRectTransform.Position = isBeside ? finger : Vector2.Clamp(finger, -room, room);
        isInput = true;
    }

    protected override void OnUpdate()
    {
        if (!isInput) return;

        var offset = parent.ScreenToLocal(Input.Pointer.Position) - myRectTransform.Position;
        var direction = offset.Length() < CentrePixels ? Vector2.Zero : offset.Normalized();
        var travel = MathF.Min(offset.Length(), maxRadius);

        joystick.Position = direction * travel;
        InputDirection = new Vector3(direction.X, 0, direction.Y);
        InputDistance = InputDirection * animationCurve.Evaluate(travel / maxRadius);
    }

    protected override void OnDisabled()
    {
        joystick.Position = Vector2.Zero;
        InputDistance = InputDirection = Vector3.Zero;
        isInput = false;
    }
}
