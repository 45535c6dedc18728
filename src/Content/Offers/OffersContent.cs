namespace Grimhold.Content;

/// <summary>The special offer, level packs and the skins offer.</summary>
public sealed class OffersContent : IFeatureContent;
