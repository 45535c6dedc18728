/*
 * Checks that a step is paid once and gives what it lists, even if the offer ends, the screen goes
 * or the world restarts during the purchase. TestStore plays the shop, and its Answer and Delay
 * decide what it replies and how late. A pending order is kept in the saved offer data, so that a
 * late payment can still find its rewards.
 */
using Meta.InfiniteOffer.Data;
using Meta.InfiniteOffer.Data.Save;

namespace Grimhold.Tests;

/// <summary>Buying the steps of an offer.</summary>
public sealed class InfiniteOfferStepTests : InfiniteOfferTest
{
    [Theory]
    [InlineData("2026-11-01 12:00Z")]
    [InlineData("2026-11-13 23:30Z")]
    public void The_end_of_an_offer_or_of_its_event_waits_for_the_store(string start)
    {
        using var stage = EnterWith(Autumn, start, [Step(InStore, Gems(5)), Step(Free, Gems(1))]);
        Open(stage);
        stage.Press(ButtonOf(Steps[0]));
        // An hour and a half outlasts the offer itself in the first case and crosses midnight into
        // 14 November in the second, with the store's answer still open.
        stage.SkipHours(1.5);
        stage.Run(1);
        // The screen stays for the answer but takes no input, so nothing else can be bought
        // meanwhile.
        Assert.Equal((true, false), (Offer!.IsStaying, Offer.Require<Group>().Interactable));

        stage.AnswerStore();
        DismissUntil(stage, () => Offer is null);
        Assert.Equal(5, Owned(LootType.Gem_1));
    }

    [Fact]
    public void A_classic_player_never_pays_for_a_weapon_that_is_weaker_than_those_of_his_bench()
    {
        using var stage = TestGame.Boot(
            booting => booting.Clock.UtcNow = DateTimeOffset.Parse("2026-11-01 12:00Z"), profile: Profile.Classic,
            level: 9);
        // The strongest next upgrade on sale is the bar that each weapon in the offers must reach
        // at its first level.
        var best = WeaponUpgradesController.instance.upgrades.Where(upgrade => upgrade.IsOnSale)
            .Max(upgrade => upgrade.NextLevel.GetDPS());

        // Goes through GetFinalRewards, so that the test judges what this player would receive and
        // not just what the config lists.
        var sold = ConfigManager.Instance.Get<InfiniteOfferConfiguration>().GetDeserialized().QueueData
            .SelectMany(queue => queue.Steps)
            .SelectMany(step => Service<RewardManager>().GetFinalRewards(step.Rewards));

        Assert.All(sold.OfType<WeaponReward>(), reward => Assert.True(
            WeaponsController.instance.GetWeaponDataByType(reward.WeaponType)!.DataOf(1).GetDPS() >= best));
        Assert.Single(Service<RewardManager>().GetFinalRewards([new WeaponReward(WeaponType.Gun_Gold)]));

        stage.RunUntilPlayable();
        stage.OpenShop(ShopSubMenu.Skin);
        Assert.Null(Scenes.Find<InfiniteOfferItemToggler>());
    }

    [Fact]
    public void Money_that_arrives_after_the_screen_has_gone_buys_the_step_once()
    {
        using var stage = EnterWith(Standing, "2026-11-01 12:00Z", [Step(InStore, Gems(5)), Step(Free, Gems(1))]);
        Open(stage);
        (TestStore.Instance.Answer, TestStore.Instance.Delay) = (StoreAnswer.Buy, 3);
        stage.Press(ButtonOf(Steps[0]));

        // Writing and reading back gives a separate copy. Taking the order out of it proves that
        // the order is saved, and leaves the live one for the payment.
        var onDisk = Json.Read<InfiniteOfferEventDataContainer>(
            Json.Write(DataManager.Instance.Get<InfiniteOfferEventDataContainer>()));
        Assert.True(onDisk.TryTakePendingOrder(Product, out var order));
        Assert.Equal(5, order.Rewards.Single().Amount);

        stage.RestartWorld();
        // Four seconds exceed the store's delay of 3, so the answer arrives after the restart has
        // removed the screen.
        stage.Run(4);
        Assert.Equal((null, 5, 1u), (Offer, Owned(LootType.Gem_1), Saved.GetQueueStepIndex("steps")));
    }

