namespace Grimhold.Publisher;

/// <summary>Turns the ads off after any completed or restored purchase, while that is switched on.</summary>
public sealed class AnyPurchaseCompleteHandler : IInitializableAfterData, IDisposable
{
    [Inject] private readonly IapPurchaseManager _purchaseManager = null!;
    [Inject] private readonly PurchasePayer _payer = null!;

    private IDisposable? _payout;

    static AnyPurchaseCompleteHandler() => Statics.OnReset(() => OnPurchaseOccured = null);

    public static event Action? OnPurchaseOccured;

    // As a payout it is saved with the purchase, and comes after the product's own no-ads reward.
    public void OnInitFinishedFor(DataManager source)
    {
        _payout = _payer.Register(DisableAds);
        _purchaseManager.OnRestored += DisableAds;
    }

    public void Dispose()
    {
        _payout?.Dispose();
        _purchaseManager.OnRestored -= DisableAds;
    }

    private static void DisableAds(string productId)
    {
        if (!ShouldDisplayAdsAfterAnyPurchaseController.IsEnabled) return;

        AdsController.instance.EnableNoAdsSimple();
        Log.GuardEach(OnPurchaseOccured);
    }
}
