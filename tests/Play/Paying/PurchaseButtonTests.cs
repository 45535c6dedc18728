/*
 * Checks purchase buttons for each way of paying: loot, currency, shards, video, store money and
 * free. A test adds a button, mostly through Sell, presses it and then compares Events with the
 * wallet, so both the report and the payment are covered. Several tests also call Purchase while a
 * purchase is pending, to show that it counts once. Steps that need time, an advert or the store
 * are driven through Stage, and the order of press, wait and answer is part of what is tested.
 */
using Game.Meta.Shards;
using Grimhold.Content;
using static Grimhold.Economy.CurrencyType;

namespace Grimhold.Tests;

public sealed class PurchaseButtonTests : Counter
{
    [Fact]
    public void A_price_in_loot_is_refused_until_the_player_has_enough_and_then_taken_once()
    {
        var button = Sell(Canvas.AddLootPurchase("Buy"), new(PurchaseType.Loot, "Coin_1", 1200));
        Assert.EndsWith(">1,200", button.buttonTmp!.Text);
        Assert.Equal((false, button.deactiveColor), (button.IsPurchasable, button.buttonTmp.Color));

        Stage.Press(button);
        // The first press is still pending behind the no-loot screen, so this call must be
        // ignored. If it started a second purchase, there would be more than the single "failed"
        // expected below.
        button.Purchase();
        Ui.Close<INoLootScreen>();
        Stage.RunUntil(() => !button.IsPurchasing);
        Stage.Run(0.5);
        Give(LootType.Coin_1, 2500);
        Stage.Press(button);

        Assert.Equal(["failed", "complete with 1"], Events);
        // 2,500 coins minus one price of 1,200 leaves 1,300. That still covers the price, so the
        // button stays purchasable; a double charge would need 2,400 and leave 100.
        Assert.Equal((1300, true), (Owned(LootType.Coin_1), button.IsPurchasable));
    }

    /// <summary>
    /// The names are near misses: gem_1 differs from Gem_1 in case, 34 is a number, which
    /// Enum.TryParse would accept as a value, and KeyRar lacks its last letter. None must be
    /// refused as well, although it parses as a word.
    /// </summary>
    [Theory]
    [InlineData(PurchaseType.Loot, "gem_1")]
    [InlineData(PurchaseType.Loot, "34")]
    [InlineData(PurchaseType.Currency, "KeyRar")]
    [InlineData(PurchaseType.Currency, "None")]
    public void A_price_in_something_unknown_sells_nothing(PurchaseType type, string name)
    {
        Stage.ExpectError("names nothing to pay with");
        PurchaseButton button =
            type == PurchaseType.Loot ? Canvas.AddLootPurchase("A") : Canvas.AddCurrencyPurchase("A");

        Stage.Press(Sell(button, new(type, name, 5)));

        Assert.Equal(("failed", 0, false), (Assert.Single(Events), Goods, button.IsPurchasable));
    }

    [Fact]
    public void A_price_in_keys_shows_the_balance_and_can_hide_until_it_is_covered()
    {
        Currencies.Add(KeyRare, 1, Gift);
        var button = Canvas.AddCurrencyPurchase("Buy");
        // Initialized directly instead of through Sell, because DisableWhenNotEnough has to be
        // set. No rewards or listeners are attached, so this test looks at text, visibility and
        // balance, not at Events.
        button.Initialize(new(new(PurchaseType.Currency, "KeyRare", 3), Shop, DisableWhenNotEnough: true));
        Assert.Equal($"{TextHelper.GetSprite(KeyRare)}1 / 3", button.buttonTmp!.Text);
        Assert.False(button.Object.IsActive);

        // The balance goes from 1 to 3 and meets the price exactly. No step follows, so the button
        // must show itself again within the Add call.
        Currencies.Add(KeyRare, 2, Gift);
        Assert.Equal((true, button.activeColor), (button.Object.IsActive, button.buttonTmp.Color));

        Stage.Press(button);
        // Paying 3 of 3 leaves 0, which hides the button again within the same press.
        Assert.Equal((0, false), (Currencies.GetAmount(KeyRare), button.Object.IsActive));
    }

    /// <summary>
    /// The wallet holds no rare keys. A price of 0 must still complete, and uint.MaxValue must
    /// fail: cast to int without a check it would be -1, which a plain comparison would find
    /// affordable and a subtraction would turn into a gain.
    /// </summary>
    [Theory]
    [InlineData(0u, "complete with 1")]
    [InlineData(uint.MaxValue, "failed")]
    public void Neither_a_free_nor_a_huge_price_changes_the_wallet(uint cost, string outcome)
    {
        Stage.Press(Sell(Canvas.AddCurrencyPurchase("Buy"), new(PurchaseType.Currency, "KeyRare", cost)));
        // TryClose serves both rows, since the free purchase has no shortage for which a resupply
        // screen would open. The second that follows lets a pending purchase conclude before
        // Events is read.
        Ui.TryClose<ICurrencyResupplyScreen>();
        Stage.Run(1);

        Assert.Equal((outcome, 0), (Assert.Single(Events), Currencies.GetAmount(KeyRare)));
    }

