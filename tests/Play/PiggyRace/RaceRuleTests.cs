/*
 * Checks the rules of the piggy race: its states, hours, points, bots and prizes. A test opens a
 * stage, in all but one case through EnterRace, moves the stage's clock with SkipHours and then
 * reads Race and RaceSave. Race.ResetAndJoin starts a race of 10 hours, Race.Finish settles it,
 * and a wait of 20 hours, counted from the race's end, leads back to Ready. Race and RaceSave are
 * reached statically and not through the stage variable, so the stage has to be opened before
 * either is touched.
 */
using Meta.Leagues.Configuration;
using Meta.PiggyRace;
using static Grimhold.Meta.PiggyRaceState;
using static Grimhold.Tests.CasualPlay;
using static Grimhold.Tests.RaceField;

namespace Grimhold.Tests;

public sealed class RaceRuleTests
{
    [Fact]
    public void The_state_follows_the_clock_and_the_reminder_follows_the_state()
    {
        using var stage = EnterRace();
        Assert.Equal((Ready, "32"), (Race.GetState(), RaceSave.MainRewardId));

        Race.ResetAndJoin();
        Assert.Equal(10, HoursToReminder(), 0.01);
        // 9.9 hours leave the race just short of its 10, and the next 0.2 carry it to 10.1, so the
        // pair brackets the end.
        stage.SkipHours(9.9);
        Assert.Equal(Joined, Race.GetState());
        stage.SkipHours(0.2);
        Assert.Equal(Finished, Race.GetState());

        Race.Finish().Forget();
        Race.UpdateState();
        Assert.Equal(Anticipation, Race.GetState());
        // The race ended at hour 10 and it is now hour 10.1. The wait of 20 hours runs from the
        // end and not from the claim, which leaves 19.9.
        Assert.Equal(19.9, HoursToReminder(), 0.01);

        stage.SkipHours(20);
        Assert.Equal(Ready, Race.GetState());

        Setting<PiggyRaceConfig>().LevelRequired = 2;
        Assert.Equal(Unavailable, Race.GetState());

        // Assert.Single also demands that exactly one notice is planned, so an old reminder that
        // stayed beside the new one would fail here.
        double HoursToReminder() => (Assert.Single(Notices.Planned).Due - stage.Clock.UtcNow).TotalHours;
    }

    [Fact]
    public void A_level_reset_pays_a_race_that_is_over_and_drops_one_that_runs()
    {
        using var stage = EnterRace(arrange: LeaguePlay.SwitchLeaguesOn, save: LeaguePlay.SkipIntroduction);
        // First place is worth 30 stars, which is where the 30 in the second case below comes
        // from.
        Setting<LeagueConfiguration>().GetDeserialized().LeagueStarConfig =
            new() { PiggyRankMilestones = [1], PiggyRankRewards = [30] };
        var gems = Gems;
        // After 1 hour the race still runs: no gems, the hat stays "32" and no stars come. After
        // 11 hours it is over: it pays, the next hat is "30" and 30 stars arrive. The unpaid case
        // has to come first, because both compare with the gems counted before the loop.
        foreach (var (hours, isPaid, nextHat, stars) in new[] { (1, false, "32", 0), (11, true, "30", 30) })
        {
            Race.ResetAndJoin();
            RaceSave.PlayerScore = 1000;
            stage.SkipHours(hours);

            SettingsController.PerformLevelReset();
            stage.RunUntilPlayable();

            Assert.Equal((Anticipation, isPaid), (Race.GetState(), Gems > gems));
            Assert.Equal((nextHat, stars), (RaceSave.MainRewardId, LeaguePlay.Leagues.CurrentRating));
        }
    }

    [Fact]
    public void A_hat_that_a_league_gives_meanwhile_is_replaced_as_the_main_prize_of_the_race()
    {
        using var stage = EnterRace();
        Race.ResetAndJoin();
        // The list starts with the prize before any gift and gains one entry after each, so three
        // hats give four entries. Each entry shows that the main prize moved on as soon as the hat
        // was owned, with no race restarted in between.
        var prizes = new List<string> { RaceSave.MainRewardId };
        foreach (var hat in PiggyRaceManager.HatRewardIds)
        {
            Service<RewardManager>().SaveRewardSilently(new HatReward(hat), new(Placement.league_rank_up));
            prizes.Add(RaceSave.MainRewardId);
        }

        Assert.Equal(["32", "30", "31", ""], prizes);
    }

