/*
 * Tries the gear of the classic game: one step takes a free deal and a chest from the shop, the
 * other wears, upgrades and merges pieces. WatchChest sees a chest through to its end and also
 * serves the hub's gear shop. Results are read from the gear manager's save or from the open view.
 */
namespace Grimhold.Tour;

internal static class GearTour
{
    private static GearsManager Gears => GearsManager.Instance;

    [Step(Profile.Classic)]
    public static void OpenGearChestAndTakeDeal(Tourist tour)
    {
        tour.Start(level: 2);
        tour.Press(HudSlot.Shop);
        tour.Press("Inventory tab");
        tour.Picture("gear page");

        tour.Press("Deal/Free");
        tour.ExpectEqual(5, Gears.Save.ShardsPerType.Values.Sum());

        tour.Stage.DropSkipIts();
        tour.Press("Chest 0/Offer/Free");
        tour.Stage.WatchAd();
        WatchChest(tour);
        tour.ExpectEqual(3, Gears.Save.Gears.Count);
    }

    [Step(Profile.Classic)]
    public static void WearUpgradeAndMergeGear(Tourist tour)
    {
        tour.Start(level: 2);
        Give(GearInstance.Currency, 1000);
        Gears.CHEAT_UnlockAll();
        Gears.CollectGear("sneakers", Rarity.Magic, 2);
        tour.Press(HudSlot.Gear);
        var main = tour.WaitFor<GearsGlobalView>();

        tour.Press("Piece", within: main);
        var popup = tour.WaitFor<GearInfosPopup>();
        tour.Press("Equip");
        tour.Press("Upgrade", within: popup);
        tour.ExpectEqual(1, main.GearSelectionElements[1].Gear!.GetLevel());
        tour.Press("Reset");
        tour.Picture("taking apart");
        // The view for taking apart lies over the popup, so it is closed first and the popup after
        // it.
        tour.Press("Close", within: popup.ResetGearView);
        tour.Press("Close", within: popup);
        tour.Press("Sort");
        tour.Picture("worn gear");

        tour.Press("Merge", within: main);
        var merge = tour.WaitFor<GearsMergeView>();
        var owned = Gears.Save.Gears.Count;
        foreach (var card in merge.Grid.Rows.RowAt(0)!.FindAllBelow<GearMergeVisual>().Take(3)) tour.Press(card);
        tour.Picture("merge preview");
        tour.Press(merge.MergeButton);
        // Three pieces go in and one comes out, so the count falls by two: 10 pieces would become
        // 8.
        tour.ExpectEqual(owned - 2, Gears.Save.Gears.Count);
    }

    /// <summary>
    /// Expects a chest that is already opening. The skip button is there before it can be used, and
    /// the collect button shows up only later, so each is waited for in its own way.
    /// </summary>
    internal static void WatchChest(Tourist tour)
    {
        var view = tour.WaitFor<ChestOpeningView>();
        tour.WaitUntil(() => view.SkipButton.Interactable);
        tour.Press(view.SkipButton);
        tour.WaitUntil(() => view.CollectButton.Object.IsActive);
        tour.Picture("opened chest");
        tour.Press(view.CollectButton);
    }
}
