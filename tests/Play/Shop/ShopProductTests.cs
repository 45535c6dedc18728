/*
 * Buys products and grants rewards in a running game and checks what reaches the player: gems,
 * tickets, VIP standing and the look of the shop. A test usually sets the configuration in the
 * callback of Enter and then either buys directly with stage.Buy or opens the shop and works with
 * its cards. The ticket test alone goes through button, store answer and claim one by one. Objects
 * of the shop are often fetched before a purchase and read again after it, so the open shop has to
 * update itself.
 */
using HelperSystems.DooberSystem;
using HelperSystems.IapSystem.Configuration;

namespace Grimhold.Tests;

public sealed class ShopProductTests
{
    private const string Prefix = "com.zentar.grimhold.";

    /// <summary>
    /// The gems are the product's own goods plus the bonus for ending the ads. The pack
    /// gems_noads_2 holds 1500 and earns 300 more, while Simple has no gems of its own and shows
    /// the 300 alone.
    /// </summary>
    [Theory]
    [InlineData(Prefix + "gems_6", false, 28000, 0)]
    [InlineData(Prefix + "gems_noads_2", true, 1500 + 300, 0)]
    [InlineData(NoAdsProducts.Simple, false, 300, 0)]
    [InlineData(NoAdsProducts.Simple, true, 300, 0)]
    [InlineData(NoAdsProducts.Vip, true, 800, 0)]
    [InlineData(NoAdsProducts.RenewableVip, false, 800, 0)]
    [InlineData(NoAdsProducts.WithGems, true, 5000, 0)]
    [InlineData(NoAdsProducts.WithSkipIts, true, 3500, 60)]
    [InlineData(Prefix + "skipits_5", false, 0, 5)]
    public void A_product_pays_its_goods_without_the_shop_ever_being_opened(
        string productId, bool anyPurchaseEndsAds, int gems, int tickets)
    {
        using var stage = Enter(_ =>
        {
            // Two configurations carry this switch, and both are set so that they agree.
            Setting<CustomAdsConfig>().ShouldDisableAdsAfterAnyPurchase = anyPurchaseEndsAds;
            Setting<PurchaseConfiguration>().DisableAdsOnAnyPurchase = anyPurchaseEndsAds;

            // A VIP's tickets would be changed into gems.
            Setting<SkipItsConfiguration>().IsEnabled = tickets > 0;
        });
        var wallet = DataManager.Instance.Get<CurrencyData>();
        // Tickets are measured as a difference, so those already in the save do not count. Gems
        // are compared outright and therefore have to start at 0.
        var before = wallet.Skipits;

        stage.Buy(productId);

        Assert.Equal((gems, tickets), (Owned(LootType.Gem_1), (int)(wallet.Skipits - before)));
    }

    [Fact]
    public void Only_the_purchase_that_ends_the_ads_earns_that_bonus_and_a_restore_earns_none()
    {
        using var stage = Enter(_ => Setting<CustomAdsConfig>().ShouldDisableAdsAfterAnyPurchase = true);

        stage.Buy(Prefix + "gems_noads_1");
        stage.Buy(Prefix + "gems_noads_1");
        stage.Buy(NoAdsProducts.Simple);
        stage.Await(Service<IapPurchaseManager>().RestorePurchasesAsync());

        // Each pack holds 1000, and the first one ends the ads and earns the 300. Simple, which
        // would earn 300 on its own, comes too late for it, and the restore adds nothing: 2300 in
        // all.
        Assert.Equal(2 * 1000 + 300, Owned(LootType.Gem_1));
    }

    [Fact]
    public void Tickets_that_were_bought_fly_from_their_pack_to_their_counter()
    {
        using var stage = Enter(
            _ =>
            {
                Setting<BaseDefenceConfig>().IsEnabled = true;
                Setting<SkipItsConfiguration>().IsEnabled = true;
            },
            save: ShopPlay.FinishBaseTutorial);
        var pack = stage.OpenShop(ShopSubMenu.Base, scroll: 0).FindBelow<SkipItPack>()!;
        stage.Press(pack.purchaseOptionsHandler.FindBelow<IapPurchaseButton>()!);
        stage.AnswerStore();
        // The press claims the cards, so it has to wait until they can be claimed.
        stage.RunUntil(() => Scenes.Find<RewardCardsView>() is { CanClaim: true });
        stage.Press(Screen.Size / 2);

        stage.RunUntil(() => Scenes.Find<DooberViewBase>() is not null);
        // Caught as soon as it exists, while it is still within one unit of the pack. The same
        // object is then followed, and 1.6 seconds later it has to be at the counter.
        var icon = Scenes.Find<DooberViewBase>()!;
        Assert.Equal(0, Vector3.Distance(pack.Transform.Position, icon.Transform.Position), 1);
        stage.Run(1.6);
        Assert.Equal(0, Vector3.Distance(pack.counter.Transform.Position, icon.Transform.Position), 1);
    }

