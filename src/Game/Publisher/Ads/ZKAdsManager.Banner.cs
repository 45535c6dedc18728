/*
 * Shows and hides the banner through the SDK, works out its size, and announces both steps on the
 * signal bus that the whole class shares.
 */
namespace Grimhold.Publisher;

public sealed partial class ZKAdsManager
{
    private static readonly Vector2 PhoneBannerDp = new(326, 52);
    private static readonly Vector2 TabletBannerDp = new(732, 92);

    public bool IsBannerVisible { get; private set; }

    public static string GetBannerAdId() => ZentarSettings.BannerAdUnitId;

    public static bool IsTablet() => AdMediation.IsTablet();

    /// <summary>In density-independent pixels.</summary>
    public static Vector2 GetBannerSizeDp() => IsTablet() ? TabletBannerDp : PhoneBannerDp;

    /// <summary>
    /// At a screen density twice BaseDpi this gives 2, so the phone banner of 326 by 52 dp takes
    /// 652 by 104 pixels.
    /// </summary>
    public static float GetBannerScaleFactor() => Screen.Dpi / AdMediation.BaseDpi;

    /// <summary>In pixels of the screen.</summary>
    public static Vector2 GetBannerSize() => GetBannerSizeDp() * GetBannerScaleFactor();

    public bool IsBannerAvailable() => ZentarKit.IsBannerAvailable();

    /// <param name="callback">Receives the height of the banner once it is displayed.</param>
    public void ShowBanner(Action<float>? callback)
    {
        // The caller learns the height first, and then the width is set, in dp and not in pixels.
        ZentarKit.ShowBanner(height =>
        {
            callback?.Invoke(height);
            ZentarLog.LogDebug(SdkModule.ADS, Tag, "Banner shown");
            AdMediation.SetBannerWidth(GetBannerAdId(), GetBannerSizeDp().X);
        });
        // Flag and signal follow the request itself and do not wait for the display callback.
        IsBannerVisible = true;
        _bus.Fire(new AdShowSignal(AdType.Banner, AdsPlacementType.None));
    }

    public void HideBanner()
    {
        ZentarKit.HideBanner();
        ZentarLog.LogDebug(SdkModule.ADS, Tag, "Banner hidden");
        IsBannerVisible = false;
        _bus.Fire(new AdResultSignal(AdType.Banner, AdsPlacementType.None, AdResult.Completed));
    }
}
