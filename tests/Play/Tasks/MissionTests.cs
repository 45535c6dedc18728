/*
 * Plays daily and weekly missions, their milestones, the endless achievements and the reminder of
 * side missions. Tests send game events, collect through Tasks and read states and points from the
 * live mission objects. Points and milestones move when a mission is collected, not when it is
 * completed. Days and weeks end at local midnight, and the progress lives in a save that tests
 * reach by restarting the scene or by starting again on the same folder.
 */
using Gameplay.Core.Data.MissionsAndAchievements;
using Meta.PiggyRace;
using static Grimhold.Meta.MissionData.State;
using static Grimhold.Tests.TaskPlay;
using Milestone = Grimhold.Meta.MissionRewardData.State;

namespace Grimhold.Tests;

public sealed class MissionTests
{
    [Fact]
    public void Collected_missions_fill_the_bar_climb_the_pass_and_count_for_the_race()
    {
        using var stage = Start();
        // Not complete yet, so this call must do nothing; otherwise the mission could not be found
        // Completed below.
        Tasks.CollectMission(Daily[0]);
        // 250 kills go to all the daily missions at once, and each value stops at its target of
        // 100.
        Send(GameEvent.EnemyKill, 250);
        Assert.All(Daily, it => Assert.Equal((Completed, 100), (it.currentState, it.currentAdvancementValue)));

        // The second call pays nothing, so the points rise by 10 per mission and the milestone at
        // 25 opens with the third.
        var seen = Daily.ConvertAll(mission =>
        {
            Tasks.CollectMission(mission);
            Tasks.CollectMission(mission);
            return (Tasks.dailyMissionCurrentAdvancement, Tasks.dailyMission.reward_25!.currentState);
        });

        Assert.Equal([(10, Milestone.Locked), (20, Milestone.Locked), (30, Milestone.Collectable)], seen);
        Assert.Equal((0, 4), (Tasks.weeklyMissionCurrentAdvancement, Pass.GetCurrentLevel()));
        Assert.Equal("2 3 4", ReportedLevels);
        Assert.Equal(3, DataManager.Instance.Get<PiggyRaceDataContainer>().TrackingQuestsCompleted);
    }

    /// <summary>
    /// The weekly mission is worth 75 points: 139 + 75 = 214 falls one short of the third milestone
    /// and 140 + 75 = 215 reaches it. Loading the saved points opens no milestone by itself.
    /// </summary>
    [Theory]
    [InlineData(139, 2)]
    [InlineData(140, 3)]
    public void The_third_weekly_milestone_opens_at_215_points_and_only_at_a_collection(int earlier, int opened)
    {
        using var stage = Start();
        DataManager.Instance.Get<MissionsAchievementsDataContainer>().WeeklyAdvancement = earlier;
        stage.RestartWorld();
        Assert.False(Tasks.HasMissionsOrRewardsReadyToBeCollected(true, true));

        Send(GameEvent.WeaponShot, 100_000);
        Tasks.CollectMission(Tasks.weeklyMission.missionDataList[0]);

        Assert.Equal(opened, Tasks.weeklyMission.validRewardList.Count(it => it.currentState == Milestone.Collectable));
        Assert.False(Tasks.HasMissionsOrRewardsReadyToBeCollected(checkDaily: true, checkWeekly: false));
    }

    [Fact]
    public void A_restart_of_the_scene_counts_nothing_twice()
    {
        using var stage = Start();
        Send(GameEvent.EnemyKill, 30);
        Send(GameEvent.Hat_Buy, 3);
        stage.RestartWorld();
        Send(GameEvent.EnemyKill, 1);
        Send(GameEvent.Hat_Buy, 1);

        Assert.Equal((31, 4), (Daily[0].currentAdvancementValue, Tasks.achievementsList[0].currentAdvancementValue));
    }