    [Fact]
    public void Whoever_becomes_a_vip_in_the_shop_is_not_sold_tickets_any_more()
    {
        using var stage = Enter(
            _ =>
            {
                Setting<BaseDefenceConfig>().IsEnabled = true;
                Setting<SkipItsConfiguration>().IsEnabled = true;
            },
            save: ShopPlay.FinishBaseTutorial);
        var shop = stage.OpenShop();
        var ticketTab = shop._shopSubMenus.Find(page => page.type == ShopSubMenu.Base)!.shopMenuSwitchButton;
        // Before the purchase the tab is shown and the original card hidden. Both must turn round
        // in the shop that is already open.
        Assert.Equal((true, false), (ticketTab.Object.IsActive, shop.OriginalLootboxCard.Object.IsActive));

        stage.Buy(NoAdsProducts.Vip);

        Assert.Equal((false, true), (ticketTab.Object.IsActive, shop.OriginalLootboxCard.Object.IsActive));
    }

    /// <summary>
    /// Each letter turns on one setting: E, R and W the VIP subscription, its renewable and its
    /// weekly form, G the gems product, V the VIP variant and K the skip-its. E alone gives the
    /// monthly card, which stands without Plain, while adding R or W brings Plain back beside the
    /// period.
    /// </summary>
    [Theory]
    [InlineData("", "Plain,VIP")]
    [InlineData("ER", "Plain,Renewable")]
    [InlineData("EWK", "Plain,Weekly")]
    [InlineData("E", "Monthly")]
    [InlineData("KV", "Plain,VIP variant,With skip-its")]
    [InlineData("G", "Plain beside gems,With gems")]
    public void The_settings_choose_which_no_ads_products_are_shown(string switches, string shown)
    {
        using var stage = Enter(_ =>
        {
            var (vip, gems) = (Setting<NoAdsVIPSubscriptionConfig>(), Setting<GemsRVConfig>());
            (vip.Enabled, vip.Renewable, vip.IsWeekly) = (IsOn('E'), IsOn('R'), IsOn('W'));
            (gems.IsShopGemsVIPEnabled, gems.IsNoAdsVIPVariantEnabled) = (IsOn('G'), IsOn('V'));
            Setting<SkipItsConfiguration>().IsEnabled = IsOn('K');
        });

        // Children without a button offer nothing to buy and are passed over. The others keep
        // their order in the scene, which the expected string relies on.
        var cards = stage.OpenShop().FindBelow<NoAdsConfigApplier>()!.Object.Children
            .Where(child => child.IsActive && child.FindBelow<Button>() is not null);

        Assert.Equal(shown, string.Join(',', cards.Select(card => card.Name)));

        bool IsOn(char letter) => switches.Contains(letter);
    }

    [Fact]
    public void A_game_without_forced_ads_does_not_sell_their_end_but_keeps_it_when_it_is_granted()
    {
        using var stage = Enter(_ =>
        {
            Setting<NoFSConfig>().disableFS = true;
            Setting<GemsRVConfig>().IsNoAdsVIPVariantEnabled = true;
            Setting<SkipItsConfiguration>().IsEnabled = true;
        });
        var shop = stage.OpenShop();
        var faces = shop.FindAllBelow<NoAdsButtonUI>().ToDictionary(face => face.Object.Name);
        Assert.Equal(["Plain", "VIP variant"], faces.Keys);
        var (plain, vip) = (faces["Plain"], faces["VIP variant"]);

        // The card reads purchased although nothing was bought: disableFS alone takes the plain
        // product off sale. IsPremium stays false until a NoAdsReward is granted, so the two
        // states must not be confused.
        Assert.Equal(("purchased", false, false), (plain.priceText.Text, plain.button.Interactable, plain.bonus!.IsActive));
        // The variant stays on sale because it brings more than the end of the ads, namely the 800
        // gems and the VIP standing checked in the last line.
        Assert.Equal(("$14.99", true, true), (vip.priceText.Text, vip.button.Interactable, vip.bonus!.IsActive));
        Assert.DoesNotContain(SpecialOfferController.instance.targetData.offerDatas, item => item.specialOfferItemType == SpecialOfferItemType.NoAds);

        Assert.False(Service<RewardManager>().IsPremium);
        Service<RewardManager>().SaveRewardSilently(new NoAdsReward(), Gift);
        Assert.True(Service<RewardManager>().IsPremium);
        stage.Buy(NoAdsProducts.VipVariant);
        Assert.Equal((800, true), (Owned(LootType.Gem_1), AdsController.instance.isVIP));
    }

