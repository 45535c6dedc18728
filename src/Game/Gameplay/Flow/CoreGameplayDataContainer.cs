/*
 * Holds saved progress in private fields and dictionaries that Newtonsoft.Json maps by attribute,
 * and gives the game small getters and setters over them. Readers need not register a key first:
 * an unknown one yields a neutral answer, such as zero, an active button or a living turret.
 * Writers go through the Set helpers, while code that edits a collection or field directly calls
 * SetDirty itself. OnLoaded also takes the game modes over from the player preferences.
 */
using Newtonsoft.Json;

namespace Gameplay.Core.Data.General;

using ByWorld = Dictionary<string, Dictionary<string, int>>;

/// <summary>The saved state of the worlds: the game mode, and what each world object remembers under its key.</summary>
public sealed class CoreGameplayDataContainer : DataContainer
{
    private const float SameTimer = 0.000001f;
    /// <summary>
    /// The square of 0.00001, because it is compared with a squared distance.
    /// </summary>
    private const float SamePositionSquared = 1e-10f;

    /// <summary>
    /// The attribute names are the keys in the save. Renaming one leaves the old entry unread, and
    /// the field keeps its initial value.
    /// </summary>
    [JsonProperty("last_total_level_for_event")] private int _lastTotalLevelForEvent;
    [JsonProperty("ferry_pierce")] private Dictionary<string, int> _ferryPierce = new(32);
    [JsonProperty("current_mode")] private GameMode _currentGameMode;
    [JsonProperty("previous_mode")] private GameMode _previousGameMode;
    [JsonProperty("current_mission")] private MissionMode _currentMission;
    [JsonProperty("growing_loot_count")] private Dictionary<string, int> _growingLootCount = new(32);
    [JsonProperty("growing_loot_timer")] private Dictionary<string, float> _growingLootTimer = new(32);
    /// <summary>
    /// The outer key is the world's name and the inner one the exchanger's, so two worlds may use
    /// the same exchanger key.
    /// </summary>
    [JsonProperty("exchanger_limits")] private ByWorld _exchangerLimits = new(16);
    [JsonProperty("line_exchanger_limits")] private ByWorld _lineExchangerLimits = new(16);
    [JsonProperty("line_exchanger_steps")] private ByWorld _lineExchangeSteps = new(16);
    [JsonProperty("loot_save")] private Dictionary<string, List<SavedLootData>> _lootSave = new(16);
    [JsonProperty("object_buttons")] private Dictionary<string, Dictionary<string, bool>> _objectButtons = new(16);
    [JsonProperty("player_pos")] private Dictionary<string, Vector3> _playerPos = new(16);
    [JsonProperty("is_quest_completed")] private Dictionary<string, bool> _isQuestCompleted = new(128);
    [JsonProperty("is_step_quest_completed")] private Dictionary<string, bool> _isStepQuestCompleted = new(128);
    [JsonProperty("quest_step")] private Dictionary<string, int> _questStep = new(128);

    /// <summary>Stores true while a turret is alive; the accessors invert that and mean "killed".</summary>
    [JsonProperty("turret_state")] private Dictionary<string, bool> _turretState = new(32);

    /// <summary>The highest total level whose start has been reported.</summary>
    public int LastTotalLevelForEvent
    {
        get => _lastTotalLevelForEvent;
        set
        {
            // Only an equal value is skipped. A lower one is stored too, so the caller must
            // compare before it assigns.
            if (value != _lastTotalLevelForEvent) Set(ref _lastTotalLevelForEvent, value);
        }
    }

    public GameMode CurrentGameMode { get => _currentGameMode; set => Set(ref _currentGameMode, value); }

    public GameMode PreviousGameMode { get => _previousGameMode; set => Set(ref _previousGameMode, value); }

    public MissionMode CurrentMission { get => _currentMission; set => Set(ref _currentMission, value); }

    public override void OnLoaded()
    {
        var migrated = PlayerPrefsHelper.TryMigratePrefsIntToEnum("currentGameMode", ref _currentGameMode);
        // The |= operator does not short-circuit, so each value is migrated even when an earlier
        // one already was. With || the later calls would be skipped.
        migrated |= PlayerPrefsHelper.TryMigratePrefsIntToEnum("previousGameMode", ref _previousGameMode);
        migrated |= PlayerPrefsHelper.TryMigratePrefsIntToEnum("currentMission", ref _currentMission);
        // The migration writes straight into the fields by reference, past the property setters,
        // so the change has to be marked here.
        if (migrated) SetDirty();
    }

    public int GetPierce(string ferryID) => _ferryPierce.GetValueOrDefault(ferryID);

    public void SetPierce(string ferryID, int pierce) => SetIfChanged(_ferryPierce, ferryID, pierce);

    public int GetGrowingLootCount(string id) => _growingLootCount.GetValueOrDefault(id);

    public void SetGrowingLootCount(string id, int count) => SetIfChanged(_growingLootCount, id, count);

    public float GetGrowingLootTimer(string id) => _growingLootTimer.GetValueOrDefault(id);

    public void SetGrowingLootTimer(string id, float timer)
    {
        // Compares with the stored value, not the last one passed in, so tiny steps add up until
        // they are saved. The first timer for an id is stored even if it is 0.
        if (_growingLootTimer.TryGetValue(id, out var stored) && MathF.Abs(stored - timer) < SameTimer) return;

        Set(_growingLootTimer, id, timer);
    }

    public int GetExchangerLimit(string worldName, string exchangerKey) =>
        Find(_exchangerLimits, worldName, exchangerKey);

    public void SetExchangerLimit(string worldName, string exchangerKey, int limit) =>
        Set(GetOrCreate(_exchangerLimits, worldName), exchangerKey, limit);