    /// <summary>
    /// The balance is 5 shards: a price of 5 leaves 0, and 6 fails without taking the 5 that are
    /// there. A price of 0 completes and takes nothing, and the largest uint fails without wrapping
    /// round.
    /// </summary>
    [Theory]
    [InlineData(5u, "complete with 1", 0)]
    [InlineData(6u, "failed", 5)]
    [InlineData(0u, "complete with 1", 5)]
    [InlineData(uint.MaxValue, "failed", 5)]
    public void Shards_are_taken_whole_or_not_at_all(uint cost, string outcome, int left)
    {
        var shards = DataManager.Instance.Get<ShardsData>();
        var button = Sell(Canvas.AddShardPurchase("Buy"), new(PurchaseType.Shard, "unit", cost));
        // The shards arrive after the button was initialized, so IsPurchasable has to follow the
        // balance and not a value computed at setup.
        shards.Add("unit", 5, Gift);
        Assert.Equal(cost <= 5, button.IsPurchasable);

        Stage.Press(button);

        Assert.Equal((outcome, left), (Assert.Single(Events), shards.GetShardBalance("unit")));
    }

    [Theory]
    [InlineData(PurchaseType.Loot, "Gem_1")]
    [InlineData(PurchaseType.Shard, "unit")]
    [InlineData(PurchaseType.RewardedVideo, "")]
    public void A_price_from_which_a_tap_has_just_taken_a_screen_away_waits_a_second(PurchaseType type, string name)
    {
        // Each of the three prices is covered in advance, the video by tickets, so a refusal below
        // can come from the timing alone.
        Give(LootType.Gem_1, 5);
        DataManager.Instance.Get<ShardsData>().Add("unit", 5, Gift);
        Currencies.Add(SkipIts, 5, Gift);
        PurchaseButton button = type switch
        {
            PurchaseType.Loot => Canvas.AddLootPurchase("Buy"),
            PurchaseType.Shard => Canvas.AddShardPurchase("Buy"),
            _ => Canvas.AddVideoPurchase("Buy"),
        };
        Sell(button, new(type, name, 5));
        Ui.Open<IOneButtonPopup>(new OneButtonPopupProperties("", ""));
        Stage.Run(0.5);

        // This press happens under the popup and the next one a second after the popup was closed.
        // Together they must add exactly one "failed" and deliver nothing. The third press, 1.6
        // seconds after the close, goes through.
        Stage.Press(button);
        Ui.Close<IOneButtonPopup>();
        Stage.Run(1);
        Stage.Press(button);
        Assert.Equal(("failed", 0), (Assert.Single(Events), Goods));

        Stage.Run(0.6);
        Stage.Press(button);
        Assert.Equal(["failed", "complete with 1"], Events);
    }

    [Fact]
    public void A_disabled_button_fails_without_paying()
    {
        var button = Sell(Canvas.AddFreePurchase("Take"), new(PurchaseType.Free));
        button.IsEnabled = false;

        // A press on a disabled button is answered with a failure and not swallowed, so whoever
        // listens is not left waiting.
        Stage.Press(button);

        Assert.Equal(("failed", 0), (Assert.Single(Events), Goods));
    }

    [Fact]
    public void With_cards_the_goods_are_saved_at_once_and_the_button_stays_locked_until_they_were_seen()
    {
        var button = Sell(Canvas.AddFreePurchase("Take"), new(PurchaseType.Free), withCards: true);

        Stage.Press(button);
        // Neither a second Purchase nor setting IsInteractable may break the lock while the cards
        // are up. Goods would become 2 in the first case, and the inner button would accept
        // presses in the second.
        button.Purchase();
        button.IsInteractable = true;
        Stage.Run(3);
        // One key is in the wallet although no event has fired yet: delivery comes first, and the
        // report waits for the cards.
        Assert.Equal((1, 0, false), (Goods, Events.Count, button.button.Interactable));

        // This tap dismisses the cards, after which the purchase concludes and the button unlocks.
        Stage.Press(new Vector2(20, 400));
        Stage.RunUntil(() => !button.IsPurchasing);
        Assert.Equal(("complete with 1", true), (Assert.Single(Events), button.button.Interactable));
    }

    [Fact]
    public void A_payment_that_throws_fails_and_frees_the_button()
    {
        // The broken button shares the scene object of an ordinary one and uses it as its face, so
        // Stage can press it in the usual way.
        var face = Canvas.AddButton("Buy", "");
        var button = Sell(face.Object.Add(new BrokenButton { button = face }), new(PurchaseType.Free));
        Stage.ExpectError("No payment");

        Stage.Press(button);

        Assert.Equal(("failed", false, true), (Assert.Single(Events), button.IsPurchasing, button.button.Interactable));
    }

