using Newtonsoft.Json;

namespace Gameplay.Core.Data.Weapons;

/// <summary>The saved level of each weapon, and which one the hero holds.</summary>
public sealed class CoreWeaponProgressData : DataContainer
{
    [JsonProperty("weapon_levels")] private Dictionary<WeaponType, WeaponProgressData> _weaponProgressData = [];
    [JsonProperty("selected_weapon")] private int _selectedWeapon = -1;
    [JsonProperty("is_migrated")] private Dictionary<WeaponType, bool> _isMigrated = [];
    [JsonProperty("granted_at_bench")] private Dictionary<WeaponType, int> _grantedAtBench = [];
    [JsonProperty("held_strength")] private double _heldStrength;

    /// <summary>Raised when a weapon's level rises from 0.</summary>
    public event Action<WeaponType>? OnWeaponUnlocked;

    /// <summary>The number of the selected weapon type, -1 for none.</summary>
    public int SelectedWeapon { get => _selectedWeapon; set => Set(ref _selectedWeapon, value); }

    /// <summary>The strength of the weapon that the hero last held in the story; 0 in older saves.</summary>
    public double HeldStrength { get => _heldStrength; set => Set(ref _heldStrength, value); }

    public override void OnLoaded()
    {
        if (PlayerPrefsHelper.TryMigratePrefsInt("weaponID", ref _selectedWeapon)) SetDirty();
    }

    public uint GetWeaponLevel(WeaponType weaponType) => _weaponProgressData.GetValueOrDefault(weaponType)?.Level ?? 0;

    public bool IsWeaponUnlocked(WeaponType weaponType) => GetWeaponLevel(weaponType) != 0;

    public void SetWeaponLevel(WeaponType weaponType, uint level)
    {
        var wasUnlocked = IsWeaponUnlocked(weaponType);
        Set(_weaponProgressData, weaponType, new WeaponProgressData { WeaponType = weaponType, Level = level });
        if (level != 0 && !wasUnlocked) OnWeaponUnlocked?.Invoke(weaponType);
    }

    /// <summary>Selects a premium weapon that was just granted, and ties it to the present bench level.</summary>
    public void SetGranted(WeaponType weaponType, int benchLevel)
    {
        _grantedAtBench[weaponType] = benchLevel;
        SelectedWeapon = (int)weaponType;
    }

    /// <summary>Selects the first gun, and leaves each bench level to its own weapon again.</summary>
    public void ResetSelection()
    {
        _grantedAtBench.Clear();
        HeldStrength = 0;
        SelectedWeapon = (int)WeaponType.Gun;
    }

    public bool WasGrantedAt(WeaponType weaponType, int benchLevel) =>
        _grantedAtBench.TryGetValue(weaponType, out var level) && level == benchLevel;

    public bool IsMigrated(WeaponType weaponType) => _isMigrated.GetValueOrDefault(weaponType);

    public void SetMigrated(WeaponType weaponType) => Set(_isMigrated, weaponType, true);
}

/// <summary>One weapon's level; 0 is locked.</summary>
public sealed class WeaponProgressData
{
    [JsonProperty("weapon_type")] public WeaponType WeaponType { get; init; }

    [JsonProperty("level")] public uint Level { get; init; }
}

/// <summary>
/// Gives each weapon, once, the level that an older version stored for it, otherwise its starting level.
/// </summary>
public static class WeaponMigrationHelper
{
    /// <summary>True when the level was set now: the caller then has the weapon's data refreshed.</summary>
    public static bool TryMigrate(CoreWeaponProgressData data, WeaponType weaponType, string prefsKey, int defaultLevel)
    {
        if (data.IsMigrated(weaponType)) return false;

        data.SetMigrated(weaponType);
        if (data.IsWeaponUnlocked(weaponType)) return false;

        data.SetWeaponLevel(weaponType, PlayerPrefsHelper.GetCountDirect(prefsKey, defaultLevel));
        return true;
    }
}
