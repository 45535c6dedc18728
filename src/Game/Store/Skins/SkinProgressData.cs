using Newtonsoft.Json;

namespace Gameplay.Core.Data.Skins;

/// <summary>The skins of the shop that the player owns.</summary>
public sealed class SkinProgressData : DataContainer
{
    [JsonProperty("unlocked_skins")] private Dictionary<string, bool> _skinStates = new(64);
    [JsonProperty("migration_states")] private Dictionary<string, bool> _migrationStates = new(64);

    /// <summary>The keys of the unlocked skins.</summary>
    public List<string> UnlockedHats => [.. _skinStates.Keys.Where(IsSkinUnlocked)];

    public bool IsSkinUnlocked(string key) => _skinStates.GetValueOrDefault(key);

    public void SetUnlocked(string key) => Set(_skinStates, key, true);

    public void SetLocked(string key) => Set(_skinStates, key, false);

    public bool IsMigrated(string key) => _migrationStates.GetValueOrDefault(key);

    public void SetMigrated(string key, bool unlockState)
    {
        _migrationStates[key] = true;
        Set(_skinStates, key, unlockState || IsSkinUnlocked(key));
    }
}

/// <summary>Unlocks, once for each skin, those that the shop gives away or that an older version had sold.</summary>
public static class SkinMigrationHelper
{
    public static void Migrate(IEnumerable<(string Key, bool IsPurchased)> skins, SkinProgressData data)
    {
        foreach (var (key, isPurchased) in skins)
        {
            if (data.IsMigrated(key)) continue;

            data.SetMigrated(key, isPurchased || PlayerPrefsHelper.GetBoolDirect($"Skin_{key}_Purchased"));
        }
    }
}
