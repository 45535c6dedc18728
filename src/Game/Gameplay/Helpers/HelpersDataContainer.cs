/*
 * Keeps the helpers' saved progress: one duration level shared by the helpers, flags and a timer
 * for each type, and the timer and count of the recruit spots. OnLoaded first brings over values
 * from old preference keys, and after that the accessors work on the fields. Getters read without
 * adding entries, while the setters for a type fetch or create the inner dictionary under Slot
 * first.
 */
using Newtonsoft.Json;
using R3;

namespace Gameplay.Core.Helpers.Data;

/// <summary>What a helper character does for the hero.</summary>
public enum HelperType
{
    /// <summary>
    /// Json.NET writes enum dictionary keys by name, so renaming a member would orphan its saved
    /// entries.
    /// </summary>
    Coins,
    Loot,
    Speed,
    Damage,
}

/// <summary>The saved state of the helper characters that walk beside the hero.</summary>
public sealed class HelpersDataContainer : DataContainer
{
    // The saved format nests everything under a flag, of which only this value is in use.
    private const bool Slot = false;

    [JsonProperty("helper_time_level")] private ReactiveProperty<int> _durationUpgradeLevel = new(1);
    [JsonProperty("is_fully_collected")] private Dictionary<bool, Dictionary<HelperType, bool>> _isFullyCollected = [];
    [JsonProperty("is_active")] private Dictionary<bool, Dictionary<HelperType, bool>> _isActive = [];
    [JsonProperty("timers")] private Dictionary<bool, Dictionary<HelperType, float>> _timers = [];
    [JsonProperty("ad_timers")] private Dictionary<bool, int> _adTimers = [];
    [JsonProperty("ad_helper_count")] private Dictionary<bool, int> _adHelperCounts = [];
    [JsonProperty("is_duration_migrated")] private bool _isDurationMigrated;

    public int DurationUpgradeLevel
    {
        get => _durationUpgradeLevel.Value;
        set
        {
            // HelperUpgrade adds time for level - 1 steps, so a level of 0 would cut below the
            // starting duration; setting 0 stores 1.
            _durationUpgradeLevel.Value = Math.Max(value, 1);
            SetDirty();
        }
    }

    public ReadOnlyReactiveProperty<int> DurationUpgradeLevelReactive => _durationUpgradeLevel;

    public override void OnLoaded()
    {
        if (!_isDurationMigrated)
        {
            // The saved flag limits this to one load; without it, the old value would overwrite
            // levels bought since.
            _durationUpgradeLevel.Value = PlayerPrefsHelper.GetIntDirect("HelperUpgrade_Damage", 1);
            Set(ref _isDurationMigrated, true);
        }

        // The trailing space is part of the old key.
        if (PlayerPrefsHelper.TryMigratePrefsIntOut("WorldHelpersTimer ", out var timer)) SetAdTimer(timer);
        if (PlayerPrefsHelper.TryMigratePrefsIntOut("currActiveAdsHelpersCount", out var count))
            SetAdHelperCount(count);
    }

    public bool IsFullyCollected(HelperType type) => Find(_isFullyCollected, type);

    public void SetFullyCollected(HelperType type, bool isCollected) =>
        SetIfChanged(GetOrCreate(_isFullyCollected, Slot), type, isCollected);

    public bool IsActive(HelperType type) => Find(_isActive, type);

    public void SetActive(HelperType type, bool isActive) => SetIfChanged(GetOrCreate(_isActive, Slot), type, isActive);

    public float GetTimer(HelperType type) => Find(_timers, type);

    public void SetTimer(HelperType type, float timer) => Set(GetOrCreate(_timers, Slot), type, timer);

    public int GetAdTimer() => _adTimers.GetValueOrDefault(Slot);

    public void SetAdTimer(int timer) => Set(_adTimers, Slot, timer);

    /// <summary>
    /// While this is above 0, WorldHelpers holds its countdown, and its Init puts out up to that
    /// many spots again.
    /// </summary>
    public int GetAdHelperCount() => _adHelperCounts.GetValueOrDefault(Slot);

    public void SetAdHelperCount(int count) => Set(_adHelperCounts, Slot, count);

    /// <summary>
    /// A missing outer entry gives null and a missing type gives the default, so a helper with
    /// nothing saved reads as false or 0. The struct constraint lets ?. yield a nullable for ?? to
    /// replace.
    /// </summary>
    private static T Find<T>(Dictionary<bool, Dictionary<HelperType, T>> values, HelperType type) where T : struct =>
        values.GetValueOrDefault(Slot)?.GetValueOrDefault(type) ?? default;
}