    /// <summary>
    /// Counted from the join, the steps lead to hours 1, -1, 9.9 and 10.1. At -1 the start lies in
    /// the future and the race still counts as joined. If that moment became the new start for
    /// good, the end would move to hour 9 and the third case would fail.
    /// </summary>
    [Fact]
    public void A_race_lasts_its_hours_when_the_clocks_go_back_and_none_less_when_they_are_set_back()
    {
        using var stage = EnterRace(arrange: stage =>
            (stage.Clock.Zone, stage.Clock.UtcNow) = (Zones.WithSummerTime, DateTimeOffset.Parse("2025-10-26 00:30Z")));
        Race.ResetAndJoin();

        foreach (var (hours, state) in new[] { (1, Joined), (-2, Joined), (10.9, Joined), (0.2, Finished) })
        {
            stage.SkipHours(hours);
            Assert.Equal(state, Race.GetState());
        }
    }

    [Fact]
    public void The_widget_counts_anew_when_the_date_is_put_right_in_the_middle_of_a_race()
    {
        using var stage = EnterRace();
        // Joining a year ahead makes the stored start lie in the future once the date is put
        // right.
        stage.SkipHours(365 * 24);
        Race.ResetAndJoin();
        stage.RunUntil(() => Shown().StartsWith("09:59"));

        // The start is now a year away. The widget must neither show a year and ten hours nor stay
        // near 09:59, but begin again with the full ten hours.
        stage.SkipHours(-365 * 24);
        stage.Step(2);
        Assert.Equal("10:00:00", Shown());

        // The widget's state may not exist yet while RunUntil polls, so a missing label reads as
        // empty text and the polling goes on.
        static string Shown() => Scenes.Find<RaceRunningState>()?._timer._timerLabel.Text ?? "";
    }

    [Fact]
    public void A_race_that_was_joined_a_year_ahead_begins_now_and_one_that_was_claimed_has_ended_now()
    {
        using var stage = EnterRace();
        stage.SkipHours(365 * 24);
        Race.ResetAndJoin();
        stage.SkipHours(-365 * 24);
        // A start in the future counts as now, so the end is 10 hours away and not a year and 10
        // hours.
        Assert.Equal((Joined, 10), (Race.GetState(), HoursTo(Race.GetJoinedEndTime())));

        stage.SkipHours(365 * 24);
        Race.ResetAndJoin();
        Race.Finish().Forget();
        stage.SkipHours(-365 * 24);
        // The same holds for the wait: a race claimed a year ahead is taken to have ended now,
        // which leaves the full 20 hours.
        Assert.Equal((Anticipation, 20), (Race.GetState(), HoursTo(Race.GetNextStartTime())));

        // Rounding to whole hours hides the small stretch of time that the steps themselves may
        // take.
        double HoursTo(DateTimeOffset moment) => Math.Round((moment - stage.Clock.UtcNow).TotalHours);
    }

    [Fact]
    public void A_start_a_year_ahead_brings_no_bot_to_its_goal_before_the_time()
    {
        using var stage = EnterRace();
        Race.ResetAndJoin();
        var before = Scores();

        stage.SkipHours(365 * 24);
        // Shows that the bots do move with the clock. Without this the last comparison would also
        // pass for bots that stand still.
        Assert.NotEqual(before, Scores());
        stage.SkipHours(-365 * 24);

        // Looking at the standings a year ahead must leave no trace: once the clock is back, the
        // scores are those of the start.
        Assert.Equal(before, Scores());

        // The spread copies the numbers at once, so a later change to the runners cannot alter a
        // list that was taken before.
        static IEnumerable<int> Scores() => [.. Fetch().playerPositions.Select(runner => runner.promotionScoreValue)];
    }

    [Fact]
    public void The_funnel_follows_a_race_from_its_button_to_the_queue()
    {
        // The 9 quests are left over from before the race. The funnel below reports 0, so joining
        // has to clear the count.
        using var stage = EnterRace(level: 3, save: _ => RaceSave.TrackingQuestsCompleted = 9);
        stage.RunUntilOpen<PiggyRaceIntroScreen>().UI_Close();
        // 60 points and the 2 that an opened room brings make the 62 in the steps below.
        RaceSave.PlayerScore = 60;
        WorldPlay.AllRooms.First(room => !room.IsOpen).OpenRoom();
        stage.SkipHours(11);
        Race.Finish().Forget();
        Service<SignalBus>().Fire<PiggyRaceSignals.PiggyRaceOpenWidgetRequestSignal>();

        // The names passed to FunnelSteps select the values printed after each step: 0 quests, 62
        // points and place 1.
        Assert.Equal(
            ["0 Impression", "1 Start", "2 Progression 0 62 1", "3 Finish 0 62 1", "4 Screen_Shown"],
            FunnelSteps(
                "LiveOps_Event", "n_quests_completed", "room_challenge_score", "position",
                "final_room_challenge_score", "final_position"));
    }

