/*
 * Keeps a reminder under one key in step with the free spin. The end of a flow, and the base
 * service through RemindOfAll, lead to the same method, which schedules the reminder for the
 * restore time or, with the wheel disabled in the config, withdraws it.
 */
namespace Grimhold.Meta;

/// <summary>Reminds the player when the free spin is back.</summary>
public sealed class LuckyWheelNotificationsHandler(
    SignalBus signalBus, INotificationHandler notifications, LuckyWheelManager wheel, ITimeProvider clock)
    : ReminderService
{
    public const string LuckyWheelNotification = "LuckyWheelNotification";

    private IDisposable? _flows;

    public override void OnAllInitFinished()
    {
        base.OnAllInitFinished();
        _flows = signalBus.Subscribe<LuckyWheelSignals.LuckyWheelEndFlowSignal>(RescheduleNotifications);
    }

    public override void Dispose()
    {
        base.Dispose();
        _flows?.Dispose();
    }

    public void RescheduleNotifications()
    {
        if (LuckyWheelManager.Config.IsEnabled)
            notifications.Remind(LuckyWheelNotification, "lucky_wheel_notification", wheel.FreeSpinRestoreTime, clock);
        else notifications.AbortNotification(LuckyWheelNotification);
    }

    protected override void RemindOfAll() => RescheduleNotifications();
}
