namespace Grimhold.Content;

/// <summary>The shop.</summary>
public sealed class ShopContent : IFeatureContent;
