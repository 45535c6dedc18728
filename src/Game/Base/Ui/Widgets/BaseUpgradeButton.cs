using Game.Meta.Shards;
using static Grimhold.Base.BaseSignals;

namespace Grimhold.Base;

/// <summary>
/// Buys the next level of a target: on a timer while its queue is free, otherwise at once for gems. In its place it
/// shows the missing shards, or that there is no further level.
/// </summary>
public sealed class BaseUpgradeButton : UpgradeWidget
{
    /// <summary>The button's faces.</summary>
    [Authored]
    public Sprite _unlockState = null!, _upgradeState = null!, _upgradeNotEnoughState = null!,
        _upgradeInstantCurrentState = null!;

    [Authored] public Image _colorTarget = null!;
    [Authored] public Label _label = null!;
    [Authored] public LootLabel _priceLabel = null!;
    [Authored] public BaseUpgradeNotification _notification = null!;
    [Authored] public ClickableButton _button = null!;
    [Authored] public ProgressTimerView? _timer;
    [Authored] public UnitShardsProgressUI? _shardsView;
    [Authored] public SceneObject? _maxView;
    [Authored] public SceneObject? _completionVfx;

    /// <summary>Off for a second button of the same target, or one signal of the tutorial would buy twice.</summary>
    [Authored] public bool _obeysTutorial;

    [Inject] private readonly BaseUpgradeHandler _upgradeHandler = null!;

    /// <summary>The row that is running in the queue, whose price falls with its time.</summary>
    private BaseUpgradePriceConfig? _runningRow;

    private (string TargetId, int Level, LootType Currency)? _offer;
    private ReadingTime _reading;

    private string QueueId => BaseDefence.GetQueueId(TargetId);

    /// <summary>For a price that has come up where the player may be about to press something else.</summary>
    public void GiveTimeToRead() => _reading.Begin();

    protected override void OnWake() => _button.OnClick.Add(Click);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Listen<BaseFinishUpgradeSignal>(Celebrate);
        if (!_obeysTutorial || BaseTutorialSave.IsTutorialComplete()) return;

        Listen<TutorialFreeBaseUpgradeSignal>(_ => ClickIfFor(BaseDefence.BaseStation));
        Listen<TutorialFreeUnitUpgradeSignal>(_ => ClickIfFor(BaseDefence.StarterUnit));
        Listen<TutorialFreeWeaponUpgradeSignal>(_ => ClickIfFor(nameof(WeaponType.Gun)));
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _completionVfx?.SetActive(false);
        _offer = null;
    }

    protected override void OnUpdate()
    {
        if (_runningRow is { } row)
            _priceLabel.SetUp(_upgradeHandler.GetInstantPrice(row), BaseDefence.PriceInstantLoot);
    }

    protected override void Refresh()
    {
        if (TargetId == "") return;

        var row = BaseUpgradeHandler.IsMaxLevel(TargetId) ? null : BaseUpgradeHandler.GetNextPrice(TargetId);
        var isRunning = _upgradeQueue.IsInQueue(TargetId, QueueId);
        var shards = DataManager.Instance.Get<ShardsData>().GetShardBalance(TargetId);
        var lacksShards = !isRunning && shards < row?.Shards;

        _runningRow = isRunning ? row : null;
        _notification.SetTarget(TargetId);
        _timer?.Object.SetActive(isRunning);
        if (isRunning) _timer?.FollowQueue(QueueId);
        _maxView?.SetActive(row is null);
        if (lacksShards) _shardsView?.Show(shards, row!.Shards, TargetId);
        else _shardsView?.Hide();

        _button.Object.SetActive(row is not null && !lacksShards);
        if (row is not null && !lacksShards) ShowState(row, isRunning);
    }

    private void ShowState(BaseUpgradePriceConfig row, bool isRunning)
    {
        var isTimed = _upgradeQueue.IsFree(QueueId);
        var (amount, currency) = isTimed
            ? (row.Price, BaseDefence.PriceLoot)
            : (_upgradeHandler.GetInstantPrice(row), BaseDefence.PriceInstantLoot);
        var isEnough = DataManager.Instance.Get<LootDataContainer>().GetLoot(currency) >= amount;

        NoteOffer((TargetId, Level, currency));
        _priceLabel.SetUp(amount, currency);
        _colorTarget.Sprite = isRunning ? _upgradeInstantCurrentState
            : !isEnough ? _upgradeNotEnoughState
            : Level > 0 ? _upgradeState
            : _unlockState;
        _label.Text = LocaHelper.GetText((isRunning, isTimed, Level > 0) switch
        {
            (true, _, _) => "base_finish",
            (_, true, true) => "base_upgrade",
            (_, true, false) => "base_unlock",
            (_, false, true) => "base_upgrade_now",
            (_, false, false) => "base_unlock_now",
        });
    }

    /// <summary>
    /// As soon as an upgrade starts, all others of its queue cost gems, and a finished level gives way to the next. A
    /// press that was meant for the old price must not pay the new one, unless the same level costs components again.
    /// </summary>
    private void NoteOffer((string TargetId, int Level, LootType Currency) offer)
    {
        if (_offer is { } last && last != offer && last.TargetId == offer.TargetId
            && last with { Currency = BaseDefence.PriceLoot } != offer)
            _reading.Begin();

        _offer = offer;
    }

    private void Click()
    {
        if (_reading.TakesPress() && !SecondTap.Refuse()) Request();
    }

    private void Request() => _signalBus.Fire(new BaseUpgradeRequestSignal(TargetId));

    private void ClickIfFor(string targetId)
    {
        if (TargetId == targetId) Request();
    }

    private void Celebrate(BaseFinishUpgradeSignal finished)
    {
        if (finished.TargetId != TargetId) return;

        _completionVfx?.SetActive(false);
        _completionVfx?.SetActive(true);
    }
}
