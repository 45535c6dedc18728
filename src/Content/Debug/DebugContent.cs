namespace Grimhold.Content;

/// <summary>The debug console and the cheat menu.</summary>
public sealed class DebugContent : IFeatureContent;
