using Game.Util.MobileNotification.Android;

namespace Game.Util.MobileNotification.Interface;

/// <summary>Schedules reminders by a text id, if the player and the system allow them.</summary>
public interface INotificationHandler
{
    private static INotificationHandler? _instance;

    static INotificationHandler() => Statics.OnReset(() => _instance = null);

    static INotificationHandler Instance => _instance ??= new AndroidNotificationHandler();

    /// <summary>The player's setting.</summary>
    bool AreNotificationsEnabled { get; set; }

    bool HasAuthorization { get; }

    /// <summary>The number of the notification whose tap opened the game, or the empty text.</summary>
    string GetLastRespondedNotification();

    void ClearAll();

    /// <param name="targetDate">One that has passed schedules nothing.</param>
    void CreateNotification(string id, string title, string body, DateTimeOffset targetDate);

    void CreateNotification(string id, string title, string body, TimeSpan delay);

    void AbortNotification(string id);

    /// <summary>
    /// For what has ended, whether it was cut short or has run its time: then the reminder is due, and stays to be read.
    /// </summary>
    void AbortUnlessDue(string id);

    /// <summary>The callback is called only if permission had to be asked for.</summary>
    void RequestAuthorization(Action? onComplete);

    /// <summary>
    /// Reminds of a moment of the game's clock, from which the device's may differ. One that has passed schedules
    /// nothing.
    /// </summary>
    /// <param name="texts">The key of the title without "_title", and that of the body without "_body".</param>
    void Remind(string id, string texts, DateTimeOffset moment, ITimeProvider clock, params object[] values)
    {
        var delay = moment - clock.Instant;
        if (delay <= TimeSpan.Zero) return;

        var (title, body) = (LocaHelper.GetText($"{texts}_title"), LocaHelper.GetText($"{texts}_body", values));
        CreateNotification(id, title, body, delay);
    }
}
