namespace Grimhold.Progression;

/// <summary>What the cards of chests and deals have in common.</summary>
internal static class GearShopping
{
    /// <summary>Takes a price. A player who is short of it is led to a shelf that sells more, if any does.</summary>
    public static bool TryPay(LootType currency, BigInteger price, AnalyticsPlacement placement)
    {
        if (ChestsManager.GetCurrency(currency) < price)
        {
            Shortage.Answer(currency, scrollValue: 1);
            return false;
        }

        ChestsManager.SpendCurrency(currency, price, placement);
        SecondTap.ExpectAfterPurchase();
        Haptics.Medium();
        return true;
    }
}

/// <summary>The face of a price's button, which is grey while the player is short.</summary>
public sealed class GearPriceFace : SceneComponent
{
    [Authored] public Image Face = null!;
    [Authored] public Sprite? AffordableSprite, TooDearSprite;

    public void Show(LootType currency, BigInteger price) =>
        Face.Sprite = ChestsManager.GetCurrency(currency) >= price ? AffordableSprite : TooDearSprite;
}
