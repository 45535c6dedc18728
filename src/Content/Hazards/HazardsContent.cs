namespace Grimhold.Content;

/// <summary>Turrets, waves, cold and gas.</summary>
public sealed class HazardsContent : IFeatureContent;
