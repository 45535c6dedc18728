namespace Grimhold.Debug;

/// <summary>The options of the debug panel. Each feature adds its own in a file <c>SROptions.Feature.cs</c>.</summary>
public sealed partial class SROptions : StandIn<SROptions>
{
    /// <summary>From 2 on, a factor on the loot of enemies.</summary>
    public int LootMultiplier { get; set; } = 1;
}
