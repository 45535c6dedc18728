using DailyRewards;

namespace Grimhold.Meta;

// What the device's local calendar decides: the ends of day and week, and the daily chests.
public sealed partial class MissionAchievementController
{
    /// <summary>They come in a cycle; there must be at least one.</summary>
    [Authored] public List<MissionRewardData> dailyChestsRewards = [];

    /// <summary>The days of play from one daily chest to the next.</summary>
    [Authored] public int DailyChestsDelay = 2;

    /// <summary>The days on which the game has been played, the first and today included.</summary>
    public int dailyChestCurIndex => SaveData.DailyChestIndex;

    public int dailyChestCollectedIndex => SaveData.DailyChestCollectedIndex;

    private static DateTime Now => LocalDay.Now.DateTime;

    public TimeSpan GetDailyMissionTimeLeft() => LocalDay.InstantOf(dailyMission.missionEndDate) - LocalDay.Now;

    public TimeSpan GetWeeklyMissionTimeLeft() => LocalDay.InstantOf(weeklyMission.missionEndDate) - LocalDay.Now;

    /// <param name="offset">0 for the next chest to collect, less for earlier ones.</param>
    public MissionRewardData GetDailyChest(int offset)
    {
        var count = dailyChestsRewards.Count;
        return dailyChestsRewards[((dailyChestCollectedIndex + offset) % count + count) % count];
    }

    public bool CanCollectCurrentDailyChest() =>
        dailyChestCurIndex >= DailyChestsDelay * (dailyChestCollectedIndex + 1);

    public void CollectDailyChest()
    {
        if (!CanCollectCurrentDailyChest()) return;

        DataManager.Instance.SaveTogether(() =>
        {
            RewardUtils.CollectReward(
                GetDailyChest(0).rewards, new(Placement.daily_chest), RewardUtils.ShardKindsOfChests);
            SaveData.DailyChestCollectedIndex++;
        }).Forget();
    }

    protected override void OnUpdate()
    {
        if (!_isInitialized) return;

        var (day, week) = (dailyMission.missionEndDate - Now, weeklyMission.missionEndDate - Now);
        if (day <= TimeSpan.Zero || week <= TimeSpan.Zero || IsWrong(day, days: 1) || IsWrong(week, days: 7))
            CalculateNextTimeLimit();
    }

    private static bool IsWrong(TimeSpan wait, int days) => WrongDate.Explains(wait, TimeSpan.FromDays(days));

    private void CalculateNextTimeLimit()
    {
        var now = Now;
        var tomorrow = now.Date.AddDays(1);
        var nextMonday = tomorrow.AddDays((8 - (int)tomorrow.DayOfWeek) % 7);
        if (now >= SaveData.NextDailyDate)
        {
            (SaveData.NextDailyDate, SaveData.DailyAdvancement) = (tomorrow, 0);
            dailyMission.Reset();
            SaveData.DailyChestIndex++;
        }
        else if (IsWrong(SaveData.NextDailyDate - now, days: 1))
        {
            SaveData.NextDailyDate = tomorrow;
        }

        if (now >= SaveData.NextWeeklyDate)
        {
            (SaveData.NextWeeklyDate, SaveData.WeeklyAdvancement) = (nextMonday, 0);
            weeklyMission.Reset();
        }
        else if (IsWrong(SaveData.NextWeeklyDate - now, days: 7))
        {
            SaveData.NextWeeklyDate = nextMonday;
        }

        (dailyMission.missionEndDate, weeklyMission.missionEndDate) = (SaveData.NextDailyDate, SaveData.NextWeeklyDate);
    }
}
