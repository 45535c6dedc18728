namespace Grimhold.Store;

/// <summary>A store product that gives gems.</summary>
/// <param name="Particles">Icons that fly when it is bought.</param>
public readonly record struct GemPack(string ProductId, int Gems, int Particles);

/// <summary>The six gem packs. While any purchase ends the ads, six other products stand in their places.</summary>
public static class GemPacks
{
    public const int Count = 6;

    /// <summary>The pack that is sold in a place, counted from 0.</summary>
    public static GemPack OnSale(int amountID) => Get(amountID, ShouldDisplayAdsAfterAnyPurchaseController.IsEnabled);

    /// <summary>Among both sets: a purchase may be delivered after the switch has changed.</summary>
    public static GemPack? Find(string productId)
    {
        for (var amountID = 0; amountID < Count; amountID++)
        {
            foreach (var pack in (GemPack[])[Get(amountID, endsAds: false), Get(amountID, endsAds: true)])
            {
                if (pack.ProductId == productId) return pack;
            }
        }

        return null;
    }

    private static GemPack Get(int amountID, bool endsAds) => new(
        $"com.zentar.grimhold.{(endsAds ? "gems_noads" : "gems")}_{amountID + 1}",
        (endsAds ? AmountsEndingAds() : RemoteConfigLoader.ShopPurchaseGemsConfig.gemsAmounts)
            .ElementAtOrDefault(amountID),
        Particles: 20 + 12 * amountID);

    private static int[] AmountsEndingAds()
    {
        var config = ConfigManager.Instance.Get<ShouldDisableAdsAfterPurchaseConfig>();
        return
        [
            config.GemAmountPack1, config.GemAmountPack2, config.GemAmountPack3, config.GemAmountPack4,
            config.GemAmountPack5, config.GemAmountPack6,
        ];
    }
}
