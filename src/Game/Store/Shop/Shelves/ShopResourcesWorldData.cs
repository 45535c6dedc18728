namespace Grimhold.Store;

/// <summary>The packs of coins and materials that suit a world. The shop sells them, and they size rewards.</summary>
public sealed class ShopResourcesWorldData : SceneComponent
{
    /// <summary>Coins first, then the world's materials.</summary>
    [Authored] public ShopResourcesData[] shopResourcesDatas = [];

    public ShopResourcesData? GetDataByLootType(LootType lootType) =>
        Array.Find(shopResourcesDatas, packs => packs.lootType == lootType);

    /// <summary>The packs of one kind of loot.</summary>
    [Shared]
    public sealed class ShopResourcesData
    {
        public LootType lootType;

        /// <summary>One for each <see cref="PackSize"/>.</summary>
        public BigInt[] amounts = [];
    }
}