    [Fact]
    public void Money_that_reaches_another_save_than_the_order_still_buys_the_steps_rewards()
    {
        using var stage = EnterWith(Standing, "2026-11-01 12:00Z", [Step(Free, Gems(1)), Step(InStore, Gems(5))]);
        Open(stage);
        BuyStep(stage);
        (TestStore.Instance.Answer, TestStore.Instance.Delay) = (StoreAnswer.Buy, 3);
        stage.Press(ButtonOf(Steps[0]));
        // Taking the live order away imitates a save that does not know of it when the money
        // comes.
        Assert.True(DataManager.Instance.Get<InfiniteOfferEventDataContainer>().TryTakePendingOrder(Product, out _));

        stage.RestartWorld();
        stage.Run(4);
        // The gems are 1 from the free step and 5 from the payment. Without its order the purchase
        // cannot advance the queue, so the index stays at 1.
        Assert.Equal((6, 1u), (Owned(LootType.Gem_1), Saved.GetQueueStepIndex("steps")));
    }

    [Theory]
    [InlineData(0.35)]
    [InlineData(0.45)]
    public void Who_taps_his_way_through_the_free_steps_pays_for_the_next_only_after_a_pause(double interval)
    {
        var priced = Step(new(PurchaseType.Loot, LootType.Gem_1, 50), new PowerUpDrinkReward(PowerUpDrinkType.Fire, 1));
        using var stage = EnterWith(Standing, "2026-11-01 12:00Z", [Step(Free, Gems(100)), priced]);
        Open(stage);
        // The point is stored because the next step moves into the same place, where careless taps
        // would land on it.
        var place = ButtonOf(Steps[0]).Rect.ScreenBox.Center;
        for (var tap = 0; tap < 12; tap++)
        {
            stage.Press(place);
            stage.Run(interval);
        }

        // The first tap takes the free 100 gems, and the other eleven must not spend any of them.
        Assert.Equal(100, Owned(LootType.Gem_1));

        // Added to the last interval this makes a pause of at least 0.55 seconds, after which a
        // tap counts as meant and costs 50.
        stage.Run(0.2);
        stage.Press(place);
        Assert.Equal(50, Owned(LootType.Gem_1));
    }

    [Fact]
    public void A_step_pays_the_draw_that_it_shows()
    {
        InfiniteOfferStepData[] steps = [.. Enumerable.Repeat(Step(Free, new RandomReward("basic", 1)), 5)];
        using var stage = EnterWith(Standing, "2026-11-01 12:00Z", steps);
        var (shown, paid) = (new List<string>(), new List<string>());
        // Subscribed before the first purchase, so that the two lists line up entry by entry.
        Service<RewardManager>().OnUserRewarded += rewards => paid.Add($"{rewards.Single()}");

        Open(stage);
        foreach (var _ in steps)
        {
            // Must be read before buying, since afterwards the front step is already the next one.
            shown.Add($"{Steps[0].rewardsShelfView.rewardsToDisplay.Single()}");
            BuyStep(stage);
        }

        Assert.Equal(shown, paid);
    }

    [Fact]
    public void Every_shipped_step_can_be_bought_and_gives_all_that_it_lists()
    {
        using var stage = Enter(level: 9);
        var config = ConfigManager.Instance.Get<InfiniteOfferConfiguration>();
        var events = config.GetDeserialized().EventData.ToList();

        // Both lists are sorted, since only the match between assets and events counts and not
        // their order.
        Assert.Equal(
            Service<InfiniteOfferAssetContainer>().AllIdsWithDefault.Order(),
            events.Select(offer => offer.Identifier).Order());
        Assert.DoesNotContain(events, offer => offer.IsEndDateOnNextYear);
        var queues = events.SelectMany(offer => config.GetQueueDataFor(offer.Identifier));
        Assert.All(queues.SelectMany(queue => queue.Steps), step =>
        {
            Assert.NotEmpty(step.Rewards);
            // Unchanged final rewards mean that none is dropped or replaced for a player at this
            // level.
            Assert.Equal(step.Rewards, Service<RewardManager>().GetFinalRewards(step.Rewards));
            Assert.NotEmpty(step.Goods.PurchaseOptions);
            Assert.All(step.PurchaseOptions.Where(option => option.HasIAP),
                option => Assert.True(IapPurchaseButton.IsBundleIdValid(option.BundleIdentifier)));
        });
    }

    [Fact]
    public void A_step_does_not_wait_for_a_popup_that_the_offer_covers()
    {
        using var stage = EnterWith(Standing, "2026-11-01 12:00Z", [Step(Free, Gems(1)), Step(Free, Gems(2))]);
        Service<UIManager>().Open<ITwoButtonPopup>(new TwoButtonPopupProperties());
        // Raises the click on the button itself, so that the popup opened above cannot catch it.
        Widget!.button.OnClick.Invoke();
        stage.Run(0.6);

        BuyStep(stage);

        // The first step has gone and the second can be taken, although the popup was never
        // answered.
        Assert.Equal([(2, true)], Shown());
    }
}
