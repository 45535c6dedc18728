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
