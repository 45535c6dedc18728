namespace ZentarKitIntegration.Load;

/// <summary>The places where the player chooses between watching a video and paying gems.</summary>
public sealed class GemsRVConfig
{
    /// <summary>The shop shows the VIP variant of its gems.</summary>
    public bool IsShopGemsVIPEnabled;

    /// <summary>Gems that come with the no-ads purchase.</summary>
    public int ShopGemsAmount = 5000;

    /// <summary>Gems of the daily free offer; from 1 on premium players get them as a fixed amount.</summary>
    public int RegularFreeGems;

    /// <summary>Gems to pay at each place. Below 1 the place takes no gems.</summary>
    public int LootPaletteGemsPrice, OutOfLivesGemsPrice, ReviveGemsPrice, MissionDMGemsPrice;

    /// <summary>Offers the video only to VIPs and to players with fewer gems than the place's threshold.</summary>
    public bool UseRvGemsThresholds;

    public int LootPalleteRVGemsThreshold;
    public int OutOfLivesRVGemsThreshold;
    public int ReviveRVGemsThreshold;
    public int MissionDMRVGemsThreshold;
    public int ChestCollectRVGemsThreshold;
    public int HelperCollectRVGemsThreshold;
    public int RogueliteReviveRVGemsThreshold;
    public int BaseSkipUpgradeTimeRVGemsThreshold;
    public int BaseAttackRouletteMultiplyThreshold;

    /// <summary>The number of skipped videos that the offer promises a regular player.</summary>
    public int SkipRewardedAmountRegular = 6;

    /// <summary>The number of skipped videos that the offer promises a VIP.</summary>
    public int SkipRewardedAmountVIP = 100;

    /// <summary>Loot pallets show an area to stand in, in place of their buttons.</summary>
    public bool UsePalletArea;

    /// <summary>The no-ads purchase sells <see cref="NoAdsVIPProductId"/>.</summary>
    public bool IsNoAdsVIPVariantEnabled;

    public string NoAdsVIPProductId = "com.zentar.grimhold.no_ads_vip";

    public bool UseLootPaletteRV() => UseRV(LootPalleteRVGemsThreshold);

    public bool UseOutOfLivesRV() => UseRV(OutOfLivesRVGemsThreshold);

    public bool UseReviveRV() => UseRV(ReviveRVGemsThreshold);

    public bool UseMissionDMRV() => UseRV(MissionDMRVGemsThreshold);

    public bool UseChestCollectRV() => UseRV(ChestCollectRVGemsThreshold);

    public bool UseHelperCollectRV() => UseRV(HelperCollectRVGemsThreshold);

    public bool UseRogueliteReviveRV() => UseRV(RogueliteReviveRVGemsThreshold);

    public bool UseBaseSkipUpgradeTimeRV() => UseRV(BaseSkipUpgradeTimeRVGemsThreshold);

    public bool UseBaseAttackRouletteMultiply() => UseRV(BaseAttackRouletteMultiplyThreshold);

    private bool UseRV(int threshold) =>
        !UseRvGemsThresholds
        || DataManager.Instance.Get<AdDataContainer>().IsVip
        || LootUtility.GetLoot(DataManager.Instance.Get<LootDataContainer>(), LootType.Gem_1) < threshold;
}
