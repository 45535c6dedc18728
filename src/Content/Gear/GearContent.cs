/*
 * Registers the tables of gear and chests with the configs derived from them, and the screens that
 * show them. AddToCoreScene hands these to the managers and the daily deals. Connect then adds the
 * HUD button, the shop sections and the shop's notice.
 */
namespace Grimhold.Content;

/// <summary>Gear, its chests and deals.</summary>
public sealed class GearContent : IFeatureContent
{
    public void RegisterAssets()
    {
        Assets.Register(GearTable.Read);
        // Reading the chests looks up the gear table, and the chest config needs the gear config.
        // These lookups run when an asset is built, so gear must not come to depend on chests in
        // turn.
        Assets.Register(ChestTable.Read);
        Assets.Register(() => Assets.Get<GearTable>().ToConfig());
        Assets.Register(() => Assets.Get<ChestTable>().ToConfig(Assets.Get<GearsGlobalConfig>()));

        ScreenCatalog.Add<GearsGlobalView>(UiLayers.Popups, GearMainScreen.Build);
        ScreenCatalog.Add<GearInfosPopup>(UiLayers.Popups, GearPieceScreen.Build);
        ScreenCatalog.Add<GearsMergeView>(UiLayers.Popups, GearMergeScreen.Build);
        ScreenCatalog.Add<CanvasGearsShop>(UiLayers.Popups, GearShopCards.BuildHallShop);
        ScreenCatalog.Add<ChestOpeningView>(UiLayers.Popups, ChestOpeningScreen.Build);
    }

    public void AddToCoreScene(Scene scene)
    {
        // ChestTable.Read rejects a file without exactly two shard prices, which the two indexes
        // below rely on.
        var prices = Assets.Get<ChestTable>();
        var gear = scene.Add("Gear");
        gear.Add(new GearsManager { Config = Assets.Get<GearsGlobalConfig>() });
        gear.Add(new ChestsManager { Config = Assets.Get<ChestsGlobalConfig>() });
        gear.Add(new GearDailyDealsController
        {
            GearPricePerRarity = prices.gearDealPrices,
            Shards1Price = prices.shardDealPrices[0],
            Shards2Price = prices.shardDealPrices[1],
        });
    }

    public void Connect(Scene scene)
    {
        var entry = scene.AddHudButton(HudSlot.Gear, GearIcons.Glasses);
        var opener = entry.Object.Add(new GearsOpenButton { Notific = entry.Badge });
        entry.Button.OnClick.Wire(opener, it => it.OnClicked());

        scene.AddShopSection(ShopSection.GearChests, column =>
        {
            GearShopCards.AddBalances(column);
            GearShopCards.AddChests(column, ShopSection.Width);
        });
        scene.AddShopSection(
            ShopSection.GearDeals, column => GearShopCards.AddDeals(column, ShopSection.Width, TextStyles.Caption));
        // Looks the controller up at each call instead of holding on to one.
        scene.SetShopNotice(ShopSubMenu.Inventory, static () => GearDailyDealsController.Instance.HasNotif());
    }
}
