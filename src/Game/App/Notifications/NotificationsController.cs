namespace Grimhold;

public enum NotificationType
{
    NewMission = 0,
    Test = 1,
}

/// <summary>
/// The number and the texts of one kind of reminder. A text that is not a translation key is shown as it is.
/// </summary>
public sealed record NotificationData(NotificationType notificationType, int id, string title, string body);

/// <summary>The mission reminder and the debug menu's test notification, on a channel of their own.</summary>
public sealed class NotificationsController : KeptService<NotificationsController>
{
    public const string Channel = "gh_Chanel";

    /// <summary>One entry for each type; a type without one schedules nothing.</summary>
    [Authored] public List<NotificationData> notifications = [];

    public static NotificationsController? Instance => instance;

    public void ScheduleNotification(NotificationType notificationType, double seconds)
    {
        if (DataOf(notificationType) is not { } data) return;

        var due = Time.Device.GetUtcNow().AddSeconds(seconds);
        Notices.Plan(new Notice(data.id, Channel, LocaHelper.GetText(data.title), LocaHelper.GetText(data.body), due));
    }

    public void ClearNotification(NotificationType notificationType)
    {
        if (DataOf(notificationType) is { } data) Notices.Withdraw(data.id);
    }

    private NotificationData? DataOf(NotificationType type) =>
        notifications.Find(data => data.notificationType == type);
}
