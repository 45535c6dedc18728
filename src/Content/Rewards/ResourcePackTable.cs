using Newtonsoft.Json;
using static Grimhold.Store.ShopResourcesWorldData;

namespace Grimhold.Content;

/// <summary>The sizes of the packs of coins and materials, as <c>data/resource-packs.json</c> has them.</summary>
public sealed class ResourcePackTable
{
    private const string FileName = "resource-packs.json";

    /// <summary>What the kills of each story world pay. A world beyond the list takes the last entry.</summary>
    [JsonProperty] public long[] worldCoins = [];

    /// <summary>Per cent of a world's coins in a small, a medium and a big pack.</summary>
    [JsonProperty] public int[] coinPercent = [];

    /// <summary>Per cent of what all zones of a world ask of a material, in the same order.</summary>
    [JsonProperty] public int[] materialPercent = [];

    /// <summary>The zones must ask for this much of a kind, or it is a quest item and comes in no pack.</summary>
    [JsonProperty] public int leastMaterialNeed;

    public static ResourcePackTable Read()
    {
        var table = DataFiles.Read<ResourcePackTable>(FileName);
        if (table.worldCoins is not { Length: > 0 } || table.worldCoins.Min() < 1)
            throw DataFiles.Fault(FileName, nameof(worldCoins), "a positive amount for each world");

        if (!IsThreeSizes(table.coinPercent) || !IsThreeSizes(table.materialPercent))
            throw DataFiles.Fault(FileName, null, "three rising percentages for coins and for materials");

        return table;
    }

    /// <summary>What the kills of a story world pay, by its place from 0.</summary>
    public long CoinsOf(int index) => worldCoins[Math.Clamp(index, 0, worldCoins.Length - 1)];

    /// <param name="index">The world's place in the story, from 0.</param>
    public ShopResourcesWorldData PacksOf(WorldDescription world, int index)
    {
        var coins = Packs(LootType.Coin_1, CoinsOf(index), coinPercent);
        var materials =
            from type in world.Loot.Except([LootType.Coin_1, LootType.Gem_1])
            let need = world.Rooms.Sum(room => (long)room.Price.GetValueOrDefault(type))
            where need >= leastMaterialNeed
            select Packs(type, need, materialPercent);
        return new ShopResourcesWorldData { shopResourcesDatas = [coins, .. materials] };
    }

    private static bool IsThreeSizes(int[] percent) =>
        percent is [> 0 and var small, var medium, var big] && small < medium && medium < big;

    private static ShopResourcesData Packs(LootType type, long whole, int[] percent) => new()
    {
        lootType = type,
        amounts = Array.ConvertAll(percent, share => new BigInt(Rounded(whole * share / 100.0))),
    };

    /// <summary>To two significant digits, and at least 1.</summary>
    private static BigInteger Rounded(double amount)
    {
        var step = Math.Pow(10, Math.Max(0, Math.Floor(Math.Log10(amount)) - 1));
        return new BigInteger(Math.Max(1, Math.Round(amount / step) * step));
    }
}
