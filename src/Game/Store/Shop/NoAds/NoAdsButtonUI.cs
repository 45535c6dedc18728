namespace Grimhold.Store;

/// <summary>The view of a product that ends the ads: its price, or a note that it is owned.</summary>
public sealed class NoAdsButtonUI : SceneComponent
{
    [Authored] public Label priceText = null!;
    [Authored] public Button button = null!;

    /// <summary>What comes with the product. It is hidden once that cannot be had any more.</summary>
    [Authored] public SceneObject? bonus;

    /// <summary>The usual title, and the one for a game that has no forced ads.</summary>
    [Authored] public SceneObject? titleNoAds, titleNoBreaks;

    [Inject] private readonly IapPurchaseManager _purchaseManager = null!;

    private bool? _showsPurchased;

    /// <summary>May be called in every frame: it only writes on a change.</summary>
    public void UpdateButton(string productId, bool isPurchased)
    {
        if (_showsPurchased == isPurchased) return;

        (_showsPurchased, button.Interactable) = (isPurchased, !isPurchased);
        priceText.Text = isPurchased
            ? LocaHelper.GetText("l_purchased").ToLowerInvariant()
            : _purchaseManager.GetProductPriceText(productId);
        bonus?.SetActive(!isPurchased || DataManager.Instance.Get<PurchaseData>().IsProductPurchased(productId));
    }

    public void PurchaseProduct(string productID)
    {
        if (!_purchaseManager.WaitingForPurchase) _purchaseManager.Purchase(productID);
    }

    protected override void OnEnabled()
    {
        _showsPurchased = null;
        titleNoAds?.SetActive(!RemoteConfigLoader.NoFSConfig.disableFS);
        titleNoBreaks?.SetActive(RemoteConfigLoader.NoFSConfig.disableFS);
    }
}
