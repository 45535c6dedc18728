namespace Grimhold.Gameplay;

/// <summary>Tells a player who is away that lives have come back. Each mode has reminders of its own.</summary>
internal sealed class LifeReminders(ITimeProvider clock, INotificationHandler notifications)
{
    public const string NotificationPrefix = "refill_notification_";
    public const string FullLifeNotificationID = "full_lives_notification";

    public void ScheduleFullLivesNotification(GameMode mode, TimeSpan delay) =>
        Schedule(IdOf(FullLifeNotificationID, mode), "limited_lives_notification_full_lives", delay);

    public void AbortFullLifeNotification(GameMode mode) =>
        notifications.AbortUnlessDue(IdOf(FullLifeNotificationID, mode));

    /// <summary>One for each missing life, the first at the end of the window.</summary>
    public void ScheduleAll(GameMode mode, uint lives, uint cap, EventDurationSaveData window)
    {
        for (var index = lives; index < cap; index++)
        {
            var delay = window.RemainingDuration(clock) + window.TotalDuration * (index - lives);
            Schedule(IdOf(NotificationPrefix + index, mode), "limited_lives_notification_regen", delay);
        }
    }

    private static string IdOf(string id, GameMode mode) => mode == GameMode.Story ? id : $"{id}_{mode}";

    private void Schedule(string id, string texts, TimeSpan delay)
    {
        notifications.AbortNotification(id);
        notifications.CreateNotification(
            id, LocaHelper.GetText($"{texts}_title"), LocaHelper.GetText($"{texts}_body"), delay);
    }
}
