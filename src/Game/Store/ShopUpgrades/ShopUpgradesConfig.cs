namespace Grimhold.Publisher;

/// <summary>The price of a shop upgrade.</summary>
public sealed class ShopUpgradesConfig
{
    /// <summary>Gems at price level 0.</summary>
    public int startPrice = 100;

    /// <summary>Gems added by each price level.</summary>
    public int priceAddition = 25;
}
