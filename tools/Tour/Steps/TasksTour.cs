/*
 * Earns and claims the rewards of missions, achievements, daily logins and the battle pass.
 * Progress is fed in through events, experience or skipped hours, and the rewards are then taken
 * from the menus. ClaimGems does most of the claiming: it runs whatever opens the reward popup and
 * insists that the gems grew.
 */
using DailyRewards;

namespace Grimhold.Tour;

internal static class TasksTour
{
    private static MissionAchievementController Tasks => MissionAchievementController.instance;

    private static BattlePassManager Pass => BattlePassManager.instance;

    [Step(Profile.Shipped, Profile.Classic)]
    public static void CollectMissionsAndAnAchievement(Tourist tour)
    {
        tour.Start(level: 2);
        // A single event stands for 1200 kills, enough to finish several missions and an
        // achievement together.
        GameEventController.instance.SendEvent(GameEvent.EnemyKill, 1200);
        tour.Stage.Run(1.1);
        tour.Picture("completed");
        tour.Press(HudSlot.Tasks);
        var menu = tour.WaitFor<MissionAchievementMenuController>();
        tour.Press("daily tab");
        // Pressing a locked chest shows only what it holds; the preview is pressed away before
        // anything is collected.
        tour.Press("Chest 4/Locked");
        tour.Stage.Run(0.4);
        tour.Picture("preview");
        tour.Press(menu.ChestPreview);

        tour.Press("Collect");
        // A second mission is collected, since the first chest opens only with the points of both.
        tour.Press("Collect");
        tour.Picture("points");
        tour.Stage.Run(1.2);
        tour.Picture("daily");
        ClaimGems(tour, "Chest 1/Available");

        tour.Press("weekly tab");
        tour.Stage.Run(0.6);
        tour.Picture("weekly");
        tour.Press("achievements tab");
        tour.Stage.Run(0.6);
        tour.Picture("achievements");
        ClaimGems(tour, "Goal");
        tour.Expect(!Tasks.HasAchievementReadyToBeCollected());
        tour.Press("Close", within: menu);
    }

    [Step]
    public static void ClaimTheLoginRewardAndADailyChest(Tourist tour)
    {
        tour.Start(level: 2);
        tour.Press(HudSlot.Drawer);
        tour.Stage.Run(0.6);
        tour.Picture("drawer");
        // The reward is behind a slot of the interface, not a named button, so the action is
        // passed instead of a name.
        ClaimGems(tour, () => tour.Press(HudSlot.Gifts));
        tour.Picture("first day");

        // A full day makes the next daily reward due.
        tour.Stage.SkipHours(24);
        ClaimGems(tour, "Chest 1/Available");
        tour.ExpectEqual(1, Tasks.dailyChestCollectedIndex);
        tour.Picture("second day");
    }

    [Step(Profile.Classic)]
    public static void BeGreetedByTheLoginReward(Tourist tour)
    {
        // The greeting popups are left standing, as they are what this step is about: first the
        // skins offer, then the login reward.
        tour.Start(level: 2, dismiss: false);
        tour.Press("Close", within: tour.WaitFor<SkinsOfferScreen>());
        tour.Press("Claim", within: tour.WaitFor<MissionAchievementRewardPopup>());
        tour.Expect(!DailyRewardsManager.instance.IsRewardAvailable);
    }

    [Step(Profile.Shipped, Profile.Classic)]
    public static void ClimbTheBattlePass(Tourist tour)
    {
        tour.Start(level: 8);
        // Experience is added before the menu opens, so that a free reward is waiting on the
        // track.
        Pass.IncreaseExperience(120);
        tour.Press(HudSlot.BattlePass);
        tour.Stage.Run(0.6);
        tour.Picture("new season");
        tour.Press("To the tasks");
        tour.Press("Close", within: tour.WaitFor<MissionAchievementMenuController>());

        // Going to the tasks left the pass, so it is opened again from its slot.
        tour.Press(HudSlot.BattlePass);
        var menu = tour.WaitFor<BattlePassMenuController>();
        var gems = Owned(LootType.Gem_1);
        tour.Press("Free", within: menu._rewardLines);
        tour.Expect(Owned(LootType.Gem_1) > gems);
        tour.Stage.Run(1.5);
        tour.Picture("track");

        tour.Press("Premium line/Buy");
        tour.Stage.AnswerStore();
        tour.WaitUntil(() => Pass.IsPremium);
        tour.Stage.Run(1);
        tour.Picture("premium");
    }

    private static void ClaimGems(Tourist tour, string opener) => ClaimGems(tour, () => tour.Press(opener));

    /// <summary>
    /// Gems are counted before the opener runs, so that a reward paid as early as the opening still
    /// counts. The closing pause lets it settle before the caller's next press.
    /// </summary>
    private static void ClaimGems(Tourist tour, Action open)
    {
        var before = Owned(LootType.Gem_1);
        open();
        tour.Stage.Run(0.5);
        tour.Picture("reward");
        tour.Press("Claim", within: tour.WaitFor<MissionAchievementRewardPopup>());
        tour.Expect(Owned(LootType.Gem_1) > before);
        tour.Stage.Run(1.5);
    }
}
