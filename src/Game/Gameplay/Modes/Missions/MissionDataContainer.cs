/*
 * Stores the state of missions and ladders in dictionaries, under full entry keys that the callers
 * build from their own prefix, such as key + "_canPlay". A missing entry reads as the state of a
 * player who has not begun, so nothing has to be written in advance. The setters go through
 * SetIfChanged, and the increases read the current value, default included, before they write.
 */
using Newtonsoft.Json;

namespace Gameplay.Core.Data;

/// <summary>The saved progress of the side missions, by mission key.</summary>
public sealed class MissionDataContainer : DataContainer
{
    [JsonProperty("mission_times_played")] private Dictionary<string, int> _timesPlayed = [];
    [JsonProperty("reset_mission_state")] private Dictionary<string, bool> _resetState = [];
    [JsonProperty("can_play_mission")] private Dictionary<string, bool> _canPlay = [];
    [JsonProperty("is_mission_unlocked")] private Dictionary<string, bool> _isUnlocked = [];
    [JsonProperty("mission_level")] private Dictionary<string, int> _missionLevel = [];

    public int GetTimesPlayed(string key) => _timesPlayed.GetValueOrDefault(key);

    public void SetTimesPlayed(string key, int value) => SetIfChanged(_timesPlayed, key, value);

    public void IncreaseTimesPlayed(string key) => SetTimesPlayed(key, GetTimesPlayed(key) + 1);

    /// <summary>
    /// True by default, so a mission that has never been reset still has its free reset.
    /// </summary>
    public bool GetCanReset(string key) => _resetState.GetValueOrDefault(key, true);

    public void SetCanReset(string key, bool value) => SetIfChanged(_resetState, key, value);

    public bool GetCanPlay(string key) => _canPlay.GetValueOrDefault(key);

    public void SetCanPlay(string key, bool value) => SetIfChanged(_canPlay, key, value);

    /// <summary>
    /// MissionLadder reads true as a first play that is still to be granted, and stores false once
    /// it has granted it.
    /// </summary>
    public bool GetUnlocked(string key) => _isUnlocked.GetValueOrDefault(key, true);

    public void SetUnlocked(string key, bool value) => SetIfChanged(_isUnlocked, key, value);

    /// <summary>
    /// Levels count from 1, so the first increase of a missing entry stores 2.
    /// </summary>
    public int GetLevel(string key) => _missionLevel.GetValueOrDefault(key, 1);

    public void SetLevel(string key, int value) => SetIfChanged(_missionLevel, key, value);

    public void IncreaseLevel(string key) => SetLevel(key, GetLevel(key) + 1);
}
