namespace Grimhold.Content;

/// <summary>The loot boxes.</summary>
public sealed class LootBoxesContent : IFeatureContent;
