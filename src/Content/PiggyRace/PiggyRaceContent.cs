namespace Grimhold.Content;

/// <summary>The piggy race.</summary>
public sealed class PiggyRaceContent : IFeatureContent;
