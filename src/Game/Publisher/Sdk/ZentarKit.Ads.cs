namespace Grimhold.Publisher;

public static partial class ZentarKit
{
    /// <summary>False until the mediation has started.</summary>
    public static bool HasRewardedVideoModule => HouseAds.Instance.IsStarted;

    public static bool IsRewardedVideoAvailable() => HouseAds.Instance.Rewarded.IsLoaded;

    /// <summary>Calls back whenever the availability changes, and at once if a video is loaded already.</summary>
    public static void SubscribeOnRewardedVideoLoaded(Action<bool> callback)
    {
        HouseAds.Instance.Rewarded.AvailabilityChanged += callback;
        if (IsRewardedVideoAvailable()) callback(true);
    }

    public static void UnSubscribeOnRewardedVideoLoaded(Action<bool> callback) =>
        HouseAds.Instance.Rewarded.AvailabilityChanged -= callback;

    /// <summary>Always calls back: true if the video ran to its end.</summary>
    public static void ShowRewardedVideo(Action<bool> onComplete, string? placementName) =>
        HouseAds.Instance.Show(HouseAds.Instance.Rewarded, onComplete, placementName);

    public static void OnRewardedVideoButtonShown(string placementName)
    {
        if (HouseAds.Instance.TryCountOffer(placementName))
            Track("rewarded_button_shown", null, null, null, ("placement", placementName));
    }

    /// <summary>Starts the pause that keeps an interstitial from following a rewarded video.</summary>
    public static void RewardedVideoDisplayed() => HouseAds.Instance.StartInterstitialPause();

    public static bool IsInterstitialAvailable() => HouseAds.Instance.Interstitial.IsLoaded;

    public static bool AreInterstitialDisplayConditionsMet() => HouseAds.Instance.IsInterstitialDue;

    /// <summary>Always calls back: true if the ad ran to its end.</summary>
    public static void ShowInterstitial(Action<bool> onComplete, bool ignoreConditions, string? placementName)
    {
        if (ignoreConditions || AreInterstitialDisplayConditionsMet())
            HouseAds.Instance.Show(HouseAds.Instance.Interstitial, onComplete, placementName);
        else
            onComplete(false);
    }

    public static bool IsBannerAvailable() => HouseAds.Instance.IsStarted;

    /// <param name="onDisplayed">Receives the height of the banner in pixels.</param>
    public static void ShowBanner(Action<float>? onDisplayed) => HouseAds.Instance.ShowBanner(onDisplayed);

    public static void HideBanner() => HouseAds.Instance.HideBanner();
}
