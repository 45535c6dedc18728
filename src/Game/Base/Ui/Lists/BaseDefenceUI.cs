/*
 * Lists the cached attacks for revenge, and separately lights a dot while revenge is possible.
 * Both follow the signal of an updated revenge list.
 */
namespace Grimhold.Base;

/// <summary>The list of attacks that can be avenged.</summary>
public sealed class BaseDefenceUI : BaseRowsUI<BaseDefenceItemUI, BaseSignals.BaseUsersToRevengeUpdatedSignal>
{
    public void Show()
    {
        Object.SetActive(true);
        // Requests an update, then draws the cached rows without awaiting an answer.
        SignalBus.Fire<BaseSignals.BaseUsersToRevengeRequestSignal>();
        ShowCached();
    }

    public override void ShowCached() => ShowRows(Cache.UsersToRevenge, (row, attack) => row.SetUp(attack));
}

/// <summary>A dot that says that an attack is waiting to be avenged.</summary>
public sealed class BaseDefenceNotification : SceneComponent
{
    [Authored] public SceneObject _view = null!;
    [Authored] public bool _onlyOutsideOfBase;

    [Inject] private readonly SignalBus _signalBus = null!;
    [Inject] private readonly BaseDefenceRevengeHandler _revengeHandler = null!;

    private IDisposable? _subscription;

    protected override void OnEnabled()
    {
        _subscription = _signalBus.Subscribe<BaseSignals.BaseUsersToRevengeUpdatedSignal>(UpdateView);
        // The signal reports only later changes, so the current state is read once here.
        UpdateView();
    }

    protected override void OnDisabled() => _subscription?.Dispose();

    /// <summary>
    /// With _onlyOutsideOfBase set, base mode hides the dot without asking the handler.
    /// </summary>
    private void UpdateView() => _view.SetActive(
        !(_onlyOutsideOfBase && GameModeController.isInBaseMode) && _revengeHandler.HasPossibleRevenge());
}
