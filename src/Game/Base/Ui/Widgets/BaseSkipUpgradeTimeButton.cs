namespace Grimhold.Base;

/// <summary>Takes an hour off a running upgrade for a video. Only its button is hidden while it has no use.</summary>
public sealed class BaseSkipUpgradeTimeButton : UpgradeWidget
{
    [Authored] public PurchaseButtonRewardedVideo _button = null!;

    [Inject] private readonly ZKAdsManager _zkAdsManager = null!;
    [Inject] private readonly ITimeProvider _timeProvider = null!;

    private string _queueId = "";
    private string _excludeTargetId = "";

    private UpgradeQueueData Queue => BaseDefence.Save.GetUpgradeQueue(_queueId);

    private bool IsVipCoolingDown => _zkAdsManager.IsVip
        && (_timeProvider.Instant - Queue.LastSkipTime).TotalHours
        < BaseDefence.Config.SkipUpgradeTimeVIPCooldownHours;

    /// <param name="targetId">The only upgrade that it serves; empty for any.</param>
    /// <param name="excludeTargetId">An upgrade that it does not serve.</param>
    public void Init(string queueId, string targetId, string excludeTargetId)
    {
        (_queueId, _excludeTargetId) = (queueId, excludeTargetId);
        SetTargetId(targetId);
    }

    protected override void OnWake() => _button.onPurchaseComplete.Add(HandleSkipTime);

    protected override void Refresh() => _button.Object.SetActive(
        _queueId != "" && BaseDefence.Config.UseSkipUpgradeTimeOption && !_upgradeQueue.IsFree(_queueId)
        && (TargetId == "" || _upgradeQueue.IsInQueue(TargetId, _queueId))
        && (_excludeTargetId == "" || !_upgradeQueue.IsInQueue(_excludeTargetId, _queueId))
        && ConfigManager.Instance.Get<GemsRVConfig>().UseBaseSkipUpgradeTimeRV()
        && BaseTutorialSave.IsTutorialComplete() && !IsVipCoolingDown);

    private void HandleSkipTime()
    {
        if (_zkAdsManager.IsVip) Queue.LastSkipTime = _timeProvider.Instant;
        _signalBus.Fire(new BaseSignals.BaseSkipUpgradeTimeSignal(_queueId));
    }
}
