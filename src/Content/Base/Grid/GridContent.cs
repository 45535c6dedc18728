namespace Grimhold.Content;

/// <summary>The grid on which the base is built.</summary>
public sealed class GridContent : IFeatureContent;
