namespace Grimhold.Publisher;

/// <summary>The gem packs of the shop.</summary>
public sealed class ShopPurchaseGemsConfig
{
    /// <summary>Gems in each pack, by its index.</summary>
    public int[] gemsAmounts = [160, 1000, 2400, 5000, 13000, 28000];
}
