namespace Grimhold.Content;

/// <summary>The player's own base.</summary>
public sealed class HubContent : IFeatureContent;
