namespace Grimhold.Meta;

/// <summary>Reminds the player of the end of his race, or of the start of the next.</summary>
public sealed class PiggyRaceNotificationsHandler(
    PiggyRaceManager piggyRace, SignalBus signalBus, INotificationHandler notifications) : IInitializable, IDisposable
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
        if (state == PiggyRaceState.Joined)
        {
            Schedule(
                "piggy_race_notification_ended_title", "piggy_race_notification_ended_body",
                piggyRace.GetJoinedEndTime());
        }
        else if (state == PiggyRaceState.Anticipation)
        {
            Schedule(
                "piggy_race_notification_started_title", "piggy_race_notification_started_body",
                piggyRace.GetNextStartTime());
        }
    }

    private void Schedule(string titleKey, string bodyKey, DateTimeOffset time) => notifications.CreateNotification(
        NotificationId, LocaHelper.GetText(titleKey), LocaHelper.GetText(bodyKey), time);
}
