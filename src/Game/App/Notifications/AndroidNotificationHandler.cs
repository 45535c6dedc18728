namespace Game.Util.MobileNotification.Android;

/// <summary>
/// Hands reminders to the notification centre, which on a desktop is the engine's and needs no permission.
/// </summary>
public sealed class AndroidNotificationHandler : NotificationHandler
{
    public const string Channel = "main_channel";

    public override bool HasAuthorization => true;

    /// <summary>
    /// The same text gives the same number in every run, so a reminder can be aborted after a restart.
    /// </summary>
    public static int NumericId(string id)
    {
        int even = 5381, odd = 5381;
        for (var i = 0; i < id.Length && id[i] != 0; i++)
        {
            if (i % 2 == 0) even = unchecked(even * 33) ^ id[i];
            else odd = unchecked(odd * 33) ^ id[i];
        }

        return unchecked(even + odd * 1566083941);
    }

    public override void AbortUnlessDue(string id) => Notices.WithdrawPlanned(NumericId(id));

    public override void ClearAll() => Notices.WithdrawAllPlanned();

    /// <summary>Always empty: notices appear inside the window, so none can have opened it.</summary>
    public override string GetLastRespondedNotification()
    {
        Notices.DismissAll();
        return "";
    }

    protected override void RequestAuth(Action? onComplete) => onComplete?.Invoke();

    protected override void ScheduleNotification(string id, string title, string body, TimeSpan delay) =>
        Notices.Plan(new Notice(NumericId(id), Channel, title, body, Time.Device.GetUtcNow() + delay));

    protected override void Abort(string id) => Notices.Withdraw(NumericId(id));
}
