namespace Grimhold.Store;

/// <summary>The packs of coins and materials that suit a world. The shop sells them, and they size rewards.</summary>
public sealed class ShopResourcesWorldData : SceneComponent
{
    /// <summary>Coins first, then the world's materials.</summary>
    [Authored] public ShopResourcesData[] shopResourcesDatas = [];

    public ShopResourcesData? GetDataByLootType(LootType lootType) =>
        Array.Find(shopResourcesDatas, packs => packs.lootType == lootType);

    // The coins are spent in the story, so missions and the hub sell as many as the story's world does. The entries are
    // shared with the world's template: they are replaced and never changed.
    protected override void OnStarted()
    {
        if (!GameModeController.isInMissionMode && !GameModeController.isInBaseMode) return;

        var story = WorldsController.instance.GetWorld(LevelController.instance.worldNum - 1);
        if (story?.Get<ShopResourcesWorldData>()?.GetDataByLootType(LootType.Coin_1) is { } coins)
            shopResourcesDatas =
                Array.ConvertAll(shopResourcesDatas, packs => packs.lootType == LootType.Coin_1 ? coins : packs);
    }

    /// <summary>The packs of one kind of loot.</summary>
    [Shared]
    public sealed class ShopResourcesData
    {
        public LootType lootType;

        /// <summary>One for each <see cref="PackSize"/>.</summary>
        public BigInt[] amounts = [];
    }
}
