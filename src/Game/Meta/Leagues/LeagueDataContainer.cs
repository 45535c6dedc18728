namespace Meta.Leagues.Data;

/// <summary>The stars and the league of the player.</summary>
public sealed class LeagueDataContainer : DataContainer;
