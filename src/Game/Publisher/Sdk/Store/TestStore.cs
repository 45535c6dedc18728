/*
 * Sells the products of the configured purchase table, records each sale in the StoreLedger and
 * reports the outcome to the registered delegates. Sell lets one purchase through at a time;
 * Settle gets the answer, writes the transaction and hands it to Deliver. A purchase that all
 * delegates accept waits for Finish, which ends its pending state in the ledger. Until it is
 * accepted, the Redeliver loop offers it again, also when it was left over from an earlier run.
 */
using HelperSystems.IapSystem.Configuration;

namespace Grimhold.Publisher;

/// <summary>What the test store does with a purchase.</summary>
public enum StoreAnswer
{
    AskThePlayer,
    Buy,
    Cancel,
    Fail,
}

/// <summary>
/// A store in which no money moves. Like a real one it keeps each purchase pending, across runs too, and delivers it
/// again until the game reports that the goods are saved.
/// </summary>
public sealed class TestStore
{
    private const double RedeliverySeconds = 1;

    private readonly List<IPurchaseDelegateWithInfo> _delegates = [];

    /// <summary>Pending purchases that every delegate has accepted, and that the game is now saving.</summary>
    private readonly HashSet<string> _accepted = [];

    /// <summary>
    /// Besides refusing a second sale, this holds back redelivery, since a new transaction is in
    /// the ledger before its delay is over.
    /// </summary>
    private bool _isSelling;
    private bool _isRedelivering;

    static TestStore() => Statics.OnNewRun(() => Instance = new TestStore());

    public static TestStore Instance { get; private set; } = new();

    /// <summary>A disabled store fails to start, and sells nothing.</summary>
    public bool IsEnabled { get; set; } = true;

    /// <summary>Any value but asking skips the dialog. <see cref="StoreAnswer.Fail"/> also fails a restore.</summary>
    public StoreAnswer Answer { get; set; }

    /// <summary>Real seconds between the decision and its arrival in the game.</summary>
    public double Delay { get; set; }

    public bool HasPendingPurchases => Ledger.Transactions.Any(transaction => transaction.IsPending);

    private static PurchaseConfigDeserialized Table =>
        ZentarKit.GetItemOrDefault<PurchaseConfiguration>().GetDeserialized();

    /// <summary>
    /// Creating the ledger reads its file, so this waits until the first use.
    /// </summary>
    private StoreLedger Ledger => field ??= new StoreLedger();

    internal static ProductReceivedInfo[] Catalogue() => [.. Table.ActiveProducts.Select(Describe)];

    internal static ProductReceivedInfo? Find(string productId) =>
        Table.GetByBundleId(productId) is { } product ? Describe(product) : null;

    /// <summary>
    /// The listener hears whether the store has started before this call returns, so it must be
    /// ready for that when it registers. Registering it again does nothing.
    /// </summary>
    internal void Register(IPurchaseDelegateWithInfo listener)
    {
        if (_delegates.Contains(listener)) return;

        _delegates.Add(listener);
        if (IsEnabled) listener.OnInitializeSuccess();
        else listener.OnInitializeFailure(ZentarInitializationFailureReason.PurchasingUnavailable);

        // After a reload, whoever was saving the accepted purchases is gone.
        _accepted.Clear();
        // If the loop is already running this returns at once, and that loop finds the purchases
        // released by the line above on its next round.
        Redeliver().Forget();
    }

    internal void Unregister(IPurchaseDelegateWithInfo listener) => _delegates.Remove(listener);

    internal async Task Sell(string productId)
    {
        ZentarKit.Track(ZanEventName.iap_started, ("product_id", productId));
        var product = Find(productId);
        if (product is null || _isSelling)
        {
            // The refusal comes a frame later, so that no delegate is called before the caller has
            // its task back.
            await Wait.NextFrame();
            var reason = product is null
                ? ZentarPurchaseFailureReason.ProductUnavailable
                : ZentarPurchaseFailureReason.ExistingPurchasePending;
            // An unknown product still gets a description with its id, so that the delegates can
            // tell what was refused.
            Refuse(product ?? new ProductReceivedInfo(productId, PurchaseProductType.Unknown, 0), reason);
            return;
        }

        _isSelling = true;
        try
        {
            await Settle(product);
        }
        finally
        {
            // Reset even when the sale throws, or every later sale would be refused as already
            // pending.
            _isSelling = false;
        }
    }

    /// <summary>
    /// An id that is unknown, null or already finished is ignored, so the reward event is sent once
    /// for a purchase.
    /// </summary>
    internal void Finish(string? transactionId)
    {
        if (Ledger.Transactions.FirstOrDefault(entry => entry.Id == transactionId) is not { IsPending: true } pending)
            return;

        Ledger.Finish(pending);
        ZentarKit.Track(ZanEventName.iap_rewarded, ("product_id", pending.ProductId));
    }

