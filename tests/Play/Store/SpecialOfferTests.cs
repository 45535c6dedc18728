/*
 * Plays the store's timed offer: when its menu opens by itself, how the skins offer and the plain
 * special offer alternate, and what a purchase pays, even one that outlasts its turn. Start
 * prepares the skin catalogue, the settings and the bundle; a test then drives the stage with
 * frames, clock jumps, keys and purchases and reads the outcome from the controllers. The
 * accessors look up the instances on each use, so they still serve after RestartWorld. Values from
 * before a purchase or a change of turn must be kept in locals first.
 */
using Grimhold.Content;
using HelperSystems.IapSystem.Configuration;
using static Grimhold.Store.SpecialOfferItemType;
using static Grimhold.Tests.HeroPlay;
using static Grimhold.Tests.TestGame;
using static Grimhold.Tests.WorldPlay;

namespace Grimhold.Tests;

public sealed class SpecialOfferTests
{
    private static SpecialOfferController Offer => SpecialOfferController.instance;

    private static ShopSkinsController Skins => ShopSkinsController.instance;

    private static UIMenu Menu => SpecialOfferMenuController.instance.Menu;

    private static int OwnedSkins => Skins.shopSkins.Count(skin => skin.isPurchased);

    /// <summary>
    /// Takes the last amount of the first shop resource, so the expected coins follow the shop
    /// data: the special offer pays twice this number, the skins offer three times.
    /// </summary>
    private static int BigCoinPack => (int)Current.shopResourcesWorldData!.shopResourcesDatas[0].amounts[^1].Value;

    [Fact]
    public void It_opens_by_itself_once_holds_the_other_screens_back_and_closes_on_escape()
    {
        using var stage = Start(() => Setting<SpecialOfferConfig>().OpensByItself = true);
        // Asked for before any frame runs, so the task is still pending when the menu comes up,
        // and closing the menu has to complete it.
        var others = SpecialOfferController.WaitForStartOffers();
        stage.Run(2);
        Assert.Equal((true, 0, false), (Menu.isActive, Time.Delta, others.IsCompleted));

        stage.Press(Key.Escape);
        stage.Await(others);
        stage.RestartWorld();
        stage.Run(2);
        Assert.False(Menu.isActive);
    }

    [Fact]
    public void A_run_that_starts_at_the_base_holds_nothing_back_and_gets_the_offer_in_the_story()
    {
        // Enter is called directly because the base has to be switched on in the boot step; the
        // catalogue and the bundle that Start sets up are therefore not in place here.
        using var stage = Enter(
            boot =>
            {
                HubPlay.SwitchBaseOn(boot);
                Setting<SpecialOfferConfig>().OpensByItself = true;
            },
            save: HubPlay.SkipTutorial);
        stage.GoHome();
        stage.Run(2);
        Assert.True(SpecialOfferController.WaitForStartOffers().IsCompleted);
        Assert.False(Menu.isActive);

        GameModeController.currentGameMode = GameMode.Story;
        stage.RestartWorld();
        stage.RunUntil(() => Menu.isActive, limit: 2);
    }

    [Fact]
    public void The_two_offers_take_turns_and_each_turn_has_another_skin_that_outlasts_a_restart()
    {
        using var stage = Start(OfferSkins);
        var first = Offer.targetShopSkin!.key;
        Assert.Equal((true, 10800), Turn());

        stage.RestartWorld();
        // 2.9 hours are 10440 of the 10800 seconds, so the turn and its skin must still stand
        // after the restart. The 0.1 hours further down add the missing 360 and end the turn while
        // its screen is open.
        Skip(hours: 2.9);
        Assert.Equal(((true, 10800), first), (Turn(), Offer.targetShopSkin.key));

        Offer.OpenMenu();
        Skip(hours: 0.1);
        Assert.Equal((false, 3600), Turn());
        Assert.NotEqual(first, Offer.targetShopSkin.key);
        Assert.False(Service<UIManager>().IsOpen<ISkinsOfferScreen>());

        Skip(hours: 1);
        Assert.Equal((true, 10800), Turn());

        static (bool, int) Turn() => (Offer.IsSkinsOfferActive, Offer.lifetimeTimer.maxSeconds);

        void Skip(double hours)
        {
            stage.SkipHours(hours);
            stage.Run(2);
        }
    }

