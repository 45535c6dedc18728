namespace Grimhold.Content;

/// <summary>The hats.</summary>
public sealed class HatsContent : IFeatureContent;
