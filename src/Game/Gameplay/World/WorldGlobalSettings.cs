namespace Grimhold.Gameplay;

/// <summary>What combat and economy need to know of a world.</summary>
public sealed class WorldGlobalSettings : SceneComponent
{
    [Authored] public WorldComplexitySettings worldComplexitySettings = new();
    [Authored] public WorldUpgradesLimitsSettings worldUpgradesLimitsSettings = new();

    /// <summary>The kinds of loot that are found here.</summary>
    [Authored] public LootType[] lootTypes = [];

    public bool HasLootOnLevel(LootType lootType)
    {
        var defence = ConfigManager.Instance.Get<BaseDefenceConfig>();
        if (defence.IsActive && (lootType == defence.PriceLoot || lootType == defence.PriceInstantLoot)) return true;

        var isForBase = lootType is LootType.BaseComponent1 or LootType.BaseComponent2;
        if (isForBase && !RemoteConfigLoader.BaseSystemConfig.IsEnable) return false;

        return Array.IndexOf(lootTypes, lootType) >= 0;
    }
}

/// <summary>How hard a world is. Prestige adds to both factors.</summary>
public sealed record WorldComplexitySettings
{
    /// <summary>Factor on the health of enemies.</summary>
    public float mobHPMul = 1;

    /// <summary>Dropped coins are multiplied by it, all other loot is divided.</summary>
    public float lootDropDiv = 1;
}

/// <summary>How far weapons can be upgraded while a world is the story's current one.</summary>
public sealed class WorldUpgradesLimitsSettings
{
    public UpgradeLimitSettings[] upgradeLimitSettings = [];

    /// <summary>0 for a weapon that is not sold there.</summary>
    public int CapOf(WeaponType weaponType) =>
        Array.Find(upgradeLimitSettings, limit => limit.weaponType == weaponType).maxLvl;
}

/// <summary>The highest level that can be bought for one weapon.</summary>
public readonly record struct UpgradeLimitSettings(WeaponType weaponType, int maxLvl);
