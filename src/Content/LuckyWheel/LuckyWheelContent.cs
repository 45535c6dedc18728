namespace Grimhold.Content;

/// <summary>The lucky wheel.</summary>
public sealed class LuckyWheelContent : IFeatureContent;
