namespace ZentarKitIntegration.Load;

/// <summary>Who sees interstitials.</summary>
public sealed class GameAdsConfiguration
{
    public bool ShowInters = true;

    /// <summary>Interstitials begin above this story level.</summary>
    public int MinimumLevelToShowAds = 1;
}

/// <summary>When the player is spared interstitials.</summary>
public sealed class CustomAdsConfig
{
    /// <summary>Seconds without interstitials after the very first start.</summary>
    public int FirstOpenFsGrace = 30;

    /// <summary>Seconds without interstitials at the start of each session.</summary>
    public int FsGracePerSession;

    public bool ShouldDisableAdsAfterAnyPurchase;
}

/// <summary>The gems in the shop's packs 0 to 5 while any purchase turns the ads off.</summary>
public sealed class ShouldDisableAdsAfterPurchaseConfig
{
    public int GemAmountPack1 = 1000;
    public int GemAmountPack2 = 1500;
    public int GemAmountPack3 = 2400;
    public int GemAmountPack4 = 5000;
    public int GemAmountPack5 = 13000;
    public int GemAmountPack6 = 30000;
}
