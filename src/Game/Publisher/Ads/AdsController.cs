namespace Grimhold.Publisher;

/// <summary>
/// Knows whether the player sees ads and whether he is a VIP, and keeps the save and the SDK's premium flag in step.
/// It is made anew with the project's services, so that it never holds on to those of before a reload.
/// </summary>
public sealed class AdsController : IInitializableAfterData, ITickable, IDisposable
{
    private const string LegacyAdsEnabledKey = "isAdsEnabled";

    [Inject] private readonly IapPurchaseManager _purchaseManager = null!;
    [Inject] private readonly PurchasePayer _payer = null!;

    private IDisposable? _payout;
    private bool _isLoaded;
    private bool _isStarted;

    // The state as the listeners know it. A reward changes the flags directly, and is announced afterwards.
    private bool _announcedPremium;
    private bool _announcedVip;

    static AdsController() => Statics.OnReset(() => (instance, onVIPEnabled, onVIPDisabled) = (new(), null, null));

    /// <summary>Why ads were turned off.</summary>
    public enum NoAdsSource
    {
        Unknown,
        Simple,
        SpecialOffer,
        VIP,
        SubscriptionVIP,
        RenewableVIP,
        SkipItsVIP,
        GemsVIP,
    }

    public static event Action? onVIPEnabled;

    public static event Action? onVIPDisabled;

    /// <summary>Raised when the premium flag goes from off to on.</summary>
    public event Action<NoAdsSource>? onAdsDisabled;

    public event Action? onRWStarted;

    public event Action? onRWWatched;

    public event Action? onFSWatched;

    public static AdsController instance { get; private set; } = new();

    /// <summary>A rewarded video is on the screen.</summary>
    public bool isOnRW { get; private set; }

    public bool isAdsEnabled => !ZentarKit.IsPremium() && !isVIPActive;

    public bool isVIP => isVIPActive;

    public bool isVIPActive
    {
        get => Data.IsVip;
        set
        {
            Data.IsVip = value;
            AnnounceVip();
        }
    }

    public bool isNoAdsSimpleOrSpecialOfferActive { get => Data.BoughtAnyOffer; set => Data.BoughtAnyOffer = value; }

    /// <summary>The ads are off whatever becomes of a VIP period or a limited reward.</summary>
    public bool HasNoAdsForGood =>
        isNoAdsSimpleOrSpecialOfferActive || (isVIPActive && VipEndUtc is null)
        || DataManager.Instance.Get<PurchaseData>().GetNonConsumableRewards<NoAdsReward>().Any();

    public uint rwsCounter { get => Data.RvCount; set => Data.RvCount = value; }

    public uint fssCounter { get => Data.FsCount; set => Data.FsCount = value; }

    public bool isRenewableVIPActive => UtcNow <= VipEndUtc;

    public bool hasRevarded => ZentarKit.IsRewardedVideoAvailable();

    public bool hasInterstitial => ZentarKit.IsInterstitialAvailable();

    private static AdDataContainer Data => DataManager.Instance.Get<AdDataContainer>();

    private static bool HasNoAdsBesideVip =>
        Data.BoughtAnyOffer || DataManager.Instance.Get<PurchaseData>().HasNoAds;

    private static DateTime UtcNow => StringFormats.GetCurrentUtcDateTime();

    /// <summary>Null for a player who is not a VIP, or is a permanent one.</summary>
    private static DateTime? VipEndUtc => Data.VipEndUtc;

    public static bool IsNoAdsVIP(string productId) =>
        productId is NoAdsProducts.Vip or NoAdsProducts.VipVariant or NoAdsProducts.VipDiscount;

    public bool HasRevardedLoaded() => hasRevarded;

    /// <summary>In local time; the smallest date if there is none.</summary>
    public DateTime GetRenewableVIPEndDate() => VipEndUtc?.ToLocalTime() ?? DateTime.MinValue;

    public void SetRenewableVIPEndDate(DateTime date) => Data.VipEndUtc = date.ToUniversalTime();

    /// <summary>Negative once it has run out.</summary>
    public TimeSpan GetRemainingRenewableVIPTime() => (VipEndUtc ?? DateTime.MinValue) - UtcNow;

    public void EnableNoAdsSimple() => EnableNoAds(NoAdsSource.Simple);

    public void EnableNoAdsSpecialOffer() => EnableNoAds(NoAdsSource.SpecialOffer);

    public void EnableNoAdsSimpleSkipIts() => EnableNoAds(NoAdsSource.SkipItsVIP);

    public void EnableNoAdsSimpleGems() => EnableNoAds(NoAdsSource.GemsVIP);

    /// <summary>Makes the player a permanent VIP.</summary>
    public void EnableNoAdsVIP() => EnableVip(NoAdsSource.VIP, until: null);

    /// <summary>
    /// Adds to a running period. The shop sells none meanwhile, but an earlier payment may come through late.
    /// </summary>
    public void EnableRenewableVIP()
    {
        var begin = isRenewableVIPActive ? VipEndUtc!.Value : UtcNow;
        var days = RemoteConfigLoader.NoAdsVIPSubscriptionConfig.RenewableDurationDay;
        EnableVipUntil(NoAdsSource.RenewableVIP, begin.AddDays(days));
    }

