namespace Grimhold.Ui;

/// <summary>Plays a list of steps on its object, one after the other, each time that the object is shown.</summary>
public sealed class UIAnimation : SceneComponent
{
    /// <summary>Seconds before the first step.</summary>
    [Authored] public float Delay;

    /// <summary>Seconds of each step.</summary>
    [Authored] public float Duration = 1;

    [Authored] public bool IgnoreTimeScale;
    [Authored] public List<AnimatedProperties> Animations = [];
    [Authored] public readonly WiredEvent OnStart = new();

    /// <summary>
    /// Raised after the delay and one duration of game time, however many steps and rounds there are.
    /// </summary>
    [Authored] public readonly WiredEvent OnComplete = new();

    private Routine? WaitAndTrigger;

    /// <summary>Stops where it stands, without the completion event.</summary>
    public void ForceDisable()
    {
        Tween.Stop(this);
        WaitAndTrigger?.Stop();
    }

    protected override void OnEnabled()
    {
        OnStart.Invoke();
        if (!IsActiveAndEnabled) return;

        WaitAndTrigger = Run(Complete());
        var sequence = new Sequence().InRealTime(IgnoreTimeScale).EndWith(this).SetDelay(Delay);
        foreach (var step in Animations)
        {
            if (Begin(step) is { } tween) sequence.Append(tween.SetEase(step.EaseType));
            sequence.Interval(step.LoopDelay).Loop(step.LoopCount == 0 ? 1 : step.LoopCount, step.LoopType);
        }
    }

    protected override void OnDisabled() => ForceDisable();

    private IEnumerator<Wait> Complete()
    {
        yield return Wait.Seconds(Delay + Duration);
        OnComplete.Invoke();
    }

    /// <summary>Applies the start value of a step at once, and returns its tween.</summary>
    private Tween? Begin(AnimatedProperties step)
    {
        switch (step.AnimationType)
        {
            case AnimationType.Scale:
                Transform.LocalScale = step.scaleStart;
                return Transform.TweenScale(step.scaleEnd, Duration);
            case AnimationType.Position when Get<Rect>() is { } rect:
                rect.Position = step.positionStart.AsVector2();
                return rect.TweenPosition(step.positionEnd.AsVector2(), Duration);
            case AnimationType.Position:
                Transform.LocalPosition = step.positionStart;
                return Transform.TweenLocalPosition(step.positionEnd, Duration);
            case AnimationType.Fade:
                return BeginFade(step);
            case AnimationType.Rotate:
                TurnTo(step.startRotation);
                return step.useShortestRotation
                    ? Transform.TweenLocalRotation(step.endRotation, Duration)
                    : Tween.Between(step.startRotation, step.endRotation, Duration, TurnTo);
            case AnimationType.PunchScale:
                Transform.LocalScale = step.punchScaleStart;
                return Transform.PunchScale(
                    step.punchScaleEnd, Duration, step.punchScaleVibration, step.punchScaleElasticity);
            case AnimationType.PunchRotation:
                Transform.Rotation = Quaternion.Euler(step.punchRotationStart);
                return Transform.PunchRotation(
                    step.punchRotationEnd, Duration, step.punchRotationVibration, step.punchRotationElasticity);
            default:
                Transform.LocalPosition = step.punchPositionStart;
                return Transform.PunchPosition(
                    step.punchPositionEnd, Duration, step.punchPositionVibration, step.punchPositionElasticity);
        }
    }

    private void TurnTo(Vector3 angles) => Transform.LocalRotation = Quaternion.Euler(angles);

    private Tween? BeginFade(AnimatedProperties step)
    {
        var (image, group) = (Get<Image>(), Get<Group>());
        image?.Alpha = step.fadeStart;
        group?.Alpha = step.fadeStart;

        // Beside a group, the image fades on its own and does not wait for its turn.
        var imageFade = image?.TweenAlpha(step.fadeEnd, Duration).SetEase(step.EaseType)
            .InRealTime(IgnoreTimeScale).EndWith(this);
        return group?.TweenAlpha(step.fadeEnd, Duration) ?? imageFade;
    }
}
