/*
 * Plays limited offers from the widget to the last step and checks what is shown, paid, saved and
 * reported. Most tests boot through EnterWith with an offer and steps of their own, then use Open,
 * BuyStep and SkipTo; the test of the shipped offers enters with the game's own configuration
 * instead. The finders read the running scene and save at each call, so their values change as the
 * stage steps. Gem amounts tell the steps apart, both in Shown and in the totals that are owned at
 * the end.
 */
using Grimhold.Debug;
using Meta.InfiniteOffer.Data;
using Meta.InfiniteOffer.Data.Save;

namespace Grimhold.Tests;

public sealed class InfiniteOfferTests
{
    private const string Product = "com.zentar.grimhold.offer_step_1";

    /// <summary>
    /// The offer is open for one hour and rests for two, with two steps on show at a time. The
    /// times used in the tests below are worked out from these numbers.
    /// </summary>
    private static readonly InfiniteOfferEventConfiguration Standing = new()
    {
        Identifier = "fair",
        QueueIds = ["steps"],
        StepsToReveal = 2,
        OfferDurationInSeconds = 3600,
        OfferCooldownInSeconds = 7200,
    };

    private static readonly InfiniteOfferEventConfiguration Autumn =
        Standing with { IsTimeLimited = true, StartDate = "20.10", EndDate = "14.11", OncePerYear = true };

    private static readonly PurchaseConfigurationData Free = new(), InStore = new(PurchaseType.IAP, Product);

    private static InfiniteOfferEventData Saved =>
        DataManager.Instance.Get<InfiniteOfferEventDataContainer>().GetEventData("fair");

    private static InfiniteOfferScreenWidget? Widget => Scenes.Find<InfiniteOfferScreenWidget>();

    private static InfiniteOfferScreen? Offer => Scenes.Find<InfiniteOfferScreen>();

    private static List<InfiniteOfferStepView> Steps => Offer!.FindAllBelow<InfiniteOfferStepView>();

    private static CoreWeaponProgressData Weapons => DataManager.Instance.Get<CoreWeaponProgressData>();

    [Fact]
    public void A_yearly_offer_is_bought_step_by_step_and_returns_only_in_the_next_year()
    {
        // One weapon is sold in the store and one is given free, so that the restore further down
        // can tell them apart.
        var (sold, given) = (new WeaponReward(WeaponType.Gun_Gold), new WeaponReward(WeaponType.Bunny_Shooter));
        sold.SetReplacementReward(Gems(1000));
        using var stage = EnterWith(
            Autumn, "2026-11-01 12:00Z",
            [Step(Free, Gems(1)), Step(Free, Gems(2)), Step(InStore, Gems(4), sold), Step(Free, Gems(8), given)]);

        Open(stage);
        // Two steps are revealed, and the second stays locked until the first is bought.
        Assert.Equal([(1, true), (2, false)], Shown());
        BuyStep(stage);
        BuyStep(stage);
        // Closing halfway shows that progress outlives the screen: after two purchases it opens
        // again on the third step. It also accounts for the second impression in the funnel.
        stage.Press(Offer!.closeButton);
        stage.Run(1);
        Open(stage);
        Assert.Equal([(4, true), (8, false)], Shown());

        BuyStep(stage);
        BuyStep(stage);
        stage.RunUntil(() => Offer is null);
        // The gems add up to 1 + 2 + 4 + 8 = 15. The 1000 that would replace the sold weapon are
        // not among them, as the player did not own it yet.
        Assert.Equal((15, null, false), (Owned(LootType.Gem_1), Widget, Time.IsPaused));
        Assert.Equal(
            [
                "0 Offer_Impression", "1 Offer_Reward_Claim 0 False", "1 Offer_Reward_Claim 1 False",
                "0 Offer_Impression", $"1 Offer_Reward_Claim 2 True {Product}", "1 Offer_Reward_Claim 3 False",
            ],
            FunnelSteps("Infinite_Offer", "position", "iap", "iap_product_id"));

        // Both weapons are taken away so that a restore has something to bring back. It runs twice
        // to show that a repeat pays no gems: the total stays at 15, and just the weapon from the
        // store returns.
        Weapons.SetWeaponLevel(WeaponType.Gun_Gold, 0);
        Weapons.SetWeaponLevel(WeaponType.Bunny_Shooter, 0);
        for (var restores = 0; restores < 2; restores++)
        {
            RestorePurchasesController.instance.UpdateRestore();
            stage.RunUntil(() => !RestorePurchasesController.instance.restoring);
        }

        Scenes.Find<IAPLoading>()!.restorePurchasesPopupObj.SetActive(false);
        Assert.Equal((true, false, 15), (sold.IsAlreadyRewarded(), given.IsAlreadyRewarded(), Owned(LootType.Gem_1)));

        // One hour before 20 October the widget is still missing, and one hour after midnight it
        // is there, with the chain back at its first step.
        SkipTo(stage, "2027-10-19 23:00Z");
        Assert.Null(Widget);
        SkipTo(stage, "2027-10-20 01:00Z");
        Open(stage);
        Assert.Equal([(1, true), (2, false)], Shown());
    }

