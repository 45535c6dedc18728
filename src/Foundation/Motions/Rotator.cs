namespace Grimhold.Foundation;

/// <summary>Which clock a motion follows.</summary>
public enum UpdateMode
{
    GameTime,
    RealTime,
}

/// <summary>Turns an object steadily.</summary>
public sealed class Rotator : SceneComponent
{
    /// <summary>Degrees per second about each axis, before the factor.</summary>
    [Authored] public Vector3 dir;

    [Authored] public Space space;

    /// <summary>The factor on the speed.</summary>
    [Authored] public float mul = 1;

    [Authored] public UpdateMode updateMode;

    private Quaternion startRot = Quaternion.Identity;
    private bool isRotating;

    public void StopRot() => isRotating = false;

    public void EnableRot() => isRotating = true;

    public void SetNewMul(float value) => mul = value;

    public void ResetRot() => Transform.Rotation = startRot;

    public void SetStartRot() => ResetRot();

    protected override void OnStarted() => (startRot, isRotating) = (Transform.Rotation, true);

    protected override void OnUpdate()
    {
        var seconds = updateMode == UpdateMode.RealTime ? Time.RealDelta : Time.Delta;
        if (isRotating) Transform.Rotate(dir * mul * seconds, space);
    }
}
