/*
 * Follows purchases and restores from the button to the reward through the real services, with
 * TestStore answering in the store's place. Most tests open a game through Till, set the store's
 * answer and delay, and then run the stage until the flow settles. They check what was granted and
 * also that no pause, block, popup or loading bar is left over. The last test uses the game's own
 * product table instead of Till's.
 */
using HelperSystems.IapSystem.Configuration;
using static Grimhold.Tests.Till;

namespace Grimhold.Tests;

public sealed class PurchaseFlowTests
{
    /// <summary>
    /// Gathers what a finished purchase must release: the waiting flag, the pause, the input block
    /// and open popups. One of them left over makes it true.
    /// </summary>
    private static bool IsAnythingStuck =>
        Purchases.WaitingForPurchase || Time.IsPaused || Input.IsBlocked || Screens.IsAnyOpenOfType(ScreenType.Popup);

    [Fact]
    public void The_box_pauses_the_game_takes_no_triple_click_and_a_confirmed_purchase_is_paid_before_it_is_announced()
    {
        using var stage = Open();
        AddGemsTo(Hundred);
        var gemsWhenAnnounced = new List<int>();
        // The handler reads the gems at the moment of the announcement, so an entry of 0 would
        // mean the event came before the payment.
        Purchases.OnPurchaseComplete += _ => gemsWhenAnnounced.Add(Gems);
        Purchases.Purchase(Purchases.DeserializedConfig.GetByBundleId(Hundred), new(Placement.shop, "gems"));
        // The Purchase call stands for the first click. Clicks 2 and 3 hit the box's Buy button
        // after about 0.3 and 0.6 seconds and must not confirm it, as the open box asserted below
        // shows.
        for (var click = 2; click <= 3; click++)
        {
            stage.Run(0.3);
            stage.Press(Scenes.Find<PurchaseBox>()!.ButtonNamed("Buy"));
        }

        Assert.Equal((true, "$1.99"), (Time.IsPaused, Scenes.Find<PurchaseBox>()!.Price.Text));

        stage.AnswerStore();
        stage.PressButton<IOneButtonPopup>("Okay");
        stage.Run(1);

        // A single entry of 100 proves one announcement and one payment. Hundred has no rewards of
        // its own, so the gems come from the registered action.
        Assert.Equal([100], gemsWhenAnnounced);
        Assert.Equal((false, true), (IsAnythingStuck, IapPurchaseManager.HasSpendMoney));
        Assert.Equal("shop", ZKAnalytics.Events.Single(sent => sent.Name == "iap_rewarded").Values["placement"]);
    }

    [Theory]
    [InlineData("cancelled")]
    [InlineData("declined")]
    [InlineData("unknown product")]
    [InlineData("store off")]
    [InlineData("another message is open")]
    public void A_purchase_that_does_not_happen_grants_nothing_and_leaves_nothing_stuck(string trouble)
    {
        using var stage = Open();
        var failures = 0;
        Purchases.OnPurchaseFailed += _ => failures++;
        TestStore.Instance.IsEnabled = trouble != "store off";
        if (trouble == "declined") TestStore.Instance.Answer = StoreAnswer.Fail;
        // Expected errors are declared before the purchase starts; the unknown product is expected
        // to log two.
        if (trouble is "declined" or "unknown product") stage.ExpectError("Error while purchasing");
        if (trouble == "unknown product") stage.ExpectError("Product nothing");
        if (trouble == "another message is open") Screens.Open<IOneButtonPopup>(new OneButtonPopupProperties("A", "B"));

        var purchase = Purchases.PurchaseAsync(trouble == "unknown product" ? "nothing" : Keys);
        // Only these two cases leave a box to refuse. The others fail through the store's answer,
        // its being off, or the missing product.
        if (trouble is "cancelled" or "another message is open") stage.AnswerStore(buy: false);
        // One Okay must clear the screen in each case, including the one where a message was open
        // beforehand.
        stage.PressButton<IOneButtonPopup>("Okay");
        stage.Run(1);

        Assert.Equal((false, 1, 0), (stage.Await(purchase).IsSuccessful, failures, KeyCount));
        Assert.Equal((false, false), (IsAnythingStuck, TestStore.Instance.HasPendingPurchases));
    }

