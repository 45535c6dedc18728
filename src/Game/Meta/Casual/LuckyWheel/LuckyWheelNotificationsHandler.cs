namespace Grimhold.Meta;

/// <summary>Reminds the player when the free spin is back.</summary>
public sealed class LuckyWheelNotificationsHandler(
    SignalBus signalBus, INotificationHandler notifications, LuckyWheelManager wheel, ITimeProvider clock)
    : IInitializableAfterData, IDisposable
{
    public const string LuckyWheelNotification = "LuckyWheelNotification";

    private IDisposable? _flows;

    public void OnInitFinishedFor(DataManager source)
    {
        RescheduleNotifications();
        _flows = signalBus.Subscribe<LuckyWheelSignals.LuckyWheelEndFlowSignal>(RescheduleNotifications);
        Localization.languageChanged += RescheduleNotifications;
    }

    public void Dispose()
    {
        _flows?.Dispose();
        Localization.languageChanged -= RescheduleNotifications;
    }

    public void RescheduleNotifications()
    {
        // It replaces the last one. One that has just fallen due stays, since no time in the past is planned.
        if (LuckyWheelManager.Config.IsEnabled)
            notifications.Remind(LuckyWheelNotification, "lucky_wheel_notification", wheel.FreeSpinRestoreTime, clock);
        else notifications.AbortNotification(LuckyWheelNotification);
    }
}
