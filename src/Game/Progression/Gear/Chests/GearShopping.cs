namespace Grimhold.Progression;

/// <summary>What the cards of chests and deals have in common.</summary>
internal static class GearShopping
{
    private const int LongestWait = 128;

    /// <summary>Takes a price. A player who is short of it is led to the shop's resources instead.</summary>
    public static bool TryPay(LootType currency, BigInteger price, AnalyticsPlacement placement)
    {
        if (ChestsManager.GetCurrency(currency) < price)
        {
            LegacyShopUtil.ShowAboveUIFrame(ShopSubMenu.Resource, 1);
            return false;
        }

        ChestsManager.SpendCurrency(currency, price, placement);
        Haptics.Medium();
        return true;
    }

    /// <summary>Writes a text whose {0} becomes "03:04:05" or "2d 03:04:05". It makes no garbage.</summary>
    public static void SetWait(this Label label, string key, TimeSpan wait)
    {
        var pattern = LocaHelper.GetText(key).AsSpan();
        var hole = pattern.IndexOf("{0}");
        Span<char> time = stackalloc char[LongestWait], text = stackalloc char[LongestWait];
        wait.TryFormat(time, out var digits, wait.Days > 0 ? @"d\d\ hh\:mm\:ss" : @"hh\:mm\:ss");

        var length = 0;
        var fits = hole >= 0 && text.TryWrite($"{pattern[..hole]}{time[..digits]}{pattern[(hole + 3)..]}", out length);
        label.SetText(fits ? text[..length] : time[..digits]);
    }
}
