namespace Grimhold.Content;

/// <summary>The perks of a run.</summary>
public sealed class PerksContent : IFeatureContent;