    [Fact]
    public void A_turn_of_no_length_still_lets_frames_pass()
    {
        using var stage = Start(() => Setting<SpecialOfferConfig>().SecondsDuration = 0);
        var turns = 0;
        Offer.lifetimeTimer.OnComplete.Add(() => turns++);

        stage.Run(5);

        // Turns have to end, but no more than five of them: zero-length turns that followed each
        // other within one frame would overshoot this or keep Run from returning.
        Assert.InRange(turns, 1, 5);
    }

    [Theory]
    [InlineData(true, NoAdsProducts.SpecialOffer, 3)]
    [InlineData(false, SpecialOfferController.PlainProductId, 2)]
    public void The_menu_sells_the_variant_that_suits_the_ads_and_pays_what_it_shows(
        bool hasAds, string product, int items)
    {
        using var stage = Start();
        Offer.OpenMenu();
        stage.Run(0.5);
        // Ads go away while the menu is open, and no frame runs before the next assertions, so the
        // button and the list must change at once, from three items to two.
        if (!hasAds) AdsController.instance.EnableNoAdsSimple();
        var (skin, gems) = (Offer.targetShopSkin, Owned(LootType.Gem_1));
        Assert.Equal(product, Offer.specialOfferButton!.productID);
        Assert.Equal(items, Menu.FindAllBelow<SpecialOfferButtonDescription>().Count);

        stage.Buy(product);
        stage.Run(0.5);

        Assert.Equal((gems + 1000, 2 * BigCoinPack), (Owned(LootType.Gem_1), Owned(LootType.Coin_1)));
        Assert.Equal((skin, 2), (Skins.currShopSkin, OwnedSkins));
        Assert.Equal((false, false), (AdsController.instance.isAdsEnabled, Menu.isActive));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_skin_that_was_shown_is_sold_although_its_turn_has_ended_meanwhile(bool isCutShort)
    {
        using var folder = new ScratchFolder();
        string shown, next;
        using (var stage = Start(userFolder: folder.Path))
        {
            (TestStore.Instance.Answer, TestStore.Instance.Delay) = (StoreAnswer.Buy, 2);
            // Not awaited: the store answers after 2 seconds and only 1 is run below, so the turn
            // ends while the purchase is pending.
            var purchase =
                Service<IapPurchaseManager>().PurchaseAsync(SpecialOfferController.PlainProductId, default, false);
            stage.Run(1);
            shown = Offer.targetShopSkin!.key;
            Offer.OnLifetimeTimerComplete();
            next = Offer.targetShopSkin.key;
            // In the other case the stage is disposed with the purchase still open, and the next
            // start on the same folder has to deliver it.
            if (!isCutShort)
            {
                stage.Await(purchase);
                Assert.Equal((shown, next), (Skins.currShopSkin!.key, Offer.targetShopSkin.key));
                return;
            }
        }

        using var later = Start(userFolder: folder.Path);
        later.RunUntil(() => !TestStore.Instance.HasPendingPurchases);
        Assert.Equal((shown, next), (Skins.currShopSkin!.key, Offer.targetShopSkin!.key));
    }

    [Fact]
    public void With_every_ordinary_skin_owned_it_holds_none()
    {
        using var stage = Start();
        foreach (var skin in Skins.shopSkins.Where(skin => skin.skinType == SkinType.Normal))
            Skins.UnlockSkin(skin, select: false);
        var owned = OwnedSkins;

        Offer.OpenMenu();
        stage.Run(0.5);
        Assert.Null(Menu.FindBelow<SkinPortrait>());

        stage.Buy(SpecialOfferController.PlainProductId);
        Assert.Equal((1000, owned), (Owned(LootType.Gem_1), OwnedSkins));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Restoring_gives_no_loot_and_one_skin_for_each_save(bool isNewSave)
    {
        using var stage = Start();
        stage.Buy(NoAdsProducts.SpecialOffer);
        var gems = Owned(LootType.Gem_1);
        // Clears the delivered mark for a new save and otherwise leaves it as it is, since and-ing
        // with true changes nothing.
        SkinsOfferHandler.Data.HasDeliveredNoAdsOffer &= !isNewSave;

        // The second press must add nothing: a new save ends with 3 skins, the starter, the bought
        // one and a single restored one.
        for (var press = 0; press < 2; press++) stage.Await(Service<IapPurchaseManager>().RestorePurchasesAsync());

        Assert.Equal((gems, isNewSave ? 3 : 2), (Owned(LootType.Gem_1), OwnedSkins));
    }

    [Theory]
    [InlineData(true, 2500)]
    [InlineData(false, 3400)]
    public void The_skins_offer_makes_up_for_what_is_owned_pays_what_it_showed_and_ends(bool hasAds, int gems)
    {
        using var stage = Start(OfferSkins);
        Skins.UnlockSkinByKey("ranger", select: false);
        // Without ads the no-ads item drops out of the list and the gems rise by 900 instead, from
        // 2500 to 3400.
        if (!hasAds) AdsController.instance.EnableNoAdsSimple();
        OfferData coins = new(Coins, 3 * BigCoinPack);
        OfferData gemPile = new(SpecialOfferItemType.Gems, gems);
        OfferData[] items = hasAds ? [gemPile, new(NoAds, 1), coins] : [gemPile, coins];
        Assert.Equal(items, SkinsOfferHandler.GetOffers());

        Offer.OpenMenu();
        stage.Run(0.5);
        stage.Buy(SkinsOfferHandler.ProductId);
        stage.Run(0.5);

        Assert.Equal((gems, 3), (Owned(LootType.Gem_1), OwnedSkins));
        // The flag in the handler's data stays true while the controller reports the skins offer
        // as over, so the two are not interchangeable.
        Assert.Equal((false, true), (Offer.IsSkinsOfferActive, SkinsOfferHandler.Data.IsSkinsOfferActive));
        Assert.False(AdsController.instance.isAdsEnabled || Service<UIManager>().IsOpen<ISkinsOfferScreen>());
    }

    [Fact]
    public void Getting_its_last_skin_elsewhere_ends_the_skins_offer_also_in_a_later_scene()
    {
        using var stage = Start(OfferSkins);
        // Makes the unlocks below happen in a second world, whose controller has to react to them
        // as well.
        stage.RestartWorld();

        Skins.UnlockSkinByKey("ranger", select: false);
        Assert.True(Offer.IsSkinsOfferActive);
        Skins.UnlockSkinByKey("knight", select: false);
        // No frame runs after the last unlock, so the unlock itself has to switch to the plain
        // turn of 3600 seconds.
        Assert.Equal((false, 3600), (Offer.IsSkinsOfferActive, Offer.lifetimeTimer.maxSeconds));
    }

    [Fact]
    public void Without_its_product_the_skins_offer_leaves_the_turn_to_the_special_offer()
    {
        using var stage = Start(
            () => Setting<OfferSkinsConfig>().IsEnabled = Setting<SpecialOfferConfig>().OpensByItself = true,
            isBundleSold: false);

        stage.RunUntil(() => Menu.isActive, limit: 2);
    }

    private static void OfferSkins() => Setting<OfferSkinsConfig>().IsEnabled = true;

    /// <summary>The bundle holds the ranger, who costs 500 gems, and the knight.</summary>
    private static Stage Start(Action? arrange = null, bool isBundleSold = true, string? userFolder = null) => Enter(
        _ =>
        {
            // The catalogue is swapped before arrange runs, so a test's own step has the last
            // word.
            Assets.Replace(() => SkinTests.Catalogue);
            arrange?.Invoke();
        },
        userFolder,
        save: _ =>
        {
            var products = ConfigManager.Instance.Get<PurchaseConfiguration>().GetDeserialized();
            var bundle = products.GetByBundleId(SkinsOfferHandler.ProductId)!.Rewards;
            bundle.Clear();
            bundle.AddRange([new SkinReward("ranger"), new SkinReward("knight")]);
            // Replaces the whole set of active products, not just the bundle's entry.
            if (!isBundleSold) products.ActiveProducts = new();
        });
}
