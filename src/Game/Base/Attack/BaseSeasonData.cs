using NakamaHttp;
using Newtonsoft.Json;

namespace Grimhold.Base;

/// <summary>A season of the defence league.</summary>
public sealed class BaseSeasonData
{
    [JsonProperty("season_id")] public string SeasonId = "";
    [JsonProperty("state")] public SeasonState State;
    [JsonProperty("time_start_delta")] public TimeSpan TimingStartDelta;
    [JsonProperty("time_end_delta")] public TimeSpan TimingEndDelta;
}

/// <summary>One row of the league's table.</summary>
public sealed class LeaderboardPlayerData
{
    [JsonProperty("user_id")] public string UserId = "";
    [JsonProperty("base_name")] public string PlayerBaseName = "";
    [JsonProperty("rank")] public int Rank;
    [JsonProperty("player_score")] public int PlayerScore;
    [JsonProperty("base_level_index")] public int BaseLevelIndex;

    /// <summary>The level as it is shown.</summary>
    public int BaseLevel => BaseLevelIndex + 1;
}
