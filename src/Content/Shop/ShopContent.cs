/*
 * Puts the shop together in three stages. RegisterAssets makes the shop table available,
 * AddToCoreScene reads it to create the controllers, the ShopLayout and the menu, and Connect
 * finds those objects again to add sections, a notice and the HUD button. The layout is built from
 * a callback, after the sections have been collected.
 */
namespace Grimhold.Content;

/// <summary>The shop: its controllers, its menu, and the sections that belong to no other feature.</summary>
public sealed class ShopContent : IFeatureContent
{
    public void RegisterAssets()
    {
        Assets.Register(ShopTable.Read);
        ShortageScreens.Register();
    }

    public void AddToCoreScene(Scene scene)
    {
        var (root, table) = (scene.Add("Shop controllers"), Assets.Get<ShopTable>());
        // The controllers come before the menu, because the layout and the section fills reach
        // some of them through a static instance.
        AddUpgrades(root, table);
        AddDailyOffers(root, table);
        root.Add<ShopGemsButtonsController>();

        var layout = root.Add<ShopLayout>();
        // The callback requires the ShopUICanvas that is added to the menu just below, so it must
        // not run before then.
        var menu = scene.AddBareMenu(
            "Shop", (built, canvas) => layout.Build(built.Require<ShopUICanvas>(), canvas), order: CanvasOrders.Shop);
        root.Add(new ShopMenuController { shop = menu.Object.Add(new ShopUICanvas { uiMenu = menu }) });
    }

    public void Connect(Scene scene)
    {
        var shop = scene.Find<UI.Legacy.UIManager>()!._shop = scene.Find<ShopMenuController>()!.shop;
        // The order of these calls does not set the order on the page; ShopLayout sorts by each
        // section's Order.
        scene.AddShopSection(ShopSection.NoAds, PremiumSections.FillNoAds);
        scene.AddShopSection(ShopSection.Upgrades, ShelfSections.FillUpgrades);
        scene.AddShopSection(ShopSection.FreeGems, section => GemSections.FillFreeGems(section, shop));
        scene.AddShopSection(ShopSection.Gems, GemSections.FillPacks);
        scene.AddShopSection(ShopSection.Shelves, ShelfSections.FillShelves);
        scene.AddShopSection(ShopSection.SkipIts, PremiumSections.FillSkipIts);
        shop.SetNotice(ShopSubMenu.Resource, scene.Find<ShopResourcesController>()!.ShouldNotif);

        var entry = scene.AddHudButton(HudSlot.Shop, Icons.Shop, ButtonColor.Violet);
        entry.Button.OnClick.Wire(entry.Object.Add(new ShopMenuButton { UINotif = entry.Badge }), b => b.OpenShop());
    }

    private static void AddUpgrades(SceneObject root, ShopTable table)
    {
        root.Add<ShopBonusesController>();
        root.Add(new ShopUpgradesController
        {
            shopUpgrades = Array.ConvertAll(Enum.GetValues<ShopUpgradeType>(), type => root.Add(new ShopUpgrade
            {
                key = $"ShopUpgrade_{type}",
                shopUpgradeType = type,
                plusPercPerUpgrade = table.upgradePercent[type],
            })),
        });
    }

    private static void AddDailyOffers(SceneObject root, ShopTable table)
    {
        var shelves = root.Add(new ShopResourcesController
        {
            shopResourcesShelfItems = table.shelf,
            shopBaseResourcesShelfItems = table.baseShelf,
        });

        // One timer drives both resets, of the shelves and of the free gems, and ShopDay holds the
        // same one.
        var midnight = root.Add(new DailyCDTimer { key = "Shop" });
        midnight.onComplete.Wire(shelves, s => s.OnCompleteDailyTimer());
        midnight.onComplete.Wire(root.Add<ShopAdGemsController>(), gems => gems.OnReset());
        root.Add(new ShopDay { dailyCDTimer = midnight });
    }
}
