namespace Grimhold.Publisher;

/// <summary>The price of a shop upgrade.</summary>
public sealed class ShopUpgradesConfig
{
    /// <summary>Gems at price level 0.</summary>
    public int startPrice = 100;

    /// <summary>Gems added by each price level.</summary>
    public int priceAddition = 25;
}

/// <summary>The gem packs of the shop.</summary>
public sealed class ShopPurchaseGemsConfig
{
    /// <summary>Gems in each pack, by its index.</summary>
    public int[] gemsAmounts = [160, 1000, 2400, 5000, 13000, 28000];
}

/// <summary>The special offer.</summary>
public sealed class SpecialOfferConfig
{
    /// <summary>Seconds for which it stands.</summary>
    public int SecondsDuration = 3600;

    public int gemsAmount = 1000;
}

/// <summary>The free gems of the shop.</summary>
public sealed class ShopFreeGemsConfig
{
    /// <summary>Gems of each offer, by its index; the last entry serves all further ones.</summary>
    public int[] gemFreeQuantities = [5, 10, 15, 25];

    public ulong GetFreeGems(int offerIndex) =>
        (ulong)gemFreeQuantities[Math.Clamp(offerIndex, 0, gemFreeQuantities.Length - 1)];
}
