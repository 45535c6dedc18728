/*
 * Brings the tasks into the game in three steps. RegisterAssets makes the table and the screen
 * known, AddToCoreScene turns the table into the two managers, and Connect puts the buttons on the
 * display. The steps depend on that order: the managers read the registered table, and the flights
 * started from Connect listen to the missions that the controller holds.
 */
using DailyRewards;

namespace Grimhold.Content;

/// <summary>Tasks, achievements and login rewards.</summary>
public sealed class TasksContent : IFeatureContent
{
    public void RegisterAssets()
    {
        Assets.Register(TasksTable.Read);
        ScreenCatalog.Add<MissionAchievementMenuController>(UiLayers.Popups, TasksScreen.Build);
    }

    public void AddToCoreScene(Scene scene)
    {
        // The table must be registered by now, and the chest settings too, which are not
        // registered here.
        var (table, chests) = (Assets.Get<TasksTable>(), Assets.Get<ChestsGlobalConfig>());
        scene.Add("Login rewards").Add(new DailyRewardsManager
        {
            DayResetHour = table.loginHour,
            _dailyRewards = table.loginsWithoutGear,
            _dailyRewards_Inventory = table.logins,
            _gearChestEpic = chests.FindChest("epic"),
            _gearChestUltimate = chests.FindChest("ultimate"),
        });
        scene.Add("Missions and achievements").Add(new MissionAchievementController
        {
            dailyMission = table.daily.ToPeriod(),
            weeklyMission = table.weekly.ToPeriod(),
            achievementsList = table.achievements,
            dailyChestsRewards = table.chests,
            DailyChestsDelay = table.chestDays,
        });
    }

    /// <summary>
    /// The scene must already hold its HudSlots, whose opener becomes the target of the flying
    /// checklists.
    /// </summary>
    public void Connect(Scene scene)
    {
        // This badge watches all four kinds of task, so a waiting login reward counts here as well
        // as on the gifts button.
        var tasks = AddButton(
            scene, HudSlot.Tasks, Icons.Checklist, ButtonColor.Green,
            new() { showDaily = true, showWeekly = true, showDailyReward = true, showAchievement = true });
        tasks.Button.OnClick.Wire(tasks.Object.Add<UIMenuButtonsLayout>(), menus => menus.OpenMissionAchievement());
        CompletedTaskFlight.AddTo(scene, scene.Find<HudSlots>()!.EntriesOpener);

        // The classic display has no place for a second button.
        if (!CanvasMain.HubConfig.IsNewUIEnabled) return;

        var gifts = AddButton(scene, HudSlot.Gifts, Icons.Chest, ButtonColor.Green, new() { showDailyReward = true });
        gifts.Button.OnClick.Wire(gifts.Object.Add<DailyRewardsMenuButton>(), button => button.OnClick());
    }

    private static HudButton AddButton(
        Scene scene, HudSlot slot, Sprite icon, ButtonColor color, MissionAchievementNotificationButton badge)
    {
        var entry = scene.AddHudButton(slot, icon, color);
        badge.notificationImage = entry.Badge.notificObj;
        // Both alternatives are the same object, so the switch acts on this one button whichever
        // it picks.
        entry.Object.Add(
            new MissionAchievementABActiveSwitch { buttonObj = entry.Object, buttonObjAlternate = entry.Object });
        // Added only after its picture is set, so the badge never enters the scene without one.
        entry.Object.Add(badge);
        return entry;
    }
}
