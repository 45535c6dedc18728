using Newtonsoft.Json;

namespace Grimhold.Meta;

/// <summary>
/// The stars for each action. Lists go by level or world, and their last entry serves all further ones.
/// </summary>
public sealed class LeagueStarConfig
{
    [JsonProperty("helper_duration_stars")] public List<int> HelperDurationStars = [];
    [JsonProperty("helper_power_stars")] public List<int> HelperPowerStars = [];
    [JsonProperty("boss_defeat_stars")] public List<int> BossDefeatStars = [];
    [JsonProperty("base_common_weapons")] public List<int> BaseCommonWeapons = [];
    [JsonProperty("base_uncommon_weapons")] public List<int> BaseUncommonWeapons = [];
    [JsonProperty("base_rare_weapons")] public List<int> BaseRareWeapons = [];
    [JsonProperty("base_epic_weapons")] public List<int> BaseEpicWeapons = [];
    [JsonProperty("base_legendary_weapons")] public List<int> BaseLegendaryWeapons = [];
    [JsonProperty("base_common_units")] public List<int> BaseCommonUnits = [];
    [JsonProperty("base_uncommon_units")] public List<int> BaseUncommonUnits = [];
    [JsonProperty("base_rare_units")] public List<int> BaseRareUnits = [];
    [JsonProperty("base_epic_units")] public List<int> BaseEpicUnits = [];
    [JsonProperty("base_legendary_units")] public List<int> BaseLegendaryUnits = [];
    [JsonProperty("base_level_stars")] public List<int> BaseLevelStars = [];
    [JsonProperty("base_player_upgrades")] public List<int> BasePlayerUpgrades = [];

    /// <summary>So many kills earn <see cref="KillStars"/>.</summary>
    [JsonProperty("kill_count")] public int KillCount;

    [JsonProperty("kill_stars")] public int KillStars;

    /// <summary>Factors on the stars for kills, worlds, weapons and hats. The prestige level is the index.</summary>
    [JsonProperty("prestige_level_multipliers")] public List<float>? PrestigeLevelMultipliers;

    [JsonProperty("level_stars")] public List<int>? LevelStars;
    [JsonProperty("piggy_tier_stars")] public List<int>? PiggyTierStarUpdates;

    /// <summary>The last places, ascending, that earn the entries of <see cref="PiggyRankRewards"/>.</summary>
    [JsonProperty("piggy_rank_milestones")] public List<int>? PiggyRankMilestones;

    [JsonProperty("piggy_rank_rewards")] public List<int>? PiggyRankRewards;

    /// <summary>By a hat's place in the list, counted from 1.</summary>
    [JsonProperty("hat_stars")] public Dictionary<string, int>? HatStars;

    /// <summary>One list for each type of weapon.</summary>
    [JsonProperty("weapon_upgrade_stars")] public List<List<int>>? WeaponUpgradeStars;

    internal List<int>? UnitsOf(ShardRarity rarity) =>
        Pick(rarity, BaseCommonUnits, BaseUncommonUnits, BaseRareUnits, BaseEpicUnits, BaseLegendaryUnits);

    internal List<int>? WeaponsOf(ShardRarity rarity) =>
        Pick(rarity, BaseCommonWeapons, BaseUncommonWeapons, BaseRareWeapons, BaseEpicWeapons, BaseLegendaryWeapons);

    private static List<int>? Pick(ShardRarity rarity, params List<int>[] lists) =>
        lists.ElementAtOrDefault((int)rarity);
}
