/*
 * Holds the rewards per league, in the order that readers of the list see. Json.NET enters through
 * the private constructor, fills the private list and then has it sorted; the sheet converter uses
 * the public constructor, which keeps the order it is given.
 */
using System.Runtime.Serialization;
using Newtonsoft.Json;

namespace Grimhold.Meta;

/// <summary>What reaching each league earns.</summary>
public sealed record LeagueRewardConfiguration
{
    [JsonProperty("reward_data")] private readonly List<LeagueRewardConfigurationData> RewardConfigurationData = [];

    public LeagueRewardConfiguration(IEnumerable<LeagueRewardConfigurationData> entries) =>
        RewardConfigurationData.AddRange(entries);

    [JsonConstructor]
    private LeagueRewardConfiguration()
    {
    }

    public IReadOnlyList<LeagueRewardConfigurationData> RewardData => RewardConfigurationData;

    /// <summary>
    /// Json.NET calls this once the list is filled, so saved entries may come in any order.
    /// </summary>
    [OnDeserialized]
    private void SortByLeague(StreamingContext context) =>
        RewardConfigurationData.Sort((first, second) => first.LeaguesIndex.CompareTo(second.LeaguesIndex));
}

/// <summary>The rewards of one league.</summary>
public sealed record LeagueRewardConfigurationData
{
    [JsonProperty("league_index")] public uint LeaguesIndex { get; init; }

    /// <summary>An entry that names no reward reads as null.</summary>
    [JsonProperty("rewards", ObjectCreationHandling = ObjectCreationHandling.Replace)]
    public IReadOnlyList<RewardData?> Rewards { get; init; } = [];

    /// <summary>
    /// An entry for league 2 accepts 2 and 3 but not 1.
    /// </summary>
    public bool CanBeRewarded(uint leagueIndex) => leagueIndex >= LeaguesIndex;
}