    /// <summary>
    /// Weeks end on Monday at 00:00. The first row goes from one Sunday to the next, so the week
    /// ending on 9 March is over and the new one ends on the 16th. The second lands exactly on
    /// Monday midnight, which already belongs to the new week. The last two cross a year's end and
    /// a leap day within one week.
    /// </summary>
    [Theory]
    [InlineData("2026-03-08 09:00", "2026-03-15 20:00", "2026-03-16", "2026-03-16", true)]
    [InlineData("2026-03-15 23:59", "2026-03-16 00:00", "2026-03-17", "2026-03-23", true)]
    [InlineData("2026-12-31 23:59", "2027-01-01 00:01", "2027-01-02", "2027-01-04", false)]
    [InlineData("2028-02-28 23:59", "2028-02-29 00:01", "2028-03-01", "2028-03-06", false)]
    public void A_new_day_resets_the_same_whether_the_game_runs_or_is_closed(
        string before, string after, string dayEnd, string weekEnd, bool isNewWeek)
    {
        using (var running = Start(before))
        {
            Play();
            running.SetClock(after);
            running.Step();
            Check();
        }

        using var folder = new ScratchFolder();
        using (var first = Start(before, folder: folder.Path))
        {
            Play();
            first.CloseWindow();
        }

        using (Start(after, folder: folder.Path)) Check();

        static void Play()
        {
            Send(GameEvent.EnemyKill, 100);
            Send(GameEvent.WeaponShot, 100_000);
            Daily.ForEach(Tasks.CollectMission);
            Tasks.CollectMission(Tasks.weeklyMission.missionDataList[0]);
        }

        void Check()
        {
            Assert.Equal(DateTime.Parse(dayEnd), Tasks.dailyMission.missionEndDate);
            Assert.Equal(DateTime.Parse(weekEnd), Tasks.weeklyMission.missionEndDate);
            // The chest index moves from 1 to 2 even in the row that skips seven days, so it
            // counts new days that were played and not the days gone by.
            Assert.Equal((2, 0), (Tasks.dailyChestCurIndex, Tasks.dailyMissionCurrentAdvancement));
            Assert.Equal((Running, 0), (Daily[0].currentState, Daily[0].currentAdvancementValue));
            Assert.Equal(Milestone.Locked, Tasks.dailyMission.reward_25!.currentState);
            // Within the same week the 75 points of the collected weekly mission have to stay.
            Assert.Equal(isNewWeek ? 0 : 75, Tasks.weeklyMissionCurrentAdvancement);
        }
    }

    [Fact]
    public void A_clock_that_is_set_back_repeats_no_day_and_the_days_go_on_when_it_catches_up()
    {
        using var stage = Start("2026-03-11 12:00");
        Send(GameEvent.EnemyKill, 100);
        Tasks.CollectMission(Daily[0]);
        // 6 March follows 5 March, but both lie before the day already played, so neither starts a
        // new one. That happens at midnight to the 12th.
        foreach (var time in (string[])["2026-03-05 12:00", "2026-03-06 12:00", "2026-03-11 23:59"])
        {
            stage.SetClock(time);
            stage.RestartWorld();
            Assert.Equal((1, Collected), (Tasks.dailyChestCurIndex, Daily[0].currentState));
        }

        stage.SetClock("2026-03-12 00:00");
        stage.Step();
        Assert.Equal((2, Running), (Tasks.dailyChestCurIndex, Daily[0].currentState));
    }

    [Fact]
    public void The_mission_to_start_the_game_is_complete_at_the_first_start_and_again_after_midnight()
    {
        // With the flag set, the connection counted in this session completes the mission again
        // after the reset, without a second event. The assertions read the same object that was
        // put into the table.
        var connect = Mission("connect", GameEvent.PlayerConnection, 1);
        connect.reuseSessionValueAfterReset = true;
        using var stage = Start(design: table => table.daily.missions = [connect]);
        Tasks.CollectMission(connect);
        Assert.Equal(Collected, connect.currentState);

        stage.SkipHours(12);
        Assert.Equal(Completed, connect.currentState);
    }

    [Fact]
    public void Legacy_preferences_move_into_the_save_once()
    {
        var tomorrow = new DateTime(2026, 3, 12);
        using var stage = Start(design: _ =>
        {
            // Setting the top bit makes the number negative, as DateTime.ToBinary does for local
            // times; the reader has to drop it and arrive at midnight of 12 March.
            Prefs.SetString("MissionController_NextDate_Daily", $"{tomorrow.Ticks | long.MinValue}");
            Prefs.SetString("MissionController_NextDate_Weekly", "soon");
            Prefs.SetInt("MissionController_CurrentAdvancement_Daily", 40);
            Prefs.SetInt("MissionController_DailyChest_Cur_Index", 9);
            Prefs.SetInt("MissionController_DailyChest_Collected_Index", -2);
            Prefs.SetInt("MissionData_State_a", 2);
            Prefs.SetFloat("MissionData_Value_a", 100);
            Prefs.SetFloat("MissionData_Value_b", 100);
            Prefs.SetInt("MissionReward_State_day1", 1);
            Prefs.SetInt("MissionReward_State_week1", 1);
        });

        // The chest index 9 is kept, while the collected index -2 is raised to 0.
        Assert.Equal(
            (40, 9, 0),
            (Tasks.dailyMissionCurrentAdvancement, Tasks.dailyChestCurIndex, Tasks.dailyChestCollectedIndex));
        // Mission a has the saved state 2, which is Collected. Mission b has only its full value,
        // and Completed is derived from that; c has nothing saved.
        Assert.Equal([Collected, Completed, Running], Daily.Select(mission => mission.currentState));
        Assert.Equal(Milestone.Collectable, Tasks.dailyMission.reward_25!.currentState);
        // The weekly date cannot be read, so the week starts anew and the saved state 1 of its
        // milestone is not taken over.
        Assert.Equal(Milestone.Locked, Tasks.weeklyMission.reward_25!.currentState);
        Assert.False(Prefs.Has("MissionController_NextDate_Weekly") || Prefs.Has("MissionData_Value_a"));

        var json = Json.Write(DataManager.Instance.Get<MissionsAchievementsDataContainer>());
        Assert.Matches("\"MissionData_State_a\": ?2", json);
        Assert.Contains("\"2026-03-12T00:00:00\"", json);
    }

