/*
 * Registers the offer data and two screens, then adds the controllers of the special offer and the
 * level packs to a scene. RegisterAssets has to come first, because AddLevelPacks reads the table
 * that it registers. The controllers live on one "Offers" object, and the menus receive them
 * through the callbacks that fill them.
 */
using Gameplay.NewRoomEnemyConfig.UI;

namespace Grimhold.Content;

/// <summary>The special offer, the skins offer, the level packs and the screen of the base's pack.</summary>
public sealed class OffersContent : IFeatureContent
{
    public void RegisterAssets()
    {
        // The reader checks the packs against the weapon rows, so those must be available when the
        // table is read.
        Assets.Register(LevelPackTable.Read);
        ScreenCatalog.AddToWorld<SkinsOfferScreen>(OfferScreens.BuildSkinsOffer, pauses: true);
        ScreenCatalog.AddToWorld<ShopSpecialOfferBasePack>(PackScreens.BuildBasePack, pauses: false);
    }

    public void Connect(Scene scene)
    {
        var root = scene.Add("Offers");
        AddSpecialOffer(scene, root);
        AddLevelPacks(scene, root);
    }

    private static void AddSpecialOffer(Scene scene, SceneObject root)
    {
        // The timer starts disabled, and its end is reported to the offer by the wire below.
        var timer = root.Add(new HTimer.Timer { keyName = "SpecialOfferLifetime", Enabled = false });
        var offer = root.Add(new SpecialOfferController { lifetimeTimer = timer });
        timer.OnComplete.Wire(offer, it => it.OnLifetimeTimerComplete());

        var view = root.Add<SpecialOfferMenuController>();
        // The callback captures offer and view, so both must exist before the menu is made.
        view.Menu = scene.AddMenu(
            "Special offer", "offer_special", (menu, popup) => OfferScreens.FillSpecialOffer(menu, popup, offer, view),
            OfferScreens.Height, order: CanvasOrders.OverShop);
        // The callback above requires this component on the menu, so it must be added before the
        // menu is filled.
        scene.Find<UI.Legacy.UIManager>()!._specialOfferAlternate = view.Menu.Object.Add<CanvasSpecialOffer>();
        scene.AddShopSection(ShopSection.SpecialOffer, section => section.AddOfferBanner());
    }

    private static void AddLevelPacks(Scene scene, SceneObject root)
    {
        var table = Assets.Get<LevelPackTable>();
        // The spread gives the controller a list of its own; the pack objects in it are still
        // those of the shared table.
        var packs = root.Add(new SpecialOfferLevelPackController { rawOffers = [.. table.packs] });
        var carousel = root.Add<ShopSpecialOfferLevelController>();
        scene.AddShopSection(ShopSection.LevelPacks, section => PackScreens.FillShopSection(section, carousel));

        // The entry starts hidden, and the hub holds its object to be able to show it.
        var entry = scene.AddHudButton(HudSlot.Offers, Icons.Gift, ButtonColor.Orange).Hidden();
        var hub = root.Add(new SpecialOfferHubButton { _entry = entry.Object });
        entry.Button.OnClick.Wire(hub, it => it.OnSpecialOfferHubClicked());

        var panel = hub._specialOfferPanelUIMenu = scene.AddMenu(
            "Offers panel", "hud_offers", (menu, popup) => PackScreens.FillPanel(menu, popup, packs, hub));
        var canvas = panel.Object.Add(new CanvasSpecialOfferLevelPack { UIMenu = panel });
        root.Add(new SpecialOfferLevelPackMenuController { Canvas = canvas });
        scene.Find<UI.Legacy.UIManager>()!._specialOfferLevelPackAlternate = canvas;
    }
}
