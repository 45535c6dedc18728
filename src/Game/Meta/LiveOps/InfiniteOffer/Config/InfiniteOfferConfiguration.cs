/*
 * Decides whether offers are active and finds the queues of steps that belong to an event. The
 * outer class checks the switch, the level and the event's window, and passes look-ups on to the
 * deserialized data. There, events and queues are loaded apart and joined by queue id when an
 * event is first asked for.
 */
using System.Diagnostics.CodeAnalysis;

namespace Meta.InfiniteOffer.Data;

/// <summary>The offers whose steps are bought one after another, and from which level they come.</summary>
public sealed class InfiniteOfferConfiguration : DeserializedConfiguration<InfiniteOfferConfigurationDeserialized>
{
    public bool IsEnabled = true;
    public int UnlockLevel = 4;

    /// <summary>
    /// The level is read at each call, so offers become active as soon as UnlockLevel itself is
    /// reached.
    /// </summary>
    public bool IsActive => IsEnabled && DataManager.Instance.CurrentLevel >= UnlockLevel;

    public bool TryGetEventData(string eventId, [MaybeNullWhen(false)] out InfiniteOfferEventConfiguration data) =>
        GetDeserialized().EventData.TryGetData(eventId, out data);

    public IReadOnlyList<InfiniteOfferQueueData> GetQueueDataFor(string eventId) =>
        GetDeserialized().GetQueueDataFor(eventId);

    /// <summary>
    /// The switch and the level are tested first, so the event data is not touched while offers are
    /// off. An unknown id gives false.
    /// </summary>
    public bool IsEventActive(string eventId, ITimeProvider clock) =>
        IsActive && TryGetEventData(eventId, out var data) && data.CanBeActivated(clock);
}

/// <summary>The events, and the queues of steps that they offer.</summary>
public sealed class InfiniteOfferConfigurationDeserialized
{
    [CdnJsonProvider("event_data")] public DataDictionary<InfiniteOfferEventConfiguration> EventData = new();

    [CdnJsonProvider("queue_data"), CsvConverter(typeof(InfiniteOfferQueueDataConverter))]
    public DataDictionary<InfiniteOfferQueueData> QueueData = new();

    /// <summary>
    /// Empty results are kept too, which is what stops a fault from being logged again. Later
    /// changes to the events or queues do not reach an event that is already in here.
    /// </summary>
    private readonly Dictionary<string, List<InfiniteOfferQueueData>> _queuesByEvent = [];

    /// <summary>What is missing is logged once, and left out.</summary>
    public IReadOnlyList<InfiniteOfferQueueData> GetQueueDataFor(string eventId) =>
        _queuesByEvent.TryGetValue(eventId, out var queues) ? queues : _queuesByEvent[eventId] = FindQueues(eventId);

    /// <summary>
    /// Keeps the order of the event's ids. If the second of three is missing, the first and third
    /// are returned.
    /// </summary>
    private List<InfiniteOfferQueueData> FindQueues(string eventId)
    {
        var queues = new List<InfiniteOfferQueueData>();
        if (!EventData.TryGetData(eventId, out var data))
        {
            Log.Exception(new NullReferenceException($"Couldn't find any event config for {eventId}!"));
            return queues;
        }

        foreach (var queueId in data.IncludedQueueIds)
        {
            if (QueueData.TryGetData(queueId, out var queue)) queues.Add(queue);
            else Complain($"Couldn't find queue data for {queueId}!");
        }

        // Tells an event that lists no queues from one whose listed queues are all missing.
        if (data.IncludedQueueIds.Count == 0) Complain($"There is no queues registered for {eventId}!");
        else if (queues.Count == 0) Complain($"No queues found for {eventId}!");
        return queues;

        static void Complain(string message) => Log.Exception(new ArgumentException(message));
    }
}