    [Theory]
    [InlineData(true, "complete with 1")]
    [InlineData(false, "failed")]
    public void A_video_pays_only_when_it_is_watched_to_its_end(bool isWatched, string outcome)
    {
        // With tickets in the wallet the button would take one in place of the advert, as the
        // ticket test shows, so they are removed before the sale.
        Stage.DropSkipIts();
        var button = Sell(Canvas.AddVideoPurchase("Watch"), new(PurchaseType.RewardedVideo));
        // The button becomes purchasable after some time, not at once; a press before that would
        // test the wrong refusal.
        Stage.RunUntil(() => button.IsPurchasable);

        Stage.Press(button);
        // A repeated call while the advert is running must be ignored, or Assert.Single would find
        // two events.
        button.Purchase();
        if (isWatched) Stage.WatchAd();
        else Stage.CloseAdEarly();

        Assert.Equal(outcome, Assert.Single(Events));
        // An advert closed early leaves LastPurchaseType null, so it records a completed payment
        // and not an attempt.
        Assert.Equal(isWatched ? RewardedVideoPurchaseType.RewardedVideo : null, button.LastPurchaseType);
    }

    [Fact]
    public void A_ticket_stands_in_for_the_video()
    {
        Stage.DropSkipIts();
        // Dropping the tickets first makes the count known: 3 minus the one that is spent leaves
        // 2.
        Currencies.Add(SkipIts, 3, Gift);
        var button = Sell(Canvas.AddVideoPurchase("Watch"), new(PurchaseType.RewardedVideo));

        Stage.Press(button);

        Assert.Equal(("complete with 1", 2), (Assert.Single(Events), Currencies.Skipits));
        Assert.Equal(RewardedVideoPurchaseType.SkipIts, button.LastPurchaseType);
    }

    [Fact]
    public void Money_that_is_paid_after_the_button_has_gone_still_buys_its_goods()
    {
        var button = Sell(Canvas.AddStorePurchase("Buy"), new(PurchaseType.IAP, "keys_5"));

        Stage.Press(button);
        // The button is destroyed between the press and the store's answer, when the money can no
        // longer be called back. The 5 basic keys of keys_5, the button's own legendary key and
        // the completion event must all still arrive.
        button.Object.Destroy();
        Stage.AnswerStore();

        Assert.Equal((1, 5, "complete with 1"), (Goods, Currencies.GetAmount(KeyBasic), Assert.Single(Events)));
    }

    [Fact]
    public void A_vip_gets_the_goods_of_a_video_at_once()
    {
        Stage.DropSkipIts();
        var button = Sell(Canvas.AddVideoPurchase("Watch"), new(PurchaseType.RewardedVideo));
        Assert.Equal("<sprite=0> FREE", button.buttonTmp!.Text);

        // The status changes after the button was built, so its text must lose the sprite and
        // become plain "FREE" without a new Initialize.
        AdsController.instance.isVIPActive = true;
        Stage.Press(button);

        Assert.Equal(("FREE", "complete with 1"), (button.buttonTmp.Text, Assert.Single(Events)));
        Assert.Equal((RewardedVideoPurchaseType.VipFree, true), (button.LastPurchaseType, button.IsPurchasable));
    }

    [Fact]
    public void An_offer_that_is_made_twice_is_paid_out_once()
    {
        var offer = Canvas.Object.Add(new TestOffer
        {
            lootPurchaseButton = Canvas.AddLootPurchase("Gems"),
            rewardedPurchaseButton = Canvas.AddVideoPurchase("Video"),
        });
        // These buttons do not go through Sell, which would have supplied the placement, so it is
        // set by hand.
        offer.lootPurchaseButton.SetAnalyticsPlacement(Shop);
        Give(LootType.Gem_1, 30);

        offer.Make();
        // The second offer must replace the callback of the first. If both stayed attached, one
        // press would raise Payouts to 2, although the 30 gems pay for a single purchase.
        offer.Make();
        Stage.Press(offer.lootPurchaseButton);

        Assert.Equal(1, offer.Payouts);
    }

    private sealed class TestOffer : VideoOrGemsOffer
    {
        public int Payouts { get; private set; }

        public void Make() => Offer(withVideo: false, gemsPrice: 30, PayOut);

        private void PayOut() => Payouts++;
    }

    /// <summary>
    /// Throws straight from TryPurchase, before there is a Task to await, so the base class has to
    /// catch a synchronous exception too. It reports itself as purchasable so that the press gets
    /// as far as the payment.
    /// </summary>
    private sealed class BrokenButton : PurchaseButton
    {
        public override R3.ReadOnlyReactiveProperty<bool> IsPurchasableReactive { get; } = AlwaysPurchasable;

        public override PurchaseOption PurchaseOption => new(PurchaseType.Free);

        protected override Task<bool> TryPurchase(CancellationToken token) =>
            throw new InvalidOperationException("No payment");

        protected override void RefreshButtonText() { }

        protected override void OnInitialized(PurchaseButtonData data) { }
    }
}
