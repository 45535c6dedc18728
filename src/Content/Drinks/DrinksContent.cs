namespace Grimhold.Content;

/// <summary>The power-up drinks.</summary>
public sealed class DrinksContent : IFeatureContent;
