/*
 * Gives each league table its source name and an empty default, so star lookups yield their
 * fallbacks until data is read.
 */
namespace Meta.Leagues.Configuration;

/// <summary>The tables of the leagues.</summary>
public sealed class LeagueConfigurationDeserialized
{
    [CdnJsonProvider("league_star_config")] public LeagueStarConfig LeagueStarConfig = new();

    [CdnJsonProvider("rewards"), CsvConverter(typeof(LeagueRewardConfigurationSheetConverter))]
    public LeagueRewardConfiguration LeagueRewardConfiguration = new([]);
}
