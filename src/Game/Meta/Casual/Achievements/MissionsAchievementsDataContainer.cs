/*
 * Holds the saved points, chest counts, period ends and per-task states that the mission
 * controller, missions and rewards read and write through. Setters pass a value on to Set or
 * SetIfChanged, and the plain fields and mission values are compared first, so writing the same
 * value again does nothing. A task without an entry reads as zero, which means a running mission,
 * a locked reward or no progress.
 */
using Newtonsoft.Json;

namespace Gameplay.Core.Data.MissionsAndAchievements;

/// <summary>The progress in daily and weekly missions. Its dates are local time, without a zone.</summary>
public sealed class MissionsAchievementsDataContainer : DataContainer
{
    /// <summary>
    /// Smaller differences count as no change. From 16 upwards neighbouring floats lie further
    /// apart than this, so there any difference is stored.
    /// </summary>
    private const float SmallestChange = 0.000001f;

    [JsonProperty("daily_advancement")] private int _dailyAdvancement;
    [JsonProperty("weekly_advancement")] private int _weeklyAdvancement;
    [JsonProperty("daily_chest_index")] private int _dailyChestIndex;
    [JsonProperty("daily_chest_collected_index")] private int _dailyChestCollectedIndex;
    [JsonProperty("next_daily_date")] private DateTime? _nextDailyDate;
    [JsonProperty("next_weekly_date")] private DateTime? _nextWeeklyDate;

    // States are saved as their numbers.
    [JsonProperty("mission_reward_states")] private Dictionary<string, int> _missionRewardStates = new(16);
    [JsonProperty("mission_states")] private Dictionary<string, int> _missionStates = new(16);
    [JsonProperty("mission_values")] private Dictionary<string, float> _missionValues = new(16);

    /// <summary>The points collected today.</summary>
    public int DailyAdvancement { get => _dailyAdvancement; set => Change(ref _dailyAdvancement, value); }

    public int WeeklyAdvancement { get => _weeklyAdvancement; set => Change(ref _weeklyAdvancement, value); }

    /// <summary>The number of daily resets so far.</summary>
    public int DailyChestIndex { get => _dailyChestIndex; set => Change(ref _dailyChestIndex, value); }

    /// <summary>
    /// Also the position of the next chest in the cycle. With a delay of 2 and 3 chests collected,
    /// the next one is due once DailyChestIndex reaches 8.
    /// </summary>
    public int DailyChestCollectedIndex
    {
        get => _dailyChestCollectedIndex;
        set => Change(ref _dailyChestCollectedIndex, value);
    }

    /// <summary>The earliest date until it has been set, so the first start begins a new day.</summary>
    public DateTime NextDailyDate { get => _nextDailyDate ?? default; set => Change(ref _nextDailyDate, value); }

    public DateTime NextWeeklyDate { get => _nextWeeklyDate ?? default; set => Change(ref _nextWeeklyDate, value); }

    /// <summary>
    /// The argument is the full key that the mission builds, prefix included, and not its bare
    /// uniqueId; the same holds for the other lookups here.
    /// </summary>
    public MissionData.State GetState(string missionID) =>
        (MissionData.State)_missionStates.GetValueOrDefault(missionID);

    public void SetState(string missionID, MissionData.State state) =>
        SetIfChanged(_missionStates, missionID, (int)state);

    public MissionRewardData.State GetRewardState(string missionID) =>
        (MissionRewardData.State)_missionRewardStates.GetValueOrDefault(missionID);

    public void SetRewardState(string missionID, MissionRewardData.State state) =>
        SetIfChanged(_missionRewardStates, missionID, (int)state);

    public float GetAdvancementValue(string missionID) => _missionValues.GetValueOrDefault(missionID);

    public void SetAdvancementValue(string missionID, float value)
    {
        // The first write is stored even when it is 0, as there is no entry to compare with.
        if (!_missionValues.TryGetValue(missionID, out var stored) || MathF.Abs(stored - value) >= SmallestChange)
            Set(_missionValues, missionID, value);
    }

    /// <summary>
    /// Takes the field by reference so that Set can replace it. For the dates T is the nullable
    /// type, so an unset date differs from any real one, even the earliest.
    /// </summary>
    private void Change<T>(ref T stored, T value)
    {
        if (!EqualityComparer<T>.Default.Equals(stored, value)) Set(ref stored, value);
    }
}
