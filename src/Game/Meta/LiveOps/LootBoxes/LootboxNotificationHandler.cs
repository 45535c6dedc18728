/*
 * Schedules a reminder for each box from its saved claim time. RemindOfAll goes through the same
 * method as a single claim, so repeating it restarts no cooldown.
 */
using Meta.LootBox;

namespace Grimhold.Meta;

/// <summary>Reminds the player when the next free box is there.</summary>
public sealed class LootboxNotificationHandler(
    INotificationHandler notifications, RewardableContainer rewardables, ITimeProvider timeProvider) : ReminderService
{
    /// <summary>
    /// Scheduling and clearing must share this key, or a reminder could not be aborted.
    /// </summary>
    public static string GetNotificationKey(string id) => id + "_free_available";

    public void FreeLootBoxClaimed(LootBoxConfigData config)
    {
        // While base items are hidden, an earlier reminder is withdrawn instead.
        if (!ConfigManager.Instance.Get<BaseDefenceConfig>().ShouldDisplayBaseItems)
            ClearNotification(config.Identifier);
        else if (rewardables.GetByIdentifier(new(RewardType.LootBox, config.Identifier)) is LootBoxRewardable box)
        {
            // The claim time must be saved before this. With a cooldown of 4 hours and a claim 1
            // hour ago, the reminder is due in 3.
            notifications.Remind(
                GetNotificationKey(config.Identifier), "notification_lootbox",
                timeProvider.Instant + LootBoxUtil.GetRemainingTimeFree(config, timeProvider), timeProvider,
                LocaHelper.GetText(box.RewardCardNameLocKey));
        }
    }

    public void ClearNotification(string id) => notifications.AbortNotification(GetNotificationKey(id));

    protected override void RemindOfAll()
    {
        foreach (var box in ConfigManager.Instance.Get<LootBoxConfiguration>().GetDeserialized().LootBoxConfigDatas)
            FreeLootBoxClaimed(box);
    }
}
