/*
 * Follows attacks on the player's base from their schedule to their landing, the loss of brain
 * power, the notices, the gravestones and their expiry, also when two devices share an account.
 * Attack builds an entry with times relative to Now; a test plants it in League as scheduled or as
 * landed, then moves the clock with Stage and reads the outcome. Reschedule asks the game for a
 * new schedule and waits for it. League, BaseDefence.Save and the config tables are shared state
 * that Start prepares, so tables are changed after it and before Reschedule.
 */
using Gameplay.BaseAttackDefenceFeature.OpponentGravestones;
using Grimhold.Content;
using Grimhold.Protocol;
using static Grimhold.Tests.RaidPlay;

namespace Grimhold.Tests;

public sealed class RevengeTests : LeagueTest
{
    /// <summary>
    /// A lead below zero fails with 0, while a tie already rates 1. A lead of exactly one step, 20,
    /// still rates 1; 30 rates 2 and 50 rates 3.
    /// </summary>
    [Theory]
    [InlineData(90, 0)]
    [InlineData(100, 1)]
    [InlineData(120, 1)]
    [InlineData(130, 2)]
    [InlineData(150, 3)]
    public void An_attacker_is_rated_by_his_lead_over_the_base(int power, int rating) =>
        Assert.Equal(rating, BaseDefenceRevengeHandler.RateAttack(power, playerPower: 100, step: 20));

    [Fact]
    public void Due_attacks_rob_down_to_the_safe_cells_and_expired_ones_go()
    {
        Start(brainPower: 200);
        // Of 200 brain power, 165 is out of reach, so all the attacks together can take 35 at
        // most.
        SetValue(BaseDefence.BaseStation, BaseDefence.SafeCells, 165);
        League.AddRevenge(Attack("expired", rating: 1, minutes: -800));
        foreach (var (name, rating) in new[] { ("expired", 0), ("a", 2), ("a", 3), ("b", 0), ("c", 3), ("d", 1) })
            League.ScheduleRevenge(Attack(name, rating, minutes: -1));
        League.ScheduleRevenge(Attack("later", rating: 3, minutes: 5));

        Stage.Run(5.1);

        // The numbers fit 5, 10 and 15 percent of what is left for ratings 1, 2 and 3. The first
        // "a" takes 20 of 200 and the second is dropped as a repeat; "c" would take 27 of 180 but
        // loses the player just 15, down to 165; "d" claims 8 and costs nothing. Failed attacks
        // carry a negative amount, -10 at 200 and -9 at 180. The new "expired" is accepted because
        // the old one of that name has gone.
        Assert.Equal(
            [("expired", -10, 0), ("a", 20, 20), ("b", -9, 0), ("c", 27, 15), ("d", 8, 0)],
            League.UsersToRevenge.Select(
                attack => (attack.BaseUserData.UserBase.PlayerBaseName, attack.Stolen, attack.Loss)));
        Assert.Equal(165, BrainPower);
    }

    /// <summary>
    /// Rating 1: 200 + 15 - 10 + 30 = 235. Rating 0: the claimed gravestone adds 10, so 200 + 15 +
    /// 10 + 30 = 255. The second round may add its raid of 30 and nothing else.
    /// </summary>
    [Theory]
    [InlineData(1, 235)]
    [InlineData(0, 255)]
    public void An_attack_counts_once_and_each_raid_in_full_if_the_game_is_open_on_two_devices(int rating, int brainPower)
    {
        Start(brainPower: 200, atHome: true);
        League.ScheduleRevenge(Attack("Foe", rating, minutes: 5));

        // The other device stays at this moment until its window is used again.
        DataContainer[] records =
            [BaseDefence.Save, League, DataManager.Instance.Get<GraveStoneSaveDataContainer>()];
        // Taken before the score and the attack, so the copies still hold the attack as planned
        // and it lands a second time once they are restored.
        var olderCopy = records.Select(record => Json.Write(record)).ToList();

        BaseDefence.Save.AddScore(15);
        Stage.Suspend(TimeSpan.FromHours(1));
        LandAndClaim();
        Assert.Equal(brainPower, BrainPower);

        foreach (var (record, document) in records.Zip(olderCopy)) Json.Fill(record, document, JsonLists.Replace);
        LandAndClaim();
        Assert.Equal(brainPower + 30, BrainPower);

        void LandAndClaim()
        {
            Stage.Run(0.5);
            if (rating == 0) Scenes.FindAll<OpponentGravestoneView>()[^1].OnPointerClick(default);

            // A raid is won before the next sync.
            BaseDefence.Save.AddScore(30);
            Sync();
        }
    }

