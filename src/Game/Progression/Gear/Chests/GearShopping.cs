namespace Grimhold.Progression;

/// <summary>What the cards of chests and deals have in common.</summary>
internal static class GearShopping
{
    /// <summary>Takes a price. A player who is short of it is led to a shelf that sells more, if any does.</summary>
    public static bool TryPay(LootType currency, BigInteger price, AnalyticsPlacement placement)
    {
        if (SecondTap.Refuse()) return false;
        if (ChestsManager.GetCurrency(currency) < price)
        {
            Shortage.Answer(currency, scrollValue: 1);
            return false;
        }

        ChestsManager.SpendCurrency(currency, price, placement);
        SecondTap.Expect();
        Haptics.Medium();
        return true;
    }
}
