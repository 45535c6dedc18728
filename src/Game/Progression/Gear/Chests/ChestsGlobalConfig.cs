namespace Grimhold.Progression;

/// <summary>All gear chests, and what they share.</summary>
public sealed class ChestsGlobalConfig : DataAsset
{
    /// <summary>They take the place of the first default chests.</summary>
    public List<ChestConfig> TutorialChests = [];

    public ChestConfig DefaultChest = new();
    public List<ShopChestConfig> ShopChests = [];

    /// <summary>The chance of each attempt to raise a rolled rarity, from 0 to 1.</summary>
    public float LootUpgradePercent;

    public ItemConfig SoftConfig = new SoftItemConfig();
    public ItemConfig HardConfig = new HardItemConfig();
    public Sprite? SoftIcon, HardIcon, SilverKeyIcon, GoldKeyIcon;

    /// <summary>The shards that enemies drop in missions.</summary>
    public DropLootData DMEnemyLoot = new();

    /// <summary>The chance of a silver key, from 0 to 100.</summary>
    public float SilverKeyPercent;

    /// <summary>The least time between two such keys.</summary>
    public float SilverKeyHoursDelay;

    public ChestConfig? FindChest(string id) => ShopChests.Find(entry => entry.ChestConfig.ID == id)?.ChestConfig;
}
