namespace Grimhold.Progression;

/// <summary>What the cards of chests and deals have in common.</summary>
internal static class GearShopping
{
    /// <summary>Takes a price. A player who is short of it is led to the shop's resources instead.</summary>
    public static bool TryPay(LootType currency, BigInteger price, AnalyticsPlacement placement)
    {
        if (ChestsManager.GetCurrency(currency) < price)
        {
            if (!SecondTap.IsLikely) LegacyShopUtil.ShowAboveUIFrame(ShopSubMenu.Resource, 1);
            return false;
        }

        ChestsManager.SpendCurrency(currency, price, placement);
        SecondTap.ExpectAfterPurchase();
        Haptics.Medium();
        return true;
    }
}

/// <summary>The button of a price. While the player is short it looks idle, but leads him to a shelf that sells more.</summary>
public sealed class GearPriceButton : SceneComponent
{
    [Authored] public Button Button = null!;
    [Authored] public Image Face = null!;
    [Authored] public Sprite? AffordableSprite, TooDearSprite;

    public void Show(LootType currency, BigInteger price)
    {
        var isAffordable = ChestsManager.GetCurrency(currency) >= price;
        Face.Sprite = isAffordable ? AffordableSprite : TooDearSprite;
        Button.Interactable = isAffordable || ShopResourcesController.Sells(currency);
    }
}