    [Fact]
    public void An_offer_finished_on_its_first_morning_far_ahead_of_UTC_does_not_come_twice()
    {
        // At 13 hours ahead, 12:00 UTC on 19 October is already 01:00 on the 20th for the player,
        // so the offer is open. Three hours later the two dates still differ, and a finish
        // recorded under the wrong one could let the offer in again.
        using var stage = EnterWith(Autumn, "2026-10-19 12:00Z", [Step(Free, Gems(1))], zone: 13);
        Open(stage);
        BuyStep(stage);
        stage.SkipHours(3);
        // Asks the scheduler outright, so the result does not hang on when it would next look by
        // itself.
        Service<InfiniteOfferEventScheduler>().RefreshEventActivationStates(isInit: false);
        Assert.Null(Widget);
    }

    [Fact]
    public void A_finished_yearly_offer_stays_away_through_new_starts_until_its_next_year()
    {
        var folder = Directory.CreateTempSubdirectory();
        // At 11 hours behind, 03:00 UTC is 16:00 on the day before. The starts thus fall on 31
        // October, on 24 October with the clock set back, on 31 December, on 28 February, and on
        // 20 October 2028, the first day of the next window. The first and the last pay a gem.
        string[] starts = ["2027-11-01", "2027-10-25", "2028-01-01", "2028-02-29", "2028-10-21"];

        // The starts run one after another while Equal walks the sequence, so the folder may be
        // deleted after this line and not before.
        Assert.Equal([1, 1, 1, 1, 2], starts.Select(GemsAfterTakingWhatIsOffered));
        folder.Delete(recursive: true);

        int GemsAfterTakingWhatIsOffered(string day)
        {
            // Each start gets a stage of its own, and the shared folder carries the save from one
            // to the next.
            using var stage = EnterWith(
                Autumn, $"{day} 03:00Z", [Step(Free, Gems(1))], zone: -11, folder: folder.FullName);
            if (Widget is not null)
            {
                Open(stage);
                BuyStep(stage);
            }

            var gems = Owned(LootType.Gem_1);
            stage.CloseWindow();
            return gems;
        }
    }

