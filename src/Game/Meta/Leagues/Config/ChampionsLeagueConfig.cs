namespace Grimhold.Publisher;

/// <summary>The champions' league.</summary>
public sealed class ChampionsLeagueConfig
{
    public bool Enabled;

    /// <summary>The league tiers, as JSON text.</summary>
    public string? PromotionLeagues;

    /// <summary>Players shown on the page of each league.</summary>
    public int[]? MinShownPlayers;
}
