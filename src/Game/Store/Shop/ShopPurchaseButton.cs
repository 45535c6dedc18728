/*
 * Reads the price text again at each enabling, and starts a purchase through the shared manager.
 */
namespace Grimhold.Store;

/// <summary>Shows the store's price of one product, and buys it.</summary>
public sealed class ShopPurchaseButton : SceneComponent
{
    [Authored] public string productID = "";
    [Authored] public Label priceText = null!;

    [Inject] private readonly IapPurchaseManager _purchaseManager = null!;

    public void PurchaseProduct()
    {
        // A press while a purchase is pending is dropped, not queued.
        if (!_purchaseManager.WaitingForPurchase) _purchaseManager.Purchase(productID);
    }

    protected override void OnEnabled() => priceText.Text = _purchaseManager.GetProductPriceText(productID);
}
