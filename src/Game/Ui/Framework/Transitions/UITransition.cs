namespace Corvane.UIFramework;

/// <summary>Animates a screen in and out, in real time. Each animation ends by calling its callback, once.</summary>
public abstract class UITransition : SceneComponent
{
    public abstract void AnimateOpen(Transform target, Action? onTransitionCompleteCallback = null);

    public abstract void AnimateClose(Transform target, Action? onTransitionCompleteCallback = null);

    /// <summary>Jumps to the end of the running animation.</summary>
    public abstract void Abort();
}
