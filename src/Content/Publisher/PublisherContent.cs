namespace Grimhold.Content;

/// <summary>Ads and the test store.</summary>
public sealed class PublisherContent : IFeatureContent;
