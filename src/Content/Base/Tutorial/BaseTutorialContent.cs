namespace Grimhold.Content;

/// <summary>The tutorial of the base.</summary>
public sealed class BaseTutorialContent : IFeatureContent;
