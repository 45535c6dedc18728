/*
 * Buys the shop's offers one per step: the skins offer, the special offer, level packs and the
 * base pack. A step brings the game to the point where its offer is available, presses Buy, lets
 * AnswerStore complete the purchase and then checks the game state for what was bought. Offers can
 * pop up on arrival, so the steps either dismiss them or start with dismissal off to use them.
 */
namespace Grimhold.Tour;

internal static class OffersTour
{
    [Step(Profile.Shipped, Profile.Classic)]
    public static void SkinsOffer(Tourist tour)
    {
        tour.Start(dismiss: false);
        tour.Press("Buy", within: tour.WaitFor<SkinsOfferScreen>());
        tour.Stage.AnswerStore();
        tour.WaitFor<RewardCardsView>();
        tour.Dismiss();

        tour.Expect(SkinsOfferHandler.HasAllOfferSkins());
        // At least, not exactly, since the player may have owned gems before.
        tour.Expect(Owned(LootType.Gem_1) >= SkinsOfferHandler.Config.GemsAmount);
    }

    [Step]
    public static void SpecialOffer(Tourist tour)
    {
        tour.Start(level: 2);
        // Goes just past three hours, then waits for the skins offer to end before turning to the
        // special offer.
        tour.Stage.SkipHours(3.01);
        tour.WaitUntil(() => !SpecialOfferController.instance.IsSkinsOfferActive);
        tour.Dismiss();
        // Remembered before the purchase, to be compared with the skin in use afterwards.
        var skin = SpecialOfferController.instance.targetShopSkin;

        tour.Press(HudSlot.Shop);
        tour.Press("offer_view");
        tour.Press("Buy", within: tour.WaitForMenu("Special offer"));
        tour.Stage.AnswerStore();
        tour.ExpectEqual(skin, ShopSkinsController.instance.currShopSkin);
    }

    [Step]
    public static void LevelPack(Tourist tour)
    {
        tour.Start(level: 4, dismiss: false);
        PlayerHealth.instance.ToggleReviveLoot(true, Current);
        // Closing the skins offer brings up the offers panel, so the order of these two waits
        // matters.
        tour.Press("Close", within: tour.WaitFor<SkinsOfferScreen>());
        tour.WaitForMenu("Offers panel");
        tour.Dismiss();

        tour.Press(HudSlot.Offers);
        tour.Press("Buy", within: tour.WaitForMenu("Offers panel"));
        tour.Stage.AnswerStore();
        tour.Expect(SpecialOfferLevelPackController.instance.currentOffer!.HasBeenPurchased);
        tour.Dismiss();

        // The panel is opened again to show it after the pack has been bought.
        tour.Press(HudSlot.Offers);
        tour.WaitForMenu("Offers panel");
        tour.Picture("without a pack");
    }

    [Step(Profile.Classic)]
    public static void EarlierLevelPack(Tourist tour)
    {
        tour.Start(level: 4, arrange: _ => Setting<UpgradeSystemConfig>().enabled = false);
        // Moving from level 4 to world 5 gives the shop a previous pack to page back to.
        tour.Stage.GoToWorld(5);
        tour.Dismiss();

        tour.Press(HudSlot.Shop);
        tour.Press("Level pack/Previous");
        tour.Picture("in the shop");
        tour.Press("Offer/Buy");
        tour.Stage.AnswerStore();
        // The pattern demands exactly two valid offers with the first one bought; the second may
        // be in any state.
        tour.Expect(SpecialOfferLevelPackController.instance.validOffers is [{ HasBeenPurchased: true }, _]);
    }

    [Step]
    public static void BasePack(Tourist tour)
    {
        tour.Start(level: 2);
        tour.Stage.GoHome();
        tour.Stage.BuildUpHub();
        tour.Dismiss();

        tour.WalkTo(Scenes.Find<BaseIAPBuilding>()!.FindBelow<ActionArea>()!);
        tour.Press("Buy", within: tour.WaitFor<ShopSpecialOfferBasePack>());
        tour.Stage.AnswerStore();
        // Once bought, the base pack must no longer be available.
        tour.Expect(!BaseController.instance.IsAvailable());
    }
}
