/*
 * Covers what touches the publisher: ads, purchases that end them, restored purchases, privacy and
 * outside links. Ad steps use WaitForCoffee to bring up the interstitial menu, then compare gems
 * or the ad flags afterwards. Links are never really opened, as the headless desktop only records
 * the addresses, and the steps read that record.
 */
using UI.Ads.FS;

namespace Grimhold.Tour;

internal static class PublisherTour
{
    [Step(Profile.Classic)]
    public static void WatchAdsAtCoffeeTime(Tourist tour)
    {
        tour.Start(level: 2);
        var before = Gems;
        WaitForCoffee(tour);
        tour.Press("Watch ad");
        tour.Stage.Run(1);
        tour.Picture("Interstitial");
        tour.Stage.WatchAd();
        // The banner follows the interstitial, so it is awaited before its picture is taken.
        tour.WaitUntil(() => HouseAds.Instance.IsBannerShown);
        tour.Stage.Run(1);
        tour.Picture("Banner");

        WaitForCoffee(tour);
        tour.Press("Watch video");
        tour.Stage.Run(1);
        tour.Picture("Video");
        tour.Stage.WatchAd();
        // Both ads together are worth 6 gems, and the sum is checked only once, at the end.
        tour.ExpectEqual(before + 6, Gems);
    }

    [Step(Profile.Classic)]
    public static void BuyNoAds(Tourist tour)
    {
        tour.Start(level: 2);
        WaitForCoffee(tour);
        tour.Press("No ads");
        tour.Press("Buy", within: tour.WaitForMenu("NoAdsMenu"));
        tour.Press("Buy", within: tour.WaitFor<PurchaseBox>());
        tour.WaitFor<IOneButtonPopup>();
        tour.Press("ui_okay");

        // The purchase has to switch ads off and also close the coffee menu it was started from.
        tour.Expect(!AdsController.instance.isAdsEnabled && !InterstitialController.instance.isActiveMenu);
    }

    [Step(Profile.Classic)]
    public static void ReadWhatEndsTheAdsAndCancelAPurchase(Tourist tour)
    {
        tour.Start(level: 2);
        var before = Gems;
        tour.Press(HudSlot.Shop);
        tour.Press("No-ads banner/End/Info");
        tour.Press("Continue", within: tour.WaitFor<NoAdsInfoPanel>());

        tour.Press("Gem pack 1/Buy");
        tour.Press("Cancel", within: tour.WaitFor<PurchaseBox>());
        tour.Press(tour.WaitFor<OneButtonPopupV2>());
        // The cancelled purchase ends a little later than its popup; comparing sooner could miss a
        // late payout.
        tour.WaitUntil(() => !Service<IapPurchaseManager>().WaitingForPurchase);
        // Compared as a pair: cancelling must leave both the gems and the ads as they were.
        tour.ExpectEqual((before, true), (Gems, AdsController.instance.isAdsEnabled));
    }

    [Step]
    public static void RestorePurchases(Tourist tour)
    {
        tour.Start();
        tour.Press("Settings");
        tour.Press("Restore");
        // The flag turns true only when the restore has run, so the picture waits for it.
        tour.WaitUntil(() => RestorePurchasesController.instance.restored);
        tour.Stage.Run(0.5);
        tour.Picture("Restored");
        tour.Press("ui_okay");
    }

    [Step]
    public static void DeleteRecordedEvents(Tourist tour)
    {
        tour.Start();
        tour.Press("Settings");
        tour.Press("Privacy");
        var window = tour.WaitFor<PrivacyWindow>();
        tour.Stage.Run(0.5);
        // The link is pressed by its place on the screen, at the centre of its box, not by a name.
        tour.Stage.Press(window.FindBelow<HyperLinkOpener>()!.Object.Rect.ScreenBox.Center);
        tour.Expect(((HeadlessDesktop)App.Desktop).OpenedAddresses.Contains(new(ZentarSettings.PrivacyPolicyUrl)));
        tour.Press("Delete");

        // Once the events are deleted the button must be disabled, so it can't be pressed twice.
        tour.Expect(!window.Delete.Interactable);
        tour.Press("Close", within: window);
    }

    [Step(Profile.Shipped, Profile.Classic)]
    public static void FollowThePublishersLinks(Tourist tour)
    {
        const string community = "https://example.com/community", games = "https://example.com/games";
        // The addresses are set while the game is being arranged, so they are there before the
        // buttons are looked for.
        tour.Start(level: 2, arrange: _ =>
            (Setting<PublisherLinksConfig>().CommunityUrl, Setting<PublisherLinksConfig>().MoreGamesUrl) =
            (community, games));
        tour.Picture("Links");
        tour.Press(HudSlot.Community);
        tour.Press("More games");

        // Joining the whole record checks number and order as well: exactly two addresses,
        // community first.
        tour.ExpectEqual($"{community} {games}", string.Join(' ', ((HeadlessDesktop)App.Desktop).OpenedAddresses));
    }

    private static void WaitForCoffee(Tourist tour)
    {
        // A tenth of an hour is 6 minutes, enough to make the coffee menu due.
        tour.Stage.SkipHours(0.1);
        tour.WaitFor<CanvasInterstitialMenu>();
    }
}
