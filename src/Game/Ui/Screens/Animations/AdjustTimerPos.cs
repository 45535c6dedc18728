namespace Grimhold.Ui;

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
