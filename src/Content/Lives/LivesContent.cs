namespace Grimhold.Content;

/// <summary>Limited lives.</summary>
public sealed class LivesContent : IFeatureContent;