    [Fact]
    public void A_raid_of_which_a_game_left_open_hears_first_is_told_to_the_save_that_is_kept()
    {
        Start(brainPower: 200, arrange: _ => TestGame.Setting<CustomKillSwitches>().LoginActive = true);
        Stage.SignInAtLevel(3);
        AccountDevices.SaveElsewhere();
        // Puts a rival with a base on the server and one attack by him on every other base, which
        // includes the player's.
        LocalServer.Current.Server.Transact(call =>
        {
            call.Db.Execute($"INSERT INTO accounts VALUES ('foe', {call.Now})");
            call.Db.Execute($"INSERT INTO bases VALUES ('foe', 'foe', 100, 'Foe', 1, 100, 0, '', '')");
            return call.Db.Execute(
                $"INSERT INTO attacks SELECT account, 'raid', 'foe', {call.Now}, 0, 0 FROM bases WHERE account <> 'foe'");
        });

        // The league answers while the cloud does not.
        Stage.ExpectError("Failed to write");
        // Answering null leaves a call to the server, so just the storage writes fail.
        Rig = call => call.Method == Endpoints.WriteStorageObjects.Method ? new WebAnswer(503, "{}") : null;
        Sync();
        Stage.Run(1);
        Assert.NotEmpty(League.UsersToRevenge);

        Rig = null;
        // Not awaited, because the save cannot finish before the conflict prompt is answered.
        DataManager.Instance.SaveToCloudAsync().Forget();
        Stage.PressWhenShown("Keep Cloud");
        Stage.RunThroughReload();
        // The cloud's save never received the raid, since the write failed. The league therefore
        // has to tell it again after the reload, although this device had already heard of it.
        Stage.RunUntil(() => League.UsersToRevenge.Any(raid => raid.BaseUserData.UserId == "foe"));
    }

    [Fact]
    public void Attacks_on_a_game_that_was_left_open_take_nothing_if_the_player_keeps_what_he_has_played_elsewhere()
    {
        Start(brainPower: 200, arrange: _ => TestGame.Setting<CustomKillSwitches>().LoginActive = true);
        Stage.SignInAtLevel(3);
        Scenes.Find<CanvasSettings>()!.Require<UIMenu>().Close();
        Sync();
        Stage.Await(DataManager.Instance.SaveToCloudAsync());
        League.ScheduleRevenge(Attack("Foe", rating: 1, minutes: 5));
        AccountDevices.SaveElsewhere();

        // Back at this device, he opens the league's table at once.
        Stage.Suspend(TimeSpan.FromHours(1));
        Stage.Run(0.5);
        // Rating 1 takes 5 percent of 200. This device stands at 190 until the cloud's save
        // replaces its own; the last sync then shows whether that loss reached the league all the
        // same.
        Assert.Equal(190, BrainPower);
        BeginSync().Forget();
        Stage.ReadConflict();
        Stage.PressWhenShown("Keep Cloud");
        Stage.RunThroughReload();
        Sync();
        Assert.Equal(200, BrainPower);
    }

