namespace Grimhold.Ui;

/// <summary>Stands upright in the world whenever it is shown, however its parents are turned.</summary>
public sealed class DisabledGlobalRotation : SceneComponent
{
    protected override void OnEnabled() => Transform.Rotation = Quaternion.Identity;
}

/// <summary>Moves a timer down while the bar of the perks needs its place.</summary>
public sealed class AdjustTimerPos : SceneComponent
{
    [Authored] public Rect _timer = null!;
    [Authored] public float _defaultYPosition = -250, _rogueLiteYPosition = -375;

    protected override void OnStarted() => _timer.Position = _timer.Position with
    {
        Y = ConfigManager.Instance.Get<RogueliteConfig>().IsConfigActive ? _rogueLiteYPosition : _defaultYPosition,
    };
}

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
