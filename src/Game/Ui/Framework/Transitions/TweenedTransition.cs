namespace Corvane.UIFramework;

/// <summary>A transition that is one tween each way. A new one first completes the one that runs.</summary>
public abstract class TweenedTransition : UITransition
{
    private Tween? _currentTransition;

    public sealed override void AnimateOpen(Transform target, Action? onTransitionCompleteCallback = null)
    {
        Abort();
        Play(Opening(target), onTransitionCompleteCallback);
    }

    public sealed override void AnimateClose(Transform target, Action? onTransitionCompleteCallback = null)
    {
        Abort();
        Play(Closing(target), onTransitionCompleteCallback);
    }

    public sealed override void Abort() => _currentTransition?.Finish(steps: true);

    /// <summary>
    /// Applies the starting pose and returns the tween from there; null if the screen appears at once.
    /// </summary>
    protected abstract Tween? Opening(Transform target);

    protected abstract Tween? Closing(Transform target);

    protected static Tween Scale(Transform target, float from, float to, float duration, Ease ease)
    {
        target.LocalScale = new Vector3(from);
        return target.TweenScale(to, duration).SetEase(ease);
    }

    private void Play(Tween? tween, Action? done)
    {
        _currentTransition = tween?.InRealTime().AsTransition().EndWith(this);
        if (done is null) return;

        if (tween is null) done();
        else tween.OnComplete(done);
    }
}