    /// <summary>
    /// An attack stays listed for 720 minutes, so 60 is inside and 800 outside. The call for
    /// revenge appears just while it is listed. A real loss is told even after that, but a failed
    /// or fruitless attack is not, hence the null cases. Safe cells of 200 cover the whole stock.
    /// </summary>
    [Theory]
    [InlineData(1, 60, 0, "Foe took 10 brain power. Take revenge!")]
    [InlineData(1, 800, 0, "Foe took 10 brain power.")]
    [InlineData(1, 60, 200, "Foe broke in but got nothing. Take revenge!")]
    [InlineData(1, 800, 200, null)]
    [InlineData(0, 60, 0, "Foe failed at your defences and left a gravestone.")]
    [InlineData(0, 800, 0, null)]
    public void The_notice_of_an_attack_says_what_the_list_says(int rating, int minutesAgo, int safe, string? text)
    {
        Start(brainPower: 200);
        League.ScheduleRevenge(Attack("Foe", rating, minutes: 5));
        Bus.Fire<BaseSignals.BaseUsersToRevengeUpdatedSignal>();
        SetValue(BaseDefence.BaseStation, BaseDefence.SafeCells, safe);
        // Clears what the start has shown, so that the notices read below come from the return to
        // the game.
        Notices.DismissAll();

        // The attack is due in 5 minutes, so it has landed exactly minutesAgo before the player is
        // back.
        Stage.Suspend(TimeSpan.FromMinutes(5 + minutesAgo));
        Stage.Run(0.5);

        var banner = Scenes.Find<NoticeBanner>()!;
        var ofAttacks = Notices.Shown.Select(notice => notice.Body).Where(body => body.StartsWith("Foe"));
        Assert.Equal(text is null ? [] : [text], ofAttacks);
        Assert.Equal(minutesAgo < 720, League.UsersToRevenge.Count == 1);
        Assert.Equal(200 - (rating > 0 && safe == 0 ? 10 : 0), BrainPower);
    }

    [Fact]
    public void A_schedule_spaces_its_attacks_and_its_reminders_replace_those_of_the_last()
    {
        Start(brainPower: 200);
        var reminders = Notices.Planned.Count;
        // A chance of 1 fills every slot, which makes the count of attacks certain.
        Tables.RevengeConfigs =
            [new() { MaxRating = 999, AttackChance = 1, Weights = [1], Powers = [50], RandomPower = 1 }];
        Reschedule();

        var times = League.UsersToRevengeSchedule.Select(attack => attack.StartAttackTime).ToList();
        Assert.Equal(10, times.Count);
        // The small negative bound allows for the time that passes between planning and reading
        // Now.
        Assert.InRange((times[0] - Now).TotalMinutes, -0.1, 19);
        Assert.All(times.Zip(times.Skip(1)), pair => Assert.InRange((pair.Second - pair.First).TotalMinutes, 20, 39));
        // The first attack may be due at once, and one that is no longer ahead gets no reminder.
        Assert.Equal(reminders + times.Count(time => time > Now), Notices.Planned.Count);

        // Without weights no attack can be picked. The count of reminders must then fall back to
        // what it was before, which shows that the earlier ones were withdrawn.
        Tables.RevengeConfigs[0].Weights = [];
        League.ClearRevengeSchedule();
        Reschedule();
        Assert.Equal((0, reminders), (League.UsersToRevengeSchedule.Count, Notices.Planned.Count));
    }

    /// <summary>
    /// One reminder belongs to the planned attack and one to the refresh in an hour. The third
    /// start has to find both again, so the switched-off start in between must leave the saved
    /// plans alone.
    /// </summary>
    [Fact]
    public void A_base_that_is_switched_off_reminds_nobody_until_it_is_back()
    {
        Start(brainPower: 200);
        League.ScheduleRevenge(Attack("planned", rating: 1, 600));
        League.NextRefreshTimeToAttack = Now.AddHours(1);
        Assert.Equal(2, RemindersAtNextStart(isOn: true));
        Assert.Equal(0, RemindersAtNextStart(isOn: false));
        Assert.Equal(2, RemindersAtNextStart(isOn: true));

        int RemindersAtNextStart(bool isOn)
        {
            Stage.CloseWindow();
            Start(brainPower: 200, arrange: _ => TestGame.Setting<BaseDefenceConfig>().IsEnabled = isOn);
            return Notices.Planned.Count;
        }
    }

