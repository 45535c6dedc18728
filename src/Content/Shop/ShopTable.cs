using Newtonsoft.Json;

namespace Grimhold.Content;

/// <summary>The terms of the shop's shelves and upgrades, as <c>data/shop.json</c> has them.</summary>
public sealed class ShopTable
{
    private const string FileName = "shop.json";

    /// <summary>From the smallest pack to the biggest.</summary>
    [JsonProperty] public ShopResourcesShelfItem[] shelf = [];

    /// <summary>The same in the player's base.</summary>
    [JsonProperty] public ShopResourcesShelfItem[] baseShelf = [];

    /// <summary>Per cent that one level of each upgrade adds.</summary>
    [JsonProperty] public Dictionary<ShopUpgradeType, int> upgradePercent = [];

    public static ShopTable Read()
    {
        var table = DataFiles.Read<ShopTable>(FileName);
        if (table.shelf.Concat(table.baseShelf).Any(item => item is { price: 0, usesTimer: false }))
            throw DataFiles.Fault(FileName, null, "a price for every pack that is not a daily one");
        if (Enum.GetValues<ShopUpgradeType>().Any(type => table.upgradePercent.GetValueOrDefault(type) < 1))
            throw DataFiles.Fault(FileName, nameof(upgradePercent), "a positive percentage for each upgrade");

        return table;
    }
}
