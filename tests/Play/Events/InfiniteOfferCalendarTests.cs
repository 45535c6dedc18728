/*
 * Follows offers through the calendar: yearly seasons, standing offers that start over, and clocks
 * that were wrong and are put right. A test boots at a given UTC time, moves the clock by
 * skipping, and judges by the widget, the steps shown, the gems owned and the saved state. The
 * helpers for this come from the base class.
 */
using Grimhold.Debug;
using Meta.InfiniteOffer.Data;

namespace Grimhold.Tests;

/// <summary>When an offer comes, ends and returns.</summary>
public sealed class InfiniteOfferCalendarTests : InfiniteOfferTest
{
    [Fact]
    public void A_yearly_offer_is_bought_step_by_step_and_returns_only_in_the_next_year()
    {
        // One weapon is paid for in the store and the other is free, which shows later that a
        // restore returns only the bought one.
        var (sold, given) = (new WeaponReward(WeaponType.Gun_Gold), new WeaponReward(WeaponType.Bunny_Shooter));
        sold.SetReplacementReward(Gems(1000));
        // The gem amounts 1, 2, 4 and 8 make each total unique, so 15 proves that every step paid
        // exactly once.
        using var stage = EnterWith(
            Autumn, "2026-11-01 12:00Z",
            [Step(Free, Gems(1)), Step(Free, Gems(2)), Step(InStore, Gems(4), sold), Step(Free, Gems(8), given)]);

        Open(stage);
        Assert.Equal([(1, true), (2, false)], Shown());
        BuyStep(stage);
        BuyStep(stage);
        stage.Press(Offer!.closeButton);
        stage.Run(1);
        Open(stage);
        // Closing and reopening must keep the progress: the queue goes on at its third step, and
        // again only the front one can be taken.
        Assert.Equal([(4, true), (8, false)], Shown());

        BuyStep(stage);
        BuyStep(stage);
        stage.RunUntil(() => Offer is null);
        Assert.Equal((15, null, false), (Owned(LootType.Gem_1), Widget, Time.IsPaused));
        // Reopening logs a second impression, but the claim positions continue at 2. Only the
        // store step is marked as a purchase and names its product.
        Assert.Equal(
            [
                "0 Offer_Impression", "1 Offer_Reward_Claim 0 False", "1 Offer_Reward_Claim 1 False",
                "0 Offer_Impression", $"1 Offer_Reward_Claim 2 True {Product}", "1 Offer_Reward_Claim 3 False",
            ],
            FunnelSteps("Infinite_Offer", "position", "iap", "iap_product_id"));
        Saved.GetClaimedNonConsumableRewards(Product, out var forGood);
        Assert.True(Assert.Single(forGood).IsSameType(sold));

        // Level 0 takes both weapons away, so that the restore has something to bring back.
        Weapons.SetWeaponLevel(WeaponType.Gun_Gold, 0);
        Weapons.SetWeaponLevel(WeaponType.Bunny_Shooter, 0);
        // The second restore must change nothing. Had it paid the replacement for a weapon already
        // owned, 1000 gems would show in the total.
        for (var restores = 0; restores < 2; restores++)
        {
            RestorePurchasesController.instance.UpdateRestore();
            stage.RunUntil(() => !RestorePurchasesController.instance.restoring);
        }

        Scenes.Find<IAPLoading>()!.restorePurchasesPopupObj.SetActive(false);
        Assert.Equal((true, false, 15), (sold.IsAlreadyRewarded(), given.IsAlreadyRewarded(), Owned(LootType.Gem_1)));

        // The season opens on 20 October: an hour before midnight it is still closed, an hour
        // after it is open.
        SkipTo(stage, "2027-10-19 23:00Z");
        Assert.Equal((null, false), (Widget, IsInSeason()));
        SkipTo(stage, "2027-10-20 01:00Z");
        Assert.True(IsInSeason());
        Open(stage);
        Assert.Equal([(1, true), (2, false)], Shown());

        static bool IsInSeason() =>
            Setting<InfiniteOfferConfiguration>().IsEventActive("fair", Service<ITimeProvider>());
    }

    [Fact]
    public void An_offer_that_began_a_year_ahead_ends_after_its_own_time()
    {
        using var stage = EnterWith(Standing, "2026-11-01 12:00Z", [Step(Free, Gems(1))]);
        Saved.StartNewOffer(TimeSpan.FromHours(1));
        SkipTo(stage, "2027-11-01 12:00Z");
        // This start is stamped a year ahead of the corrected clock. The time left must still be
        // the offer's own hour, not a year and an hour.
        Saved.StartNewOffer(TimeSpan.FromHours(1));
        SkipTo(stage, "2026-11-01 13:00Z");

        Assert.InRange(Saved.RemainingOfferDuration.TotalMinutes, 59, 60);
    }

    [Fact]
    public void A_season_that_only_a_wrong_date_has_brought_goes_as_soon_as_the_date_is_put_right()
    {
        using var stage = EnterWith(Autumn, "2027-11-01 12:00Z", [Step(Free, Gems(1))]);
        Assert.NotNull(Widget);

        SkipTo(stage, "2027-03-01 12:00Z");
        Assert.Null(Widget);
        // The visit under the wrong date in November must not use up the real season of the same
        // year.
        SkipTo(stage, "2027-10-21 12:00Z");
        Assert.NotNull(Widget);
    }

    [Fact]
    public void The_widget_counts_anew_when_the_date_is_put_right()
    {
        var offer = Standing with { OfferDurationInSeconds = 5000 };
        using var stage = EnterWith(offer, "2027-11-01 12:00Z", [Step(Free, Gems(1))]);

        SkipTo(stage, "2026-11-01 12:00Z");
        // 5000 seconds are 1 hour and 23 minutes. Counting from the old date would show about a
        // year.
        Assert.Equal("0d 1h", Widget!.countdownView._text.Text);
    }

