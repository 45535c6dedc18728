/*
 * Keeps its values in private fields that are saved under the JSON names given here, so renaming
 * one of those names would lose the stored value. Changes go through Set, except in OnLoaded,
 * which takes over values from older preference keys.
 */
using Newtonsoft.Json;

namespace Legacy.Settings;

/// <summary>The settings that are stored in the saved game: music and graphics quality.</summary>
public sealed class SettingsDataContainer : DataContainer
{
    [JsonProperty("is_music_enabled")] private bool _isMusicEnabled = true;
    [JsonProperty("quality_type")] private int _qualityType = -1;
    [JsonProperty("are_defaults_applied")] private bool _areDefaultQualityQualitySettingsApplied;

    public bool IsMusicEnabled
    {
        get => _isMusicEnabled;
        set
        {
            if (value != _isMusicEnabled) Set(ref _isMusicEnabled, value);
        }
    }

    /// <summary>The number of the chosen quality, or -1 before the first choice.</summary>
    public int QualityType
    {
        get => _qualityType;
        set => Set(ref _qualityType, value);
    }

    public bool AreDefaultQualitySettingsApplied
    {
        get => _areDefaultQualityQualitySettingsApplied;
        set => Set(ref _areDefaultQualityQualitySettingsApplied, value);
    }

    public override void OnLoaded()
    {
        // The single | makes all three calls run. With ||, a hit on the quality key would skip the
        // other two. They write to the fields by ref, bypassing Set, hence the SetDirty below.
        var hadOldKeys = PlayerPrefsHelper.TryMigratePrefsInt("CurrentQualityType", ref _qualityType)
            | PlayerPrefsHelper.TryMigratePrefsBool("IsDefaultFetched", ref _areDefaultQualityQualitySettingsApplied)
            | PlayerPrefsHelper.TryMigratePrefsBool("isMusicEnabled", ref _isMusicEnabled);
        if (hadOldKeys) SetDirty();
    }
}
