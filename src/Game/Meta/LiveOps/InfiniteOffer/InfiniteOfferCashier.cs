using Meta.InfiniteOffer.Data;
using Meta.InfiniteOffer.Data.Save;
using Newtonsoft.Json;

namespace Grimhold.Meta;

/// <summary>One step of one offer, with the rewards that the player was shown for it.</summary>
public sealed record InfiniteOfferOrder(
    [property: JsonProperty("event_id")] string EventId,
    [property: JsonProperty("offer_start_utc")] long OfferStart,
    [property: JsonProperty("queue_id")] string QueueId,
    [property: JsonProperty("step")] uint Step,
    [property: JsonProperty("rewards")] List<RewardData> Rewards);

/// <summary>
/// Hands out the steps of infinite offers. A step's rewards and its place in the queue go into one save. A step that is
/// bought in the store is recorded beforehand, so it is handed out even if the screen or the program has gone by then.
/// </summary>
public sealed class InfiniteOfferCashier(DataManager dataManager, RewardManager rewardManager, PurchasePayer payer)
    : IInitializable, IDisposable
{
    public static readonly AnalyticsPlacement StepPlacement = new(Placement.infinite_offer);

    /// <summary>The start of no offer, in which an order takes no step.</summary>
    private const long NoOffer = -1;

    private IDisposable? _payout;

    private InfiniteOfferEventDataContainer Data => dataManager.Get<InfiniteOfferEventDataContainer>();

    public void Initialize() => _payout = payer.Register(OnProductPaid);

    public void Dispose() => _payout?.Dispose();

    public void OnPurchaseStarted(InfiniteOfferOrder order, PurchaseOption option)
    {
        if (option is { PurchaseType: PurchaseType.IAP, Identifier: { } bundleId })
            dataManager.SaveTogether(() => Data.SetPendingOrder(bundleId, order)).Forget();
    }

    /// <summary>A store purchase has been handed out by then, together with its transaction.</summary>
    public void OnPurchaseComplete(InfiniteOfferOrder order, PurchaseOption option)
    {
        if (option.PurchaseType != PurchaseType.IAP) dataManager.SaveTogether(() => HandOut(order, null)).Forget();
    }

    private void OnProductPaid(string bundleId)
    {
        if (!Data.TryTakePendingOrder(bundleId, out var order)) order = FindLostOrder(bundleId);
        if (order is not null) HandOut(order, bundleId);
    }

    /// <summary>
    /// The order may have gone with a save that another has replaced. It then buys the rewards of the step that is sold
    /// as this product, if possible in an offer that runs.
    /// </summary>
    private InfiniteOfferOrder? FindLostOrder(string bundleId)
    {
        // What gives rewards of its own may have been bought elsewhere.
        if (IapPurchaseButton.TryGetProduct(bundleId, out var product) && product.RewardCount > 0) return null;

        var config = ConfigManager.Instance.Get<InfiniteOfferConfiguration>();
        var orders =
            from offer in config.GetDeserialized().EventData
            from queue in config.GetQueueDataFor(offer.Identifier)
            from step in queue.Steps.Index()
            where step.Item.PurchaseOptions.Any(option => option.HasIAP && option.BundleIdentifier == bundleId)
            orderby Data.AllEventData.GetValueOrDefault(offer.Identifier)?.HasActiveOffer() is true descending
            select new InfiniteOfferOrder(
                offer.Identifier, NoOffer, queue.Identifier, (uint)step.Index,
                rewardManager.GetFinalRewards(step.Item.Rewards));
        return orders.FirstOrDefault();
    }

    private void HandOut(InfiniteOfferOrder order, string? bundleId)
    {
        var offer = Data.GetEventData(order.EventId);
        if (bundleId is not null) offer.RegisterRewardsForRestoration(order.QueueId, bundleId, order.Rewards);
        if (order.Rewards.Count > 0) rewardManager.SaveRewardsSilently(order.Rewards, StepPlacement);

        // Money that arrives late still buys its rewards, but no step of a later offer.
        if (offer.OfferStart == order.OfferStart && offer.GetQueueStepIndex(order.QueueId) == order.Step)
            offer.IncrementQueueStepIndex(order.QueueId);

        ZKAnalytics.TrackFunnel(ZKAnalytics.InfiniteOfferFunnel, "Offer_Reward_Claim", 1, new()
        {
            ["position"] = order.Step,
            ["iap"] = bundleId is not null,
            ["iap_product_id"] = bundleId,
        });
    }
}
