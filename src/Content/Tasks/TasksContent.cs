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

    public void Connect(Scene scene)
    {
        var entry = scene.AddHudButton(HudSlot.Tasks, Icons.Checklist, ButtonColor.Green);
        entry.Object.Add(
            new MissionAchievementABActiveSwitch { buttonObj = entry.Object, buttonObjAlternate = entry.Object });
        entry.Object.Add(new MissionAchievementNotificationButton
        {
            notificationImage = entry.Badge.notificObj,
            notifLayout = entry.Badge.uINotificLayout,
            showDaily = true,
            showWeekly = true,
            showDailyReward = true,
            showAchievement = true,
        });
        entry.Button.OnClick.Wire(entry.Object.Add<UIMenuButtonsLayout>(), menus => menus.OpenMissionAchievement());
    }
}
