/*
 * Keeps one event's state as an offer window or a cooldown window, together with step counts by
 * queue and the non-consumables bought with money. StartNewOffer and FinishOffer swap the two
 * windows and clear the step counts, but leave the bought rewards alone. Reading a remaining time
 * first runs PutDatesRight, so even a getter can change the state. Changes raise OnDataUpdated,
 * through which the owning container marks itself for saving.
 */
using Newtonsoft.Json;

namespace Grimhold.Meta;

/// <summary>The saved state of one event: its offer or its cooldown, and what has been bought.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class InfiniteOfferEventData
{
    [JsonProperty("has_active_offer")] private bool _hasActiveOffer;

    [JsonProperty("offer_duration_data", NullValueHandling = NullValueHandling.Ignore)]
    private EventDurationSaveData? _offerDurationData;

    [JsonProperty("is_in_cooldown")] private bool _isInCooldown;

    /// <summary>The number of steps bought in this offer, by queue.</summary>
    [JsonProperty("queue_progress")] private Dictionary<string, uint> _queueProgress = [];

    /// <summary>Non-consumables bought with money, by queue and product. They outlast the offer.</summary>
    [JsonProperty("gained_rewards")]
    private Dictionary<string, Dictionary<string, List<RewardData>>> _claimedRewards = [];

    public event Action? OnDataUpdated;

    public event Action? OnEventFinished;

    [JsonProperty("is_introduced")] public bool IsIntroduced { get; private set; }

    /// <summary>Its start is the moment at which the last offer was finished.</summary>
    [JsonProperty("cooldown_duration_data", NullValueHandling = NullValueHandling.Ignore)]
    public EventDurationSaveData? CooldownDurationData { get; private set; }

    public TimeSpan RemainingOfferDuration
    {
        get
        {
            PutDatesRight();
            return _offerDurationData.RemainingIf(_hasActiveOffer, Clock);
        }
    }

    public TimeSpan RemainingCooldownDuration
    {
        get
        {
            PutDatesRight();
            return CooldownDurationData.RemainingIf(_isInCooldown, Clock);
        }
    }

    /// <summary>Tells one offer from the next; 0 without one.</summary>
    internal long OfferStart => _offerDurationData?.StartSeconds ?? 0;

    private static ITimeProvider Clock => Project.Container.Resolve<ITimeProvider>();

    /// <summary>
    /// Goes by the time left and not by the flag alone, which stays set after the time has run out
    /// until FinishOffer clears it.
    /// </summary>
    public bool HasActiveOffer() => RemainingOfferDuration > TimeSpan.Zero;

    public bool IsInCooldown() => RemainingCooldownDuration > TimeSpan.Zero;

    /// <summary>
    /// A queue without an entry gives 0, its first step. Once the result reaches the number of
    /// steps in the queue, the queue is bought out.
    /// </summary>
    public uint GetQueueStepIndex(string queueId) => _queueProgress.GetValueOrDefault(queueId);

    public void StartNewOffer(uint seconds) => StartNewOffer(TimeSpan.FromSeconds(seconds));

    public void StartNewOffer(TimeSpan duration)
    {
        _queueProgress.Clear();
        (_isInCooldown, CooldownDurationData) = (false, null);
        (_hasActiveOffer, _offerDurationData) = (true, Clock.WindowFromNow(duration));
        OnDataUpdated?.Invoke();
    }

    public void FinishOffer(uint cooldownSeconds) => FinishOffer(TimeSpan.FromSeconds(cooldownSeconds));

    public void FinishOffer(TimeSpan cooldown)
    {
        // Read before the flag is cleared, so that finishing without an offer renews the cooldown
        // but raises no OnEventFinished.
        var hadOffer = _hasActiveOffer;
        _queueProgress.Clear();
        (_hasActiveOffer, _offerDurationData) = (false, null);
        (_isInCooldown, CooldownDurationData) = (true, Clock.WindowFromNow(cooldown));
        OnDataUpdated?.Invoke();
        // Raised last because the scheduler's handler reads the new cooldown to decide whether a
        // yearly event is used up.
        if (hadOffer) OnEventFinished?.Invoke();
    }

    public void IncrementQueueStepIndex(string queueId)
    {
        // The first purchase in a queue finds no entry and stores 0 + 1 = 1, which makes the
        // second step the current one.
        _queueProgress[queueId] = GetQueueStepIndex(queueId) + 1;
        OnDataUpdated?.Invoke();
    }

    public void OnIntroduced()
    {
        if (IsIntroduced) return;

        IsIntroduced = true;
        OnDataUpdated?.Invoke();
    }

    internal void PutDatesRight()
    {
        var (offer, cooldown) = (_offerDurationData?.PutRight(Clock), CooldownDurationData?.PutRight(Clock));
        // Without this return, each reading of a remaining time would raise OnDataUpdated and mark
        // the save as changed.
        if (offer == _offerDurationData && cooldown == CooldownDurationData) return;

        (_offerDurationData, CooldownDurationData) = (offer, cooldown);
        OnDataUpdated?.Invoke();
    }

    /// <summary>Keeps the non-consumables among the rewards, each once.</summary>
    public void RegisterRewardsForRestoration(string queueId, string bundleId, IEnumerable<RewardData> rewards)
    {
        if (!_claimedRewards.TryGetValue(queueId, out var products)) _claimedRewards[queueId] = products = [];
        if (!products.TryGetValue(bundleId, out var kept)) products[bundleId] = kept = [];

        foreach (var reward in rewards)
        {
            // Duplicates are sought only within this queue and product. The same reward bought
            // through another product is kept again, so readers of the joined lists must expect
            // repeats.
            if (reward.ProductType == PurchaseProductType.NonConsumable && !kept.Exists(reward.IsSameType))
                kept.Add(reward);
        }

        OnDataUpdated?.Invoke();
    }

    public bool GetClaimedNonConsumableRewards(out List<RewardData> rewards)
    {
        // Builds a new list, so a caller may filter or change it without touching the saved ones.
        rewards = [.. _claimedRewards.Values.SelectMany(products => products.Values).SelectMany(kept => kept)];
        return rewards.Count > 0;
    }

    public bool GetClaimedNonConsumableRewards(string bundleId, out List<RewardData> rewards)
    {
        // One product may have been bought in several queues, whose lists are joined here. Queues
        // without it add nothing.
        rewards = [.. _claimedRewards.Values.SelectMany(products => products.GetValueOrDefault(bundleId) ?? [])];
        return rewards.Count > 0;
    }
}
