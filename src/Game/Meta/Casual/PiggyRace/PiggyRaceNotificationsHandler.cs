namespace Grimhold.Meta;

/// <summary>Reminds the player of the end of his race, or of the start of the next.</summary>
public sealed class PiggyRaceNotificationsHandler(
    PiggyRaceManager piggyRace, SignalBus signalBus, INotificationHandler notifications, ITimeProvider clock)
    : IInitializable, IDisposable
{
    private const string NotificationId = "PiggyRaceNotification";

    private readonly CancellationTokenSource _lifetime = new();

    public void Initialize() => FollowState(_lifetime.Token).Forget();

    public void Dispose()
    {
        _lifetime.Cancel();
        Localization.languageChanged -= Reschedule;
        signalBus.Unsubscribe<PiggyRaceSignals.PiggyRaceStateUpdatedSignal>(Reschedule);
    }

    private async Task FollowState(CancellationToken token)
    {
        await Wait.Until(() => piggyRace.IsLoaded, token);
        Reschedule();
        signalBus.Subscribe<PiggyRaceSignals.PiggyRaceStateUpdatedSignal>(Reschedule);
        Localization.languageChanged += Reschedule;
    }

    private void Reschedule()
    {
        notifications.AbortNotification(NotificationId);

        var state = piggyRace.GetState();
        if (state == PiggyRaceState.Joined) Remind("piggy_race_notification_ended", piggyRace.GetJoinedEndTime());
        else if (state == PiggyRaceState.Anticipation)
            Remind("piggy_race_notification_started", piggyRace.GetNextStartTime());
    }

    private void Remind(string texts, DateTimeOffset moment) =>
        notifications.Remind(NotificationId, texts, moment, clock);
}