    [Fact]
    public void A_standing_offer_comes_with_its_level_rests_when_bought_out_and_begins_again_in_place()
    {
        // The unlock level of 2 keeps the widget out of the first world, so its arrival after
        // GoToWorld comes from the level and not from the clock.
        using var stage = EnterWith(Standing, "2026-12-31 23:00Z", [Step(Free, Gems(1))], unlockLevel: 2);
        Assert.Null(Widget);
        stage.GoToWorld(2);
        Assert.True(Widget!.badge.notificObj.IsActive);

        Open(stage);
        BuyStep(stage);
        // The screen stays open after the last step, with the message in place of the steps and
        // the badge gone.
        Assert.Equal(
            (true, 0, false), (Offer!.allClaimedMessagePopup.IsActive, Steps.Count, Widget.badge.notificObj.IsActive));

        // Bought out shortly after 23:00, the offer rests until shortly after 01:00. Counted from
        // the end of its full hour the rest would last until 02:00, so 01:30 also shows that it
        // begins with the last purchase. The screen has been open all the while.
        SkipTo(stage, "2027-01-01 01:30Z");
        Assert.False(Offer.allClaimedMessagePopup.IsActive);
        Assert.Equal([(1, true)], Shown());
    }

    /// <summary>
    /// From 12:00 to 13:30 the offer's own hour runs out while the event goes on. From 23:30 to
    /// 01:00 on 14 November the event reaches its end date as well.
    /// </summary>
    [Theory]
    [InlineData("2026-11-01 12:00Z")]
    [InlineData("2026-11-13 23:30Z")]
    public void The_end_of_an_offer_or_of_its_event_waits_for_the_store(string start)
    {
        using var stage = EnterWith(Autumn, start, [Step(InStore, Gems(5)), Step(Free, Gems(1))]);
        Open(stage);
        // The store is left without an answer here, so the purchase is still under way while the
        // time runs out.
        stage.Press(ButtonOf(Steps[0]));
        stage.SkipHours(1.5);
        stage.Run(1);
        // The screen waits, but its group takes no input, so nothing else can be bought meanwhile.
        Assert.Equal((true, false), (Offer!.IsStaying, Offer.Require<Group>().Interactable));

        stage.AnswerStore();
        // Once the store has answered, the screen goes by itself. The 5 gems are the paid step
        // alone; the free one after it is lost with the offer.
        DismissUntil(stage, () => Offer is null);
        Assert.Equal(5, Owned(LootType.Gem_1));
    }

    [Fact]
    public void Money_that_arrives_after_the_screen_has_gone_buys_the_step_once()
    {
        using var stage = EnterWith(Standing, "2026-11-01 12:00Z", [Step(InStore, Gems(5)), Step(Free, Gems(1))]);
        Open(stage);
        (TestStore.Instance.Answer, TestStore.Instance.Delay) = (StoreAnswer.Buy, 3);
        // The store answers with a delay of 3, so the order is still open when the world restarts
        // below.
        stage.Press(ButtonOf(Steps[0]));

        // Writing and reading back yields a separate container. Taking the order out of it proves
        // that the order is saved, and leaves the live one in place for the late payment.
        var onDisk = Json.Read<InfiniteOfferEventDataContainer>(
            Json.Write(DataManager.Instance.Get<InfiniteOfferEventDataContainer>()));
        Assert.True(onDisk.TryTakePendingOrder(Product, out var order));
        Assert.Equal(5, order.Rewards.Single().Amount);

        stage.RestartWorld();
        // Runs past the delay of 3, so the answer comes when the screen that asked for it no
        // longer exists.
        stage.Run(4);
        // Five gems and a step index of 1 mean one payment and one advance; a second handling of
        // the order would raise either.
        Assert.Equal((null, 5, 1u), (Offer, Owned(LootType.Gem_1), Saved.GetQueueStepIndex("steps")));
    }

    [Fact]
    public void A_step_pays_the_draw_that_it_shows()
    {
        // Repeat puts the same step object in all five places, so the steps share one random
        // reward. Each step's draw must still be held from the showing to the payment.
        InfiniteOfferStepData[] steps = [.. Enumerable.Repeat(Step(Free, new RandomReward("basic", 1)), 5)];
        using var stage = EnterWith(Standing, "2026-11-01 12:00Z", steps);
        var (shown, paid) = (new List<string>(), new List<string>());
        // Written down as text at the moment of payment. Single throws if a step pays more than
        // one reward.
        Service<RewardManager>().OnUserRewarded += rewards => paid.Add($"{rewards.Single()}");

        Open(stage);
        foreach (var _ in steps)
        {
            // Read before buying, since the step's view is gone afterwards.
            shown.Add($"{Steps[0].rewardsShelfView.rewardsToDisplay.Single()}");
            BuyStep(stage);
        }

        Assert.Equal(shown, paid);
    }

