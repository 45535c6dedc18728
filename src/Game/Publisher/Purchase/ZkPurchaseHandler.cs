/*
 * Bridges the SDK's callback-driven store to awaitable calls. PurchaseAsync notes the product in
 * _awaitedProduct, starts the purchase and waits until OnPurchaseComplete or OnPurchaseFailure
 * ends it through EndPurchase, which stores the result and clears the field. RestorePurchasesAsync
 * collects completions in _restoredPurchases until the SDK reports an outcome. Completions that
 * belong to neither are offered to TakeUnawaitedPurchase. Initialize has to register the handler
 * first, and purchases are refused until OnInitializeSuccess has run.
 */
using HelperSystems.IapSystem.Configuration;

namespace Grimhold.Publisher;

/// <summary>Turns the callbacks of the SDK's store into results that can be awaited, one purchase at a time.</summary>
public sealed class ZkPurchaseHandler : IPurchaseHandler, IPurchaseDelegateWithInfo, IInitializable, IDisposable
{
    private const string TAG = "ZKPurchaseManager";

    [Inject] private readonly DataManager _dataManager = null!;
    [Inject] private readonly ConfigManager _configManager = null!;

    private readonly CancellationTokenSource _lifeTimeCts = new();

    private string? _awaitedProduct;
    private PurchaseResultData _resultData = null!;

    /// <summary>The products that the running restore has brought; null while none runs.</summary>
    private List<string>? _restoredPurchases;

    /// <summary>
    /// True after success and failure alike; only IsActive tells whether the store came up.
    /// </summary>
    public bool InitFinished { get; private set; }

    public bool IsActive { get; private set; }

    public bool WaitingForPurchase => _awaitedProduct is not null;

    /// <summary>
    /// Returns true if it took the purchase. On false, or with no handler set, OnPurchaseComplete
    /// returns false to the SDK.
    /// </summary>
    public Func<PurchaseResultData, bool>? TakeUnawaitedPurchase { get; set; }

    public void Initialize() => ZentarKit.RegisterPurchaseDelegate(this);

    public void Dispose()
    {
        // Cancels the token that the waits of running purchases and restores were given.
        _lifeTimeCts.Cancel();
        ZentarKit.UnregisterPurchaseDelegate(this);
    }

    /// <summary>What is not consumable can be bought while it is not on record and holds something new.</summary>
    public bool CanPurchase(string bundleId)
    {
        if (ZentarKit.GetProduct(bundleId) is not { } product) return false;
        if (product.ProductType == PurchaseProductType.Consumable) return true;

        var records = _dataManager.Get<PurchaseData>();
        // A bundle with two non-consumable rewards, one of them owned, can still be bought; with
        // both owned, or with no such reward in it, it cannot.
        return !records.IsProductPurchased(bundleId)
            && _configManager.Get<PurchaseConfiguration>().GetDeserialized().GetByBundleId(bundleId, out var config)
            && config.NonConsumableRewards().Any(reward => !records.IsNonConsumablePurchased(reward.RewardIdentifier));
    }

    public string GetProductPriceText(string bundleId) =>
        LocaHelper.RemapCurrencyIcon(ZentarKit.GetLocalizedProductPrice(bundleId));

    public async Task<PurchaseResultData> PurchaseAsync(string bundleId, AnalyticsPlacement placement)
    {
        // Whether the product is already owned is not checked here; that is left to CanPurchase.
        if (!ZentarKit.IsIAPEnabled() || !IsActive || WaitingForPurchase)
        {
            LogDebug($"Purchase called for {bundleId}, but CanPurchase is false");
            return new PurchaseResultData(bundleId, IsSuccessful: false);
        }

        EventContextRegistry.RegisterIapContext(placement);
        LogDebug("Purchasing " + bundleId);
        // Set before the SDK is called, since EndPurchase drops a result that arrives while no
        // product is awaited.
        _awaitedProduct = bundleId;
        ZentarKit.Purchase(bundleId);
        await Wait.While(() => WaitingForPurchase, _lifeTimeCts.Token);
        return _resultData;
    }

