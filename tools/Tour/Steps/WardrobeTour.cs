/*
 * Plays through getting a hat at its station and a skin in the shop, each in a game of its own
 * with loot granted first; a failed expectation throws and ends the step.
 */
namespace Grimhold.Tour;

internal static class WardrobeTour
{
    [Step]
    public static void BuyHat(Tourist tour)
    {
        tour.Start(level: 2);
        tour.OpenAllRooms();
        Give(LootType.Coin_1, 1000);
        var health = PlayerHealth.instance.totalHealth;

        var stations = Current.FindAllBelow<UpgradeUIInstance>();
        tour.WalkTo(stations.First(found => found.upgradeUIType == UpgradeUIType.Hats));
        var view = tour.WaitFor<HatsNewUpgradePopup>().UpgradeGroupView;
        tour.Press("Showcase/Buy");
        tour.Stage.Run(0.6);
        tour.Picture("new hat");
        tour.Press("hats_wear");
        // "Buy" alone also matches a path that ends in "Showcase/Buy", so the search stays below
        // the first element.
        tour.Press("Buy", within: view.UpgradeElements[0]);
        tour.Picture("lined");
        // With no current skin this fails too, since null does not equal 0.
        tour.ExpectEqual(0, HatsController.instance.currSkinData?.skinID);
        tour.Expect(PlayerHealth.instance.totalHealth > health);

        tour.Press("Close");
        tour.Stage.Run(1);
        tour.Picture("wearing it");
    }

    /// <summary>
    /// Two profiles make two steps: WardrobeTour.BuySkin and WardrobeTour.BuySkin.Classic.
    /// </summary>
    [Step(Profile.Shipped, Profile.Classic)]
    public static void BuySkin(Tourist tour)
    {
        tour.Start(level: 2);
        Give(LootType.Gem_1, 500);

        tour.Press(HudSlot.Shop);
        tour.Press("Skin tab");
        tour.Press("ranger/Foot");
        tour.Stage.Run(0.5);
        tour.Picture("skins");
        tour.ExpectEqual("ranger", ShopSkinsController.instance.currShopSkin?.key);

        tour.Press("Close");
        tour.Stage.Run(0.5);
        tour.Picture("wearing it");
    }
}
