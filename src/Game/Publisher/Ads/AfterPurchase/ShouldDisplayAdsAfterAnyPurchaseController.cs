namespace Grimhold.Publisher;

/// <summary>The switch that lets any purchase turn the ads off permanently.</summary>
public static class ShouldDisplayAdsAfterAnyPurchaseController
{
    public static bool IsEnabled => ConfigManager.Instance.Get<CustomAdsConfig>().ShouldDisableAdsAfterAnyPurchase;
}
