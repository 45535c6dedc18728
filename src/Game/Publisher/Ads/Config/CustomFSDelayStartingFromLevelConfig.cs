namespace Grimhold.Publisher;

/// <summary>Another pause between interstitials for players who have come far.</summary>
public sealed class CustomFSDelayStartingFromLevelConfig
{
    public bool isEnabled;

    /// <summary>The total level from which the other pause holds.</summary>
    public int startingLevel;

    /// <summary>That pause, in seconds.</summary>
    public int fsDelaySec;
}
