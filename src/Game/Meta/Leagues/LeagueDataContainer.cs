namespace Meta.Leagues.Data;

/// <summary>The stars and the league of the player.</summary>
public sealed class LeagueDataContainer : DataContainer
{
    /// <summary>Stand-in for the league that the server has reported: the first.</summary>
    public int BoardIndex => 0;
}
