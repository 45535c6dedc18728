namespace Grimhold.Content;

/// <summary>The helper characters.</summary>
public sealed class HelpersContent : IFeatureContent;
