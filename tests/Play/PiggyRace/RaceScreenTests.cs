/*
 * Plays the piggy race through its screens: introduction, ladder, result, reward cards and queue.
 * Closing the introduction joins the race and leads to the ladder; once the hours are over, the
 * result screen offers the prize, and the claim leads over the cards to the queue for the next
 * race. Tests that need only one screen join with Race.ResetAndJoin or open the screen themselves,
 * and OpenLadder feeds the ladder with made-up standings. Screens appear and close over several
 * frames, so the tests run the stage until something is open before they touch it.
 */
using Meta.Leagues.Configuration;
using static Grimhold.Tests.CasualPlay;
using static Grimhold.Tests.RaceField;

namespace Grimhold.Tests;

public sealed class RaceScreenTests
{
    [Fact]
    public void A_race_runs_from_its_introduction_to_a_prize_that_is_paid_once()
    {
        using var stage = EnterRace();
        stage.RunUntilOpen<PiggyRaceIntroScreen>().UI_Close();
        var running = stage.RunUntilOpen<PiggyRaceRaceScreen>();
        Assert.True(Time.IsPaused && RaceSave.IsIntroduced);

        // It ends while its screen is open, with standings that are older than the result.
        RaceSave.PlayerScore = 60;
        stage.SkipHours(11);
        // The open ladder has to close by itself when the race ends, and the result opens as a new
        // screen. Waiting for the old one to go keeps the next line from finding it again.
        stage.RunUntil(() => !running.IsAlive());
        var result = stage.RunUntilOpen<PiggyRaceRaceScreen>();
        // First place gets 12.5 percent of the bank. The gems are read before the claim, as the
        // base for the sum below.
        var (gems, prize) = (Gems, (int)MathF.Round(Fetch().totalBank * 0.125f));
        // The ">" in front of the number makes the match exact: without it a prize of 25 would
        // also pass for a label that ends in 125.
        Assert.EndsWith($">{prize}", result._playerReward._rewardLabel.Text);

        var updates = 0;
        Service<SignalBus>().Subscribe<PiggyRaceSignals.PiggyRaceStateUpdatedSignal>(() => updates++);
        stage.Step(10);
        // The state stays the same over these ten steps, so no signal may be sent. It tells of a
        // change, not of each check.
        Assert.Equal(0, updates);

        // The second click comes in the same frame and must pay nothing. The gems rise by one
        // prize, and the main prize moves on by one hat, from "32" to "30".
        result.claimRewardButton.OnClick.Invoke();
        result.claimRewardButton.OnClick.Invoke();
        Assert.Equal((gems + prize, false, "30"), (Gems, RaceSave.PendingReward, RaceSave.MainRewardId));
        Assert.True(HatsController.instance.GetDataByID(32)!.isOpen);

        stage.RunUntilOpen<RewardCardsView>().UI_Close();
        stage.RunUntilOpen<PiggyRaceQueueScreen>();
        Assert.NotNull(Scenes.Find<PiggyRaceAnticipationState>());
    }

    /// <summary>
    /// There is no assertion at the end. The claim is still under way behind the open cards when
    /// the game reloads, and the test passes if the game becomes playable again.
    /// </summary>
    [Fact]
    public void A_reload_while_the_prize_is_shown_ends_its_claim_quietly()
    {
        using var stage = EnterRace();
        Race.ResetAndJoin();
        RaceSave.PlayerScore = 60;
        stage.SkipHours(11);
        stage.RunUntilOpen<PiggyRaceRaceScreen>().claimRewardButton.OnClick.Invoke();
        stage.RunUntilOpen<RewardCardsView>();

        ApplicationState.ReloadGame();
        stage.RunUntilInCoreScene();
        stage.RunUntilPlayable();
    }

    [Fact]
    public void Points_that_are_won_show_their_number_while_they_fly_to_the_piggy()
    {
        using var stage = EnterRace();
        stage.RunUntilOpen<PiggyRaceIntroScreen>().UI_Close();
        stage.RunUntilOpen<PiggyRaceRaceScreen>().UI_Close();
        // Gives the closing screen time to leave before the points fly.
        stage.Run(1);

        Service<SignalBus>().Fire(new PiggyRaceSignals.PiggyRaceScoreAddedSignal(7));
        // Long enough for the flight to begin and short enough for its object still to exist.
        stage.Run(0.2);

        var gain = Scenes.Find<Padlock_Particle_Controller>()!;
        Assert.Equal(("7", 7), (gain._PadlocksText?.Text, gain.LockVfx!.Require<Effect>().Count));
    }

