using R3;

namespace Grimhold.Economy;

/// <summary>How a video button was paid.</summary>
public enum RewardedVideoPurchaseType : byte
{
    RewardedVideo = 0,
    SkipIts = 1,
    VipFree = 2,
}

/// <summary>Is paid by watching a video, or by a skip-it ticket in its place. A VIP pays nothing.</summary>
/// <remarks>Its hooks run after those of its ticket view, which it asks whether a ticket can be used.</remarks>
[HookOrder(21)]
public sealed class PurchaseButtonRewardedVideo : PurchaseButton
{
    [Authored] public AdsPlacementType adsPlacementType;

    /// <summary>Without one, tickets are not accepted.</summary>
    [Authored] public SkipItView? skipItView;

    /// <summary>Shown while the button waits for a video to load.</summary>
    [Authored] public SceneObject? loadingObject;

    /// <summary>Hidden meanwhile.</summary>
    [Authored] public SceneObject[] disableInCaseOfLoading = [];

    [Inject] private readonly ZKAdsManager _zkAdsManager = null!;

    private readonly ReactiveProperty<bool> _isAvailable = new();
    private IDisposable? _videoChanges;
    private IDisposable? _skipItChanges;

    public override ReadOnlyReactiveProperty<bool> IsPurchasableReactive => _isAvailable;

    public override PurchaseOption PurchaseOption => new(PurchaseType.RewardedVideo);

    public AdsPlacementType AdsPlacementType => adsPlacementType;

    /// <summary>How the last successful payment was made; null before the first.</summary>
    public RewardedVideoPurchaseType? LastPurchaseType { get; private set; }

    /// <summary>Whether it can be paid without a video.</summary>
    public bool UseFree => _zkAdsManager.IsVip || (skipItView is not null && SkipItView.IsUsableReactive.CurrentValue);

    public void SetAdsPlacement(AdsPlacementType type) => adsPlacementType = type;

    protected override void OnInitialized(PurchaseButtonData data)
    {
        // A button that is shown before it is set up has had no placement to report.
        if (IsActiveAndEnabled && data.AdsPlacementType != adsPlacementType) ReportShown(data.AdsPlacementType);
        SetAdsPlacement(data.AdsPlacementType);
    }

    // Subscribes on wake, not on enable: a button that hides while no video is ready must learn of the next one.
    protected override void OnWake()
    {
        _videoChanges = _zkAdsManager.RewardedAvailable.Subscribe(_ => UpdateState());
        _skipItChanges = SkipItView.IsUsableReactive.Subscribe(_ => UpdateState());
        AdsController.onVIPEnabled += OnVipChanged;
        AdsController.onVIPDisabled += OnVipChanged;
        base.OnWake();
    }

    protected override void OnEnabled()
    {
        RefreshButtonText();
        ReportShown(adsPlacementType);
    }

    protected override void OnGone()
    {
        base.OnGone();
        _videoChanges?.Dispose();
        _skipItChanges?.Dispose();
        AdsController.onVIPEnabled -= OnVipChanged;
        AdsController.onVIPDisabled -= OnVipChanged;
    }

    protected override async Task<bool> TryPurchase(CancellationToken token)
    {
        // A VIP pays nothing, and whoever has just watched a video here wants the next one. A ticket needs a clear tap.
        var mayFollowAtOnce = _zkAdsManager.IsVip
            || (LastPurchaseType == RewardedVideoPurchaseType.RewardedVideo && !UseFree);
        if (!mayFollowAtOnce && SecondTap.Refuse()) return false;
        if (skipItView is not null && skipItView.TryUseSkipIt(analyticsPlacement, EventContext))
        {
            LastPurchaseType = RewardedVideoPurchaseType.SkipIts;
            return true;
        }

        // Without the token: a video that has begun pays, even if the button has gone when it ends.
        var video = await _zkAdsManager.ShowRewardedAsync(adsPlacementType, CancellationToken.None);
        if (video.Result != AdResult.Completed) return false;

        LastPurchaseType =
            _zkAdsManager.IsVip ? RewardedVideoPurchaseType.VipFree : RewardedVideoPurchaseType.RewardedVideo;
        return true;
    }

    protected override void RefreshButtonText() =>
        SetButtonTextInternal((_zkAdsManager.IsVip ? "" : "<sprite=0> ") + LocaHelper.GetText("l_free"));

    private static void ReportShown(AdsPlacementType type)
    {
        if (type != AdsPlacementType.None) ZentarKit.OnRewardedVideoButtonShown(type.ToString());
    }

    private void OnVipChanged()
    {
        RefreshButtonText();
        UpdateState();
    }

    private void UpdateState()
    {
        var isAvailable = _zkAdsManager.RewardedAvailable.CurrentValue || UseFree;
        loadingObject?.SetActive(!isAvailable);
        foreach (var shown in disableInCaseOfLoading) shown.SetActive(isAvailable);
        _isAvailable.Value = isAvailable;
    }
}
