using Meta.LootBox;

namespace Grimhold.Meta;

/// <summary>Reminds the player when the next free box is there.</summary>
public sealed class LootboxNotificationHandler(
    INotificationHandler notifications, RewardableContainer rewardables, ITimeProvider timeProvider)
    : IInitializableAfterAll, IDisposable
{
    public static string GetNotificationKey(string id) => id + "_free_available";

    // An account that is signed in brings its claims along, but no reminders.
    public void OnAllInitFinished()
    {
        RemindOfAll();
        Localization.languageChanged += RemindOfAll;
    }

    public void Dispose() => Localization.languageChanged -= RemindOfAll;

    public void FreeLootBoxClaimed(LootBoxConfigData config)
    {
        ClearNotification(config.Identifier);
        if (!ConfigManager.Instance.Get<BaseDefenceConfig>().ShouldDisplayBaseItems) return;

        var remaining = LootBoxUtil.GetRemainingTimeFree(config, timeProvider);
        var box = rewardables.GetByIdentifier(new(RewardType.LootBox, config.Identifier));
        if (remaining <= TimeSpan.Zero || box is not LootBoxRewardable) return;

        notifications.CreateNotification(
            GetNotificationKey(config.Identifier), LocaHelper.GetText("notification_lootbox_title"),
            LocaHelper.GetText("notification_lootbox_body", LocaHelper.GetText(box.RewardCardNameLocKey)), remaining);
    }

    public void ClearNotification(string id) => notifications.AbortNotification(GetNotificationKey(id));

    private void RemindOfAll()
    {
        foreach (var box in ConfigManager.Instance.Get<LootBoxConfiguration>().GetDeserialized().LootBoxConfigDatas)
        {
            // A reminder that has just fallen due stays on the screen.
            if (LootBoxUtil.GetRemainingTimeFree(box, timeProvider) > TimeSpan.Zero) FreeLootBoxClaimed(box);
        }
    }
}
