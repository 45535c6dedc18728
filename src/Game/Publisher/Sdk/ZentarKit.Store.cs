namespace Grimhold.Publisher;

public static partial class ZentarKit
{
    public static bool IsIAPEnabled() => TestStore.Instance.IsEnabled;

    /// <summary>
    /// Reports the outcome of the store's initialisation within the call, however late the delegate registers.
    /// </summary>
    public static void RegisterPurchaseDelegate(IPurchaseDelegateWithInfo listener) =>
        TestStore.Instance.Register(listener);

    public static void UnregisterPurchaseDelegate(IPurchaseDelegateWithInfo listener) =>
        TestStore.Instance.Unregister(listener);

    /// <summary>The outcome reaches the delegates on a later frame.</summary>
    public static void Purchase(string productId) => TestStore.Instance.Sell(productId).Forget();

    /// <summary>Tells the store that the goods of a purchase are saved. Until then it is delivered again.</summary>
    public static void FinishTransaction(string? transactionId) => TestStore.Instance.Finish(transactionId);

    /// <summary>The owned products reach the delegates as completions before the callback runs.</summary>
    public static void RestorePurchases(Action<RestorePurchasesResult> callback) =>
        TestStore.Instance.Restore(callback).Forget();

    public static ProductReceivedInfo? GetProduct(string productId) => TestStore.Find(productId);

    public static ProductReceivedInfo[] GetProducts() => TestStore.Catalogue();

    /// <summary>Empty for a product that the store does not sell.</summary>
    public static string GetLocalizedProductPrice(string productId) => GetProduct(productId)?.PriceText ?? "";

    /// <summary>One entry for each purchase, the oldest first.</summary>
    public static ProductReceivedInfo[] GetPurchasedProducts() => TestStore.Instance.Purchased();

    public static bool IsSubscribed(string productId) => GetSubscriptionEnd(productId) > Time.Device.GetUtcNow();

    /// <summary>When the period that was bought last ends; null if there was none.</summary>
    public static DateTimeOffset? GetSubscriptionEnd(string productId) => TestStore.Instance.SubscriptionEnd(productId);
}
