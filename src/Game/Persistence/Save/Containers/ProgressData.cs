/*
 * Keeps one observable number per game mode for level and for world, made on first request, so
 * that a caller can subscribe before a value is set. SetLevel and SetWorldIndex go through
 * TryChange, which marks the container dirty only on a real change; prestige is a single number
 * with its own setter. OnLoaded must run after the document is filled: it takes over legacy
 * preferences where no progress was saved, counts the session and derives the first-open time.
 */
using Newtonsoft.Json;
using R3;

namespace HelperSystems.DataSystem.LocalSave.Containers;

/// <summary>How far the player has come: level and world in each game mode, prestige, sessions.</summary>
public sealed class ProgressData : DataContainer
{
    [JsonProperty("level")] private Dictionary<GameMode, ReactiveProperty<int>> _level = [];
    [JsonProperty("prestige_level")] private ReactiveProperty<int> _prestigeLevel = new(1);
    [JsonProperty("world_index")] private Dictionary<GameMode, ReactiveProperty<int>> _worldIndex = [];
    [JsonProperty("first_open_utc")] private long _firstOpenUtcSecs;
    [JsonProperty("is_migrated")] private bool _isMigrated;
    [JsonProperty("is_prestige_migrated")] private bool _isPrestigeMigrated;

    /// <summary>
    /// Zero is left out of the document, and a load that finds no such key keeps 0.
    /// </summary>
    [JsonProperty("prestige_paid_at_level", DefaultValueHandling = DefaultValueHandling.Ignore)]
    private int _prestigePaidAtLevel;

    /// <summary>How often this save has been loaded.</summary>
    [JsonProperty("session_count", Order = -2)]
    public int SessionCount { get; private set; }

    /// <summary>
    /// Not saved itself: until OnLoaded derives it from the stored seconds, it holds the default
    /// date.
    /// </summary>
    public DateTimeOffset FirstOpenUtc { get; private set; }

    /// <summary>
    /// Reads without creating an entry, unlike GetLevel, which adds a missing one and so marks the
    /// container dirty. TryMigrate relies on 0 meaning that no level is stored.
    /// </summary>
    public int StoryLevel => _level.GetValueOrDefault(GameMode.Story)?.Value ?? 0;

    public int StoryWorldIndex => _worldIndex.GetValueOrDefault(GameMode.Story)?.Value ?? 0;

    public ReadOnlyReactiveProperty<int> StoryLevelReactive => GetLevelReactive(GameMode.Story);

    public ReadOnlyReactiveProperty<int> StoryWorldIndexReactive => GetWorldReactive(GameMode.Story);

    public ReadOnlyReactiveProperty<int> PrestigeLevelReactive => _prestigeLevel;

    public int PrestigeLevel
    {
        get => _prestigeLevel.Value;
        set
        {
            _prestigeLevel.Value = Math.Max(value, 0);
            SetDirty();
        }
    }

    /// <summary>The total level whose end has paid the latest prestige reward, so that it never pays twice.</summary>
    public int PrestigePaidAtLevel
    {
        get => _prestigePaidAtLevel;
        set => Set(ref _prestigePaidAtLevel, value);
    }

    public int GetLevel(GameMode gameMode) => GetLevelReactive(gameMode).CurrentValue;

    public ReadOnlyReactiveProperty<int> GetLevelReactive(GameMode gameMode) => GetOrCreate(_level, gameMode);

    public void SetLevel(GameMode gameMode, int level)
    {
        // Only a story level that differs from the stored one is registered, and only once it is
        // stored: setting 7 twice registers it once.
        if (TryChange(_level, gameMode, level) && gameMode == GameMode.Story)
            EventContextRegistry.RegisterPlayerLevelToEvents();
    }

    public int GetWorldIndex(GameMode gameMode) => GetWorldReactive(gameMode).CurrentValue;

    public ReadOnlyReactiveProperty<int> GetWorldReactive(GameMode gameMode) => GetOrCreate(_worldIndex, gameMode);

    public void SetWorldIndex(GameMode gameMode, int worldIndex) => TryChange(_worldIndex, gameMode, worldIndex);

    public override void OnLoaded()
    {
        TryMigrate();
        SessionCount++;
        if (_firstOpenUtcSecs == 0) Set(ref _firstOpenUtcSecs, TimeExtensions.UtcNowUnixSeconds());
        FirstOpenUtc = _firstOpenUtcSecs.FromUnixTimeSeconds();
    }

    // This also gives a new player level 1 and world 1. The legacy keys stay; the flags keep it from running twice.
    private void TryMigrate()
    {
        if (!_isPrestigeMigrated)
        {
            // 1 is the initial value, so only then does the legacy key decide: a saved 3 stays 3,
            // while a 1 becomes a legacy 4. This has its own flag and comes first, because the
            // return below would skip it.
            if (PrestigeLevel == 1) PrestigeLevel = PlayerPrefsHelper.GetIntDirect("currPrestiegeLvl", 1);
            _isPrestigeMigrated = true;
        }

        // A saved level proves that the migration has run, whatever the flag says.
        _isMigrated |= StoryLevel > 0;
        if (_isMigrated) return;

        SetLevel(GameMode.Story, PlayerPrefsHelper.GetIntDirect("totalLvl", 1));
        SetLevel(GameMode.Hardcore, PlayerPrefsHelper.GetIntDirect("totalLvl_HardcoreMode", 1));
        SetWorldIndex(GameMode.Story, PlayerPrefsHelper.GetIntDirect("worldNum", 1));
        SetWorldIndex(GameMode.Hardcore, PlayerPrefsHelper.GetIntDirect("worldNum_HardcoreMod", 1));
        _isMigrated = true;
    }

    private bool TryChange(Dictionary<GameMode, ReactiveProperty<int>> values, GameMode gameMode, int value)
    {
        // A missing mode gets an entry of 0 here, which already marks the container dirty, so
        // setting it to 0 returns false.
        var stored = GetOrCreate(values, gameMode);
        if (stored.Value == value) return false;

        // Changed in place, since subscribers hold this very instance and would miss a
        // replacement.
        stored.Value = value;
        SetDirty();
        return true;
    }
}
