namespace Grimhold.Meta;

/// <summary>
/// Schedules events by their yearly intervals. A feature that uses it binds it as a service, and adds
/// <see cref="EventTimingDataContainer"/> to the saved containers.
/// </summary>
public class TimedEventScheduler(EventActivationConfiguration configuration, ITimeProvider clock)
    : EventScheduler<EventActivationConfigurationData>(clock)
{
    private EventTimingDataContainer? _data;

    protected override IEnumerable<EventActivationConfigurationData> Events => configuration.Data;

    // Intervals are tested against UTC. A wait in local time would end before or after their state has changed.
    protected override DateTime Now => Clock.UtcNow;

    public override void OnInitFinishedFor(DataManager source)
    {
        _data = source.Get<EventTimingDataContainer>();
        _data.OnEventFinished += OnEventFinished;
        InitFinished = true;
    }

    public override void Dispose()
    {
        base.Dispose();
        _data?.OnEventFinished -= OnEventFinished;
    }

    /// <summary>Lets a derived scheduler veto an event.</summary>
    protected virtual bool CanEventBeActivated(EventActivationConfigurationData data) => true;

    protected sealed override bool IsCandidate(EventActivationConfigurationData data) =>
        CanEventBeActivated(data) && ActiveIntervalOf(data) is { } interval
        && !(data.OncePerActivation && _data!.IsIntervalFinished(data.Identifier, interval));

    protected sealed override DateTime? EndOf(EventActivationConfigurationData data) =>
        data.IsTimeLimited ? ActiveIntervalOf(data)?.End(Clock) : null;

    protected sealed override DateTime? NextStartOf(EventActivationConfigurationData data) =>
        data.IsTimeLimited ? data.Intervals.Min(interval => (DateTime?)interval.Window.NextStart(Now)) : null;

    private TimeIntervalData? ActiveIntervalOf(EventActivationConfigurationData data)
    {
        data.TryGetActiveIntervals(Clock, out var intervals);
        return intervals.FirstOrDefault(interval => interval.IsInInterval(Clock));
    }

    private void OnEventFinished(string eventId)
    {
        InitializeLists();
        if (configuration.TryGetData(eventId, out var data) && data.OncePerActivation)
            RefreshEventActivationStates(isInit: false);
    }
}
