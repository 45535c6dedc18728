namespace Grimhold.Publisher;

/// <summary>A different pause between interstitials for players at a high level.</summary>
public sealed class CustomFSDelayStartingFromLevelConfig
{
    public bool isEnabled;

    /// <summary>The total level from which the other pause applies.</summary>
    public int startingLevel;

    /// <summary>That pause, in seconds.</summary>
    public int fsDelaySec;
}
