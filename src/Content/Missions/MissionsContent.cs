namespace Grimhold.Content;

/// <summary>The side missions.</summary>
public sealed class MissionsContent : IFeatureContent;
