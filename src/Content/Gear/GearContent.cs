namespace Grimhold.Content;

/// <summary>Gear, its chests and deals.</summary>
public sealed class GearContent : IFeatureContent;
