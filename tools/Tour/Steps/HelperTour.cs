/*
 * Recruits a helper in the laboratory, extends its stay with an ad, and buys an upgrade for
 * helpers. Both steps enter through EnterLaboratory. The recruiting step shortens the waiting by
 * writing to the game's own timers, so each of those lines has to stand before the wait it
 * shortens.
 */
namespace Grimhold.Tour;

internal static class HelperTour
{
    [Step]
    public static void RecruitAndExtend(Tourist tour)
    {
        EnterLaboratory(tour);
        var spots = Current.worldHelpers!;
        spots.respawnTime = 0;
        tour.WaitUntil(() => spots.FindBelow<AdsHelper>() is { body.IsActive: true });

        tour.WalkTo(spots.FindBelow<AdsHelper>()!);
        // Zero brought a helper out quickly. The largest value now keeps another from appearing
        // during the step.
        spots.respawnTime = float.MaxValue;
        var menu = HelpersCollectUI.instance;
        tour.WaitUntil(() => menu.open && menu.FreePurchaseButton.Object.IsActive);
        tour.Picture("choices");
        // The duration is cut before the purchase, so that the helper starts with little time and
        // the offer to extend it comes soon.
        menu.targetHelper!.helperData.duration = 6;
        tour.Press(menu.FreePurchaseButton);
        tour.Expect(menu.targetHelper.isActive);

        var bar = menu.targetHelper.helperTimer.helperBar;
        tour.WaitUntil(() => bar._RVMode && bar._RVButton.IsPurchasable);
        tour.Picture("offer");
        tour.Press(bar._RVButton);
        tour.Stage.WatchAd();
        tour.WaitUntil(() => menu.targetHelper is { isActive: true, isFullCollected: true });
    }

    [Step]
    public static void UpgradeHelpers(Tourist tour)
    {
        EnterLaboratory(tour);
        Give(LootType.HelperMedal_1, 100);

        tour.WalkTo(Current.FindAllBelow<UpgradeUIInstance>().First(it => it.upgradeUIType == UpgradeUIType.Helpers));
        var row = tour.WaitFor<HelpersNewUpgradePopup>().UpgradeGroupView.UpgradeElements[0];
        tour.Press("Buy", within: row);
        tour.ExpectEqual(1, row.Config!.CurrentLevel);
    }

    private static void EnterLaboratory(Tourist tour)
    {
        tour.Start(level: 3);
        tour.OpenAllRooms();
        PlayerHealth.instance.MakeImmortal();
    }
}
