namespace Grimhold.Content;

/// <summary>Raids and the defence league.</summary>
public sealed class RaidsContent : IFeatureContent;
