namespace Grimhold.Content;

/// <summary>Currency bars and what the ways of paying need.</summary>
public sealed class PayingContent : IFeatureContent;
