/*
 * Decides whether a reminder may be scheduled and leaves the platform's work to subclasses. A
 * target date is turned into a delay, which then passes the check of the player's setting and the
 * authorization before ScheduleNotification is reached. The setting is kept in Prefs and read back
 * on construction.
 */
namespace Game.Util.MobileNotification;

/// <summary>The rules of reminders that hold on every platform.</summary>
public abstract class NotificationHandler : INotificationHandler, IDisposable
{
    private const string EnabledKey = "AreNotificationsEnabled";

    private bool _areNotificationsEnabled;

    /// <summary>
    /// Assigning through the property also writes the value back, so the default of true is stored
    /// on the first run.
    /// </summary>
    protected NotificationHandler() => AreNotificationsEnabled = Prefs.GetBool(EnabledKey, true);

    public bool AreNotificationsEnabled
    {
        get => _areNotificationsEnabled;
        set
        {
            // Only later requests are affected: turning the setting off withdraws nothing that is
            // already scheduled.
            _areNotificationsEnabled = value;
            Prefs.SetBool(EnabledKey, value);
        }
    }

    public abstract bool HasAuthorization { get; }

    public void CreateNotification(string id, string title, string body, DateTimeOffset targetDate)
    {
        var delay = targetDate - Time.Device.GetUtcNow();
        // A target ten minutes ago gives a delay of -10 minutes and is dropped. The overload that
        // takes a delay does not check this itself.
        if (delay > TimeSpan.Zero) CreateNotification(id, title, body, delay);
    }

    public void CreateNotification(string id, string title, string body, TimeSpan delay)
    {
        // A refused reminder is dropped silently and not kept for when the setting changes.
        if (AreNotificationsEnabled && HasAuthorization) ScheduleNotification(id, title, body, delay);
    }

    public void AbortNotification(string id) => Abort(id);

    public void RequestAuthorization(Action? onComplete)
    {
        Log.Info("[NotificationHandler] Try requesting auth!");
        if (HasAuthorization) return;

        Log.Info("[NotificationHandler] Requesting auth!");
        RequestAuth(onComplete);
    }

    public abstract void AbortUnlessDue(string id);

    public abstract void ClearAll();

    public abstract string GetLastRespondedNotification();

    public void Dispose() => OnDisposed();

    protected abstract void RequestAuth(Action? onComplete);

    protected abstract void ScheduleNotification(string id, string title, string body, TimeSpan delay);

    protected abstract void Abort(string id);

    protected virtual void OnDisposed() { }
}

/// <summary>The handler for a platform without a notification centre.</summary>
public sealed class NotificationSimulator : NotificationHandler
{
    public override bool HasAuthorization => true;

    public override void AbortUnlessDue(string id) { }

    public override void ClearAll() { }

    public override string GetLastRespondedNotification() => "";

    /// <summary>
    /// RequestAuthorization returns before reaching this, because HasAuthorization is true here.
    /// </summary>
    protected override void RequestAuth(Action? onComplete) => onComplete?.Invoke();

    protected override void ScheduleNotification(string id, string title, string body, TimeSpan delay) { }

    protected override void Abort(string id) { }
}
