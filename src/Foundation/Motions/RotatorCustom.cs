namespace Grimhold.Foundation;

/// <summary>Rotates an object, optionally accelerating up to its full speed.</summary>
public sealed class RotatorCustom : SceneComponent
{
    /// <summary>Degrees about each axis for each unit of speed.</summary>
    [Authored] public Vector3 dir;

    [Authored] public Space space;

    /// <summary>The full speed, per second.</summary>
    [Authored] public float speed;

    /// <summary>Keeps the speed that it starts with.</summary>
    [Authored] public bool constSpeed;

    [Authored] public bool zeroSpeedOnStart;
    [Authored] public bool activeOnStart = true;

    /// <summary>How much speed it gains in a second.</summary>
    [Authored] public float speedIncrPerSec;

    /// <summary>The current speed; also the initial one, unless one of the two flags sets that.</summary>
    [Authored] public float currSpeed;

    private bool isActive;
    private bool inited;
    private Quaternion startRot = Quaternion.Identity;

    public void SetActive(bool value)
    {
        if (!inited) currSpeed = zeroSpeedOnStart ? 0 : constSpeed ? speed : currSpeed;
        inited = true;
        isActive = value;
    }

    public void ResetRot() => Transform.Rotation = startRot;

    protected override void OnStarted()
    {
        startRot = Transform.Rotation;
        if (!inited) SetActive(activeOnStart);
    }

    protected override void OnUpdate()
    {
        if (!isActive) return;

        if (!constSpeed) currSpeed = Mathf.MoveTowards(currSpeed, speed, speedIncrPerSec * Time.Delta);
        Transform.Rotate(dir * currSpeed * Time.Delta, space);
    }
}
