namespace Grimhold.Publisher;

/// <summary>The pace of interstitials and what the coffee break pays.</summary>
public sealed class AdsConfig
{
    /// <summary>Seconds between two interstitials.</summary>
    public int fsDelay = 180;

    /// <summary>Gems for an interstitial watched in the coffee break.</summary>
    public int coffeeTimeFsReward = 2;

    /// <summary>Gems for a rewarded video watched there.</summary>
    public int coffeeTimeRvReward = 4;

    /// <summary>The lowest level at which interstitials run.</summary>
    public int MinLevelForFs = 2;
}

/// <summary>Whether the banner may be shown.</summary>
public sealed class BannerConfigs
{
    public bool bannerEnabled;
}

/// <summary>Another pause between interstitials for players who have come far.</summary>
public sealed class CustomFSDelayStartingFromLevelConfig
{
    public bool isEnabled;

    /// <summary>The total level from which the other pause holds.</summary>
    public int startingLevel;

    /// <summary>That pause, in seconds.</summary>
    public int fsDelaySec;
}

/// <summary>Hides the texts and buttons that speak of interstitials.</summary>
public sealed class NoFSConfig
{
    public bool disableFS;
}

/// <summary>The VIP subscription on offer.</summary>
public sealed class NoAdsVIPSubscriptionConfig
{
    public bool Enabled;

    /// <summary>Sells the weekly product in place of the monthly one.</summary>
    public bool IsWeekly;

    /// <summary>Offers the VIP period that is renewed by hand.</summary>
    public bool Renewable;

    /// <summary>Days of one such period.</summary>
    public int RenewableDurationDay = 15;
}

/// <summary>Offers more time for a video when a helper is about to leave.</summary>
public sealed class RVOnHelpersExtensionConfig
{
    public bool Enabled;

    /// <summary>Seconds for which the offer stays on screen.</summary>
    public float OnScreenAppearanceDuration = 10;
}

/// <summary>The notice for players without a connection. Premium players never see it.</summary>
public sealed class PlaneModeConfig
{
    public bool PlaneModeEnabled = true;

    /// <summary>Games that may be played without a connection.</summary>
    public int AllowedGames = 1;

    /// <summary>Seconds between two checks of the connection.</summary>
    public float CheckConnectionInterval = 3;

    /// <summary>Seconds between two attempts to connect again.</summary>
    public float AutoReconnectInterval = 1;

    /// <summary>The notice offers to buy the ads away.</summary>
    public bool ShowNoAdsButton = true;
}
