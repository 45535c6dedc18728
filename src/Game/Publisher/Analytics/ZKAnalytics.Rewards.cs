/*
 * Reports progress and claims for daily and weekly tasks, achievements, connection days, the
 * battle pass and player levels. Each method puts its arguments into a new context and sends it at
 * once as a custom event. Reaching a goal and collecting its reward are separate events, and
 * nothing here checks that one precedes the other or that it is sent once, so that is up to the
 * caller.
 */
namespace Grimhold.Publisher;

// The events of tasks, achievements and the reward tracks. They carry no shared context.
public static partial class ZKAnalytics
{
    public static void SendDailyWeeklyMissionComplete(string id) =>
        With(("mission_name", id)).Send("DailyWeeklyMissionComplete");

    public static void SendDailyWeeklyMissionCollect(string id) =>
        With(("mission_name", id)).Send("DailyWeeklyMissionCollect");

    /// <summary>
    /// Identifies the reward by reward_name, while the two mission events above use mission_name.
    /// </summary>
    public static void SendDailyWeeklyRewardComplete(string rewardName) =>
        With(("reward_name", rewardName)).Send("DailyWeeklyRewardComplete");

    public static void SendDailyWeeklyRewardCollect(string rewardName) =>
        With(("reward_name", rewardName)).Send("DailyWeeklyRewardCollect");

    public static void SendAchievementComplete(string achievementName, float rewardTargetValue) =>
        With(("achievement_name", achievementName), ("reward_target_value", rewardTargetValue))
            .Send("AchievementComplete");

    /// <summary>
    /// Sends the same two keys as the completion, so the two events can be matched.
    /// </summary>
    public static void SendAchievementCollect(string achievementName, float rewardTargetValue) =>
        With(("achievement_name", achievementName), ("reward_target_value", rewardTargetValue))
            .Send("AchievementCollect");

    public static void SendDailyConnectionUnlocked(int dayOfConnection) =>
        With(("day_of_connection", dayOfConnection)).Send("DailyConnectionUnlock");

    public static void SendDailyConnectionCollected(int dayOfConnection) =>
        With(("day_of_connection", dayOfConnection)).Send("DailyConnectionCollect");

    public static void SendBattlePassLevelReached(int season, int level) =>
        With(("season", season), ("level", level)).Send("BattlePassLevelReach");

    /// <summary>
    /// The tier is sent only on collecting, since reaching a level does not depend on it.
    /// </summary>
    public static void SendBattlePassRewardCollected(int season, int level, string tier) =>
        With(("season", season), ("level", level), ("tier", tier)).Send("BattlePassRewardCollect");

    public static void SendPlayerLevelLevelReached(int level) => With(("level", level)).Send("PlayerLevelLevelReach");

    public static void SendPlayerLevelRewardCollected(int level, string tier) =>
        With(("level", level), ("tier", tier)).Send("PlayerLevelRewardCollect");

    /// <summary>
    /// The id is sent as text, not as a number. AddPlacement adds where the claim was made.
    /// </summary>
    public static void SendRewardHatClaimed(int rewardHatId, AnalyticsPlacement placement) =>
        With(("reward_hat_id", $"{rewardHatId}")).AddPlacement(placement).Send("RewardHatClaimed");
}
