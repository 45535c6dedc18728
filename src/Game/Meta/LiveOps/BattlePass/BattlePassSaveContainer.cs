/*
 * Holds the saved state that BattlePassManager reads and changes: season, experience, bought
 * lines, booster totals and claimed rewards. Property setters and claims go through Set, while
 * AddBooster changes its fields directly and marks the container itself. OnLoaded fills everything
 * from the preferences the first time, and _isMigrated keeps later loads from doing so again.
 */
using Newtonsoft.Json;
using static Grimhold.Meta.BattlePassUtils;

namespace Meta.BattlePass;

/// <summary>The progress in the battle pass. A new season resets none of it.</summary>
public sealed class BattlePassSaveContainer : DataContainer
{
    /// <summary>
    /// Bounds the import: levels 0 to 254 are read for each tier.
    /// </summary>
    private const int LegacyLevels = 255;

    [JsonProperty("current_season")] private int _currentSeason;
    [JsonProperty("last_seen_season")] private int _lastSeenSeason;
    [JsonProperty("current_experience")] private int _currentExperience;
    [JsonProperty("is_premium")] private bool _isPremium;
    [JsonProperty("is_premium_vip")] private bool _isPremiumVip;
    [JsonProperty("booster_damage_percent")] private int _boosterDamagePercent;
    [JsonProperty("booster_life_percent")] private int _boosterLifePercent;
    [JsonProperty("booster_resource_percent")] private int _boosterResourcePercent;
    /// <summary>
    /// A level without an entry reads as unclaimed, so new levels need no preparation.
    /// </summary>
    [JsonProperty("is_reward_claimed")] private Dictionary<RewardTier, Dictionary<int, bool>> _rewardClaimDict = [];
    [JsonProperty] private bool _isMigrated;

    public int CurrentSeason { get => _currentSeason; set => Set(ref _currentSeason, value); }

    /// <summary>The season whose popup was shown last.</summary>
    public int LastSeenSeason { get => _lastSeenSeason; set => Set(ref _lastSeenSeason, value); }

    public int CurrentExperience { get => _currentExperience; set => Set(ref _currentExperience, value); }

    public bool IsPremium { get => _isPremium; set => Set(ref _isPremium, value); }

    public bool IsPremiumVIP { get => _isPremiumVip; set => Set(ref _isPremiumVip, value); }

    public int BoosterDamagePercent => _boosterDamagePercent;

    public int BoosterLifePercent => _boosterLifePercent;

    public int BoosterResourcePercent => _boosterResourcePercent;

    /// <summary>
    /// Boosters add up: 5 and then 10 percent give 15. Any stat other than damage and health is
    /// counted as resources.
    /// </summary>
    public void AddBooster(ShopBonusType stat, int percent)
    {
        if (stat == ShopBonusType.Damage) _boosterDamagePercent += percent;
        else if (stat == ShopBonusType.Health) _boosterLifePercent += percent;
        else _boosterResourcePercent += percent;
        // Needed because the fields were changed without Set.
        SetDirty();
    }

    /// <summary>
    /// Gives the live map, not a copy: claims and the import write through it.
    /// </summary>
    public Dictionary<int, bool> GetClaimStates(RewardTier tier) => GetOrCreate(_rewardClaimDict, tier);

    public bool IsRewardClaimed(int level, RewardTier tier) => GetClaimStates(tier).GetValueOrDefault(level);

    public void ClaimReward(int level, RewardTier tier) => Set(GetClaimStates(tier), level, true);

    /// <summary>Reads, once, what older versions kept in the preferences. Those keys stay.</summary>
    public override void OnLoaded()
    {
        // Without this, each load would overwrite newer progress with the old preferences.
        if (_isMigrated) return;

        // Must be read first, because the keys for experience, lines and claims contain the
        // season. For season 3 the experience is under BattlePass_Season_3_Experience; boosters
        // have no season in their keys.
        _currentSeason = Prefs.GetInt("BattlePass_Season", 1);
        _lastSeenSeason = Prefs.GetInt("BattlePass_Last_Season_Seen");
        var season = $"BattlePass_Season_{_currentSeason}";
        _currentExperience = Prefs.GetInt(season + "_Experience");
        _isPremium = Prefs.GetBool(season + "_Premium");
        _isPremiumVip = Prefs.GetBool(season + "_PremiumVIP");
        _boosterDamagePercent = Prefs.GetInt("BattlePass_Booster_Damage");
        _boosterLifePercent = Prefs.GetInt("BattlePass_Booster_Life");
        _boosterResourcePercent = Prefs.GetInt("BattlePass_Booster_Resource");
        foreach (var tier in Enum.GetValues<RewardTier>())
        {
            for (var level = 0; level < LegacyLevels; level++)
                GetClaimStates(tier)[level] = Prefs.GetBool($"{season}_Reward_Level_{level}_Tier_{(int)tier}");
        }

        // Comes last, so an import that fails midway leaves the flag unset and runs again at the
        // next load.
        Set(ref _isMigrated, true);
    }
}
