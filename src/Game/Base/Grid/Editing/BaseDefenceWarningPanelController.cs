using R3;

namespace Grimhold.Base;

/// <summary>Warns the player while his base is weaker than those that he will be measured against.</summary>
public sealed class BaseDefenceWarningPanelController : SceneComponent
{
    [Authored] public SceneObject weakBaseView = null!;

    [Inject] private readonly SignalBus _signalBus = null!;
    [Inject] private readonly BaseBotReplacer _botReplacer = null!;

    private readonly CompositeDisposable _subscriptions = [];
    private bool _isStale;

    protected override void OnEnabled()
    {
        _isStale = true;
        _subscriptions.Add(_signalBus.Subscribe<GridObjectPlacementResultSignal>(MarkStale));
        _subscriptions.Add(_signalBus.Subscribe<GridObjectUnplacedSignal>(MarkStale));
        _subscriptions.Add(_signalBus.Subscribe<BaseSignals.IBaseUpgradeFinishedSignal>(MarkStale));
    }

    protected override void OnDisabled() => _subscriptions.Clear();

    // Not in the signal handlers: the save may receive a change after this component does.
    protected override void OnLateUpdate()
    {
        if (!_isStale) return;

        _isStale = false;
        weakBaseView.SetActive(IsWeak());
    }

    private void MarkStale() => _isStale = true;

    private bool IsWeak() =>
        BaseDefence.Config.AllowReplacingUsersWithBots
        && BaseTutorialSave.IsTutorialComplete()
        && _botReplacer.IsPlayerBelowRange();
}
