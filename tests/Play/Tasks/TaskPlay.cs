/*
 * Sets up a world with a hand-made tasks table and gives the task tests short ways to act on it.
 * Start enters a stage and, during its setup, sets the clock, switches the tasks on, fills the
 * table through Fill and then lets the test alter it. The accessors read static controller
 * instances, so they need a running stage. Send feeds the game's event controller, while Sent and
 * ReportedLevels read back what analytics has recorded.
 */
using DailyRewards;
using Grimhold.Content;
using RewardType = DailyRewards.RewardType;

namespace Grimhold.Tests;

/// <summary>
/// The game with small tasks of the tests' own, thirteen hours ahead of UTC. Three daily missions count kills, a weekly
/// one counts shots, and every chest and login pays as many gems as its number says.
/// </summary>
internal static class TaskPlay
{
    /// <summary>
    /// Local noon on 11 March is 23:00 UTC on 10 March, so code that mixes up the two dates lands
    /// on a different day.
    /// </summary>
    private static readonly TimeSpan Offset = TimeSpan.FromHours(13);

    public static MissionAchievementController Tasks => MissionAchievementController.instance;

    public static DailyRewardsManager Logins => DailyRewardsManager.instance;

    public static BattlePassManager Pass => BattlePassManager.instance;

    public static List<MissionData> Daily => Tasks.dailyMission.missionDataList;

    public static Stage Start(
        string localTime = "2026-03-11 12:00", Action<TasksTable>? design = null, string? folder = null, int level = 2,
        Action<DataManager>? save = null) => Enter(
        stage =>
        {
            stage.Clock.Zone = TimeZoneInfo.CreateCustomTimeZone("Far east", Offset, null, null);
            stage.SetClock(localTime);
            SwitchObjectivesOff();
            Setting<MissionsAchivementsConfig>().enabled = true;
            Assets.Get<BattlePassTable>().xpPerLevel = 10;
            Fill(Assets.Get<TasksTable>());
            // Runs after the defaults are in place, so a test can replace a single mission or
            // switch a setting back off.
            design?.Invoke(Assets.Get<TasksTable>());
        },
        folder, level: level, save: save);

    /// <summary>
    /// Parse returns a time of unspecified kind, which DateTimeOffset accepts with any offset; the
    /// zone of the machine that runs the tests plays no part.
    /// </summary>
    public static void SetClock(this Stage stage, string localTime) =>
        stage.Clock.UtcNow = new DateTimeOffset(DateTime.Parse(localTime), Offset).ToUniversalTime();

    public static void Send(GameEvent counted, float amount) => GameEventController.instance.SendEvent(counted, amount);

    public static int Sent(string analyticsEvent) => ZentarKit.Events.Count(sent => sent.Name == analyticsEvent);

    /// <summary>The levels of the battle pass that analytics was told of.</summary>
    public static string ReportedLevels => string.Join(
        ' ', ZentarKit.Events.Where(sent => sent.Name == "BattlePassLevelReach").Select(sent => sent.Values["level"]));

    public static DailyRewardData Entry(RewardType type, int quantity) => new() { Type = type, Quantity = quantity };

    public static MissionData Mission(string id, GameEvent counted, float target, int points = 10) =>
        new() { uniqueId = id, targetEvents = [counted], target = target, missionPoints = points };

    public static MissionAchievementMenuController OpenTasks(this Stage stage, int page = 0)
    {
        var menu = (MissionAchievementMenuController)Service<UIManager>().TryOpen<IMissionAchievementMenu>()!;
        menu.EnableMenu(page);
        // Gives the menu time to open before a test presses anything in it.
        stage.Run(0.6);
        return menu;
    }

    private static void Fill(TasksTable table)
    {
        // Yields the ids a, b and c, each with a target of 100 kills and the default 10 points.
        table.daily.missions = [.. "abc".Select(id => Mission($"{id}", GameEvent.EnemyKill, 100))];
        table.weekly.missions = [Mission("w", GameEvent.WeaponShot, 100_000, points: 75)];
        (table.daily.milestones, table.weekly.milestones) = (Chests("day", 4), Chests("week", 4));
        (table.chests, table.chestDays, table.loginHour) = (Chests("chest", 7), 2, 5);
        // Both names refer to the same list, so a change through one shows in the other.
        table.logins = table.loginsWithoutGear =
            Chests("", 7).ConvertAll(day => new DailyRewardsManager.RewardsPerDay { rewards = day.rewards });
        table.achievements =
        [
            new()
            {
                uniqueId = "hats", targetEvent = GameEvent.Hat_Buy, rewards = [new(50, 3), new(10, 5), new(100, 7)],
                EndlessMultiply = 2, EndlessAddition = 10, EndlessGemQuantity = 20,
            },
            new() { uniqueId = "box", targetEvent = GameEvent.OpenChest, rewards = [new(1, 1)], EndlessAddition = 5 },
        ];
    }

    /// <summary>
    /// Numbers start at 1: Chests("day", 4) gives day1 to day4, which pay 1 to 4 gems.
    /// </summary>
    private static List<MissionRewardData> Chests(string name, int count) =>
    [
        .. Enumerable.Range(1, count).Select(number =>
            new MissionRewardData { uniqueId = name + number, rewards = [Entry(RewardType.GEMS, number)] }),
    ];
}
