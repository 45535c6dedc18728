/*
 * Spends currency at the upgrade stations and checks what the player gets for it: weapons, hats,
 * helper time and the figures on the stats screen. The three classic steps go through Visit, which
 * starts the game and walks to the right station, so they must not call Start themselves.
 * ReadStats sets up its own purchases and gear instead.
 */
namespace Grimhold.Tour;

internal static class ProgressionTour
{
    [Step]
    public static void ReadStats(Tourist tour)
    {
        tour.Start(level: 3);
        UsualBench.Buy(tour.Stage, world: 3);
        tour.Dismiss();
        // A selected piece of gear gives the stats something to break down besides the bench
        // upgrades.
        GearPlay.Own(GearsManager.Instance.GetGearConfig("specs")!, Rarity.Rare).Select();

        tour.Press(HudSlot.Stats);
        var screen = tour.WaitFor<NewUpgradeStatsPopup>();
        tour.Press("Stat");
        tour.WaitUntil(() => screen.MoreStatsPopup.Object.IsActive);
        tour.Picture("breakdown");
    }

    [Step(Profile.Classic)]
    public static void BuyAndPickWeapon(Tourist tour)
    {
        Visit(tour, UpgradeUIType.Weapons, LootType.Coin_1);
        var screen = tour.WaitFor<CanvasWeaponsUpgrades>();
        tour.Press("Staff/Buy");
        tour.ExpectEqual(WeaponType.Staff, WeaponsController.instance.currWeaponType);
        tour.Picture("bought");
        tour.Press("Close", within: screen);

        tour.Press("Toggle", within: UI.Legacy.UIManager.weaponSelect);
        tour.Press("Bar");
        // The bar offers the weapon not in hand: with the Staff held it gives the Gun, and below,
        // with the Gun held, it gives the Staff back.
        tour.ExpectEqual(WeaponType.Gun, WeaponsController.instance.currWeaponType);
        tour.Picture("weapon list");

        tour.Press(HudSlot.Gear);
        var gear = tour.WaitFor<GearsGlobalView>();
        tour.Press(gear.Weapon);
        tour.Picture("weapon picker");
        tour.Press("Bar", within: gear);
        tour.ExpectEqual(WeaponType.Staff, WeaponsController.instance.currWeaponType);
    }

    [Step(Profile.Classic)]
    public static void BuySingleHat(Tourist tour)
    {
        Visit(tour, UpgradeUIType.Hats, LootType.Coin_1);
        tour.WaitFor<CanvasHatsUpgrades>();
        // Read before buying, since the hat is expected to raise the total.
        var health = PlayerHealth.instance.totalHealth;
        tour.Press("Hat 1/Buy");
        tour.Expect(PlayerHealth.instance.totalHealth > health);
        tour.Press("Hat 0/Wear");
        tour.ExpectEqual(0, HatsController.instance.currSkinData!.skinID);
    }

    [Step(Profile.Classic)]
    public static void BuyHelperTime(Tourist tour)
    {
        Visit(tour, UpgradeUIType.Helpers, LootType.HelperMedal_1);
        tour.Press("Buy", within: tour.WaitFor<CanvasHelpersUpgrades>());
        // One purchase is expected to bring the level to 2.
        tour.ExpectEqual(2, HelpersUpgradeController.instance.allHelpUpgrades.level);
    }

    /// <summary>
    /// Helpers start at level 3, the other kinds at 2. Rooms are opened and the hero made immortal
    /// before the walk, so neither doors nor enemies can stop him on the way, and First throws if
    /// the level has no station of that kind.
    /// </summary>
    private static void Visit(Tourist tour, UpgradeUIType kind, LootType currency)
    {
        tour.Start(level: kind == UpgradeUIType.Helpers ? 3 : 2);
        tour.OpenAllRooms();
        PlayerHealth.instance.MakeImmortal();
        Give(currency, 1000);
        tour.WalkTo(Current.FindAllBelow<UpgradeUIInstance>().First(station => station.upgradeUIType == kind));
    }
}
