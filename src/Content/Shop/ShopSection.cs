namespace Grimhold.Content;

/// <summary>A named place on a page of the shop.</summary>
/// <param name="Order">Within the page, the lowest comes first.</param>
/// <param name="TitleKey">The key of its heading, if it has one.</param>
public sealed record ShopSection(string Name, ShopSubMenu Page, int Order, string? TitleKey = null)
{
    /// <summary>How wide every section is, in units.</summary>
    public const float Width = 1000;

    public static readonly ShopSection StoreLootBoxes = new("Loot boxes", ShopSubMenu.Store, 1, "shop_loot_boxes");
    public static readonly ShopSection SpecialOffer = new("Special offer", ShopSubMenu.Store, 2);
    public static readonly ShopSection LevelPacks = new("Level packs", ShopSubMenu.Store, 3);
    public static readonly ShopSection NoAds = new("No ads", ShopSubMenu.Store, 4, "shop_premium");
    public static readonly ShopSection Upgrades = new("Upgrades", ShopSubMenu.Store, 5, "shop_upgrades");
    public static readonly ShopSection FreeGems = new("Free gems", ShopSubMenu.Store, 6, "shop_free_gems");

    /// <summary>The last of its page: a player who is short of gems is led to the bottom.</summary>
    public static readonly ShopSection Gems = new("Gems", ShopSubMenu.Store, 7, "reward_loot_Gem");

    public static readonly ShopSection EventPrizes = new("Event prizes", ShopSubMenu.Skin, 0);
    public static readonly ShopSection Skins = new("Skins", ShopSubMenu.Skin, 1, "shop_tab_skins");

    public static readonly ShopSection Shelves = new("Shelves", ShopSubMenu.Resource, 1);

    public static readonly ShopSection GearChests = new("Gear chests", ShopSubMenu.Inventory, 1, "shop_gear_chests");
    public static readonly ShopSection GearDeals = new("Gear deals", ShopSubMenu.Inventory, 2, "shop_gear_deals");

    public static readonly ShopSection LootBoxes = new("Loot boxes", ShopSubMenu.Base, 1, "shop_loot_boxes");
    public static readonly ShopSection SkipIts = new("Skip-its", ShopSubMenu.Base, 2, "reward_SkipIts");
}

/// <summary>How a feature gets into the shop, from its <see cref="IFeatureContent.Connect"/>.</summary>
public static class ShopSections
{
    /// <summary><c>scene.AddShopSection(ShopSection.Skins, column => column.AddCard("Knight"))</c></summary>
    /// <param name="fill">
    /// Runs when the shop is first opened. The column already has its heading; it makes its children as wide as itself
    /// and grows with their heights. Switch its object off to hide the section.
    /// </param>
    public static void AddShopSection(this Scene scene, ShopSection section, Action<Column> fill) =>
        scene.Find<ShopLayout>()!.Sections.Add((section, fill));

    /// <summary>Lights the badge of a page's tab while the test holds. The test must not allocate.</summary>
    public static void SetShopNotice(this Scene scene, ShopSubMenu page, Func<bool> isLit) =>
        scene.Find<ShopMenuController>()!.shop.SetNotice(page, isLit);
}