    [Fact]
    public void The_result_pays_the_league_stars_of_the_final_place_once()
    {
        using var stage = EnterRace(arrange: LeaguePlay.SwitchLeaguesOn, save: LeaguePlay.SkipIntroduction);
        // Place 1 earns 30 stars and the second milestone, at 12, only 5, so the rating tells
        // which place was used.
        Setting<LeagueConfiguration>().GetDeserialized().LeagueStarConfig =
            new() { PiggyRankMilestones = [1, 12], PiggyRankRewards = [30, 5] };
        Race.ResetAndJoin();
        // Called for its effect while the player has no points, so standings are asked for before
        // the final ones exist.
        Fetch();
        RaceSave.PlayerScore = 60;
        stage.SkipHours(11);

        stage.RunUntilOpen<PiggyRaceRaceScreen>().UI_Close();
        stage.Run(1);
        // The result was closed without a claim, so the widget opens it again. A second payment of
        // stars would make 60.
        Service<SignalBus>().Fire<PiggyRaceSignals.PiggyRaceOpenWidgetRequestSignal>();
        stage.RunUntilOpen<PiggyRaceRaceScreen>();

        Assert.Equal(30, LeaguePlay.Leagues.CurrentRating);
    }

    [Fact]
    public void Repeated_presses_open_one_screen_and_the_reminder_speaks_the_players_language()
    {
        using var stage = EnterRace();
        stage.RunUntilOpen<PiggyRaceIntroScreen>().UI_Close();
        stage.RunUntilOpen<PiggyRaceRaceScreen>().UI_Close();
        stage.Run(1);

        // The three presses come within one frame. If each opened a screen, closing one would
        // leave others behind and the check for none would fail.
        for (var press = 0; press < 3; press++) Service<PiggyRaceViewController>().OpenRaceScreen(finished: false);
        stage.RunUntilOpen<PiggyRaceRaceScreen>().UI_Close();
        stage.Run(2);
        Assert.Null(Scenes.Find<PiggyRaceRaceScreen>());

        Localization.SetLanguage("DE");
        // GetText is called after the switch and returns the German text, so a reminder that kept
        // its earlier wording would not match.
        Assert.Contains(
            Notices.Planned, notice => notice.Body == LocaHelper.GetText("piggy_race_notification_ended_body"));
    }

    [Fact]
    public void The_race_does_not_introduce_itself_over_the_lucky_wheel()
    {
        using var stage = EnterRace();
        // The flag is set before the introduction is on screen. The wheel is requested in that gap
        // and gets there first.
        stage.RunUntil(() => RaceSave.IsIntroduced);
        Service<SignalBus>().Fire<LuckyWheelSignals.LuckyWheelOpenRequestSignal>();
        var wheel = stage.RunUntilOpen<LuckyWheelSpinScreen>();
        stage.Run(3);
        Assert.Null(Scenes.Find<PiggyRaceIntroScreen>());

        wheel.UI_Close();
        // The introduction is put off and not dropped: it follows when the wheel closes.
        stage.RunUntilOpen<PiggyRaceIntroScreen>();
    }

    [Fact]
    public void The_queue_that_follows_a_prize_takes_no_gems_for_taps_that_were_meant_for_the_cards()
    {
        using var stage = EnterRace(config => config.FullPriceSkipQueue = 100);
        DataManager.Instance.Get<LootDataContainer>().AddLoot(LootType.Gem_1, 100, new(Placement.debug));
        Race.ResetAndJoin();
        RaceSave.PlayerScore = 60;
        stage.SkipHours(11);
        stage.RunUntilOpen<PiggyRaceRaceScreen>().claimRewardButton.OnClick.Invoke();
        stage.RunUntilOpen<RewardCardsView>().UI_Close();
        // The left side is evaluated first, so the gems are counted once the queue is open and the
        // prize is already paid.
        var (queue, gems) = (stage.RunUntilOpen<PiggyRaceQueueScreen>(), Gems);

        // The taps fall 0.4, 0.8, 1.2 and 1.6 seconds after the queue has opened, and none of them
        // buys.
        for (var tap = 0; tap < 4; tap++)
        {
            stage.Run(0.4);
            stage.Press(queue._startButton);
        }

        Assert.Equal(gems, Gems);

        // After 0.6 seconds without a tap the press counts, so the button is held back for a while
        // and not switched off.
        stage.Run(0.6);
        stage.Press(queue._startButton);
        Assert.True(Gems < gems);
    }

    [Theory]
    [InlineData(1000, 500)]
    [InlineData(0, 0)]
    public void The_queue_costs_the_share_of_the_wait_that_is_left(int fullPrice, int price)
    {
        using var stage = EnterRace(config => config.FullPriceSkipQueue = fullPrice);
        DataManager.Instance.Get<LootDataContainer>().AddLoot(LootType.Gem_1, price, new(Placement.debug));
        (RaceSave.JoinedStartTime, RaceSave.AnticipationDuration) =
            (Service<ITimeProvider>().Instant.AddHours(-20), 20);
        var gems = Gems;

        var queue = (PiggyRaceQueueScreen)Screens.Open<IPiggyRaceQueueScreen>()!;
        Assert.Equal("1500 / 3000", queue._positionLabel.Text);
        // Only a quarter of the wait is left now, yet 500 of 1000 are still charged: the price
        // belongs to the moment at which the screen was opened.
        stage.SkipHours(5);
        queue._startButton.OnClick.Invoke();
        // The second press must cost nothing more. A full price of 0 also ends the wait, without
        // gems.
        queue._startButton.OnClick.Invoke();

        Assert.Equal((gems - price, PiggyRaceState.Ready), (Gems, Race.GetState()));
    }

