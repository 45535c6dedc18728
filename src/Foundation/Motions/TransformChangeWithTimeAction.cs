namespace Grimhold.Foundation;

/// <summary>Adds to an object's local position, rotation and scale over time. A curve may overshoot.</summary>
public sealed class TransformChangeWithTimeAction : SceneComponent
{
    [Authored] public bool updatePosition;

    /// <summary>The move, in the parent's units.</summary>
    [Authored] public Vector3 additivePositionValue;

    /// <summary>How long the move takes, in seconds; at 0 nothing moves.</summary>
    [Authored] public float posChangeTime;

    [Authored] public Curve posChangeCurve = Curve.Linear();

    /// <summary>Moves on from where the object is, not from where it began.</summary>
    [Authored] public bool useCurrentPos;

    [Authored] public bool updateRotation;

    /// <summary>The turn, in degrees about each axis.</summary>
    [Authored] public Vector3 additiveRotationValue;

    /// <summary>How long the turn takes, in seconds; at 0 nothing turns.</summary>
    [Authored] public float rotChangeTime;

    [Authored] public Curve rotChangeCurve = Curve.Linear();

    [Authored] public bool updateScale;

    /// <summary>What is added to the scale.</summary>
    [Authored] public Vector3 additiveScaleValue;

    /// <summary>How long the scaling takes, in seconds; at 0 the scale stays.</summary>
    [Authored] public float scaleChangeTime;

    [Authored] public Curve scaleChangeCurve = Curve.Linear();

    /// <summary>Scales from the object's current scale, not from its initial one.</summary>
    [Authored] public bool useCurrentScale;

    /// <summary>Runs in real time, so also in a pause.</summary>
    [Authored] public bool unscaleTime;

    [Authored] public bool beginOnEnable;

    private TransformData? _start;

    // Also captured on demand: a world may be restored before this object has ever been active.
    private TransformData Start => _start ??= Transform.GetLocalTransformData();

    public void BeginChangeTransform()
    {
        if (!Object.IsActive) return;

        StopRoutines();
        var position = useCurrentPos ? Transform.LocalPosition : Start.position;
        var scale = useCurrentScale ? Transform.LocalScale : Start.scale;
        var turned = Start.rotation * Quaternion.Euler(additiveRotationValue);
        if (updatePosition)
            Run(Change(posChangeTime, posChangeCurve,
                share => Transform.LocalPosition = position + additivePositionValue * share));
        if (updateRotation)
            Run(Change(rotChangeTime, rotChangeCurve,
                share => Transform.LocalRotation = Quaternion.Slerp(Start.rotation, turned, share)));
        if (updateScale)
            Run(Change(scaleChangeTime, scaleChangeCurve,
                share => Transform.LocalScale = scale + additiveScaleValue * share));
    }

    public void ResetToStartTransform() => Write(Start);

    /// <summary>Makes the whole change at once, on top of the present pose.</summary>
    public void SetChangedTransform()
    {
        _ = Start;
        Write(new TransformData(
            Transform.LocalPosition + additivePositionValue,
            Transform.LocalRotation * Quaternion.Euler(additiveRotationValue),
            Transform.LocalScale + additiveScaleValue));
    }

    protected override void OnWake() => _ = Start;

    protected override void OnEnabled()
    {
        if (beginOnEnable) BeginChangeTransform();
    }

    private void Write(TransformData pose)
    {
        if (updatePosition) pose.ApplyLocalP(Transform);
        if (updateRotation) pose.ApplyLocalR(Transform);
        if (updateScale) pose.ApplyS(Transform);
    }

    private IEnumerator<Wait> Change(float duration, Curve curve, Action<float> show)
    {
        for (var elapsed = 0f; elapsed < duration;)
        {
            elapsed += unscaleTime ? Time.RealDelta : Time.Delta;
            show(curve.Evaluate(elapsed / duration));
            yield return Wait.NextFrame();
        }
    }
}
