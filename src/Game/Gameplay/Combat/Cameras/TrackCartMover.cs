namespace Grimhold.Gameplay;

/// <summary>Carries its object along a path, once.</summary>
public sealed class TrackCartMover : SceneComponent
{
    private const float Start = 0.0001f;

    [Authored] public PathCurve path = null!;
    [Authored] public bool isActiveOnStart;

    /// <summary>The share of the ride that it covers per second.</summary>
    [Authored] public float speed = 0.4f;

    /// <summary>Maps progress in time to progress along the path.</summary>
    [Authored] public Curve curve = Curve.EaseInOut();

    public bool isActive { get; private set; }
    public float position { get; private set; } = Start;

    public void Activate() => (position, isActive) = (Start, true);

    protected override void OnStarted() => isActive |= isActiveOnStart;

    protected override void OnDisabled() => isActive = false;

    protected override void OnUpdate()
    {
        if (!isActive) return;

        position += speed * Time.Delta;
        if (position > 1) (position, isActive) = (1, false);
        Transform.Position = path.PointAt(curve.Evaluate(position));
    }
}
