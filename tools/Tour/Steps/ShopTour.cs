/*
 * Buys in each part of the shop and checks what arrives: gems, upgrades, VIP, resources, loot
 * boxes and keys. OpenShop starts the game with optional settings and save changes, and OpenBoxes
 * builds on it to reach the loot boxes. Purchases with real money need Stage.AnswerStore after the
 * button, and whatever they or a box pay out is cleared by Confirm or ClaimCards before the next
 * press, or the popup would be in the way.
 */
using Meta.Probabilties;

namespace Grimhold.Tour;

internal static class ShopTour
{
    [Step(Profile.Shipped, Profile.Classic)]
    public static void BuyGemsAndAnUpgrade(Tourist tour)
    {
        var shop = OpenShop(tour);
        var before = Owned(LootType.Gem_1);
        tour.Press("Gem pack 2/Buy");
        tour.Stage.AnswerStore();
        // Packs are numbered from 1 on the buttons and from 0 in the list, so pack 2 is OnSale(1).
        // More gems than listed are accepted.
        tour.Expect(Owned(LootType.Gem_1) >= before + GemPacks.OnSale(1).Gems);
        Confirm(tour);
        tour.Picture("gems");

        tour.Press("Damage upgrade/Buy");
        // The upgrade is paid with gems, so it relies on the pack bought just before.
        tour.ExpectEqual(1, ShopUpgradesController.instance.damageShopUpgrade.currLvl);
        tour.Picture("upgrades");

        tour.Press("Free gems/Foot/Claim");
        tour.Stage.WatchAd();
        tour.ExpectEqual(1, ShopAdGemsController.instance.currCollectsCount);
        tour.Stage.Run(1.5);
        tour.Picture("free gems");

        tour.Stage.Press(Key.Escape);
        tour.WaitUntil(() => !shop.IsActive);
    }

    [Step(Profile.Shipped, Profile.Classic)]
    public static void BecomeVip(Tourist tour)
    {
        OpenShop(tour);
        // The two profiles show the VIP offer under different buttons.
        tour.Press(tour.Profile == Profile.Classic ? "Renewable/Available/Buy" : "VIP variant/Buy");
        tour.Stage.AnswerStore();
        Confirm(tour);
        tour.Expect(AdsController.instance.isVIP);
        tour.Picture("owned");
    }

    [Step]
    public static void Subscribe(Tourist tour)
    {
        // Enabled before the game starts, so that the shop is built with the subscription in it.
        OpenShop(tour, () => Setting<NoAdsVIPSubscriptionConfig>().Enabled = true);
        tour.Press("Monthly/Buy");
        tour.Press("Buy", within: tour.WaitFor<SubscriptionPopup>());
        tour.Stage.AnswerStore();
        tour.WaitUntil(() => AdsController.instance.isVIP);
    }

    [Step]
    public static void TakeTheDailyPackAndRunShortOfGems(Tourist tour)
    {
        OpenShop(tour);
        tour.Press("Resource tab");
        tour.Press("Pack 1/Buy", within: tour.WaitFor<ShopResourcesShelf>());
        tour.Expect(Owned(LootType.Coin_1) > 0);
        tour.Stage.Run(1.5);
        tour.Picture("shelves");

        // No gems were given in this step, so the third pack can't be paid for and leads to the
        // screen about missing gems.
        tour.Press("Pack 3/Buy");
        tour.Press("To the shop", within: tour.WaitFor<NoGemsScreen>());
        tour.ExpectEqual(ShopSubMenu.Store, UI.Legacy.UIManager.shop!.currSubShopMenu!.type);
    }

    [Step]
    public static void BuyMissingCoins(Tourist tour)
    {
        tour.Start(level: 2);
        Give(LootType.Gem_1, 50);
        // Asks for 200 coins more than the player owns: with 50 coins the price is 250, and the
        // shortfall is 200 whatever the start.
        var price = LootUtility.GetSpendRequest(LootType.Coin_1, Owned(LootType.Coin_1) + 200, Gift);
        // Kept without waiting for it, because it completes only after the missing coins are
        // bought on the screen below.
        var spending = Service<LootSpendRequestHandler>().RequestSpend(price);

        tour.Press("Pack 2/Buy", within: tour.WaitFor<NoLootScreen>());
        // Completion alone isn't enough, as a refused request completes too; the result must also
        // be true.
        tour.WaitUntil(() => spending is { IsCompleted: true, Result.Result: true });
    }

    /// <summary>
    /// An upgrade that can't be paid for opens the shop over the bench, and closing the shop must
    /// leave the same bench usable.
    /// </summary>
    [Step]
    public static void GoFromABenchToTheShopAndBack(Tourist tour)
    {
        tour.Start();
        tour.OpenAllRooms();
        tour.WalkTo(Current.FindAllBelow<UpgradeUIInstance>().First(it => it.upgradeUIType == UpgradeUIType.Weapons));
        var bench = tour.WaitFor<WeaponNewUpgradePopup>();
        tour.Press("Buy", within: bench.UpgradeGroupView.UpgradeElements[0]);

        tour.Press("Close", within: tour.WaitForMenu("Shop"));
        tour.Press("Close", within: bench);
    }

    [Step(Profile.Classic)]
    public static void FollowAZonesLink(Tourist tour)
    {
        tour.Start(level: 2);
        var link = tour.WaitFor<GoToShop>();
        // The link is only a sign on a drop area, so the hero walks to the area around it.
        tour.WalkTo(link.FindAbove<LootDropArea>()!);
        tour.Picture("link");

        tour.Press(link);
        tour.WaitForMenu("Shop");
    }