    [Fact]
    public void A_step_counts_also_if_the_date_is_put_right_before_it_is_taken()
    {
        using var stage = EnterWith(Standing, "2027-11-01 12:00Z", [Step(Free, Gems(1)), Step(Free, Gems(2))]);
        Open(stage);

        // The screen stays open while the clock goes back, so the step shown was put up under the
        // later date.
        SkipTo(stage, "2026-11-01 12:00Z");
        BuyStep(stage);
        Assert.Equal((1, 1u), (Owned(LootType.Gem_1), Saved.GetQueueStepIndex("steps")));
    }

    [Fact]
    public void An_offer_finished_on_its_first_morning_far_ahead_of_UTC_does_not_come_twice()
    {
        // In zone +13 it is already one in the morning of 20 October, the season's first day,
        // while UTC still has the 19th.
        using var stage = EnterWith(Autumn, "2026-10-19 12:00Z", [Step(Free, Gems(1))], zone: 13);
        Open(stage);
        BuyStep(stage);
        stage.SkipHours(3);
        // Asks the scheduler directly, so that the finished offer gets its chance to return now.
        Service<InfiniteOfferEventScheduler>().RefreshEventActivationStates(isInit: false);
        Assert.Null(Widget);
    }

    /// <summary>
    /// The numbers are running totals over starts that share one save. Dates earlier in the same
    /// season, or early in the next year, add nothing; only the next October brings a second gem.
    /// In zone -11, 03:00Z on the 21st is the afternoon of 20 October.
    /// </summary>
    [Theory]
    [InlineData("2027-11-01 2027-10-25 2028-01-01 2028-02-29 2028-10-21", new[] { 1, 1, 1, 1, 2 })]
    [InlineData("2028-11-01 2027-12-01 2028-10-21", new[] { 1, 1, 2 })]
    public void A_finished_yearly_offer_stays_away_through_new_starts_until_its_next_year(string starts, int[] gems)
    {
        using var folder = new ScratchFolder();
        // The starts run one after another as the comparison draws the results, so each finds the
        // save of the one before.
        Assert.Equal(gems, starts.Split(' ').Select(GemsAfterTakingWhatIsOffered));

        int GemsAfterTakingWhatIsOffered(string day)
        {
            using var stage = EnterWith(
                Autumn, $"{day} 03:00Z", [Step(Free, Gems(1))], zone: -11, folder: folder.Path);
            // The offer may rightly be absent; then the total simply stays as it was.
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
        using var stage = EnterWith(Standing, "2026-12-31 23:00Z", [Step(Free, Gems(1))], unlockLevel: 2);
        Assert.Null(Widget);
        stage.GoToWorld(2);
        Assert.True(Widget!.badge.notificObj.IsActive);

        Open(stage);
        BuyStep(stage);
        // A bought-out offer keeps its screen with a message in place of the steps, and its badge
        // goes out.
        Assert.Equal(
            (true, 0, false), (Offer!.allClaimedMessagePopup.IsActive, Steps.Count, Widget.badge.notificObj.IsActive));

        // The screen has not been closed since, so the new round has to appear in it without
        // reopening.
        SkipTo(stage, "2027-01-01 01:30Z");
        Assert.False(Offer.allClaimedMessagePopup.IsActive);
        Assert.Equal([(1, true)], Shown());
    }

    [Fact]
    public void The_scripted_player_gets_past_a_season_that_introduces_itself_once()
    {
        // This identifier is the one that brings the introduction screen awaited below.
        using var stage = EnterWith(
            Autumn with { Identifier = "halloween" }, "2026-11-01 12:00Z",
            [Step(Free, Gems(1)), Step(InStore, Gems(5))]);
        stage.RunUntil(() => Service<UIManager>().IsOpen<IHalloweenInfiniteOfferIntroScreen>());
        Assert.True(Time.IsPaused);

        var player = new ScriptedPlayer(Temperament.Watchful, seed: 1);
        stage.RunUntil(() => Played(Offer is HalloweenInfiniteOfferScreen));
        stage.RunUntil(() => Played(Offer is null && !Time.IsPaused), limit: 20);
        player.LetGo();

        // A restart must not show the introduction again, which would pause the game.
        stage.RestartWorld();
        stage.Run(2);
        Assert.False(Time.IsPaused);

        bool Played(bool isDone)
        {
            // The player acts each time RunUntil asks. The condition was evaluated before this
            // call, so the result describes the state before the act.
            player.Act();
            return isDone;
        }
    }

    [Fact]
    public void A_tester_restarts_the_offer_with_another_length_and_ends_it()
    {
        using var stage = EnterWith(Standing, "2026-06-01 12:00Z", [Step(Free, Gems(1)), Step(Free, Gems(2))]);
        var options = SROptions.Current;
        Open(stage);
        BuyStep(stage);

        options.InfiniteOfferDurationSeconds = 60;
        options.ResetEvent();
        stage.Run(2);
        Assert.Equal([(1, true), (2, false)], Shown());
        // With the 2 seconds above, 62 have passed, just beyond the length of 60.
        stage.Run(60);
        Assert.False(Saved.HasActiveOffer());

        options.ResetEvent();
        stage.Run(2);
        Assert.True(Saved.HasActiveOffer());
        options.FinishEvent();
        stage.Run(2);
        Assert.Equal((false, null), (Saved.HasActiveOffer(), Offer));
    }
}