    [Fact]
    public void Attacks_that_were_planned_or_landed_under_a_wrong_date_give_way_to_new_ones()
    {
        const int year = 365 * 24 * 60;
        Start(brainPower: 200);
        Tables.RevengeConfigs =
            [new() { MaxRating = 999, AttackChance = 1, Weights = [1], Powers = [50], RandomPower = 1 }];
        // If this date were believed, the next attack would be counted from a year ahead; the new
        // schedule has to begin within 40 minutes of the present instead.
        League.LastAttackedTime = Now.AddMinutes(year);
        League.AddRevenge(Attack("landed", rating: 0, year));
        League.ScheduleRevenge(Attack("planned", rating: 1, year + 30));
        Reschedule();

        Assert.Empty(League.UsersToRevenge);
        Assert.InRange((League.UsersToRevengeSchedule[0].StartAttackTime - Now).TotalMinutes, 0, 40);
    }

    /// <summary>
    /// Six days is far beyond the 12 hours an attack stays listed, yet the loss of 10 still counts.
    /// A year is taken for a wrong clock and costs nothing. The schedule is emptied either way.
    /// </summary>
    [Theory]
    [InlineData(6 * 24, 190)]
    [InlineData(365 * 24, 200)]
    public void Attacks_that_only_a_wrong_date_makes_due_take_nothing(int hoursLate, int brainPower)
    {
        Start(brainPower: 200);
        League.ScheduleRevenge(Attack("Foe", rating: 1, minutes: 5));
        Bus.Fire<BaseSignals.BaseUsersToRevengeUpdatedSignal>();

        Stage.Suspend(TimeSpan.FromHours(hoursLate));
        Stage.Run(0.5);

        Assert.Equal(brainPower, BrainPower);
        Assert.Equal(brainPower < 200, Notices.Shown.Any(notice => notice.Body.StartsWith("Foe")));
        Assert.Empty(League.UsersToRevengeSchedule);
    }

    [Fact]
    public void A_schedule_that_stays_empty_is_not_asked_for_again_at_every_check()
    {
        Start(brainPower: 200);
        // With a chance of 0 the answer is an empty schedule, which must not read as one that has
        // yet to be fetched.
        Tables.RevengeConfigs = [new() { MaxRating = 999, AttackChance = 0, Weights = [1], Powers = [50] }];
        Stage.Run(21);
        Assert.Single(Sent(Endpoints.DefenseLeagueOpponentsGet));
    }

    [Fact]
    public void A_base_too_weak_for_its_band_is_overrun_by_its_bots_and_told_so_once_a_day()
    {
        Start(brainPower: 200);
        BaseDefence.Config.AllowReplacingUsersWithBots = true;
        Tables.MatchmakingReplace = [new() { ScoreMax = 999, PowerMin = 100, PowerMax = 200 }];
        Tables.RevengeConfigs =
            [new() { MaxRating = 999, AttackChance = 1, Weights = [1], Powers = [0], RandomPower = 1 }];
        // The band includes both its ends: 100 and 200 qualify and 210 does not, which leaves two
        // attackers.
        Assets.Get<BaseBotLayouts>().botLayouts = [BaseOf("a", 100), BaseOf("b", 200), BaseOf("too strong", 210)];
        Reschedule();
        Assert.Equal([3, 3], League.UsersToRevengeSchedule.Select(attack => attack.InvasionRating));

        // Twenty minutes in hours; the 60.0 matters, as a division of whole numbers would give 0.
        Stage.SkipHours(20 / 60.0);
        Reschedule();
        Assert.Equal(["a", "b"], League.UsersToRevenge.Select(attack => attack.BaseUserData.Identity).Order());

        GoHome();
        Stage.Run(0.5);
        Stage.Press(Scenes.Find<BaseImproveScreen>()!.ButtonNamed("Continue"));
        Stage.RunUntil(
            () => Scenes.Find<BaseDefenceGridEditPanel>() is not null && Scenes.Find<BaseImproveScreen>() is null);

        // This second homecoming falls on the same day, so the advice must stay away.
        GoHome();
        Assert.Null(Scenes.Find<BaseImproveScreen>());
    }

