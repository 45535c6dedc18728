namespace Grimhold.Base;

/// <summary>The upgrade that runs in a queue, with its countdown and the ways to shorten it.</summary>
public sealed class UpgradeQueueUI : UpgradeWidget
{
    [Authored] public SceneObject? _emptyView;
    [Authored] public SceneObject _progressView = null!;
    [Authored] public UnitInfoUI _info = null!;
    [Authored] public ProgressTimerView _timer = null!;
    [Authored] public BaseUpgradeButton? _upgradeButton;
    [Authored] public BaseSkipUpgradeTimeButton? _skipTimeButton;
    [Authored] internal string _queueId = "";

    public void Init(string queueId)
    {
        _queueId = queueId;
        _skipTimeButton?.Init(queueId, "", "");
        UpdateState();
    }

    protected override void Refresh()
    {
        if (_queueId == "") return;

        var isFree = _upgradeQueue.IsFree(_queueId);
        _emptyView?.SetActive(isFree);
        _progressView.SetActive(!isFree);
        if (isFree) return;

        var targetId = BaseDefence.Save.GetUpgradeQueue(_queueId).UpgradeTargetId;
        var nextLevel = BaseUpgradeHandler.GetLevel(targetId) + 1;
        _upgradeButton?.SetTargetId(targetId);
        _info.UpdateLevel((uint)nextLevel);
        _info.SetName(targetId);
        _info.SetIcon(UpgradeTargets.IconOf(targetId, nextLevel));
        _timer.FollowQueue(_queueId);
    }
}

/// <summary>The head of the upgrade screens: a queue, and the bars of the two currencies.</summary>
public sealed class BaseUpgradeTopPanel : SceneComponent
{
    [Authored] public UpgradeQueueUI _upgradeQueue = null!;

    /// <summary>They follow the wallet by themselves.</summary>
    [Authored] public LootBar _priceLoot = null!, _priceInstantLoot = null!;

    public void Init(string queueId) => _upgradeQueue.Init(queueId);

    protected override void OnWake()
    {
        _priceLoot.SetBar(BaseDefence.PriceLoot, BaseDefence.PriceLoot.Icon(), 0, selfSetup: true);
        _priceInstantLoot.SetBar(BaseDefence.PriceInstantLoot, BaseDefence.PriceInstantLoot.Icon(), 0, selfSetup: true);
    }
}
