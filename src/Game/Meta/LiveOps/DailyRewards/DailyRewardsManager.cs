using Newtonsoft.Json;

namespace DailyRewards;

/// <summary>
/// A cycle of seven login rewards, on the device's local clock. Only a claim moves it on, so missed days lose nothing.
/// Whether a reward waits is decided once in each scene.
/// </summary>
public sealed class DailyRewardsManager : LoneSceneService<DailyRewardsManager>
{
    public const int Days = 7;

    private const string DaysKey = "DAILY_REWARD_NUMBER_DAY_CONNECTED";

    /// <summary>In spite of its name it holds the date of the next reward.</summary>
    private const string NextDateKey = "DAILY_REWARD_LAST_REWARD_DATE";

    /// <summary>The hour at which a new day begins.</summary>
    [Authored] public int DayResetHour;

    /// <summary>The week while gear is off.</summary>
    [Authored] public List<RewardsPerDay> _dailyRewards = [];

    /// <summary>The week while gear is on.</summary>
    [Authored] public List<RewardsPerDay> _dailyRewards_Inventory = [];

    [Authored] public ChestConfig? _gearChestEpic, _gearChestUltimate;

    private int _numberDayConnected;
    private DateTime _nextRewardDate;

    public static bool IsEnabled => RemoteConfigLoader.MissionsAchivementsConfig.enabled;

    public List<RewardsPerDay> DailyRewards => GearsManager.IsActivated ? _dailyRewards_Inventory : _dailyRewards;

    /// <summary>The day of the cycle that is claimed next, from 1.</summary>
    public int CurrentDayReward =>
        (DailyRewards.Count == 0 ? _numberDayConnected : _numberDayConnected % DailyRewards.Count) + 1;

    public RewardsPerDay? TodayRewards { get; private set; }

    public bool IsRewardAvailable { get; private set; }

    private static DateTime Now => LocalDay.Now.DateTime;

    public RewardsPerDay? GetRewardsForDay(int day) => day <= Days ? DailyRewards.ElementAtOrDefault(day - 1) : null;

    /// <summary>Negative once the reward is due.</summary>
    public TimeSpan NextRewardIn()
    {
        var wait = LocalDay.InstantOf(_nextRewardDate) - LocalDay.Now;
        if (!WrongDate.Explains(wait, TimeSpan.FromDays(1))) return wait;

        _nextRewardDate = GetDayFutureResetTime(Now);
        Save();
        return NextRewardIn();
    }

    public DateTime GetDayFutureResetTime(DateTime time) => GetDayPastResetTime(time).AddDays(1);

    public DateTime GetDayPastResetTime(DateTime time)
    {
        var reset = time.Date.AddHours(DayResetHour % 24);
        return time < reset ? reset.AddDays(-1) : reset;
    }

    public ChestConfig? GetChest(RewardType type) => type switch
    {
        RewardType.CHEST_EPIC => _gearChestEpic,
        RewardType.CHEST_ULTIMATE => _gearChestUltimate,
        _ => null,
    };

    public Sprite? GetChestIcon(RewardType type) => GetChest(type)?.IconClosed;

    public void CollectReward()
    {
        if (!IsRewardAvailable) return;

        IsRewardAvailable = false;
        ZKAnalytics.SendDailyConnectionCollected(_numberDayConnected + 1);
        DataManager.Instance.SaveTogether(() =>
        {
            _numberDayConnected++;

            // A clock that was set back since the scene began must not bring this day's reward again.
            _nextRewardDate = GetDayFutureResetTime(Now > _nextRewardDate ? Now : _nextRewardDate);
            Save();
            RewardUtils.CollectReward(
                TodayRewards!.rewards, new(Placement.daily_reward), RewardUtils.ShardKindsOfLogins);
        }).Forget();
    }

    protected override void OnStarted()
    {
        if (!IsEnabled) return;

        LogFaultsOfTheWeek();
        Load();
        IsRewardAvailable = NextRewardIn() <= TimeSpan.Zero && DailyRewards.Count > 0;
        if (!IsRewardAvailable) return;

        TodayRewards = DailyRewards[CurrentDayReward - 1];
        ZKAnalytics.SendDailyConnectionUnlocked(_numberDayConnected + 1);
    }

    private void LogFaultsOfTheWeek()
    {
        if (DailyRewards.Count != Days) Log.Error("Daily rewards count must be 7");
        foreach (var (index, day) in DailyRewards.Index())
        {
            if (day.rewards.Count == 0) Log.Error($"No daily rewards for day {index}");
        }
    }

    private void Load()
    {
        _numberDayConnected = Math.Max(0, Prefs.GetInt(DaysKey));
        if (long.TryParse(Prefs.GetString(NextDateKey, "0"), out var ticks) && ticks > 0
            && ticks <= DateTime.MaxValue.Ticks)
        {
            _nextRewardDate = new DateTime(ticks);
            return;
        }

        _nextRewardDate = GetDayPastResetTime(Now);
        Save();
    }

    private void Save()
    {
        Prefs.SetInt(DaysKey, _numberDayConnected);
        Prefs.SetString(NextDateKey, $"{_nextRewardDate.Ticks}");
    }

    /// <summary>The rewards of one day, of which its slot can show three.</summary>
    public sealed class RewardsPerDay
    {
        [JsonProperty] public List<DailyRewardData> rewards = [];
    }
}
