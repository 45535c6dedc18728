/*
 * Keeps one reminder in step with the state of the race. It waits until the manager has loaded,
 * then plans the reminder anew at each state signal: for the end of a joined race, or for the next
 * start during the pause.
 */
namespace Grimhold.Meta;

/// <summary>Reminds the player of the end of his race, or of the start of the next.</summary>
public sealed class PiggyRaceNotificationsHandler(
    PiggyRaceManager piggyRace, SignalBus signalBus, INotificationHandler notifications, ITimeProvider clock)
    : ReminderService
{
    private const string NotificationId = "PiggyRaceNotification";

    private readonly CancellationTokenSource _lifetime = new();

    public override void OnAllInitFinished() => FollowState(_lifetime.Token).Forget();

    public override void Dispose()
    {
        _lifetime.Cancel();
        base.Dispose();
        signalBus.Unsubscribe<PiggyRaceSignals.PiggyRaceStateUpdatedSignal>(RemindOfAll);
    }

    protected override void RemindOfAll()
    {
        // Comes before the state is looked at, so that Ready, Finished and Unavailable, which plan
        // nothing, also drop a reminder that is not due yet.
        notifications.AbortUnlessDue(NotificationId);

        var state = piggyRace.GetState();
        if (state == PiggyRaceState.Joined) Remind("piggy_race_notification_ended", piggyRace.GetJoinedEndTime());
        else if (state == PiggyRaceState.Anticipation)
            Remind("piggy_race_notification_started", piggyRace.GetNextStartTime());
    }

    private async Task FollowState(CancellationToken token)
    {
        // Dispose cancels this token, so a handler that is disposed during the wait does not go on
        // to subscribe.
        await Wait.Until(() => piggyRace.IsLoaded, token);
        base.OnAllInitFinished();
        signalBus.Subscribe<PiggyRaceSignals.PiggyRaceStateUpdatedSignal>(RemindOfAll);
    }

    private void Remind(string texts, DateTimeOffset moment) =>
        notifications.Remind(NotificationId, texts, moment, clock);
}
