/*
 * Reads and writes the preferences directly and caches nothing, so a value set here is what the
 * next read returns. It checks no rules: PlayerLevelManager decides whether a level may rise or a
 * reward may be claimed before it calls in here.
 */
using static Grimhold.Progression.PlayerLevelUtils;

namespace Grimhold.Progression;

/// <summary>The player level, its claims and its boosters, in the preferences.</summary>
public static class PlayerLevelSaveState
{
    /// <summary>
    /// All keys below are built from this prefix, so changing it would cut players off from their
    /// saved progress.
    /// </summary>
    private const string PP_PREFIX = "PlayerLevel";
    private const string PP_LEVEL = PP_PREFIX + "_Level";
    private const string PP_EXPERIENCE_IN_LEVEL = PP_PREFIX + "_LevelExperience";
    private const string PP_PREMIUM = PP_PREFIX + "_Premium";
    private const string PP_REWARD = PP_PREFIX + "_Reward";
    private const string PP_BOOSTER_PREFIX = PP_PREFIX + "_Booster";
    private const string PP_BOOSTER_DAMAGE = PP_BOOSTER_PREFIX + "_Damage";
    private const string PP_BOOSTER_LIFE = PP_BOOSTER_PREFIX + "_Life";
    private const string PP_BOOSTER_RESOURCE = PP_BOOSTER_PREFIX + "_Resource";

    /// <summary>Counted from 1.</summary>
    public static int CurrentLevel
    {
        // A player without a saved level starts at 1, which matches the first entry of the reward
        // list.
        get => Prefs.GetInt(PP_LEVEL, 1);
        set => Prefs.SetInt(PP_LEVEL, value);
    }

    public static int CurrentLevelExperience
    {
        get => Prefs.GetInt(PP_EXPERIENCE_IN_LEVEL);
        set => Prefs.SetInt(PP_EXPERIENCE_IN_LEVEL, value);
    }

    public static bool IsPremium
    {
        get => Prefs.GetBool(PP_PREMIUM);
        set => Prefs.SetBool(PP_PREMIUM, value);
    }

    public static int BoosterDamagePercent => Prefs.GetInt(PP_BOOSTER_DAMAGE);

    public static int BoosterLifePercent => Prefs.GetInt(PP_BOOSTER_LIFE);

    public static int BoosterResourcePercent => Prefs.GetInt(PP_BOOSTER_RESOURCE);

    /// <summary>
    /// Percentages add up: 5 on top of a stored 10 gives 15.
    /// </summary>
    public static void AddBooster(ShopBonusType stat, int percent) =>
        Prefs.SetInt(BoosterKey(stat), Prefs.GetInt(BoosterKey(stat)) + percent);

    public static bool IsRewardClaimed(int level, RewardTier tier) => Prefs.GetBool(RewardKey(level, tier));

    public static void ClaimReward(int level, RewardTier tier) => Prefs.SetBool(RewardKey(level, tier), true);

    /// <summary>
    /// The tier goes in as its number, so level 3 Premium becomes
    /// PlayerLevel_Reward_Level_3_Tier_1. Renumbering RewardTier would mix up existing claims.
    /// </summary>
    private static string RewardKey(int level, RewardTier tier) => $"{PP_REWARD}_Level_{level}_Tier_{(int)tier}";

    /// <summary>
    /// Any bonus other than damage and health is booked as resource.
    /// </summary>
    private static string BoosterKey(ShopBonusType stat) => stat switch
    {
        ShopBonusType.Damage => PP_BOOSTER_DAMAGE,
        ShopBonusType.Health => PP_BOOSTER_LIFE,
        _ => PP_BOOSTER_RESOURCE,
    };
}