    [Step]
    public static void OpenLootBoxes(Tourist tour)
    {
        OpenBoxes(tour);
        tour.Picture("boxes");
        tour.Press("basic box/Buttons/Free");
        OpenAndClaim(tour);
        tour.Picture("after the free box");

        Give(LootType.Gem_1, 400);
        tour.Press("legendary box/Buttons/Prices/Loot");
        OpenAndClaim(tour);

        // Twice, to time a second opening in the same scene: this list opens only here.
        for (var i = 0; i < 2; i++)
        {
            tour.Press("Drop rates");
            tour.Press("Close", within: tour.WaitFor<ProbabilitiesScreen>());
            // Without this the second round could find the list that is still closing.
            tour.WaitUntil(() => Scenes.Find<ProbabilitiesScreen>() is null);
        }
    }

    /// <summary>
    /// Opens the free box, then a second through the video button without any ad being watched: the
    /// single skip-it pays for it, which leaves 0. The ticket pack then brings 25.
    /// </summary>
    [Step]
    public static void SpendTheFreeSkipIt(Tourist tour)
    {
        OpenBoxes(tour);
        tour.Press("basic box/Buttons/Free");
        OpenAndClaim(tour);

        tour.Press("basic box/Buttons/Video");
        OpenAndClaim(tour);
        tour.Picture("introduction");
        tour.Press("Continue", within: tour.WaitFor<SkipItIntroductionScreen>());
        tour.ExpectEqual(0, DataManager.Instance.Get<CurrencyData>().Skipits);

        tour.Press("Ticket pack 2/Buy");
        tour.Stage.AnswerStore();
        ClaimCards(tour);
        tour.Picture("skip-its");
        tour.ExpectEqual(25, DataManager.Instance.Get<CurrencyData>().Skipits);
    }

    [Step]
    public static void BuyKeysAndUseOne(Tourist tour)
    {
        OpenBoxes(tour);
        tour.Press("rare box/More keys");
        tour.Press("Buy", within: tour.WaitFor<CurrencyResupplyScreen>());
        tour.Stage.AnswerStore();
        // The keys are awaited in the save before the cards are claimed, as the store's answer
        // takes a moment to be booked.
        tour.WaitUntil(() => DataManager.Instance.Get<CurrencyData>().GetAmount(CurrencyType.KeyRare) > 0);
        ClaimCards(tour);

        tour.Press("rare box/Buttons/Prices/Currency");
        tour.WaitFor<LootBoxScreen>();
    }

    [Step(Profile.Classic)]
    public static void MeetTheWebShop(Tourist tour)
    {
        tour.Start(level: 2, _ =>
        {
            var webShop = Setting<AghanimConfiguration>();
            (webShop.IsEnabled, webShop.HubUrl) = (true, "https://shop.grimhold.example");
        });
        // Bought straight through the stage, not from the shop, since it is the first purchase
        // that brings up the web shop's introduction.
        tour.Stage.Buy(GemPacks.OnSale(0).ProductId);
        tour.Press("Continue", within: tour.WaitFor<AghanimIntroScreen>());
        tour.Press(HudSlot.WebShop);
    }

    /// <summary>
    /// Both callbacks run as part of Start, so the shop opens on the finished state; leaving them
    /// out means plain settings and the usual save.
    /// </summary>
    private static ShopUICanvas OpenShop(Tourist tour, Action? arrange = null, Action<DataManager>? save = null)
    {
        tour.Start(level: 2, _ => arrange?.Invoke(), save);
        tour.Press(HudSlot.Shop);
        return tour.WaitForMenu("Shop").Require<ShopUICanvas>();
    }

    /// <summary>
    /// The boxes sit on the base tab, which needs base defence switched on and its tutorial
    /// finished in the save.
    /// </summary>
    private static void OpenBoxes(Tourist tour)
    {
        OpenShop(tour, () => Setting<BaseDefenceConfig>().IsEnabled = true, ShopPlay.FinishBaseTutorial);
        tour.Press("Base tab");
        tour.Stage.Run(0.5);
    }

    /// <summary>
    /// Used where a purchase ends in a one-button popup. The pause lets the reward arrive before
    /// the next picture.
    /// </summary>
    private static void Confirm(Tourist tour)
    {
        tour.Press(tour.WaitFor<OneButtonPopupV2>());
        tour.Stage.Run(1.5);
    }

    private static void OpenAndClaim(Tourist tour)
    {
        tour.Press("Open", within: tour.WaitFor<LootBoxScreen>());
        tour.Stage.Run(1);
        tour.Picture("bursting");
        ClaimCards(tour);
    }

    /// <summary>
    /// Takes the reward cards and leaves the screen free again. The press works only once CanClaim
    /// is true, and the last 0.8 and 1.7, together 2.5, let the loot finish flying, so callers can
    /// go straight on.
    /// </summary>
    private static void ClaimCards(Tourist tour)
    {
        var cards = tour.WaitFor<RewardCardsView>();
        tour.WaitUntil(() => cards.CanClaim);
        tour.Picture("cards");
        // The middle of the screen is pressed, as the cards have no button of their own to look
        // for.
        tour.Stage.Press(Screen.Size / 2);
        tour.WaitUntil(() => !Service<UIManager>().IsOpen<IRewardCardsView>());
        tour.Stage.Run(0.8);
        tour.Picture("flying");
        tour.Stage.Run(1.7);
    }
}