    /// <summary>
    /// Both climbs cross the thresholds at 30 and 60, so both pay 200 and 300 into the bank. They
    /// differ in the first and last stretch: 14 to 72 is a progress from 1.2 to 3.4, 18 to 66 one
    /// from 1.6 to 3.2.
    /// </summary>
    [Theory]
    [InlineData(14, 72, 2.9)]
    [InlineData(18, 66, 2.35)]
    public void A_marker_climbs_tier_by_tier_in_real_time(int from, int to, double seconds)
    {
        using var stage = EnterRace();
        Race.ResetAndJoin();
        var ladder = OpenLadder(Standings([from]), Standings([to]));
        var (paid, isDone) = (new List<int>(), false);
        ladder.OnBankAdded += paid.Add;
        ladder.OnRaceShownAndUpdated += () => isDone = true;

        // The time is taken from the first movement, so the opening of the screen does not count.
        stage.RunUntil(() => ladder.userPlayer.IsMoving);
        var start = Time.Real.Seconds;
        stage.RunUntil(() => isDone);

        // Each segment ends on a whole frame.
        Assert.InRange(Time.Real.Seconds - start, seconds - 0.05, seconds + 0.1);
        Assert.Equal([200, 300], paid);
        Assert.Equal(Race.GetTierProgress(to), ladder.userPlayer.TierProgress);

        var widget = Scenes.Find<PiggyRaceMenuWidget>(includeInactive: true)!;
        Assert.True(widget.IsPlayerTierUpdated(Standings([from]), Standings([to])));
        // One point more stays between the thresholds 10 and 30, so the tier is the same and the
        // widget has nothing to announce.
        Assert.False(widget.IsPlayerTierUpdated(Standings([from]), Standings([from + 1])));
    }

    [Fact]
    public void The_ladder_grows_for_the_leader_and_stacks_equal_markers()
    {
        using var stage = EnterRace();
        Race.ResetAndJoin();
        var ladder = OpenLadder(Standings([130, 15, 15, 15, 15], playerIndex: 4), null);
        stage.Step(3);

        // 130 points lie beyond the fifth threshold, 120, so the ladder has to grow to six tiers.
        Assert.Equal(6, ladder.FindAllBelow<PiggyRaceRaceTierView>().Count);
        var markers = ladder.FindAllBelow<PiggyRaceRaceUserView>();
        // The markers lie in reverse order of place, with the player's own behind all others in
        // the list although it holds place 5.
        Assert.Equal(["4", "3", "2", "1", "5"], markers.Select(marker => marker.positionLabel!.Text));
        Assert.Equal(Player, markers[^1].Data);
        var step = ladder.userSample.stackOffset.Y;
        // Places 2, 3 and 4 share 15 points and stand 0, 1 and 2 steps up. The leader is alone on
        // its tier, and the player's marker stays at 0 despite the equal score. Dividing by the
        // step keeps the check free of its size and sign.
        Assert.Equal([2, 1, 0, 0, 0], markers.Select(marker => marker.offsetContainer.Position.Y / step));
    }

    [Fact]
    public void A_marker_without_a_row_does_not_hold_up_the_ladder()
    {
        using var stage = EnterRace();
        Race.ResetAndJoin();
        var ladder = OpenLadder(Standings([0]), null);
        var isDone = false;
        ladder.OnRaceShownAndUpdated += () => isDone = true;

        ladder.playerTierOnly = true;
        // Only the player's tier is shown now, while the scores spread over several tiers. The
        // update has to report its end all the same, and waiting for that is the whole check.
        ladder.Show(Standings([5, 15, 5]), Standings([6, 25, 40]));

        stage.RunUntil(() => isDone);
    }

    /// <summary>
    /// Opens the race screen with the given standings and returns its ladder. With null for the
    /// updated ones there is nothing to climb to. A test has to attach its handlers before it runs
    /// the next frame.
    /// </summary>
    private static PiggyRaceLinesView OpenLadder(PiggyRaceFetchedData origin, PiggyRaceFetchedData? updated) =>
        ((PiggyRaceRaceScreen)Screens.Open<IPiggyRaceRaceScreen>(
            new PiggyRaceRaceScreenProperties(origin, updated, isFinished: false))!).race;
}
