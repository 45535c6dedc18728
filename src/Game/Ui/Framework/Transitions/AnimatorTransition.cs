namespace Zentar.BuiltInTransitions;

/// <summary>
/// Plays a state of the screen's animator and lasts as long as its clip; an unknown state takes no time.
/// </summary>
public sealed class AnimatorTransition : TweenedTransition
{
    [Authored] public string openAnimationStateName = "Show", closeAnimationStateName = "Hide";

    protected override Tween? Opening(Transform target) => PlayState(target, openAnimationStateName);

    protected override Tween? Closing(Transform target) => PlayState(target, closeAnimationStateName);

    private static Sequence? PlayState(Transform target, string stateName)
    {
        var animator = target.Object.Require<Animator>();
        animator.InRealTime = true;
        animator.Play(stateName);
        var state = animator.Current();
        return state.Name == stateName ? new Sequence().Interval(state.Length) : null;
    }
}
