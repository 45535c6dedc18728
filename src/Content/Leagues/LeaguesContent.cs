namespace Grimhold.Content;

/// <summary>Leagues, gifts and the player's portrait.</summary>
public sealed class LeaguesContent : IFeatureContent;