    [Fact]
    public void A_renewable_vip_counts_down_and_is_on_sale_again_when_it_has_run_out()
    {
        using var stage = Enter(_ =>
        {
            var vip = Setting<NoAdsVIPSubscriptionConfig>();
            (vip.Enabled, vip.Renewable, vip.RenewableDurationDay) = (true, true, 2);
        });
        var shop = stage.OpenShop();
        var (card, plain) = (shop.FindBelow<NoAdsRenewableButtonUI>()!, shop.FindBelow<NoAdsButtonUI>()!);

        stage.Buy(NoAdsProducts.RenewableVip);
        stage.SkipHours(2.5);
        // The period lasts 2 days, or 48 hours. After 2.5 of them 45.5 are left, shown as 1 day
        // and 21 hours with the half hour dropped.
        Assert.EndsWith("\n1D 21H", card.timeRemainingText.Text);
        Assert.Equal((false, "purchased"), (card.availableContent.IsActive, plain.priceText.Text));

        // Makes 48.5 hours in all, just past the end. The plain product must come back too, since
        // it was marked as purchased only through the VIP period.
        stage.SkipHours(46);
        stage.Step(2);
        Assert.Equal((true, true), (card.availableContent.IsActive, plain.button.Interactable));
    }

    [Fact]
    public void Who_is_a_vip_for_good_is_not_sold_a_vip_period()
    {
        using var stage = Enter(_ =>
            (Setting<NoAdsVIPSubscriptionConfig>().Enabled, Setting<NoAdsVIPSubscriptionConfig>().Renewable) = (true, true));
        stage.Buy(NoAdsProducts.Vip);
        var card = stage.OpenShop().FindBelow<NoAdsRenewableButtonUI>()!;

        Assert.Equal((false, "purchased"), (card.availableContent.IsActive, card.timeRemainingText.Text));
        // Calls the card directly although its offer is hidden, so the refusal has to come from
        // the purchase method and not just from what is displayed.
        card.PurchaseProduct();
        Assert.False(Service<IapPurchaseManager>().WaitingForPurchase, "The period is on sale.");
    }

    [Fact]
    public void Every_product_that_the_shop_names_is_in_the_list()
    {
        using var stage = Enter();
        var products = Service<IapPurchaseManager>().DeserializedConfig;
        var ids = Enum.GetValues<NoAdsButton.AdsType>().Select(NoAdsButton.GetProductByAdsType).ToList();
        // The product that a gem pack sells can depend on this setting, so both values are tried.
        // AddRange runs the query at once, while the current value is still set.
        foreach (var endsAds in (bool[])[false, true])
        {
            Setting<CustomAdsConfig>().ShouldDisableAdsAfterAnyPurchase = endsAds;
            ids.AddRange(Enumerable.Range(0, GemPacks.Count).Select(place => GemPacks.OnSale(place).ProductId));
        }

        Assert.All(ids, id => Assert.NotNull(products.GetByBundleId(id)));
    }

    [Fact]
    public void A_box_that_was_on_the_screen_when_the_game_closed_comes_back_once()
    {
        using var folder = new ScratchFolder();
        // The first game ends with the box granted but not claimed. The folder is declared outside
        // both games, so the second one starts from what the first has saved.
        using (Enter(userFolder: folder.Path))
            Service<RewardManager>().SaveRewardSilently(new LootBoxReward("rare", 1), Gift);

        using (var stage = Enter(userFolder: folder.Path))
        {
            stage.Step(2);
            Assert.Equal("rare", Scenes.Find<LootBoxScreen>()!.Properties.LootBox.Identifier);
            stage.OpenBoxAndClaim();

            // Had the claim left the box on record, the new world would open it a second time.
            stage.RestartWorld();
            stage.Run(0.5);
            Assert.Null(Scenes.Find<LootBoxScreen>());
        }
    }

    [Fact]
    public void The_tabs_make_way_for_the_banner()
    {
        using var stage = Enter();
        var tab = stage.OpenShop().currSubShopMenu!.shopMenuSwitchButton.Require<Rect>();
        var before = tab.ScreenBox.Min.Y;

        BannerController.instance.bannerHeight = 100;
        BannerController.instance.UpdateHeight();
        stage.Step();
        // The banner's height is given in canvas units and the tab's box in screen units, so the
        // 100 is multiplied by the scale before the two are compared.
        Assert.Equal(before + 100 * Canvas.Scale, tab.ScreenBox.Min.Y, 0.1);

        // The height is still 100 here, so the room for the banner must also depend on whether it
        // is shown.
        BannerController.instance.SetActiveBanner(false);
        stage.Step();
        Assert.Equal(before, tab.ScreenBox.Min.Y, 0.1);
    }
}
