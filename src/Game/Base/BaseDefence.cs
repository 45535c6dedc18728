using Gameplay.GridSystemAdapter.Save.Data.Player;

namespace Grimhold.Base;

/// <summary>The names that the base's tables and saves share, and what follows from the base's level.</summary>
public static class BaseDefence
{
    /// <summary>The upgrade target that is the base itself.</summary>
    public const string BaseStation = "BaseStation";

    /// <summary>The unit that every base begins with, and that the tutorial upgrades.</summary>
    public const string StarterUnit = "BarricadeBasic";

    public const string EfficientCells = "EfficientCells";
    public const string SafeCells = "SafeCells";
    public const string BaseMultiplier = "BaseMultiplier";
    public const string GridSize = "GridSize";
    public const string EnergyCapacity = "EnergyCapacity";
    public const string DefencePower = "DefencePower";
    public const string DefenceUpgradesQueue = "defence_upgrades_queue";
    public const string PlayerUpgradesQueue = "player_upgrades_queue";
    public const string MultiplierStringFormat = "x{0}";

    public static readonly NewUpgradeEnum[] PlayerUpgrades =
    [
        NewUpgradeEnum.Health, NewUpgradeEnum.Regen, NewUpgradeEnum.Resources, NewUpgradeEnum.Speed,
        NewUpgradeEnum.Armor,
    ];

    public static readonly WeaponType[] WeaponUpgrades =
    [
        WeaponType.Gun, WeaponType.MicroSMG, WeaponType.ARiffle, WeaponType.Shotgun, WeaponType.Minigun,
        WeaponType.Flamethrower, WeaponType.Staff, WeaponType.Laser, WeaponType.Bazooka,
    ];

    /// <summary>The ids of the player's stats, then those of his weapons.</summary>
    public static readonly string[] AllPlayerUpgrades =
        [.. PlayerUpgrades.Select(stat => stat.ToString()), .. WeaponUpgrades.Select(weapon => weapon.ToString())];

    public static BaseDefenceConfig Config => ConfigManager.Instance.Get<BaseDefenceConfig>();

    public static BaseDefenceConfigDeserialized Tables => Config.GetDeserialized();

    public static PlayerBaseDataContainer Save => DataManager.Instance.Get<PlayerBaseDataContainer>();

    public static LootType PriceLoot => Config.PriceLoot;

    public static LootType PriceInstantLoot => Config.PriceInstantLoot;

    public static string GetQueueId(string targetId) =>
        AllPlayerUpgrades.Contains(targetId) ? PlayerUpgradesQueue : DefenceUpgradesQueue;

    public static int GetLayoutIndex(uint baseLevel)
    {
        var levels = Config.LayoutLevels;
        var index = 0;
        while (index + 1 < levels.Length && levels[index + 1] <= baseLevel) index++;
        return index;
    }

    /// <summary>The number of tiles that can be built on.</summary>
    public static int GetGridSize(uint level)
    {
        var sizes = BaseDefenceConfig.LayoutGridSizes;
        return sizes[Math.Min(GetLayoutIndex(level), sizes.Length - 1)];
    }
}
