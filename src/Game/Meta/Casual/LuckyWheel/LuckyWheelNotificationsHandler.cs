namespace Grimhold.Meta;

/// <summary>Reminds the player when the free spin is back.</summary>
public sealed class LuckyWheelNotificationsHandler(
    SignalBus signalBus, INotificationHandler notifications, LuckyWheelManager wheel)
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
        if (!LuckyWheelManager.Config.IsEnabled)
        {
            notifications.AbortNotification(LuckyWheelNotification);
            return;
        }

        // It replaces the last one. One that has just fallen due stays, since no time in the past is planned.
        notifications.CreateNotification(
            LuckyWheelNotification, LocaHelper.GetText("lucky_wheel_notification_title"),
            LocaHelper.GetText("lucky_wheel_notification_body"), wheel.FreeSpinRestoreTime);
    }
}
