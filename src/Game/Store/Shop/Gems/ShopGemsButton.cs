namespace Grimhold.Store;

/// <summary>Offers one gem pack. <see cref="ShopPayouts"/> pays it.</summary>
[HookOrder(-1)]
public sealed class ShopGemsButton : Element
{
    /// <summary>The place of the pack, from 0.</summary>
    [Authored] public int amountID;

    [Authored] public Label amountText = null!;
    [Authored] public ShopPurchaseButton purchaseButton = null!;

    // Before the button's own hook, which shows the price of this product.
    protected override void OnEnabled()
    {
        var pack = GemPacks.OnSale(amountID);
        (purchaseButton.productID, amountText.Text) = (pack.ProductId, pack.Gems.OnScreen("N0"));
    }
}
