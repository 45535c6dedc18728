using Newtonsoft.Json;

namespace Gameplay.Core.Hats.Data;

/// <summary>The hats that the player owns, and the one he wears.</summary>
public sealed class CoreHatProgressData : DataContainer
{
    [JsonProperty("unlocked_hats")] private Dictionary<int, bool> _hatStates = new(64);
    [JsonProperty("equipped_hat")] private int _equippedHat = -1;
    [JsonProperty("migration_states")] private Dictionary<int, bool> _migrationStates = new(64);

    public List<int> UnlockedHats => [.. _hatStates.Keys.Where(IsHatUnlocked)];

    /// <summary>The id of the hat that is worn, -1 for none.</summary>
    public int EquippedHat { get => _equippedHat; set => Set(ref _equippedHat, value); }

    public override void OnLoaded()
    {
        if (PlayerPrefsHelper.TryMigratePrefsInt("skinID", ref _equippedHat)) SetDirty();
    }

    public bool IsHatUnlocked(int id) => _hatStates.GetValueOrDefault(id);

    public void SetUnlocked(int id) => Set(_hatStates, id, true);

    public void SetLocked(int id) => Set(_hatStates, id, false);

    public bool IsMigrated(int id) => _migrationStates.GetValueOrDefault(id);

    public void SetMigrated(int id, bool unlockState)
    {
        _migrationStates[id] = true;
        Set(_hatStates, id, unlockState || IsHatUnlocked(id));
    }
}

/// <summary>Takes over, once for each hat, whether an older version had unlocked it.</summary>
public static class HatMigrationHelper
{
    public static void Migrate(IEnumerable<int> hatIds, CoreHatProgressData data)
    {
        foreach (var id in hatIds)
        {
            if (!data.IsMigrated(id)) data.SetMigrated(id, PlayerPrefsHelper.GetBoolDirect($"{id}skinOpen"));
        }
    }
}