    public int GetLineExchangerLimit(string worldName, string exchangerKey) =>
        Find(_lineExchangerLimits, worldName, exchangerKey);

    public void SetLineExchangerLimit(string worldName, string exchangerKey, int limit) =>
        Set(GetOrCreate(_lineExchangerLimits, worldName), exchangerKey, limit);

    public int GetLineExchangerStep(string worldName, string exchangerKey) =>
        Find(_lineExchangeSteps, worldName, exchangerKey);

    public void SetLineExchangerStep(string worldName, string exchangerKey, int step) =>
        Set(GetOrCreate(_lineExchangeSteps, worldName), exchangerKey, step);

    /// <summary>
    /// Returns the stored list itself, not a copy. Adding or removing loot under this key while
    /// looping over it makes the loop throw.
    /// </summary>
    public IReadOnlyList<SavedLootData> GetLootSaveData(string dataKey) => GetOrCreate(_lootSave, dataKey);

    public void AddLootSaveData(string dataKey, LootType lootType, Vector3 position, out int savedID)
    {
        var pieces = GetOrCreate(_lootSave, dataKey);

        // The length of the list would not do: after a removal a surviving piece may carry that number.
        savedID = 0;
        // With IDs 0 and 2 left, the next is 3, where the count would give 2 again. An empty list
        // gives 0, and the number of a removed last piece can be handed out again.
        foreach (var piece in pieces) savedID = Math.Max(savedID, piece.ID + 1);

        pieces.Add(new SavedLootData { ID = savedID, LootType = lootType, Position = position });
        SetDirty();
    }

    public void RemoveLootSaveData(string dataKey, int id)
    {
        // An unknown key ends here without creating an empty list for it.
        if (!_lootSave.TryGetValue(dataKey, out var pieces)) return;

        // Runs backwards because RemoveAt shifts the later pieces down; going forwards would skip
        // the one after a removal.
        for (var i = pieces.Count - 1; i >= 0; i--)
        {
            if (pieces[i].ID != id) continue;

            pieces.RemoveAt(i);
            SetDirty();
        }
    }

    /// <summary>
    /// A button counts as active until it is switched off: the inner default covers an unknown
    /// button, the outer one an unknown world.
    /// </summary>
    public bool IsButtonActive(string worldId, string buttonKey) =>
        _objectButtons.GetValueOrDefault(worldId)?.GetValueOrDefault(buttonKey, true) ?? true;

    public void SetButtonActive(string worldId, string buttonKey, bool isActive) =>
        SetIfChanged(GetOrCreate(_objectButtons, worldId), buttonKey, isActive);

    public bool TryGetPlayerPosition(string key, out Vector3 position) => _playerPos.TryGetValue(key, out position);

    public void SetPlayerPosition(string key, Vector3 position)
    {
        // Measured from the last saved position, so slow movement is still saved once it adds up
        // to the tolerance.
        if (TryGetPlayerPosition(key, out var old) && Vector3.DistanceSquared(old, position) < SamePositionSquared)
            return;

        Set(_playerPos, key, position);
    }

    public void ResetPlayerPosition(string key)
    {
        // Afterwards TryGetPlayerPosition returns false for the key, which differs from a saved
        // position at the origin.
        if (_playerPos.Remove(key)) SetDirty();
    }

    public bool IsQuestComplete(string questKey) => _isQuestCompleted.GetValueOrDefault(questKey);

    public void SetQuestState(string questKey, bool isComplete) =>
        SetIfChanged(_isQuestCompleted, questKey, isComplete);

    public bool IsStepQuestComplete(string questKey) => _isStepQuestCompleted.GetValueOrDefault(questKey);

    public void SetStepQuestState(string questKey, bool isComplete) =>
        SetIfChanged(_isStepQuestCompleted, questKey, isComplete);

    /// <summary>
    /// Step 0 is also the answer for a quest that has no entry.
    /// </summary>
    public int GetQuestStep(string questKey) => _questStep.GetValueOrDefault(questKey);

    public void SetQuestStep(string questKey, int stepIndex) => SetIfChanged(_questStep, questKey, stepIndex);

    /// <summary>Whether the turret is killed.</summary>
    public bool GetTurretState(string turretID) => !_turretState.GetValueOrDefault(turretID, true);

    /// <summary>
    /// A kill stores false, and a turret without an entry reads as true, thus alive. The dictionary
    /// is not split by world, so the ID must be unique across them; Turret appends the world's name
    /// to its key.
    /// </summary>
    public void SetTurretState(string turretID, bool isKilled) => SetIfChanged(_turretState, turretID, !isKilled);

    /// <summary>
    /// A missing world gives null and then 0, a missing key gives 0 directly, so callers cannot
    /// tell either from a stored 0.
    /// </summary>
    private static int Find(ByWorld values, string worldName, string key) =>
        values.GetValueOrDefault(worldName)?.GetValueOrDefault(key) ?? 0;
}

/// <summary>A piece of loot that lies on the floor of a world.</summary>
public sealed class SavedLootData
{
    /// <summary>Unique within its world's list.</summary>
    [JsonProperty("id")] public int ID { get; init; }

    /// <summary>
    /// Loot is written under this name only, since LootTypeByName has no getter and serves reading
    /// alone.
    /// </summary>
    [JsonProperty("loot_type")] public LootType LootType { get; init; }

    [JsonProperty("position")] public Vector3 Position { get; init; }

    /// <summary>An entry keyed by property names is read too; the other two names differ only in case.</summary>
    [JsonProperty(nameof(LootType))]
    private LootType LootTypeByName { init => LootType = value; }
}