    [Fact]
    public void Designs_without_an_id_of_their_own_are_dropped_and_the_rest_runs()
    {
        using var stage = Start();
        var table = Assets.Get<Content.TasksTable>();
        // The id "a" already belongs to a daily mission, so ids have to be unique across the daily
        // and the weekly list.
        table.weekly.missions.AddRange([new() { Name = "blank" }, new() { uniqueId = "a", Name = "twin" }]);
        table.weekly.milestones = [table.daily.milestones[0], .. table.weekly.milestones[1..3]];
        stage.ExpectError("Ignoring mission with missing unique id: blank");
        stage.ExpectError("Ignoring mission with duplicate unique id 'a':twin");
        stage.ExpectError("Ignoring reward with duplicate unique id 'day1':");
        stage.ExpectError("Ignoring null reward");

        stage.RestartWorld();

        Assert.Equal(["week2", "week3"], Tasks.weeklyMission.validRewardList.Select(reward => reward.uniqueId));
        var page = stage.OpenTasks(page: 1).WeeklyMissionScreen;
        Assert.Equal((1, 3), (page.missionItems.Count, page.rewardItems.Count(item => item.IsAlive())));
    }

    [Fact]
    public void An_achievement_climbs_its_sorted_steps_and_then_endless_ones_with_gems_rounded_to_even()
    {
        using var stage = Start(design: _ => Setting<MissionsAchivementsConfig>().GemMultiplier = 1.5f);
        var hats = Tasks.achievementsList[0];
        Send(GameEvent.Hat_Buy, 300);

        List<(float NextTarget, int Paid)> steps = [];
        for (var i = 0; i < 5; i++)
        {
            // Restarts halfway to show that the steps already collected are not paid again.
            if (i == 2) stage.RestartWorld();
            var before = Gems;
            Tasks.CollectReward(hats);
            steps.Add((hats.CurrentReward.target, Gems - before));
        }

        // 300 hats reach every target up to 210, so the fifth call pays 0 and leaves 430 standing.
        // With the factor 1.5 halves go to the even number: 5 gems make 7.5 and pay 8, 3 make 4.5
        // and pay 4.
        Assert.Equal([(50, 8), (100, 4), (210, 10), (430, 30), (430, 0)], steps);
        Assert.Equal(1, Sent("AchievementComplete"));
    }

    [Fact]
    public void The_reminder_of_side_missions_keeps_the_earliest_date_that_is_still_to_come()
    {
        using var stage = Start("2026-03-11 12:00");
        var saved = DataManager.Instance.Get<global::Meta.MissionsRewardUIUpdate.Data.MissionsRewardUIUpdateData>();
        var handler = Service<MissionsRewardUIUpdateNotificationHandler>();
        var others = Notices.Planned.Count;

        // The calls run in order at 12:00. Five minutes are too short and leave the date at 0,
        // shown as 00:00; 30 set 12:30, 60 do not replace it because they come later, and 10 do.
        // Once 12:10 has passed, 60 minutes count again.
        Assert.Equal(["00:00", "12:30", "12:30", "12:10"], new long[] { 5, 30, 60, 10 }.Select(StartCooldown));
        stage.SetClock("2026-03-11 12:11");
        Assert.Equal("13:11", StartCooldown(60));
        Assert.Equal(others + 1, Notices.Planned.Count);

        INotificationHandler.Instance.ClearAll();
        Localization.SetLanguage("DE");
        // Looked up after the change of language, so the single match must be a notice written in
        // the new one and still due at the same time.
        var title = LocaHelper.GetText("notification_events_iteration_title");
        Assert.Equal(60, (Notices.Planned.Single(notice => notice.Title == title).Due - LocalDay.Now).TotalMinutes, 0.1);

        string StartCooldown(long minutes)
        {
            // The handler takes seconds.
            handler.MissionStateUpdated(60 * minutes);
            return $"{new DateTime(saved.NotifDateAsLong):HH:mm}";
        }
    }
}