    [Fact]
    public void The_minimum_date_and_a_start_survive_the_save()
    {
        using var stage = Stage.Start();
        // The default is the smallest date there is, where a shift by a time zone would leave the
        // valid range. The other is a leap day with an offset. DateTimeOffset compares moments, so
        // the test holds the instant and not the offset.
        foreach (var time in (DateTimeOffset[])[default, new(2028, 2, 29, 23, 30, 0, TimeSpan.FromHours(2))])
        {
            var text = Json.Write(new PiggyRaceDataContainer { JoinedStartTime = time });
            Assert.Equal(time, Json.Read<PiggyRaceDataContainer>(text)!.JoinedStartTime);
        }
    }

    [Fact]
    public void Tiers_go_on_without_end_and_each_place_is_paid_by_its_row()
    {
        using var stage = EnterRace();

        int[] scores = [0, 10, 25, 60, 95];
        // The whole part counts the tiers passed and the rest is the share of the next one. The
        // thresholds are 10, 30, 60 and 90, so 25 gives 1 + 15/20 = 1.75. Beyond the fourth the
        // steps stay 30 wide: 95 gives 4 + 5/30 = 4.167.
        Assert.Equal([0, 1, 1.75, 3, 4.167], scores.Select(score => Math.Round(Race.GetTierProgress(score), 3)));
        Assert.Equal((90, 300), (Race.GetTierThreshold(4), Race.GetTierUpReward(7)));

        // Eleven runners without points keep the order of the array, so index 4 becomes place 5.
        // From a bank of 1000 the first place gets 12.5 percent, the next two 62 each, places 4 to
        // 10 one percent each, and place 11 nothing.
        var table = Race.CreateLeaderboardData(Standings(new int[11], playerIndex: 4, bank: 1000))!;
        Assert.Equal([125, 62, 62, 10, 10, 10, 10, 10, 10, 10, 0], table.Select(row => row.rewardValue));
        Assert.Equal(5, Race.PlayerPosition);
        Assert.Equal(1, Assert.Single(table, row => row.isContainMainPrize).position);
    }

    [Fact]
    public void Bots_never_lose_points_and_every_completed_tier_fills_the_bank()
    {
        using var stage = EnterRace();
        var backend = Service<PiggyRaceFakeBackend>();
        Assert.Equal([0.607, 1, 0.607], backend.expectedBotsProgressAtFinish.Take(3).Select(p => Math.Round(p, 3)));
        // A progress of 0 still gives 1 point, and 3.7 gives no more than 1.5 does.
        Assert.Equal([1, 10, 30, 30], new[] { 0, 0.5f, 1.5f, 3.7f }.Select(backend.GetScoreByTierProgress));

        Race.ResetAndJoin();
        var earlier = Fetch();
        // The loop runs one hour past the end at hour 10, so the standings after the finish are
        // covered too.
        for (var hour = 1; hour <= 11; hour++)
        {
            stage.SkipHours(1);
            var now = Fetch();
            // Runners are matched by profile and not by index, because the order changes with the
            // scores.
            Assert.All(now.playerPositions, runner =>
                Assert.True(runner.promotionScoreValue >= earlier.GetPlayer(runner.profileData)!.promotionScoreValue));
            earlier = now;
        }

        // Level with the best bot, the player leads; and runners that the race began without start from nothing.
        RaceSave.PlayerScore = earlier.playerPositions[0].promotionScoreValue;
        Assert.Same(Player, Fetch().playerPositions[0].profileData);
        Setting<PiggyRaceConfig>().ParticipantsAmount = 200;

        var final = Fetch();
        Assert.Equal(200, final.playerPositions.Length);
        // Guards the sum below, which would also hold if nobody had scored.
        Assert.NotEqual(0, final.totalBank);
        var scores = final.playerPositions.Select(runner => runner.promotionScoreValue);
        // The first tier, at 10 points, pays 100 and the second, at 30, another 200. The formula
        // stops there, so it fits only while no runner reaches 60, where a third tier begins.
        Assert.Equal(scores.Sum(score => score >= 30 ? 300 : score >= 10 ? 100 : 0), final.totalBank);
    }

