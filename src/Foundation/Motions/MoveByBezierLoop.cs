namespace Grimhold.Foundation;

/// <summary>Carries an object along a path, in a loop.</summary>
public sealed class MoveByBezierLoop : SceneComponent
{
    /// <summary>The share of the path that it covers in a second.</summary>
    [Authored] public float speed;

    [Authored] public PathCurve bezierCurve = null!;
    [Authored] public bool activeOnStart = true;

    /// <summary>Begins again at the end of the path; otherwise it stops there.</summary>
    [Authored] public bool loop = true;

    /// <summary>Turns the object to face its direction of travel.</summary>
    [Authored] public bool lookAtDirection;

    /// <summary>A turn on top of the heading, in degrees.</summary>
    [Authored] public Vector3 lookOffset;

    private bool isActive;
    private float t;

    public void SetActive(bool value) => isActive = value;

    /// <summary>Starts from the beginning of the path.</summary>
    public void Activate() => (isActive, t) = (true, 0);

    protected override void OnStarted()
    {
        isActive |= activeOnStart;
        if (isActive) Transform.Position = bezierCurve.PointAt(0);
    }

    protected override void OnUpdate()
    {
        if (!isActive) return;

        t += speed * Time.Delta;
        isActive = loop || t < 1;
        t = isActive ? t % 1 : 1;

        var lastPos = Transform.Position;
        Transform.Position = bezierCurve.PointAt(t);

        // Standing still, as in a pause, gives no heading: keep the last one.
        if (isActive && lookAtDirection && Transform.Position != lastPos)
            Transform.Rotation = Quaternion.LookAlong(Transform.Position - lastPos) * Quaternion.Euler(lookOffset);
    }
}
