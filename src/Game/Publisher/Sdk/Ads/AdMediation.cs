namespace Grimhold.Publisher;

/// <summary>What the game asks the mediation plugin directly: the kind of device, and the width of a banner.</summary>
public static class AdMediation
{
    /// <summary>The density at which a density-independent pixel is one pixel.</summary>
    public const float BaseDpi = 160;

    /// <summary>From this many density-independent pixels on its shorter side, a screen is a tablet's.</summary>
    private const float TabletSide = 600;

    private static readonly Dictionary<string, float> BannerWidths = [];

    static AdMediation() => Statics.OnNewRun(BannerWidths.Clear);

    public static bool IsTablet() => Math.Min(Screen.Width, Screen.Height) * BaseDpi / Screen.Dpi >= TabletSide;

    public static void SetBannerWidth(string adUnitId, float widthDp) => BannerWidths[adUnitId] = widthDp;

    public static float GetBannerWidth(string adUnitId) => BannerWidths.GetValueOrDefault(adUnitId);
}
