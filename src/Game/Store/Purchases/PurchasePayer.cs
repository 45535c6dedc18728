using HelperSystems.IapSystem.Configuration;
using R3;

namespace Grimhold.Store;

/// <summary>
/// The one place where purchases are paid. A purchase's record, its rewards and what the features add go into one
/// save, and a transaction that is on record is never paid again.
/// </summary>
/// <remarks>
/// A purchase from an interrupted run is paid once the first world is built, in whatever mode. So register from a
/// project service, or from a controller that every core scene has: never from a screen or a button.
/// </remarks>
public sealed class PurchasePayer
{
    [Inject] private readonly DataManager _dataManager = null!;
    [Inject] private readonly ConfigManager _configManager = null!;
    [Inject] private readonly RewardManager _rewardManager = null!;
    [Inject] private readonly ITimeProvider _timeProvider = null!;

    private Action<string>? _payouts, _repeatPayouts;

    private PurchaseConfiguration Config => _configManager.Get<PurchaseConfiguration>();

    private PurchaseData Records => _dataManager.Get<PurchaseData>();

    /// <summary>Where analytics books the goods of a product.</summary>
    public static AnalyticsPlacement PlacementOf(string productId) => new(Placement.iap, productId);

    /// <summary>Adds goods to one product. The payout must grant them within the call.</summary>
    public IDisposable Register(string productId, Action<AnalyticsPlacement> payout) => Register(id =>
    {
        if (id == productId) payout(PlacementOf(id));
    });

    /// <summary>Adds a payout that is called for every product, with its id.</summary>
    public IDisposable Register(Action<string> payout)
    {
        _payouts += payout;
        return Disposable.Create(() => _payouts -= payout);
    }

    /// <summary>
    /// Adds a payout for purchases that the store answers with what the player has bought before. It is called with the
    /// product's id each time that he buys, but not by a restore of all purchases.
    /// </summary>
    public IDisposable RegisterRepeat(Action<string> payout)
    {
        _repeatPayouts += payout;
        return Disposable.Create(() => _repeatPayouts -= payout);
    }

    internal bool IsPaid(PurchaseResultData result) => Records.HasPurchaseWithTransactionId(result.TransactionId);

    /// <summary>Grants within the call, and completes when the cards have been claimed.</summary>
    /// <param name="onSaved">Runs once everything is on disk; never if the save fails.</param>
    internal async Task Pay(PurchaseResultData result, bool showRewardCards, Action onSaved)
    {
        var cards = Task.CompletedTask;
        var isSaved = await _dataManager.SaveTogether(() =>
        {
            if (result.IsRestoration) Log.GuardEach(_repeatPayouts, result.BundleId);
            if (IsPaid(result)) return;

            cards = result.IsRestoration ? GrantRestored(result, showRewardCards) : Grant(result, showRewardCards);
        });

        if (isSaved) onSaved();
        await cards;
    }

    /// <summary>Gives back the permanent contents of a product that the player lacks. It records no purchase.</summary>
    internal void Restore(string productId)
    {
        if (Config.GetDeserialized().GetByBundleId(productId) is not { } product) return;

        var missing = MissingFrom(product);
        if (missing.Count > 0) _rewardManager.SaveRewardsSilently(missing, PlacementOf(productId));

        // A random reward is recorded as itself, or the next restore would draw again.
        missing.ForEach(Records.AddNonConsumable);
    }

    private Task Grant(PurchaseResultData result, bool showRewardCards)
    {
        var (placement, cards) = (PlacementOf(result.BundleId), Task.CompletedTask);
        if (Config.GetDeserialized().GetByBundleId(result.BundleId) is { } product)
        {
            // Before the record, by which the ads would seem to be off already.
            cards = Give(product.AllRewards, placement, showRewardCards, showDimmer: true);
            Record(product, result);
        }

        if (Config.DisableAdsOnAnyPurchase && !_rewardManager.IsPremium)
            _rewardManager.SaveRewardSilently(new NoAdsReward(), placement);

        Log.GuardEach(_payouts, result.BundleId);
        return cards;
    }

    private Task GrantRestored(PurchaseResultData result, bool showRewardCards)
    {
        if (Config.GetDeserialized().GetByBundleId(result.BundleId) is not { } product) return Task.CompletedTask;

        var cards = Give(MissingFrom(product), PlacementOf(result.BundleId), showRewardCards, showDimmer: false);
        Record(product with { RewardBundleId = "" }, result);
        return cards;
    }

    // What is owned is dropped here: the reward manager would pay its replacement, each time anew. The records outlive
    // a saved game that lacks the goods, so they decide only for what nobody can own as such: draws, and shards to spend.
    private List<RewardData> MissingFrom(IAPProductConfig product) =>
    [
        .. product.NonConsumableRewards().Where(reward => reward is RandomReward or ShardReward
            ? !Records.IsNonConsumablePurchased(reward.RewardIdentifier)
            : !reward.IsAlreadyRewarded()),
    ];

    private void Record(IAPProductConfig product, PurchaseResultData result)
    {
        var unixSeconds = _timeProvider.UtcNow.ToUnixTimeSeconds();
        Records.ProductPurchased(new IAPSaveData(product, result.TransactionId, unixSeconds));
    }

    private Task Give(IEnumerable<RewardData> rewards, AnalyticsPlacement placement, bool showCards, bool showDimmer)
    {
        if (showCards) return _rewardManager.SaveRewardsWithCardView(rewards, placement, showDimmer);

        _rewardManager.SaveRewardsSilently(rewards, placement);
        return Task.CompletedTask;
    }
}
