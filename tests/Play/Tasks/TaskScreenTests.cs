/*
 * Plays through the task menu as a player would: missions, milestone chests, login chests,
 * achievements, the weekly countdown and the badge on the button. Each test starts its own stage
 * through TaskPlay.Start and brings progress about with events or by writing to the controllers
 * and the saved data. It then presses parts of the menu or moves the clock. A press on a chest
 * only opens the reward popup; gems arrive with RewardPopup.Collect, and their number tells which
 * chest has paid.
 */
using DailyRewards;
using Gameplay.Core.Data.MissionsAndAchievements;
using static Grimhold.Tests.TaskPlay;

namespace Grimhold.Tests;

public sealed class TaskScreenTests
{
    private static MissionsAchievementsDataContainer Saved =>
        DataManager.Instance.Get<MissionsAchievementsDataContainer>();

    [Fact]
    public void A_completed_row_comes_first_and_its_points_reach_the_bar_also_in_a_later_scene_until_midnight()
    {
        using var stage = Start(
            design: table => table.daily.missions[2] = Mission("c", GameEvent.Hat_Buy, 1, points: 60));
        // The menu is opened once before the restart, so the points must also reach a screen that
        // an earlier world has used.
        stage.OpenTasks();
        stage.RestartWorld();
        Send(GameEvent.Hat_Buy, 1);

        var page = stage.OpenTasks().DailyMissionScreen;
        var row = page.missionItems[2];
        stage.Press(row.completeButton);
        Assert.Equal((0, true), (row.Object.SiblingIndex, row.collectedView.IsActive));
        // The chests stand 25 points apart, so 60 points fill two segments and (60 - 50) / 25 =
        // 0.4 of the third.
        Assert.Equal([1, 1, 0.4f, 0], page._advancementSliders.Select(segment => MathF.Round(segment.Fill, 3)));
        Assert.Equal(2, page.rewardItems.Count(chest => chest._availableDock.IsActive));

        // Noon plus twelve hours is local midnight, when the daily missions start anew.
        stage.SkipHours(12);
        Assert.Equal((false, 0), (row.collectedView.IsActive, page._advancementSliders[0].Fill));
        Assert.All(page.rewardItems, chest => Assert.True(chest._lockedDock.IsActive));
    }

    [Fact]
    public void A_milestone_pays_once_and_not_if_the_screen_closes_before_the_claim()
    {
        using var stage = Start();
        // Makes the second chest collectable without earning any points; it pays 2 gems.
        Tasks.dailyMission.reward_50!.SetCollectable();
        var menu = stage.OpenTasks();
        var chest = menu.DailyMissionScreen.rewardItems[1];

        stage.Press(chest._availableDock);
        // Restarts with the popup still uncollected: nothing is paid, and the chest can be pressed
        // again afterwards.
        stage.RestartWorld();
        Assert.Equal(0, Gems);

        stage.OpenTasks();
        stage.Press(chest._availableDock);
        menu.RewardPopup.Collect();
        // Tries to claim the paid chest once more; the total has to stay at 2.
        chest.OnCollect();
        menu.RewardPopup.Collect();
        Assert.Equal((2, true), (Gems, chest._claimedDock.IsActive));
    }

    [Fact]
    public void Escape_closes_a_chests_preview_first_and_then_the_sheet()
    {
        using var stage = Start();
        var menu = stage.OpenTasks();
        stage.Press(menu.DailyMissionScreen.rewardItems[1]._lockedDock);
        Assert.True(menu.ChestPreview.Object.IsActive);

        stage.Press(Key.Escape);
        stage.Run(1);
        Assert.Equal((false, true), (menu.ChestPreview.Object.IsActive, menu.IsStaying));

        stage.Press(Key.Escape);
        stage.Run(1);
        Assert.False(menu.IsStaying);
    }

    [Fact]
    public void The_row_of_chests_shows_its_cycle_and_pays_the_chest_that_is_due()
    {
        using var stage = Start();
        // This login pays the 1 in the final sum. The saved data then says day 19 with nine chests
        // collected: with a chest every second day, the ninth belonged to day 18 and the tenth is
        // due on day 20.
        Logins.CollectReward();
        (Saved.DailyChestIndex, Saved.DailyChestCollectedIndex) = (19, 9);
        var menu = stage.OpenTasks(IMissionAchievementMenu.DailyRewardsPage);
        var row = menu.DailyRewardsScreen.DailyChestsUI;
        // The tenth chest is not due yet, so this call pays nothing and its dock stays locked.
        Tasks.CollectDailyChest();

        // Seven chests two days apart make a cycle of 14 days, so the second cycle runs from day
        // 16 to day 28.
        Assert.Equal(["16", "18", "20", "22", "24", "26", "28"], row.ChestItems.Select(item => item._dayIndex.Text));
        // Day 19 lies halfway between 18 and 20, hence 0.5 in the third segment.
        Assert.Equal([1, 1, 0.5f, 0, 0, 0, 0], row.Sliders.Select(slider => slider.Fill));
        Assert.Equal(("19d", true), (row.CurrentDay.Text, row.ChestItems[2]._lockedDock.IsActive));

        // Midnight brings day 20. The tenth chest is the third of the second cycle (10 - 7), so it
        // pays 3 gems.
        stage.SkipHours(12);
        Assert.Equal(1, row.Sliders[2].Fill);
        stage.Press(row.ChestItems[2]._availableDock);
        menu.RewardPopup.Collect();
        Assert.Equal((1 + 3, true), (Gems, row.ChestItems[2]._claimedDock.IsActive));
    }

