/*
 * Buys a first upgrade at the weapon bench, and looks at the same bench late in the game. Both
 * steps open all rooms before Visit walks to the station of the wanted type and waits for its
 * screen.
 */
namespace Grimhold.Tour;

internal static class BenchTour
{
    [Step]
    public static void UpgradeWeapon(Tourist tour) => Buy<WeaponNewUpgradePopup>(tour, UpgradeUIType.Weapons);

    [Step]
    public static void SeeALateWeaponBench(Tourist tour)
    {
        tour.Start(level: 5);
        var upgrades = NewUpgradeController.Instance;
        // The level is forced before the visit, so that the bench opens with its second row
        // already at the maximum and shows the note instead of an offer.
        upgrades.ForceUpgradeGroupLevel(upgrades.BenchUpgrades, 12);
        tour.OpenAllRooms();

        var bench = Visit<WeaponNewUpgradePopup>(tour, UpgradeUIType.Weapons);
        var range = bench.UpgradeGroupView.UpgradeElements[1];
        tour.ExpectEqual(LocaHelper.GetText("bench_fully_upgraded"), range.MaxedNote!.Text);
    }

    private static void Buy<T>(Tourist tour, UpgradeUIType bench) where T : BenchScreen
    {
        tour.Start();
        tour.OpenAllRooms();
        Give(LootType.Coin_1, 1000);

        var row = Visit<T>(tour, bench).UpgradeGroupView.UpgradeElements[0];
        tour.Press("Buy", within: row);
        tour.ExpectEqual(1, row.Config!.CurrentLevel);
    }

    private static T Visit<T>(Tourist tour, UpgradeUIType bench) where T : BenchScreen
    {
        tour.WalkTo(Current.FindAllBelow<UpgradeUIInstance>().First(station => station.upgradeUIType == bench));
        return tour.WaitFor<T>();
    }
}
