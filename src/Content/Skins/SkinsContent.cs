namespace Grimhold.Content;

/// <summary>The hero's skins.</summary>
public sealed class SkinsContent : IFeatureContent;
