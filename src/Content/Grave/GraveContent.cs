namespace Grimhold.Content;

/// <summary>The grave that keeps lost loot.</summary>
public sealed class GraveContent : IFeatureContent;