    [Fact]
    public void An_achievement_stays_on_top_while_further_steps_are_reached_and_then_goes_last()
    {
        using var stage = Start();
        // Six chests reach two steps: the listed one at 1 and the first endless one, 5 further on.
        Send(GameEvent.OpenChest, 6);
        var menu = stage.OpenTasks(page: 3);
        var row = menu.AchievementScreen.achievementItems[1];

        // Elements are evaluated from left to right. After the first claim another step is waiting
        // and the row stays at 0; after the second none is left and it drops to 1.
        Assert.Equal([0, 1], [Claim(), Claim()]);

        int Claim()
        {
            stage.Press(row);
            menu.RewardPopup.Collect();
            return row.Object.SiblingIndex;
        }
    }

    [Fact]
    public void A_claim_that_counts_for_another_task_shows_there_at_once()
    {
        using var stage = Start(design: table => table.daily.missions[0] = Mission("a", GameEvent.Collect_Gems1, 10));
        Tasks.dailyMission.reward_50!.SetCollectable();
        var menu = stage.OpenTasks();

        // This pays 2 gems, which the replaced mission counts; its text must change while the menu
        // stays open.
        stage.Press(menu.DailyMissionScreen.rewardItems[1]._availableDock);
        menu.RewardPopup.Collect();

        Assert.Equal("2/10", menu.DailyMissionScreen.missionItems[0].advancementText.Text);
    }

    [Theory]
    [InlineData("2026-03-14 20:30:00", "1D 3H")]
    [InlineData("2026-03-15 21:54:50", "02H 05M 09S")]
    [InlineData("2026-03-15 23:55:29", "04M 30S")]
    public void The_time_left_is_written_in_its_largest_units_without_garbage(string now, string shown)
    {
        // The week ends at midnight after Sunday 15 March. From Saturday 20:30 that is 27.5 hours,
        // shown as 1D 3H with the minutes dropped.
        using var stage = Start("2026-03-14 12:00");
        var label = stage.OpenTasks(page: 1).WeeklyMissionScreen.timeCounter;
        stage.SetClock(now);
        // The steps use up a fraction of a second, so 2:05:10 left is shown with 09S.
        stage.Step(2);
        Assert.Equal($"Time left: {shown}", label.Text);

        var before = GC.GetAllocatedBytesForCurrentThread();
        // A different time and format make the label write a new text within the measured span,
        // instead of finding the old one unchanged.
        label.SetUnitsLeft(Tasks.GetWeeklyMissionTimeLeft() - TimeSpan.FromSeconds(1), "In {0}!");
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    [Theory]
    [InlineData(2, false, true)]
    [InlineData(2, true, false)]
    [InlineData(1, false, false)]
    public void A_login_reward_lights_the_badge_except_at_the_first_level_or_beside_the_web_shop(
        int level, bool hasWebShop, bool isLit)
    {
        using var stage = Start(design: _ => Setting<AghanimConfiguration>().IsEnabled = hasWebShop, level: level);
        var badge = Scenes.Find<MissionAchievementNotificationButton>()!.notificationImage;
        stage.Run(0.6);
        Assert.Equal(isLit, badge.IsActive);

        Logins.CollectReward();
        stage.Run(0.6);
        Assert.False(badge.IsActive);
    }

    [Fact]
    public void While_the_tasks_are_off_nothing_counts_and_no_button_shows()
    {
        // Start switches the tasks on before it calls design, so this assignment wins.
        using var stage = Start(design: _ => Setting<MissionsAchivementsConfig>().enabled = false);
        Send(GameEvent.EnemyKill, 100);
        stage.Step();

        Assert.Equal((0, false), (Daily[0].currentAdvancementValue, Logins.IsRewardAvailable));
        Assert.Null(Scenes.Find<MissionAchievementABActiveSwitch>());
        Assert.Null(Scenes.Find<DailyRewardsMenuButton>());
    }

    [Theory]
    [InlineData(1, 0)]
    [InlineData(2, 3)]
    public void Tasks_that_are_completed_in_play_fly_to_their_button_once_it_is_unlocked(int level, int flights)
    {
        using var stage = Start(level: level);
        stage.RestartWorld();
        stage.ReturnToPlay();
        var flown = 0;
        // Subscribed before the event is sent, so that no flight is missed.
        Service<SignalBus>().Subscribe<HelperSystems.DooberSystem.SendGenericDooberSignal>(_ => flown++);

        // Missions a, b and c share the target of 100 kills, so a single event completes three and
        // level 2 expects three flights.
        Send(GameEvent.EnemyKill, 100);
        stage.SkipHours(24);

        Assert.Equal(flights, flown);
    }
}
