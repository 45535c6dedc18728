/*
 * Keeps one record per event id and answers questions about it by handing the container's clock to
 * the record, which does the reckoning. Each record is observed when it is created or loaded, so
 * that its changes mark the container for saving and its finish is raised again together with the
 * id.
 */
using System.Diagnostics.CodeAnalysis;
using Newtonsoft.Json;

namespace Grimhold.Meta;

/// <summary>The runs of timed events, by event id. It is saved only once a feature registers it.</summary>
public sealed class EventTimingDataContainer : DataContainer
{
    [JsonProperty("event_data")] private Dictionary<string, EventTimingSaveData> _eventData = [];

    public event Action<string>? OnEventFinished;

    public override void OnLoaded()
    {
        // Handlers are not part of the saved data, so loaded records must be observed anew. A
        // second pass over the same records would subscribe twice.
        foreach (var (eventId, data) in _eventData) Observe(eventId, data);
    }

    /// <summary>Creates the record if there is none.</summary>
    public EventTimingSaveData GetEventData(string eventId)
    {
        if (!TryGetEventData(eventId, out var data)) Set(_eventData, eventId, data = Observe(eventId, new()));
        return data;
    }

    public bool TryGetEventData(string eventId, [NotNullWhen(true)] out EventTimingSaveData? data) =>
        _eventData.TryGetValue(eventId, out data);

    /// <summary>
    /// Even a question creates the record of an unknown id, and it may correct the dates of a known
    /// one, which marks the container dirty.
    /// </summary>
    public bool IsEventActive(string eventId) => GetEventData(eventId).IsEventActive(Clock);

    public bool IsInCooldown(string eventId) => GetEventData(eventId).IsInCooldown(Clock);

    public TimeSpan RemainingOfferDuration(string eventId) => GetEventData(eventId).RemainingEventDuration(Clock);

    public TimeSpan RemainingCooldownDuration(string eventId) => GetEventData(eventId).RemainingCooldownDuration(Clock);

    public bool IsIntervalFinished(string eventId, TimeIntervalData interval) =>
        GetEventData(eventId).IsIntervalFinished(interval.GetIdentifier(Clock.Now.Year));

    public void StartNewEvent(string eventId, uint seconds) => GetEventData(eventId).StartNewEvent(seconds, Clock);

    public void StartNewEvent(string eventId, TimeSpan span) => GetEventData(eventId).StartNewEvent(span, Clock);

    public void FinishEvent(string eventId, TimeIntervalData interval, uint cooldownSeconds) =>
        FinishEvent(eventId, interval, TimeSpan.FromSeconds(cooldownSeconds));

    /// <summary>
    /// Uses up the occurrence in which the run began, so that a run over New Year does not use up the next.
    /// </summary>
    public void FinishEvent(string eventId, TimeIntervalData interval, TimeSpan cooldown)
    {
        var data = GetEventData(eventId);
        // Read before the record finishes, since that clears the run. Without a run the present
        // moment counts.
        var began = data.EventDurationData?.LocalStart() ?? Clock.Now;
        // For an interval from 20 December to 10 January, a run begun on 3 January 2025 has day 3
        // < 10 and uses up 2024; one begun on 28 December 2024 has day 363 and uses up 2024 as
        // well.
        var isInNewYear = interval.IsEndDateOnNextYear && began.DayOfYear < interval.EventEnd.DayOfYear;
        data.FinishEvent(interval.GetIdentifier(began.Year - (isInNewYear ? 1 : 0)), cooldown, Clock);
    }

    private EventTimingSaveData Observe(string eventId, EventTimingSaveData data)
    {
        data.OnDataUpdated += _ => SetDirty();
        data.OnEventFinished += _ => OnEventFinished?.Invoke(eventId);
        return data;
    }
}
