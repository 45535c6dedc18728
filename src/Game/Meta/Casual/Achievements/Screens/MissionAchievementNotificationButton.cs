/*
 * Lights the badge when one of the kinds of task that its flags select has something to collect.
 */
using DailyRewards;

namespace Grimhold.Meta;

/// <summary>The badge of the tasks' button, or of one of their tabs.</summary>
public sealed class MissionAchievementNotificationButton : PolledBadge
{
    [Authored] public bool showDaily, showWeekly, showDailyReward, showAchievement;

    /// <summary>
    /// Without a level controller the comparison is null != 1, which is true, so only level 1 holds
    /// the badge back.
    /// </summary>
    protected override bool MayShow => LevelController.instance?.totalLvl != 1;

    protected override bool HasNews()
    {
        if (MissionAchievementController.instance is not { } tasks) return false;

        return tasks.HasMissionsOrRewardsReadyToBeCollected(showDaily, showWeekly)
            || (showAchievement && tasks.HasAchievementReadyToBeCollected())
            || (showDailyReward && DailyRewardsManager.instance.IsRewardAvailable
                && !ConfigManager.Instance.Get<AghanimConfiguration>().IsEnabled);
    }
}
