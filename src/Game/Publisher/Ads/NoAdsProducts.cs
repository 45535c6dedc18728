/*
 * Keeps the product ids as compile-time constants, which lets SubscriptionPopup match them in a
 * pattern and other code pass them to the purchase manager.
 */
namespace Grimhold.Publisher;

/// <summary>The ids of the store products that turn ads off.</summary>
public static class NoAdsProducts
{
    /// <summary>
    /// The setting must itself be a constant, or this would not compile.
    /// </summary>
    public const string Simple = ZentarSettings.NoAdsBundleId;
    public const string SpecialOffer = "spec_offer_with_noads";
    public const string Vip = "no_ads_vip";
    public const string VipVariant = "com.zentar.grimhold.no_ads_vip";
    public const string VipDiscount = "com.zentar.grimhold.no_ads_vip_99";
    public const string RenewableVip = "no_ads_vip_renewable";
    public const string MonthlyVip = "no_ads_vip_sub_monthly";
    public const string WeeklyVip = "no_ads_vip_sub_week";
    public const string WithSkipIts = "com.zentar.grimhold.vipnoadswithskipits";
    public const string WithGems = "com.zentar.grimhold.vipnoadswithgems";
}