    /// <summary>
    /// PurchaseAsync does not finish the transaction itself, so whoever takes the result has to
    /// call this.
    /// </summary>
    public void FinishPurchase(PurchaseResultData result) => ZentarKit.FinishTransaction(result.TransactionId);

    public async Task<(bool Success, string[]? BundleIds)> RestorePurchasesAsync()
    {
        var token = _lifeTimeCts.Token;
        // There is one list for restored products, so a second restore waits until the first has
        // set it back to null.
        await Wait.While(() => WaitingForPurchase || _restoredPurchases is not null, token);

        RestorePurchasesResult? outcome = null;
        var restored = _restoredPurchases = [];
        ZentarKit.RestorePurchases(result => outcome = result);
        await Wait.Until(() => outcome is not null, token);
        LogDebug($"Restore purchases completed with result {outcome}");

        // Completions that follow the callback in its frame still count.
        await Wait.NextFrame(token);
        _restoredPurchases = null;
        // On failure the products collected so far are not returned.
        return outcome == RestorePurchasesResult.SuccessRestorationProcess ? (true, [.. restored]) : (false, null);
    }

    public void OnInitializeSuccess()
    {
        LogDebug("Store has been initialized");
        InitFinished = IsActive = true;
    }

    public void OnInitializeFailure(ZentarInitializationFailureReason reason)
    {
        ZentarLog.LogError(SdkModule.IAP, TAG, $"Error while initializing store: {reason}");
        InitFinished = true;
    }

    public bool OnPurchaseComplete(ProductReceivedInfo? productInfo, PurchaseValidation? validation)
    {
        if (productInfo is not { ProductId: { Length: > 0 } productId })
        {
            EndPurchase(new PurchaseResultData("", IsSuccessful: false));
            return false;
        }

        // Without validation data, a completion that arrives during a restore counts as restored.
        var isRestoration = validation?.IsRestoration ?? _restoredPurchases is not null;
        var result = new PurchaseResultData(productId, IsSuccessful: true, productInfo.TransactionId, isRestoration);
        // Tested first, so that a product brought back by a running restore goes to its list even
        // if the same product is awaited.
        if (isRestoration && _restoredPurchases is not null) _restoredPurchases.Add(productId);
        else if (productId == _awaitedProduct) EndPurchase(result);
        else if (TakeUnawaitedPurchase?.Invoke(result) != true) return false;

        LogDebug($"{productId} purchased, restore: {isRestoration}");
        return true;
    }

    public void OnPurchaseFailure(ZentarPurchaseFailureReason reason, ProductReceivedInfo? productInfo)
    {
        // A failure without product info is taken to concern the awaited product; one that names
        // another product is ignored.
        if (!WaitingForPurchase || (productInfo is not null && productInfo.ProductId != _awaitedProduct)) return;

        var text = $"Error while purchasing. Reason: {reason}. Bundle id provided: {productInfo?.ProductId}, "
            + $"Transaction id: {productInfo?.TransactionId}, reason: {reason}, restore: False";

        // A cancellation by the player is not an error.
        if (reason == ZentarPurchaseFailureReason.UserCancelled) LogDebug(text);
        else ZentarLog.LogError(SdkModule.IAP, TAG, text);

        EndPurchase(new PurchaseResultData(productInfo?.ProductId ?? "", false, productInfo?.TransactionId));
    }

    private static void LogDebug(string text) => ZentarLog.LogDebug(SdkModule.IAP, TAG, text);

    private void EndPurchase(PurchaseResultData result)
    {
        // The tuple assigns from left to right: the result is in place before the cleared field
        // lets PurchaseAsync go on and read it.
        if (WaitingForPurchase) (_resultData, _awaitedProduct) = (result, null);
    }
}
