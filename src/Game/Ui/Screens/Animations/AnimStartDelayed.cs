namespace Grimhold.Ui;

/// <summary>Starts its animator part of the way in, so that identical objects do not move in sync.</summary>
public sealed class AnimStartDelayed : SceneComponent
{
    /// <summary>From 0 to 1.</summary>
    [Authored] public float time;

    protected override void OnStarted()
    {
        var animator = Require<Animator>();
        var state = animator.Current();
        animator.Play(state.Name, offset: time * state.Length);
    }
}
