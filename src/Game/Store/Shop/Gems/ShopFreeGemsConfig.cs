namespace Grimhold.Publisher;

/// <summary>The free gems of the shop.</summary>
public sealed class ShopFreeGemsConfig
{
    /// <summary>Gems of each offer, by its index; the last entry serves all further ones.</summary>
    public int[] gemFreeQuantities = [5, 10, 15, 25];

    public ulong GetFreeGems(int offerIndex) =>
        (ulong)gemFreeQuantities[Math.Clamp(offerIndex, 0, gemFreeQuantities.Length - 1)];
}