    [Fact]
    public void Only_a_failed_attack_leaves_a_stone_and_a_claimed_one_stays_away_after_a_restart()
    {
        Start(brainPower: 0);
        League.AddRevenge(Attack("winner", rating: 1, minutes: -1));
        League.AddRevenge(Attack("loser", rating: 0, minutes: -1));
        // Starts in 10 minutes, so it has no stone at first. The skip of 0.2 hours, 12 minutes,
        // brings it out after the restart, which proves that stones still appear while the claimed
        // one does not.
        League.AddRevenge(Attack("early", rating: 0, minutes: 10));
        GoHome();
        Assert.Single(Scenes.FindAll<OpponentGravestoneView>()).OnPointerClick(default);

        Stage.CloseWindow();
        Start(brainPower: 0, atHome: true);
        Assert.Empty(Scenes.FindAll<OpponentGravestoneView>());
        Stage.SkipHours(0.2);
        Assert.Single(Scenes.FindAll<OpponentGravestoneView>());
    }

    [Fact]
    public void When_the_last_revenge_runs_out_its_list_says_that_all_is_quiet_and_the_dot_goes_out()
    {
        Start(brainPower: 0);
        // Started 719 minutes ago and lasting 720, it has one minute left; the skip of 1/30 hour
        // is two.
        var attack = Attack("late", rating: 1, minutes: -719);
        League.AddRevenge(attack);
        var screen = (BaseAttackScreen)TestGame.Service<UIManager>().Open<IBaseAttackScreen>()!;
        screen.ShowDefence();
        Stage.Run(1);
        var dot = screen._defenceButton.FindBelow<BaseDefenceNotification>()!._view;
        Assert.Equal((1, false, true), (ShownRows(), screen._defence._emptyView.IsActive, dot.IsActive));

        Stage.SkipHours(1 / 30.0);
        Assert.Equal((0, true, false), (ShownRows(), screen._defence._emptyView.IsActive, dot.IsActive));

        // Counts active rows, because a row may remain in Items while hidden.
        int ShownRows() => screen._defence.Items.Count(row => row.Object.IsActive);
    }

    [Fact]
    public void The_warning_leads_to_the_attackers_and_the_next_opening_to_the_opponents_again()
    {
        Start(brainPower: 0);
        var frame = TestGame.Service<UIManager>();
        ((BaseDefenceWarningScreen)frame.Open<IBaseDefenceWarningScreen>()!).Continue();
        Stage.Run(0.5);
        var screen = Scenes.Find<BaseAttackScreen>()!;
        // The button of the tab on show cannot be pressed, so its state tells which tab is chosen.
        Assert.Equal((true, false), (screen._defence.Object.IsActive, screen._defenceButton.Interactable));
        Assert.False(frame.IsOpen<IBaseDefenceWarningScreen>());

        frame.Close<IBaseAttackScreen>();
        Stage.Run(0.5);
        frame.Open<IBaseAttackScreen>();
        Assert.True(screen._attack.Object.IsActive);
    }

    /// <summary>
    /// Negative minutes place the start in the past. An attack lasts 720 minutes, so one from -800
    /// ended 80 minutes ago.
    /// </summary>
    private static BaseDefenceData Attack(string name, int rating, int minutes) => new()
    {
        BaseUserData = Bot(0, name),
        InvasionRating = rating,
        StartAttackTime = Now.AddMinutes(minutes),
        EndAttackTime = Now.AddMinutes(minutes + 720),
    };

    private void Reschedule()
    {
        // What has changed already is told within the call, and the new schedule after it.
        Bus.Fire<BaseSignals.BaseUsersToRevengeRequestSignal>();
        // Asked for after Fire on purpose: a wait begun earlier would end with the update raised
        // inside the call, and the caller would read the old schedule.
        Stage.Await(Bus.Next<BaseSignals.BaseUsersToRevengeUpdatedSignal>(CancellationToken.None));
    }
}
