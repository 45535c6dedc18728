/*
 * Moves an event between a run and the cooldown after it, each held as a flag and a window of
 * time. StartNewEvent turns the run on and the cooldown off, FinishEvent does the reverse, and
 * both raise OnDataUpdated. No timer is kept: a flag stays on after its window has run out, until
 * one of these calls changes it. Questions about the remaining time first put the windows right,
 * so even they can change the record and raise OnDataUpdated.
 */
using Newtonsoft.Json;

namespace Grimhold.Meta;

/// <summary>The run of one timed event, the cooldown after it, and the occurrences that are used up.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed record EventTimingSaveData()
{
    [JsonProperty("is_active")] private bool _isActive;
    [JsonProperty("is_in_cooldown")] private bool _isInCooldown;
    [JsonProperty("finished_intervals")] private List<string> _finishedIntervals = [];

    public EventTimingSaveData(
        bool isActive, EventDurationSaveData? duration, bool isInCooldown, EventDurationSaveData? cooldown) : this() =>
        (_isActive, EventDurationData, _isInCooldown, CooldownDurationData) =
            (isActive, duration, isInCooldown, cooldown);

    public event Action<EventTimingSaveData>? OnDataUpdated;

    public event Action<EventTimingSaveData>? OnEventFinished;

    [JsonProperty("event_duration_data", NullValueHandling = NullValueHandling.Ignore)]
    public EventDurationSaveData? EventDurationData { get; private set; }

    [JsonProperty("is_introduced")] public bool IsIntroduced { get; private set; }

    [JsonProperty("cooldown_duration_data", NullValueHandling = NullValueHandling.Ignore)]
    public EventDurationSaveData? CooldownDurationData { get; private set; }

    /// <summary>
    /// The list itself and not a copy, so occurrences finished later show up in it.
    /// </summary>
    public IReadOnlyCollection<string> FinishedIntervals => _finishedIntervals;

    public bool IsEventActive(ITimeProvider clock) => RemainingEventDuration(clock) > TimeSpan.Zero;

    public bool IsInCooldown(ITimeProvider clock) => RemainingCooldownDuration(clock) > TimeSpan.Zero;

    public TimeSpan RemainingEventDuration(ITimeProvider clock)
    {
        PutDatesRight(clock);
        return EventDurationData.RemainingIf(_isActive, clock);
    }

    public TimeSpan RemainingCooldownDuration(ITimeProvider clock)
    {
        PutDatesRight(clock);
        return CooldownDurationData.RemainingIf(_isInCooldown, clock);
    }

    public bool IsIntervalFinished(string occurrenceId) => _finishedIntervals.Contains(occurrenceId);

    public void StartNewEvent(uint seconds, ITimeProvider clock) => StartNewEvent(TimeSpan.FromSeconds(seconds), clock);

    /// <summary>
    /// Replaces a run under way without using up its occurrence, and cuts a cooldown short. It does
    /// not look at the finished occurrences; asking IsIntervalFinished first is up to the caller.
    /// </summary>
    public void StartNewEvent(TimeSpan duration, ITimeProvider clock)
    {
        (_isInCooldown, CooldownDurationData) = (false, null);
        (_isActive, EventDurationData) = (true, clock.WindowFromNow(duration));
        OnDataUpdated?.Invoke(this);
    }

    public void FinishEvent(EventDurationSaveData occurrence, uint cooldownSeconds, ITimeProvider clock) =>
        FinishEvent(occurrence.GetTimeIntervalIdentifier(), cooldownSeconds, clock);

    public void FinishEvent(EventDurationSaveData occurrence, TimeSpan cooldown, ITimeProvider clock) =>
        FinishEvent(occurrence.GetTimeIntervalIdentifier(), cooldown, clock);

    public void FinishEvent(string occurrenceId, uint cooldownSeconds, ITimeProvider clock) =>
        FinishEvent(occurrenceId, TimeSpan.FromSeconds(cooldownSeconds), clock);

    /// <summary>Starts the cooldown. The occurrence is used up only if a run was under way.</summary>
    public void FinishEvent(string occurrenceId, TimeSpan cooldown, ITimeProvider clock)
    {
        // Taken before the flag is cleared. Without a run the cooldown still starts afresh, but no
        // occurrence is used up and no finish is raised.
        var wasActive = _isActive;
        (_isActive, EventDurationData) = (false, null);
        (_isInCooldown, CooldownDurationData) = (true, clock.WindowFromNow(cooldown));

        // A repeated occurrence is logged and not added twice, yet the cooldown and both events go
        // ahead.
        if (wasActive && IsIntervalFinished(occurrenceId))
            Log.Error($"Finishing event with already finished interval {occurrenceId}!");
        else if (wasActive) _finishedIntervals.Add(occurrenceId);

        // The change is announced before the finish, so handlers of the finish meet a record that
        // is in its cooldown and already reported as changed.
        OnDataUpdated?.Invoke(this);
        if (wasActive) OnEventFinished?.Invoke(this);
    }

    public void OnIntroduced()
    {
        // A repeated call raises nothing and so causes no needless save.
        if (IsIntroduced) return;

        IsIntroduced = true;
        OnDataUpdated?.Invoke(this);
    }

    private void PutDatesRight(ITimeProvider clock)
    {
        var (run, cooldown) = (EventDurationData?.PutRight(clock), CooldownDurationData?.PutRight(clock));
        // Without this check each question about the remaining time would report a change, and the
        // owner would mark itself for saving every time.
        if (run == EventDurationData && cooldown == CooldownDurationData) return;

        (EventDurationData, CooldownDurationData) = (run, cooldown);
        OnDataUpdated?.Invoke(this);
    }
}