    internal async Task Restore(Action<RestorePurchasesResult> callback)
    {
        await Wait.RealSeconds(Delay);
        if (!IsEnabled || Answer == StoreAnswer.Fail)
        {
            callback(RestorePurchasesResult.FailedRestorationProcess);
            return;
        }

        foreach (var product in Catalogue())
        {
            // Pending purchases are left out, because Redeliver brings them and they are not
            // restorations.
            if (OwningTransaction(product) is { IsPending: false } owned) Deliver(owned);
        }

        callback(RestorePurchasesResult.SuccessRestorationProcess);
    }

    internal ProductReceivedInfo[] Purchased() => [.. Ledger.Transactions.Select(Describe)];

    /// <summary>
    /// Counted from the last purchase: with 7 days in the table, one made on Monday at noon ends
    /// the next Monday at noon. Null if the product has no days there or was never bought.
    /// </summary>
    internal DateTimeOffset? SubscriptionEnd(string productId) =>
        Table.SubscriptionDays.TryGetValue(productId, out var days) && Ledger.LastOf(productId) is { } last
            ? last.UnixSeconds.FromUnixTimeSeconds().AddDays(days)
            : null;

    private static ProductReceivedInfo Describe(IAPProductConfig product) =>
        new(product.BundleId, Table.GetProductType(product), product.UsdPrice);

    private static ProductReceivedInfo Describe(StoreTransaction transaction)
    {
        // A product may have left the table since it was bought, and its purchase must still be
        // deliverable.
        var product = Find(transaction.ProductId) ?? new(transaction.ProductId, PurchaseProductType.Unknown, 0);
        return product with { TransactionId = transaction.Id };
    }

    private async Task Settle(ProductReceivedInfo product)
    {
        // Read once, so that a change of the setting while the dialog is open does not affect this
        // sale.
        var answer = Answer;
        if (answer == StoreAnswer.AskThePlayer)
            answer = await PurchaseBox.Ask(product) ? StoreAnswer.Buy : StoreAnswer.Cancel;

        // What is owned already is not sold again but handed back.
        var transaction =
            answer == StoreAnswer.Buy ? OwningTransaction(product) ?? Ledger.Add(product.ProductId) : null;
        // The purchase is in the ledger before this wait, so if the program ends here, the next
        // run still delivers it.
        await Wait.RealSeconds(Delay);
        // Null after a cancel, a failure, or a ledger that could not be written; the last two are
        // both reported as a declined payment.
        if (transaction is null)
        {
            Refuse(product, answer == StoreAnswer.Cancel
                ? ZentarPurchaseFailureReason.UserCancelled
                : ZentarPurchaseFailureReason.PaymentDeclined);
            return;
        }

        ZentarKit.Track(ZanEventName.iap_validated, ("product_id", product.ProductId), ("price", product.Price));
        Deliver(transaction);
        // Ends at once if the delivery above was accepted by all.
        Redeliver().Forget();
    }

    /// <summary>
    /// Any other product has no owner's transaction, so buying it adds a new one each time.
    /// </summary>
    private StoreTransaction? OwningTransaction(ProductReceivedInfo product) =>
        product.ProductType == PurchaseProductType.NonConsumable || ZentarKit.IsSubscribed(product.ProductId)
            ? Ledger.LastOf(product.ProductId)
            : null;

    private void Refuse(ProductReceivedInfo product, ZentarPurchaseFailureReason reason)
    {
        var isCancelled = reason == ZentarPurchaseFailureReason.UserCancelled;
        ZentarKit.Track(
            isCancelled ? ZanEventName.iap_canceled : ZanEventName.iap_failed, ("product_id", product.ProductId),
            ("reason", reason));
        // Iterates over a copy, since a listener may register or unregister while it is being
        // called.
        foreach (var listener in _delegates.ToArray()) Log.Guard(() => listener.OnPurchaseFailure(reason, product));
    }

    private void Deliver(StoreTransaction transaction)
    {
        // A finished transaction can only come here because the player owns the product, so it is
        // marked as a restoration.
        var (product, validation) = (Describe(transaction), new PurchaseValidation(!transaction.IsPending));
        var (listeners, acceptances) = (_delegates.ToArray(), 0);
        foreach (var listener in listeners)
            Log.Guard(() => acceptances += listener.OnPurchaseComplete(product, validation) ? 1 : 0);

        // A listener that throws counts as not accepting. With two listeners and one acceptance,
        // both get the purchase again. Without the first test, 0 of 0 would pass as accepted and
        // the purchase would not be offered to a listener that comes later.
        if (acceptances > 0 && acceptances == listeners.Length) _accepted.Add(transaction.Id);
    }

    private async Task Redeliver()
    {
        if (_isRedelivering) return;

        _isRedelivering = true;
        while (Unaccepted().Length > 0)
        {
            await Wait.RealSeconds(RedeliverySeconds);

            // The catalogue is part of the configuration, and must not be read before that has been fetched.
            if (_isSelling || ConfigManager.Instance is not { InitFinished: true }) continue;

            // Looked up again after the wait, as purchases may have been accepted or finished in
            // the meantime.
            foreach (var transaction in Unaccepted()) Deliver(transaction);
        }

        _isRedelivering = false;
    }

    private StoreTransaction[] Unaccepted() =>
        [.. Ledger.Transactions.Where(entry => entry.IsPending && !_accepted.Contains(entry.Id))];
}
