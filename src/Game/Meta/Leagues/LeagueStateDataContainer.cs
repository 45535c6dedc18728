namespace Meta.Leagues.Data;

/// <summary>What the player has seen and claimed of the leagues.</summary>
public sealed class LeagueStateDataContainer : DataContainer;
