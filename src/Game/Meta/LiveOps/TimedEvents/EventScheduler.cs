namespace Grimhold.Meta;

/// <summary>An event that competes with others for being active.</summary>
public interface IScheduledEvent : IIdentifiableData
{
    /// <summary>While active, it excludes every other event.</summary>
    bool IsStandalone { get; }

    /// <summary>Among standalone events the highest wins, and of equal ones the first.</summary>
    int Priority { get; }
}

/// <summary>
/// Knows which of a list of events are active, and decides again whenever one of them is due to begin or to end.
/// </summary>
public abstract class EventScheduler<TEvent>(ITimeProvider clock) : IInitializableAfterData, IDisposable
    where TEvent : class, IScheduledEvent
{
    private readonly HashSet<string> _active = [];
    private readonly HashSet<string> _inactive = [];

    private CancellationTokenSource? _wait;
    private ITimeProvider? _instant;
    private bool _areListsInitialized;

    /// <summary>Raised again for an event that stays active through a refresh.</summary>
    public event Action<string>? OnEventActivated;

    public event Action<string>? OnEventDeActivated;

    public bool InitFinished { get; protected set; }

    public IReadOnlySet<string> ActiveEvents => Initialized(_active);

    public IReadOnlySet<string> InActiveEvents => Initialized(_inactive);

    /// <summary>Stands still while a refresh decides.</summary>
    protected ITimeProvider Clock => _instant ?? clock;

    protected abstract IEnumerable<TEvent> Events { get; }

    /// <summary>The present moment, in the zone in which the dates of the events are meant.</summary>
    protected abstract DateTime Now { get; }

    public abstract void OnInitFinishedFor(DataManager source);

    public bool IsEventActive(string eventId) => ActiveEvents.Contains(eventId);

    public void InitializeLists()
    {
        if (!_areListsInitialized) RefreshEventActivationStates(isInit: true);
    }

    /// <param name="isInit">The first refresh raises no notifications.</param>
    public virtual void RefreshEventActivationStates(bool isInit)
    {
        _areListsInitialized = true;
        var (chosen, ended) = DecideAtOneInstant();
        if (isInit) return;

        foreach (var id in ended) Log.GuardEach(OnEventDeActivated, id);
        foreach (var data in chosen) Log.GuardEach(OnEventActivated, data.Identifier);
    }

    public virtual void Dispose() => _wait?.Cancel();

    protected abstract bool IsCandidate(TEvent data);

    /// <summary>The end of an active event; null if it has none.</summary>
    protected abstract DateTime? EndOf(TEvent data);

    /// <summary>The next start of an inactive event; null if no date can start it.</summary>
    protected abstract DateTime? NextStartOf(TEvent data);

    protected virtual void ActivateEvent(TEvent data)
    {
        _inactive.Remove(data.Identifier);
        _active.Add(data.Identifier);
    }

    // An event that ended between two readings of the clock would stay active until its end in the next year.
    private (List<TEvent> Chosen, List<string> Ended) DecideAtOneInstant()
    {
        _instant = new StaticTimeProvider(clock.UtcNow);
        try
        {
            return Decide();
        }
        finally
        {
            _instant = null;
        }
    }

    private (List<TEvent> Chosen, List<string> Ended) Decide()
    {
        var events = Events.ToList();
        var candidates = events.FindAll(IsCandidate);
        var standalone = candidates.Where(data => data.IsStandalone).MaxBy(data => data.Priority);
        var chosen = standalone is null ? candidates : [standalone];

        var ended = new List<string>();
        foreach (var id in events.Select(data => data.Identifier).Except(chosen.Select(data => data.Identifier)))
        {
            _inactive.Add(id);
            if (_active.Remove(id)) ended.Add(id);
        }

        chosen.ForEach(ActivateEvent);

        // An event that is only kept out by another has no date of its own: it returns when that one ends.
        var starts = events.Where(data => !candidates.Contains(data)).Select(NextStartOf);
        RefreshAfter(chosen.Select(EndOf).Concat(starts).Min());
        return (chosen, ended);
    }

    private HashSet<string> Initialized(HashSet<string> set)
    {
        InitializeLists();
        return set;
    }

    private void RefreshAfter(DateTime? date)
    {
        _wait?.Cancel();
        _wait = new CancellationTokenSource();
        if (date is not null) WaitAndRefresh(date.Value, _wait.Token).Forget();
    }

    private async Task WaitAndRefresh(DateTime date, CancellationToken token)
    {
        // Never inside the refresh that asked, even if the date has passed meanwhile.
        await Wait.NextFrame(token);
        await DateWait.WaitForDate(date, () => Now, clock, token);
        RefreshEventActivationStates(isInit: false);
    }
}
