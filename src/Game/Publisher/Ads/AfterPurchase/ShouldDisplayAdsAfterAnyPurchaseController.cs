namespace Grimhold.Publisher;

/// <summary>The switch that lets any purchase turn the ads off for good.</summary>
public static class ShouldDisplayAdsAfterAnyPurchaseController
{
    public static bool IsEnabled => ConfigManager.Instance.Get<CustomAdsConfig>().ShouldDisableAdsAfterAnyPurchase;
}
