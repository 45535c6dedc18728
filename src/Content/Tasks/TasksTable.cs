/*
 * Loads the task data and lets nobody have it before it has passed its checks. Read deserialises
 * the file, has both periods check themselves, tests chests and logins, and prepares the
 * achievements one by one. The rules all go through Expect, which throws at the first one broken.
 * The same pass fills in what the checks and the screens need besides the JSON, namely names and
 * icons, so a table made without Read lacks them. ToPeriod later turns a checked period into the
 * form with four named rewards.
 */
using DailyRewards;
using Newtonsoft.Json;
using static Grimhold.Meta.MissionAchievementController;

namespace Grimhold.Content;

/// <summary>Missions, daily chests, achievements and login rewards, as <c>data/tasks.json</c> has them.</summary>
public sealed class TasksTable
{
    private const string FileName = "tasks.json";

    /// <summary>
    /// A key missing from the JSON leaves an empty row here, which then fails the count of
    /// milestones in Check.
    /// </summary>
    [JsonProperty] public PeriodRow daily = new(), weekly = new();

    /// <summary>The days of play from one daily chest to the next.</summary>
    [JsonProperty] public int chestDays = 2;

    [JsonProperty] public List<MissionRewardData> chests = [];
    [JsonProperty] public List<AchievementData> achievements = [];

    /// <summary>The local hour at which the next login reward comes.</summary>
    [JsonProperty] public int loginHour;

    [JsonProperty] public List<DailyRewardsManager.RewardsPerDay> logins = [], loginsWithoutGear = [];

    public static TasksTable Read()
    {
        var table = DataFiles.Read<TasksTable>(FileName);
        // The name given here marks the place in a fault and also begins the names of the missions
        // and milestones.
        table.daily.Check(nameof(daily), DailyThresholds);
        table.weekly.Check(nameof(weekly), WeeklyThresholds);
        Expect(table is { chestDays: >= 1, chests.Count: > 0 }, nameof(chests), "a chest, and at least a day for each");
        // Midnight is 0; 24 is refused.
        Expect(table.loginHour is >= 0 and < 24, nameof(loginHour), "an hour from 0 to 23");
        Expect(IsWeek(table.logins) && IsWeek(table.loginsWithoutGear), nameof(logins), "7 days of 1 to 3 rewards");
        // An empty list of achievements passes, unlike one of chests or logins.
        foreach (var achievement in table.achievements) Prepare(achievement);
        return table;
    }

    private static bool IsWeek(List<DailyRewardsManager.RewardsPerDay> days) =>
        days.Count == DailyRewardsManager.Days && days.All(day => day.rewards.Count is >= 1 and <= 3);

    private static void Prepare(AchievementData achievement)
    {
        // The name is set before the first check, so that a fault can say which achievement it
        // means.
        var name = achievement.Name = achievement.uniqueId;
        // Also guards the line that takes the highest target, as Max throws on an empty list.
        Expect(achievement is { rewards.Count: > 0, targetEvent: not GameEvent.None }, name, "an event and a step");

        // Otherwise the last step could be collected again and again.
        var last = achievement.rewards.Max(step => step.target);
        // With a last target of 100, a factor of 1 and an addition of 0 give 100 again and are
        // refused; an addition of 50 gives 150 and passes.
        Expect(last * achievement.EndlessMultiply + achievement.EndlessAddition > last, name, "growing endless steps");
        achievement.Icon = IconOf(achievement.targetEvent);
    }

    private static void Expect(bool holds, string place, string expected)
    {
        if (!holds) throw DataFiles.Fault(FileName, place, expected);
    }

    /// <summary>
    /// Events without a picture of their own fall through to the trophy, so a new event needs no
    /// entry here.
    /// </summary>
    private static Sprite IconOf(GameEvent counted) => counted switch
    {
        GameEvent.PlayerConnection => Icons.Door,
        GameEvent.LevelFinish => Icons.Flag,
        GameEvent.WeaponShot => Icons.Bullets,
        GameEvent.EnemyKill => Icons.Skull,
        GameEvent.EnemyKillOnFever => Icons.Flame,
        GameEvent.Ranged_Unit_Killed => Icons.Target,
        GameEvent.RecruitHelper => Icons.Helper,
        GameEvent.OpenChest => Icons.Chest,
        GameEvent.Collect_Pack_Coins => Icons.Coin,
        GameEvent.Collect_Pack_Resources => Icons.Backpack,
        GameEvent.Collect_Gems1 => Icons.Gem,
        _ => Icons.Trophy,
    };

    /// <summary>The missions of the day or the week, and the four rewards along their bar.</summary>
    public sealed class PeriodRow
    {
        [JsonProperty] public List<MissionData> missions = [];
        [JsonProperty] public List<MissionRewardData> milestones = [];

        /// <summary>
        /// Goes by position: the first milestone in the file becomes reward_25, the fourth
        /// reward_100. A missing one would become null, which the count in Check is there to
        /// prevent. The list of missions is passed on, not copied.
        /// </summary>
        internal MissionsData ToPeriod() => new()
        {
            missionDataList = missions,
            reward_25 = milestones.ElementAtOrDefault(0),
            reward_50 = milestones.ElementAtOrDefault(1),
            reward_75 = milestones.ElementAtOrDefault(2),
            reward_100 = milestones.ElementAtOrDefault(3),
        };

        internal void Check(string place, IReadOnlyList<int> thresholds)
        {
            Expect(milestones.Count == thresholds.Count, place, $"{thresholds.Count} milestones");
            // The missions together must reach the last threshold, or its milestone could not be
            // earned. Were that 100, five missions of 15 points would stop at 75 and fail.
            Expect(missions.Sum(it => it.missionPoints) >= thresholds[^1], place, $"{thresholds[^1]} points or more");
            foreach (var (index, milestone) in milestones.Index()) milestone.Name = $"{place} milestone {index + 1}";
            foreach (var (index, mission) in missions.Index())
            {
                // The name is assigned within the argument list, so it is set before Expect can
                // throw and serves as the place of the fault.
                Expect(
                    mission is { missionPoints: >= 1 and <= 100, target: > 0, targetEvents.Count: > 0 },
                    mission.Name = $"{place} mission {index + 1}", "1 to 100 points, a target and an event");
                // The check above has made sure that there is a first event.
                mission.Icon = IconOf(mission.targetEvents[0]);
            }
        }
    }
}