    [Fact]
    public void The_scripted_player_gets_past_a_season_that_introduces_itself_once()
    {
        // With the identifier "halloween" the offer gets its own introduction and its own screen,
        // which the wait below looks for by type.
        using var stage = EnterWith(
            Autumn with { Identifier = "halloween" }, "2026-11-01 12:00Z",
            [Step(Free, Gems(1)), Step(InStore, Gems(5))]);
        stage.RunUntil(() => Service<UIManager>().IsOpen<IHalloweenInfiniteOfferIntroScreen>());
        Assert.True(Time.IsPaused);

        var player = new ScriptedPlayer(Temperament.Watchful, seed: 1);
        // The player acts once for each check of the condition, so he plays on as long as the
        // stage is waiting.
        stage.RunUntil(() => Played(Offer is HalloweenInfiniteOfferScreen));
        stage.RunUntil(() => Played(Offer is null && !Time.IsPaused), limit: 20);
        player.LetGo();

        // A new start of the world would bring the introduction back, and pause the game, if
        // having seen it were not remembered.
        stage.RestartWorld();
        stage.Run(2);
        Assert.False(Time.IsPaused);

        bool Played(bool isDone)
        {
            // The condition was worked out by the caller before this action, so the result tells
            // the state that the player found, not the one he leaves.
            player.Act();
            return isDone;
        }
    }

    [Fact]
    public void Every_shipped_step_can_be_bought_and_gives_all_that_it_lists()
    {
        using var stage = Enter(level: 9);
        var config = ConfigManager.Instance.Get<InfiniteOfferConfiguration>();
        var events = config.GetDeserialized().EventData.ToList();

        // Both sides are sorted and compared whole, so an event without assets fails just as
        // assets without an event do.
        Assert.Equal(
            Service<InfiniteOfferAssetContainer>().AllIdsWithDefault.Order(),
            events.Select(offer => offer.Identifier).Order());
        Assert.DoesNotContain(events, offer => offer.IsEndDateOnNextYear);
        var queues = events.SelectMany(offer => config.GetQueueDataFor(offer.Identifier));
        Assert.All(queues.SelectMany(queue => queue.Steps), step =>
        {
            Assert.NotEmpty(step.Rewards);
            // What is paid must equal what is listed, with nothing swapped or dropped on the way.
            Assert.Equal(step.Rewards, Service<RewardManager>().GetFinalRewards(step.Rewards));
            Assert.NotEmpty(PurchaseConfigurationData.OptionsOf(step.PurchaseOptions));
            // Free options carry no store product, so the check of the identifier is limited to
            // those that have one.
            Assert.All(step.PurchaseOptions.Where(option => option.HasIAP),
                option => Assert.True(IapPurchaseButton.IsBundleIdValid(option.BundleIdentifier)));
        });
    }

    [Fact]
    public void A_tester_restarts_the_offer_with_another_length_and_ends_it()
    {
        using var stage = EnterWith(Standing, "2026-06-01 12:00Z", [Step(Free, Gems(1)), Step(Free, Gems(2))]);
        var options = SROptions.Current;
        Open(stage);
        BuyStep(stage);

        // The new length takes hold with the reset. The runs of 2 and 60 together outlast it,
        // whereas the configured hour would still be going.
        options.InfiniteOfferDurationSeconds = 60;
        options.ResetEvent();
        stage.Run(2);
        Assert.Equal([(1, true), (2, false)], Shown());
        stage.Run(60);
        Assert.False(Saved.HasActiveOffer());

        // The reset brings the offer back at once, although its rest of two hours has barely
        // begun.
        options.ResetEvent();
        stage.Run(2);
        Assert.True(Saved.HasActiveOffer());
        options.FinishEvent();
        stage.Run(2);
        Assert.Equal((false, null), (Saved.HasActiveOffer(), Offer));
    }

