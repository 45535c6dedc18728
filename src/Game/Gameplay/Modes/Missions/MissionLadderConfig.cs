namespace Grimhold.Publisher;

/// <summary>When the side missions unlock.</summary>
public sealed class MissionLadderConfig
{
    public bool protectorEnabled = true;

    /// <summary>The level that unlocks the protector mission.</summary>
    public int protectorVisibleAtLevel = 3;

    /// <summary>The level that unlocks the timed survival.</summary>
    public int dmvisibleAtLevel = 2;

    /// <summary>After a reset of the survival, the next one costs gems until a cooldown has run out.</summary>
    public bool dmLimitsFreeResets;
}
