/*
 * Sets the group's alpha to the start value, then tweens it to the opposite one; TweenedTransition
 * plays what is returned.
 */
namespace Zentar.BuiltInTransitions;

/// <summary>Fades the screen's group. A screen without one comes and goes at once.</summary>
public sealed class SimpleFadeTransition : TweenedTransition
{
    /// <summary>In seconds.</summary>
    [Authored] public float openDuration = 0.15f, closeDuration = 0.15f;

    [Authored] public Ease openEase = Ease.OutSine, closeEase = Ease.InSine;

    protected override Tween? Opening(Transform target) => Fade(target, from: 0, openDuration, openEase);

    protected override Tween? Closing(Transform target) => Fade(target, from: 1, closeDuration, closeEase);

    private static Tween? Fade(Transform target, float from, float duration, Ease ease)
    {
        if (target.Object.Get<Group>() is not { } group) return null;

        // A tween still running on this group would go on writing alpha over the start value set
        // next.
        Tween.Finish(group);
        group.Alpha = from;
        return group.TweenAlpha(1 - from, duration).SetEase(ease);
    }
}