    [Fact]
    public void A_step_does_not_wait_for_a_popup_that_the_offer_covers()
    {
        using var stage = EnterWith(Standing, "2026-11-01 12:00Z", [Step(Free, Gems(1)), Step(Free, Gems(2))]);
        Service<UIManager>().Open<ITwoButtonPopup>(new TwoButtonPopupProperties());
        // The click is raised on the button itself, with a popup already open, and not through the
        // press that Open uses.
        Widget!.button.OnClick.Invoke();
        stage.Run(0.6);

        // BuyStep waits until the old step is gone and does not close this kind of popup, so an
        // offer that held back for it would never get past here.
        BuyStep(stage);

        Assert.Equal([(2, true)], Shown());
    }

    private static LootReward Gems(int amount) => new(LootType.Gem_1, amount);

    private static InfiniteOfferStepData Step(PurchaseConfigurationData price, params RewardData[] rewards) =>
        new([.. rewards], [price]);

    private static Button ButtonOf(InfiniteOfferStepView step) => step.FindBelow<PurchaseButton>()!.button;

    /// <summary>The gems of each shown step, and whether it can be bought.</summary>
    private static IEnumerable<(int, bool)> Shown() =>
        Steps.Select(step => (step.rewardsShelfView.rewardsToDisplay[0].Amount, ButtonOf(step).Interactable));

    private static Stage EnterWith(
        InfiniteOfferEventConfiguration offer, string utc, InfiniteOfferStepData[] steps, int zone = 0,
        int unlockLevel = 1, string? folder = null)
    {
        var stage = Enter(booting =>
        {
            booting.Clock.UtcNow = DateTimeOffset.Parse(utc);
            booting.Clock.Zone = TimeZoneInfo.CreateCustomTimeZone("Far", TimeSpan.FromHours(zone), "Far", "Far");
            SwitchObjectivesOff();
            var config = Setting<InfiniteOfferConfiguration>();
            (config.IsEnabled, config.UnlockLevel) = (true, unlockLevel);
            config.GetDeserialized().EventData = new([offer]);
            config.GetDeserialized().QueueData = new([new("steps", [.. steps])]);
        }, folder);
        stage.Step(5);
        return stage;
    }

    private static void SkipTo(Stage stage, string utc)
    {
        stage.SkipHours((DateTimeOffset.Parse(utc) - stage.Clock.UtcNow).TotalHours);
        stage.Run(1);
    }

    private static void Open(Stage stage)
    {
        stage.Press(Widget!.button);
        stage.Run(0.6);
    }

    private static void BuyStep(Stage stage)
    {
        var step = Steps[0];
        stage.Press(ButtonOf(step));
        if (step.FindBelow<IapPurchaseButton>() is not null) stage.AnswerStore();
        // Waits for this very step to go, with cards and thanks cleared along the way.
        DismissUntil(stage, () => !step.IsAlive());
        stage.Run(0.1);
    }

    /// <summary>Steps past the thanks of the store and past reward cards.</summary>
    private static void DismissUntil(Stage stage, Func<bool> isDone) => stage.RunUntil(() =>
    {
        // Runs at each check, before the condition is asked, because either screen may turn up at
        // any time during the wait. Cards are pressed once they can be claimed.
        if (Scenes.Find<OneButtonPopupV2>() is { IsStaying: true } thanks) thanks.UI_Close();
        if (Scenes.Find<RewardCardsView>() is { CanClaim: true } cards) stage.Press(cards);
        return isDone();
    });
}
