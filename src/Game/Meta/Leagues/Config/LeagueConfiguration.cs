using Grimhold.Protocol;
using Newtonsoft.Json;

namespace Meta.Leagues.Configuration;

/// <summary>When the leagues are on, which tiers there are, and how many stars each action is worth.</summary>
public sealed class LeagueConfiguration : DeserializedConfiguration<LeagueConfigurationDeserialized>
{
    public static readonly string[] LeagueNames =
        ["Wood", "Bronze", "Silver", "Gold", "Platinum", "Diamond", "Master", "Grandmaster", "Immortal", "Godlike"];

    private static readonly int[] DefaultSizes = [100, 200, 300, 400, 500, 600, 700, 1000, 1500, 2000];

    /// <summary>The total level from which stars are earned.</summary>
    public int StartLevel = 1;

    /// <summary>Hours after the move to server leagues in which their popup may show.</summary>
    public int NewLeaguesPopupDurationHours = 24;

    public bool IsEnabled => Remote.Enabled && !string.IsNullOrWhiteSpace(ZentarDialManager.GetConfigurationId());

    /// <summary>Known as soon as the save is, since upgrades that ended in the player's absence bring stars too.</summary>
    public bool IsActive => IsEnabled && DataManager.Instance?.CurrentLevel >= StartLevel;

    /// <summary>The lowest first. They are read once; a later change of the remote list is not seen.</summary>
    public IReadOnlyList<LeagueTierConfiguration> Tiers => field ??= ReadTiers();

    public LeagueStarConfig Stars => GetDeserialized().LeagueStarConfig;

    public int KillEnemyRankIncrease => WithPrestige(Stars.KillStars);

    private static ChampionsLeagueConfig Remote => ZentarKit.GetItemOrDefault<ChampionsLeagueConfig>();

    public float GetPrestigeLeagueMultiplier() =>
        At(Stars.PrestigeLevelMultipliers, DataManager.Instance.Get<ProgressData>().PrestigeLevel, fallback: 1);

    /// <param name="worldNum">Counted from 0.</param>
    public int GetLevelUpgrade(int worldNum) => WithPrestige(At(Stars.LevelStars, worldNum));

    /// <param name="weaponLevel">The value of the weapon's type.</param>
    public int GetWeaponUpgrade(int weaponLevel, int upgradeLevel) =>
        WithPrestige(At(At(Stars.WeaponUpgradeStars, weaponLevel), upgradeLevel));

    /// <summary>A hat without an entry is worth its health bonus.</summary>
    public int GetHatStar(int skinId) => WithPrestige(Stars.HatStars?.TryGetValue($"{skinId}", out var stars) == true
        ? stars
        : At(HatsController.instance.skinDatas, skinId - 1)?.plusHPValue ?? 0);

    public int GetHelperDurationStars(int upgrade) => At(Stars.HelperDurationStars, upgrade - 1);

    public int GetHelperPowerStars(int upgrade) => At(Stars.HelperPowerStars, upgrade - 1);

    /// <param name="worldNumber">Counted from 1.</param>
    public int GetBossDefeatStars(int worldNumber) => At(Stars.BossDefeatStars, worldNumber - 1);

    public int GetBaseLevelStars(int upgrade) => At(Stars.BaseLevelStars, upgrade - 1);

    public int GetBasePlayerUpgradeStar(int upgrade) => At(Stars.BasePlayerUpgrades, upgrade - 1);

    public int GetBaseUnitUpgrade(ShardRarity rarity, int level) => At(Stars.UnitsOf(rarity), level - 1);

    public int GetBaseWeaponUpgrade(ShardRarity rarity, int level) => At(Stars.WeaponsOf(rarity), level - 1);

    public int GetPiggyTierUpdate(int index) => At(Stars.PiggyTierStarUpdates, index);

    public int GetPiggyFinishUpdate(int finishOrder) =>
        Stars.PiggyRankMilestones?.FindIndex(milestone => milestone >= finishOrder) is >= 0 and var index
            ? At(Stars.PiggyRankRewards, index)
            : 0;

    /// <summary>The last entry serves all further indices. A missing or empty list is worth nothing.</summary>
    private static T? At<T>(IReadOnlyList<T>? list, int index, T? fallback = default) =>
        list is { Count: > 0 } ? list[Math.Clamp(index, 0, list.Count - 1)] : fallback;

    private static List<LeagueTierConfiguration> ReadTiers()
    {
        try
        {
            var promotions = Json.Read<List<ChampionsLeagueLeagueData>>(Remote.PromotionLeagues ?? "");
            return [.. promotions.Select(PromotionTier), DefaultTier(LeagueNames.Length - 1)];
        }
        catch (Exception error)
        {
            Log.Error($"Couldn't deserialize remote champions league data! Using local. {error}");
            return [.. Enumerable.Range(0, LeagueNames.Length).Select(DefaultTier)];
        }
    }

    private static LeagueTierConfiguration DefaultTier(int index) =>
        new(LeagueNames[index], new LeaderboardSettings(LeagueLadder.MaxScores[index], DefaultSizes[index]));

    private static LeagueTierConfiguration PromotionTier(ChampionsLeagueLeagueData entry, int index) => new(
        index < LeagueNames.Length ? LeagueNames[index] : $"{LeagueNames[^1]}_{index - LeagueNames.Length + 1}",
        new LeaderboardSettings(entry.EndScore, entry.ParticipantsPerInstance));

    private int WithPrestige(int stars) => (int)MathF.Round(stars * GetPrestigeLeagueMultiplier());

    private sealed record ChampionsLeagueLeagueData(
        [property: JsonProperty] int ParticipantsPerInstance, [property: JsonProperty] int EndScore);
}

/// <summary>One league. Its id also names its <see cref="LeagueTierSkin"/>.</summary>
public sealed record LeagueTierConfiguration(
    [property: JsonProperty("id")] string Id,
    [property: JsonProperty("leaderboard_settings")] LeaderboardSettings Leaderboard);

/// <param name="MaxScore">The stars at which a player leaves the league.</param>
/// <param name="MembersCount">The size of a group.</param>
public sealed record LeaderboardSettings(
    [property: JsonProperty("max_score")] int MaxScore, [property: JsonProperty("size")] int MembersCount);