    public void TryActivateNoAds(NoAdsSource source)
    {
        ZentarKit.EnablePremium();
        AnnouncePremium(source);
    }

    /// <summary>Shows an interstitial for the coffee break, ignoring the SDK's pacing.</summary>
    /// <param name="action">Runs after the ad however it ended, and not at all if there is none to show.</param>
    public void ShowInterstitial(Action? action, string? placementName)
    {
        if (ZentarKit.IsPremium()) action?.Invoke();
        else if (hasInterstitial) ZentarKit.ShowInterstitial(OnClosed, ignoreConditions: true, placementName);

        void OnClosed(bool completed)
        {
            if (!_isLoaded) return;

            action?.Invoke();
            ZKAdsManager.Instance.ResetAudio();
            if (!completed) return;

            fssCounter++;
            Log.GuardEach(onFSWatched);
        }
    }

    /// <summary>Features call this when they show the button of a rewarded video.</summary>
    public void OnRewardedOpportunity(string placementName) => ZentarKit.OnRewardedVideoButtonShown(placementName);

    public void OnInitFinishedFor(DataManager source)
    {
        _payout = _payer.Register(HandleIap);
        _purchaseManager.OnRestored += HandleIap;
        _isLoaded = true;
    }

    public void Tick()
    {
        if (!_isLoaded) return;
        if (!_isStarted) Repair();

        var subscription = RemoteConfigLoader.NoAdsVIPSubscriptionConfig;
        if ((subscription.Enabled || subscription.Renewable) && isVIPActive && UtcNow > VipEndUtc)
            DeactivateRenewableVIP();

        AnnounceVip();
        AnnouncePremium(NoAdsSource.Unknown);
    }

    public void Dispose()
    {
        _isLoaded = false;
        _payout?.Dispose();
        _purchaseManager.OnRestored -= HandleIap;
    }

    internal void OnRewardedStarted()
    {
        isOnRW = true;
        Log.GuardEach(onRWStarted);
    }

    internal void OnRewardedEnded(bool watched)
    {
        isOnRW = false;
        if (!watched) return;

        rwsCounter++;
        Log.GuardEach(onRWWatched);
    }

    /// <summary>Turns the ads off if the records say so. The next tick announces it.</summary>
    internal void FollowRecords()
    {
        if (HasNoAdsBesideVip || isVIPActive) ZentarKit.EnablePremium();
    }

    /// <summary>Restores the SDK's flag from the saved entitlement, without raising an event.</summary>
    private void Repair()
    {
        _isStarted = true;

        // A wrong date may have ended a period that still runs.
        if (isRenewableVIPActive && !isVIPActive) Data.IsVip = true;
        if (!Prefs.GetBool(LegacyAdsEnabledKey, true)) isNoAdsSimpleOrSpecialOfferActive = true;
        FollowRecords();
        (_announcedPremium, _announcedVip) = (ZentarKit.IsPremium(), isVIPActive);
    }

    private void HandleIap(string productId)
    {
        if (IsNoAdsVIP(productId)) EnableNoAdsVIP();
        else if (productId == NoAdsProducts.Simple) EnableNoAdsSimple();
        else if (productId == NoAdsProducts.SpecialOffer) EnableNoAdsSpecialOffer();
        else if (productId == NoAdsProducts.RenewableVip) EnableRenewableVIP();
        else if (productId == NoAdsProducts.WithSkipIts) EnableNoAdsSimpleSkipIts();
        else if (productId == NoAdsProducts.WithGems) EnableNoAdsSimpleGems();
        else if (ZentarKit.GetSubscriptionEnd(productId) is { } end)
            EnableVipUntil(NoAdsSource.SubscriptionVIP, end.UtcDateTime);
    }

    private void EnableNoAds(NoAdsSource source)
    {
        isNoAdsSimpleOrSpecialOfferActive = true;
        TryActivateNoAds(source);
    }

    /// <summary>Never shortens what the player has, and so never ends a permanent VIP.</summary>
    private void EnableVipUntil(NoAdsSource source, DateTime end)
    {
        if (!isVIPActive || VipEndUtc < end) EnableVip(source, end);
    }

    private void EnableVip(NoAdsSource source, DateTime? until)
    {
        Data.VipEndUtc = until;
        isVIPActive = true;
        TryActivateNoAds(source);
    }

    /// <summary>The date stays, and decides again at the next start.</summary>
    private void DeactivateRenewableVIP()
    {
        if (!HasNoAdsBesideVip) ZentarKit.DisablePremium();
        isVIPActive = false;
    }

    private void AnnounceVip()
    {
        if (_announcedVip == isVIPActive) return;

        _announcedVip = isVIPActive;
        Log.GuardEach(_announcedVip ? onVIPEnabled : onVIPDisabled);
    }

    private void AnnouncePremium(NoAdsSource source)
    {
        if (_announcedPremium == ZentarKit.IsPremium()) return;

        _announcedPremium = !_announcedPremium;
        if (!_announcedPremium) return;

        ZKAnalytics.SendAdsDisabled();
        Log.GuardEach(onAdsDisabled, source);
    }
}
