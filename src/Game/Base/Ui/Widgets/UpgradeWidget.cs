using R3;
using static Grimhold.Base.BaseSignals;

namespace Grimhold.Base;

/// <summary>
/// A widget about the base's upgrades. While it is shown, it refreshes whenever a queue, a level, or what upgrades are
/// paid with has changed.
/// </summary>
public abstract class UpgradeWidget : SceneComponent
{
    [Inject] protected readonly SignalBus _signalBus = null!;
    [Inject] protected readonly BaseUpgradeQueue _upgradeQueue = null!;

    private DisposableBag _subscriptions;
    private IDisposable? _levelHandle;
    private LootDataContainer? _wallets;

    /// <summary>Empty for a widget that is about no single target.</summary>
    public string TargetId { get; private set; } = "";

    protected int Level => BaseUpgradeHandler.GetLevel(TargetId);

    public void SetTargetId(string targetId)
    {
        TargetId = targetId;
        if (_wallets is not null) FollowTarget();
    }

    /// <summary>A hidden widget catches up when it is shown.</summary>
    public void UpdateState()
    {
        if (_wallets is not null) Refresh();
    }

    protected abstract void Refresh();

    /// <summary>Listens to a signal until the widget is hidden.</summary>
    protected void Listen<TSignal>(Action<TSignal> handler) => _subscriptions.Add(_signalBus.Subscribe(handler));

    protected override void OnEnabled()
    {
        Listen<BaseQueueChangeSignal>(_ => Refresh());
        Listen<BaseFinishUpgradeSignal>(_ => Refresh());
        Listen<ShardBalanceChangedSignal>(_ => Refresh());
        _wallets = DataManager.Instance.Get<LootDataContainer>();
        _wallets.OnLootValueChanged += OnLootChanged;
        FollowTarget();
    }

    protected override void OnDisabled()
    {
        _subscriptions.Clear();
        _levelHandle?.Dispose();
        _wallets?.OnLootValueChanged -= OnLootChanged;
        _wallets = null;
    }

    private void FollowTarget()
    {
        _levelHandle?.Dispose();
        if (TargetId != "") _levelHandle = BaseDefence.Save.GetUpgradeLevel(TargetId).Skip(1).Subscribe(_ => Refresh());
        Refresh();
    }

    private void OnLootChanged(string wallet, LootType type, BigInteger balance)
    {
        if (type == BaseDefence.PriceLoot || type == BaseDefence.PriceInstantLoot) Refresh();
    }
}