    [Fact]
    public void The_list_of_bots_begins_again_at_its_end_and_the_player_is_not_on_it()
    {
        using var stage = EnterRace();
        var runners = Service<IPiggyRaceProfiles>();

        // An index past the end wraps round: the amount of profiles plus 5 is the profile at 5.
        Assert.Equal(5, runners.GetProfileIndex(runners.GetProfile(runners.ProfilesAmount + 5)));
        Assert.Equal(-1, runners.GetProfileIndex(Player));

        var range = Service<IPiggyRaceBotsListHelper>();
        // StartEvent can leave the index at 0, so it is repeated until it does not. Only then does
        // the 0 after EndEvent prove a reset.
        stage.RunUntil(() =>
        {
            range.StartEvent();
            return range.StartingIndex > 0;
        });
        range.EndEvent();
        Assert.Equal(0, range.StartingIndex);
    }

    [Fact]
    public void A_level_bonus_goes_once_to_a_fifth_of_the_bots()
    {
        using var stage = EnterRace(config => config.ParticipantsAmount = 20);
        Service<BotOpponentScoreBonusHandler>().AssignBonusToBotScores();
        // ToList takes a copy. The buffer itself would be compared with itself after the second
        // call.
        var given = RaceSave.OpponentsProgressBuffer.Values.ToList();
        Service<BotOpponentScoreBonusHandler>().AssignBonusToBotScores();

        // A fifth of 20 participants is 4, and the second call neither picks others nor adds to
        // these.
        Assert.Equal(4, given.Count(score => score > 0));
        Assert.Equal(given, RaceSave.OpponentsProgressBuffer.Values);
    }

    [Fact]
    public void Without_bots_to_run_there_is_no_race()
    {
        using var stage = EnterRace(config => config.GetDeserialized().BotBehaviours = []);
        Assert.Equal(Unavailable, Race.GetState());
    }

    [Fact]
    public void Rooms_quests_and_the_exit_score_once()
    {
        using var stage = EnterRace(level: 3);
        // The list is taken before any room opens, so its second entry is still a closed room
        // after the first has been opened.
        var closed = Array.FindAll(WorldPlay.AllRooms, room => !room.IsOpen);
        closed[0].OpenRoom();
        // A room that opens before the player has joined brings no points.
        Assert.Equal(0, RaceSave.PlayerScore);

        Race.ResetAndJoin();
        closed[1].OpenRoom();
        Assert.Equal((2, 1), (RaceSave.PlayerScore, RaceSave.TrackingRoomsOpened));

        var scoring = WorldPlay.Current.Require<PiggyRaceLevelScoreController>();
        stage.Step(3);
        scoring._quests[^1].OnComplete();
        stage.Step(3);
        Assert.Equal(32, RaceSave.PlayerScore);

        // The restarted world meets a room and a quest that are already done. They must not score
        // again, so the 32 points, 2 for the room and 30 for the quest, stay.
        stage.RestartWorld();
        stage.Step(3);
        Assert.Equal(32, RaceSave.PlayerScore);

        WorldPlay.Current.FindBelow<ExitPad>(includeInactive: true)!.onReached.Invoke();
        // Leaving through the exit adds 400 points to the 32.
        Assert.Equal((432, 1), (RaceSave.PlayerScore, RaceSave.TrackingWorldsCompleted));
    }

    [Theory]
    [InlineData(true, Anticipation)]
    [InlineData(false, Ready)]
    public void A_level_reset_forfeits_a_joined_race_but_does_not_put_off_the_first(bool joins, PiggyRaceState state)
    {
        using var stage = EnterRace();
        if (joins) Race.ResetAndJoin();

        // ResetLevel only asks, and the question mentions the race when one would be lost.
        // PerformLevelReset then does the reset without an answer to the popup.
        SettingsController.instance.ResetLevel();
        var question = Scenes.Find<ActionPopup>()!.bodyText.Text;
        Assert.Equal(joins, question.Contains(LocaHelper.GetText("level_restart_race")));
        SettingsController.PerformLevelReset();

        Assert.Equal((state, false), (Race.GetState(), RaceSave.PendingReward));
    }

    [Fact]
    public void A_level_reset_neither_prolongs_the_wait_for_the_next_race_nor_undoes_its_end()
    {
        using var stage = EnterRace();
        Race.ResetAndJoin();
        stage.SkipHours(11);
        Race.Finish().Forget();
        stage.SkipHours(18);
        // It is hour 29 and the next race starts at hour 30. A wait that the reset began anew
        // would end at hour 49.
        var nextStart = Race.GetNextStartTime();

        SettingsController.PerformLevelReset();
        stage.RunUntilPlayable();
        Assert.Equal(nextStart, Race.GetNextStartTime());

        // Ends the wait by hand. A reset must not put the player back into it.
        Race.SetReady();
        SettingsController.PerformLevelReset();
        Assert.Equal(Ready, Race.GetState());
    }
}
