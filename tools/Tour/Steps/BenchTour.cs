namespace Grimhold.Tour;

internal static class BenchTour
{
    [Step]
    public static void UpgradeWeapon(Tourist tour) => Buy<WeaponNewUpgradePopup>(tour, UpgradeUIType.Weapons);

    [Step]
    public static void UpgradeHero(Tourist tour) => Buy<HeroNewUpgradePopup>(tour, UpgradeUIType.Hero);

    private static void Buy<T>(Tourist tour, UpgradeUIType bench) where T : BenchScreen
    {
        tour.Start();
        tour.OpenAllRooms();
        Give(LootType.Coin_1, 1000);

        tour.WalkTo(Current.FindAllBelow<UpgradeUIInstance>().First(station => station.upgradeUIType == bench));
        var row = tour.WaitFor<T>().UpgradeGroupView.UpgradeElements[0];
        tour.Press("Buy", within: row);
        tour.ExpectEqual(1, row.Config!.CurrentLevel);
    }
}
