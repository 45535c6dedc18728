/*
 * Keeps the shop upgrades' progress by type, where a type without an entry reads as 0. ShopUpgrade
 * loads its levels from here and writes them back after each purchase. Before that load, the
 * migration copies older values out of the preferences and marks each type as done.
 */
using Newtonsoft.Json;

namespace Gameplay.Core.Data.ShopUpgrades;

/// <summary>What an upgrade of the shop improves.</summary>
public enum ShopUpgradeType
{
    /// <summary>
    /// ShopUpgrade casts these values to ShopBonusType, so their numbers must keep matching that
    /// enum.
    /// </summary>
    Damage,
    Health,
    Resources,
}

/// <summary>The bought level and the price step of each upgrade of the shop.</summary>
public sealed class ShopUpgradeProgressData : DataContainer
{
    [JsonProperty("upgrade_levels")] private Dictionary<ShopUpgradeType, uint> _upgradeLevels = [];
    [JsonProperty("upgrade_price_levels")] private Dictionary<ShopUpgradeType, uint> _priceLevels = [];
    [JsonProperty("migration_states")] private Dictionary<ShopUpgradeType, bool> _migrationStates = [];

    public uint GetLevel(ShopUpgradeType type) => _upgradeLevels.GetValueOrDefault(type);

    public void SetLevel(ShopUpgradeType type, uint level) => Set(_upgradeLevels, type, level);

    public uint GetPriceLevel(ShopUpgradeType type) => _priceLevels.GetValueOrDefault(type);

    public void SetPriceLevel(ShopUpgradeType type, uint priceLevel) => Set(_priceLevels, type, priceLevel);

    public bool IsMigrated(ShopUpgradeType type) => _migrationStates.GetValueOrDefault(type);

    public void SetMigrated(ShopUpgradeType type, uint level, uint priceLevel)
    {
        _migrationStates[type] = true;
        // The higher value wins: a stored 4 survives an old 3, and an old 6 replaces it.
        SetLevel(type, Math.Max(level, GetLevel(type)));
        SetPriceLevel(type, Math.Max(priceLevel, GetPriceLevel(type)));
    }
}

/// <summary>Takes over, once for each upgrade, its level and its price at the present prestige level.</summary>
public static class ShopUpgradeMigrationHelper
{
    public static void Migrate(
        IEnumerable<(ShopUpgradeType Type, string PrefsKey)> upgrades, int prestigeLevel, ShopUpgradeProgressData data)
    {
        foreach (var (type, key) in upgrades)
        {
            if (data.IsMigrated(type)) continue;

            // The price step was kept per prestige level, the bought level was not: key "a" at
            // prestige 2 reads "a_price_2" and plain "a".
            var priceLevel = PlayerPrefsHelper.GetCountDirect($"{key}_price_{prestigeLevel}");
            data.SetMigrated(type, PlayerPrefsHelper.GetCountDirect(key), priceLevel);
        }
    }
}
