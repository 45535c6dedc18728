using Zentar.Tessik;

namespace Grimhold.Publisher;

/// <summary>What happens when an ad is asked for.</summary>
public enum AdAnswer
{
    ShowIt,

    /// <summary>It counts as watched, within the call.</summary>
    Watched,

    /// <summary>It counts as closed early, within the call.</summary>
    ClosedEarly,
}

/// <summary>The SDK's ad mediation, whose only network shows a picture of our own and earns nothing.</summary>
public sealed class HouseAds
{
    /// <summary>Real seconds after any ad in which the SDK's conditions allow no interstitial.</summary>
    public const double InterstitialPause = 30;

    public const string BannerKey = "Sdk/Banner";

    /// <summary>Real seconds within which reports of one placement tell of the same offer.</summary>
    private const double SameOffer = 1;

    private readonly Dictionary<string, double> _offeredAt = [];
    private double _nextInterstitial;
    private bool _isShowing;
    private SceneObject? _banner;

    static HouseAds() => Statics.OnNewRun(() => Instance = new HouseAds());

    public static HouseAds Instance { get; private set; } = new();

    public AdSlot Interstitial { get; } = new(AdFormat.Interstitial);

    public AdSlot Rewarded { get; } = new(AdFormat.RewardedVideo);

    public AdAnswer Answer { get; set; }

    public bool IsStarted { get; private set; }

    public bool IsBannerShown => _banner.IsAlive();

    internal bool IsInterstitialDue => Time.Real.Seconds >= _nextInterstitial;

    /// <summary>Starts the ad network's bridge and loads the first ads. It happens once a run.</summary>
    internal void Start()
    {
        if (IsStarted) return;

        IsStarted = true;
        var privacy = ZentarKitCore.GetPrivacy();
        TessikSdk.SetExtraParameter("ads_enforcement", "false");
        TessikSdk.SetHasUserConsent(privacy.HasAdsConsent);
        TessikSdk.SetDoNotSell(privacy.IsCcpaApplicable && !privacy.HasAdsConsent);
        TessikSdk.Initialize();
        Interstitial.Load();
        Rewarded.Load();
    }

    internal void StartInterstitialPause() => _nextInterstitial = Time.Real.Seconds + InterstitialPause;

    /// <summary>Returns false for a repetition: a feature and its video button both report the offer.</summary>
    internal bool TryCountOffer(string placementName)
    {
        if (_offeredAt.TryGetValue(placementName, out var last) && Time.Real.Seconds < last + SameOffer) return false;

        _offeredAt[placementName] = Time.Real.Seconds;
        return true;
    }

    internal void Show(AdSlot slot, Action<bool> onComplete, string? placementName)
    {
        if (!slot.IsLoaded || _isShowing)
        {
            onComplete(false);
            slot.Announce();
            return;
        }

        var began = Time.Real.Seconds;
        var overlay = Answer == AdAnswer.ShowIt ? SdkWindow.Open<AdOverlay>() : null;
        _isShowing = true;
        slot.Use();
        slot.Report(AdStep.Shown);
        slot.Report(AdStep.Review);
        slot.Report(AdStep.Impression);
        AnalyticsStorageHelper.Instance.CountAd(slot.Format);
        ZentarKit.Track(ZanEventName.ad_revenue, ("format", slot.Format), ("placement", placementName), ("revenue", 0));

        if (overlay is null) End(Answer == AdAnswer.Watched);
        else overlay.Play(slot.Format, onClick: () => slot.Report(AdStep.Clicked), End);

        void End(bool isWatched)
        {
            _isShowing = false;
            StartInterstitialPause();
            slot.Report(AdStep.Closed, Time.Real.Seconds - began, slot == Rewarded ? isWatched : null);
            Log.Guard(onComplete, isWatched);
            slot.Load();
        }
    }

    internal void ShowBanner(Action<float>? onDisplayed)
    {
        if (!IsBannerShown)
        {
            _banner = Assets.Get<SceneObject>(BannerKey).Copy();
            _banner.KeepAcrossScenes();
        }

        ZentarMainThread.Post(() =>
        {
            if (IsBannerShown) onDisplayed?.Invoke(ZKAdsManager.GetBannerSize().Y);
        });
    }

    internal void HideBanner() => _banner?.Destroy();
}
