namespace Grimhold.Ui;

/// <summary>Passes on the clicks of its button, but none made with several fingers or right after another.</summary>
public sealed class ClickableButton : SceneComponent
{
    private static bool pressed;

    [Authored] public readonly WiredEvent OnClick = new();

    /// <summary>
    /// Seconds of real time for which a click locks all such buttons, and after which the follow-ups come.
    /// </summary>
    [Authored] public float delay = 0.01f;

    [Authored] public readonly WiredEvent AfterDelay = new();
    [Authored] public readonly WiredEvent customAfterDelay = new();

    /// <summary>Whether a click gives haptic feedback, and of which type.</summary>
    [Authored] public bool haptic;

    [Authored] public HapticType hapticType;

    /// <summary>The button on the same object.</summary>
    [Authored] public Button butt = null!;

    public enum HapticType
    {
        Selection,
        Light,
        Medium,
        Heavy,
    }

    protected override void OnWake()
    {
        butt ??= Require<Button>();
        butt.OnClick.Add(OnClickFunc);
    }

    protected override void OnEnabled() => pressed = false;

    protected override void OnDisabled() => pressed = false;

    private void OnClickFunc()
    {
        if (pressed || Input.Touches.Length > 1) return;

        OnClick.Invoke();
        if (haptic) PlayHaptic();
        if (Object.IsActive) Run(FollowUp());
    }

    private IEnumerator<Wait> FollowUp()
    {
        pressed = true;
        yield return Wait.RealSeconds(delay);
        pressed = false;
        AfterDelay.Invoke();
        customAfterDelay.Invoke();
    }

    private void PlayHaptic()
    {
        switch (hapticType)
        {
            case HapticType.Selection: Haptics.Selection(); break;
            case HapticType.Light: Haptics.Light(); break;
            case HapticType.Medium: Haptics.Medium(); break;
            case HapticType.Heavy: Haptics.Heavy(); break;
        }
    }
}
