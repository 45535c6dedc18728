using System.Diagnostics.CodeAnalysis;
using Newtonsoft.Json;

namespace Meta.InfiniteOffer.Data.Save;

/// <summary>The progress in each infinite offer.</summary>
public sealed class InfiniteOfferEventDataContainer : DataContainer
{
    [JsonProperty("event_data")] private Dictionary<string, InfiniteOfferEventData> _eventData = [];

    /// <summary>The step for which each store product was last requested, until it has been paid.</summary>
    [JsonProperty("pending_orders")] private Dictionary<string, InfiniteOfferOrder> _pendingOrders = [];

    public event Action<string>? OnEventFinished;

    public IReadOnlyDictionary<string, InfiniteOfferEventData> AllEventData => _eventData;

    public override void OnLoaded()
    {
        // Here too, since an offer that was bought out a year ahead would be missing in that year.
        foreach (var (eventId, data) in _eventData) Observe(eventId, data).PutDatesRight();
    }

    /// <summary>Creates the record if there is none.</summary>
    public InfiniteOfferEventData GetEventData(string eventId)
    {
        if (!_eventData.TryGetValue(eventId, out var data)) Set(_eventData, eventId, data = Observe(eventId, new()));
        return data;
    }

    internal void SetPendingOrder(string bundleId, InfiniteOfferOrder order) => Set(_pendingOrders, bundleId, order);

    internal bool TryTakePendingOrder(string bundleId, [NotNullWhen(true)] out InfiniteOfferOrder? order)
    {
        if (!_pendingOrders.Remove(bundleId, out order)) return false;

        SetDirty();
        return true;
    }

    private InfiniteOfferEventData Observe(string eventId, InfiniteOfferEventData data)
    {
        data.OnDataUpdated += SetDirty;
        data.OnEventFinished += () => OnEventFinished?.Invoke(eventId);
        return data;
    }
}
