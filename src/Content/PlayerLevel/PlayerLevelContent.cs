namespace Grimhold.Content;

/// <summary>The player level and its reward track.</summary>
public sealed class PlayerLevelContent : IFeatureContent;
