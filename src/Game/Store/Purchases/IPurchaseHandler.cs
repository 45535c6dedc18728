namespace Grimhold.Store;

/// <summary>How one purchase ended. A restoration is a product that the store found to be owned already.</summary>
public sealed record PurchaseResultData(
    string BundleId, bool IsSuccessful, string? TransactionId = null, bool IsRestoration = false);

/// <summary>A store, as the purchase service sees it.</summary>
public interface IPurchaseHandler : IRequireInit
{
    /// <summary>Whether the store has started.</summary>
    bool IsActive { get; }

    /// <summary>
    /// Receives each paid purchase that nobody awaits, such as one from an earlier run. While it returns false the
    /// store keeps offering.
    /// </summary>
    Func<PurchaseResultData, bool>? TakeUnawaitedPurchase { get; set; }

    Task<(bool Success, string[]? BundleIds)> RestorePurchasesAsync();

    Task<PurchaseResultData> PurchaseAsync(string bundleId, AnalyticsPlacement placement);

    /// <summary>Tells the store that the goods are on disk, so that it delivers the purchase no more.</summary>
    void FinishPurchase(PurchaseResultData result);

    string GetProductPriceText(string bundleId);

    bool CanPurchase(string bundleId);
}
