/*
 * Holds one product for sale at a time, given either as a plain id or as a level pack, and sends
 * the press down the matching purchase path.
 */
namespace Grimhold.Store;

/// <summary>Shows the price of the special offer or of a level pack, and buys it.</summary>
public sealed class SpecialOfferButton : SceneComponent
{
    [Authored] public Label PriceText = null!;

    [Inject] private readonly IapPurchaseManager _iapPurchaseManager = null!;

    private IAPOfferLevelPackData? _weaponOfferData;

    public string productID { get; private set; } = "";

    public void SetNewProductID(IAPOfferLevelPackData pack)
    {
        SetNewProductID(pack.AssociatedProductId);
        // Set last, because the call above clears it.
        _weaponOfferData = pack;
    }

    public void SetNewProductID(string id)
    {
        (productID, _weaponOfferData) = (id, null);
        PriceText.Text = _iapPurchaseManager.GetProductPriceText(id);
    }

    public void OnPurchase()
    {
        // The controller itself checks that no other purchase is pending.
        if (_weaponOfferData is { } pack) SpecialOfferLevelPackController.instance.PurchaseProduct(pack);
        else if (!_iapPurchaseManager.WaitingForPurchase) _iapPurchaseManager.Purchase(productID);
    }
}
