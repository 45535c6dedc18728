namespace Grimhold.Debug;

/// <summary>Stand-in for the options of the debug panel.</summary>
public sealed class SROptions : StandIn<SROptions>
{
    /// <summary>From 2 on, a factor on the loot of enemies.</summary>
    public int LootMultiplier { get; set; } = 1;
}