    [Fact]
    public void Neither_a_second_purchase_nor_another_products_completion_ends_the_awaited_one()
    {
        using var stage = Open();
        var store = TestGame.Service<ZkPurchaseHandler>();
        (TestStore.Instance.Answer, TestStore.Instance.Delay) = (StoreAnswer.Buy, 1);
        // Without reward cards the purchase can end with the store's answer, with no claim to
        // press first.
        var first = Purchases.PurchaseAsync(Keys, default, showRewardCards: false);
        var view = Scenes.Find<IAPLoading>()!;

        Assert.False(stage.Await(store.PurchaseAsync(Hundred, default)).IsSuccessful);
        // False means the handler did not take the completion of Hundred as the answer to the
        // waiting purchase of Keys.
        Assert.False(store.OnPurchaseComplete(new(Hundred, PurchaseProductType.Consumable, 1, "t"), new(false)));
        stage.Run(0.5);
        // Half of the store's one-second delay has passed, so the first purchase must still be
        // waiting with its loading bar on.
        Assert.Equal((false, true), (first.IsCompleted, view.loadingBar.IsActive));
        Assert.Equal((Keys, 3), (stage.Await(first).BundleId, KeyCount));
        stage.Step(2);
        Assert.False(view.loadingBar.IsActive);
    }

    [Fact]
    public void Only_consumables_and_what_holds_something_new_can_be_bought()
    {
        using var stage = Open();
        stage.Buy(Keys);
        Assert.Equal([true, true, false], new[] { Keys, Vip, "x" }.Select(Purchases.CanPurchase));

        stage.Buy(Forever);
        // Forever already includes VIP, so the Vip product holds nothing new and is refused
        // although it was never bought. Keys stayed available after its purchase above.
        Assert.Equal([false, false], [Purchases.CanPurchase(Forever), Purchases.CanPurchase(Vip)]);
        Assert.Equal(("$0.99", "Buy"), (Purchases.GetProductPriceText(Keys), Purchases.GetProductPriceText("x")));
    }

    [Fact]
    public void A_bundle_with_ad_removal_ends_the_ads_at_once()
    {
        RewardData[] rewards = [new NoAdsReward(), new CurrencyReward(CurrencyType.KeyRare, 5)];
        // The arrange step runs after Till has filled its table, so this assignment replaces those
        // products with the single bundle.
        using var stage = Open(() => ZentarKit.GetItemOrDefault<PurchaseConfiguration>().GetDeserialized()
            .ActiveProducts = new([new("bundle", [.. rewards], 4.99)]));
        stage.Buy("bundle");

        Assert.Equal((5, false), (KeyCount, AdsController.instance.isAdsEnabled));
    }

    [Theory]
    [InlineData(StoreAnswer.AskThePlayer, true)]
    [InlineData(StoreAnswer.Fail, false)]
    public void The_settings_run_one_restore_for_two_presses_and_tell_its_outcome(StoreAnswer answer, bool succeeds)
    {
        using var stage = Open();
        (TestStore.Instance.Answer, TestStore.Instance.Delay) = (answer, 0.5);
        var (restorer, view, runs) = (RestorePurchasesController.instance, Scenes.Find<IAPLoading>()!, 0);
        restorer.onRestoreBegin += () => runs++;
        var settings = UI.Legacy.UIManager.settings;
        settings.Require<UIMenu>().Open();
        stage.Run(0.5);
        stage.Press(settings.ButtonNamed("Restore"));
        // The second request comes straight after the press, while the store's half-second delay
        // is still running, and must not raise onRestoreBegin again.
        settings.RestorePurchase();
        Assert.True(view.loadingBar.IsActive);
        stage.Run(1);

        Assert.Equal((1, succeeds, false), (runs, restorer.restored, view.loadingBar.IsActive));
        Assert.Equal(succeeds, view.successRestorePurchasesTextObj.IsActive);
        Assert.Equal(!succeeds, view.failedRestorePurchasesTextObj.IsActive);
    }

    [Fact]
    public void Every_shipped_product_has_a_price_a_name_and_only_rewards_that_are_saved_at_once()
    {
        using var stage = WorldPlay.Enter();
        var table = Purchases.DeserializedConfig;
        // Reflection gathers the ids from the public fields of NoAdsProducts, so an id added there
        // is checked too. GetValue(null) works because the fields belong to the type and not to an
        // instance.
        var named = typeof(NoAdsProducts).GetFields().Select(field => (string)field.GetValue(null)!)
            .Concat(table.NonConsumables).Concat(table.SubscriptionDays.Keys)
            .Append(new GemsRVConfig().NoAdsVIPProductId);

        Assert.DoesNotContain(named, id => table.GetByBundleId(id) is null);
        // The predicate describes a faulty product, so one match fails the test. Loot boxes are
        // excluded as rewards, and an offer step must carry none in the table.
        Assert.DoesNotContain(table.ActiveProducts, product =>
            product.UsdPrice <= 0 || !LocaHelper.HasKey(PurchaseBox.TitleKey(product.BundleId))
            || product.Rewards.Exists(reward => reward is null or LootBoxReward || !reward.IsValid())
            || (product.BundleId.Contains("offer_step") && product.RewardCount > 0));
    }
}
