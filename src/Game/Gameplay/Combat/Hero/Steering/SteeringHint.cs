namespace Grimhold.Gameplay;

/// <summary>
/// A hand that drags a joystick, shown until the player has walked a few steps by himself. The device remembers that.
/// </summary>
public sealed class SteeringHint : SceneComponent
{
    private const string LearntKey = "has_learnt_to_steer";
    private const float LessonSeconds = 0.5f;
    private const float FadePerSecond = 6;
    private const float RoundSeconds = 3.2f;

    [Authored] public Group Group = null!;

    /// <summary>The knob, with the hand on it.</summary>
    [Authored] public Rect Knob = null!;

    /// <summary>How far the knob is dragged, in canvas units.</summary>
    [Authored] public float Reach;

    private float _secondsWalked;

    private static LocalGenericDataContainer Saved => DataManager.Instance.Get<LocalGenericDataContainer>();

    protected override void OnStarted() => Object.SetActive(!Saved.GetBoolValue(LearntKey));

    protected override void OnUpdate()
    {
        var hero = PlayerController.instance;
        if (hero.isWalking && hero.walkDir != Vector3.Zero) _secondsWalked += Time.Delta;

        var hasLearnt = _secondsWalked >= LessonSeconds;
        var isWanted = !hasLearnt && hero is { isControllEnabled: true, isInput: false, isWalking: false };
        Group.Alpha = Mathf.MoveTowards(Group.Alpha, isWanted ? 1 : 0, FadePerSecond * Time.RealDelta);
        if (hasLearnt && Group.Alpha == 0)
        {
            Saved.SetBoolValue(LearntKey, true);
            Object.SetActive(false);
        }

        // A figure of eight passes through the middle and reaches out to every side.
        var phase = (float)(Time.Real.Seconds % RoundSeconds) / RoundSeconds * MathF.Tau;
        Knob.Position = new Vector2(MathF.Sin(phase), MathF.Sin(2 * phase) * 0.6f) * Reach;
    }
}
