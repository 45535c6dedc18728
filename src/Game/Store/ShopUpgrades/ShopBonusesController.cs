namespace Grimhold.Store;

/// <summary>The stats that shop bonuses and gear improve.</summary>
public enum ShopBonusType
{
    Damage = 0,
    Health = 1,
    Resources = 2,
    Speed = 3,
}

/// <summary>The factor that the shop puts on one stat. The player's advantage is the ratio of its two values.</summary>
public sealed class ShopBonus(ShopBonusType type)
{
    public readonly ShopBonusType shopBonusType = type;

    public float currBonusValue = 1;

    /// <summary>How far the enemies and the loot have caught up with it.</summary>
    public float lastLevelBonusValue = 1;
}

/// <summary>
/// The factors that shop upgrades, skins and boosters put on the hero. A new bonus counts in full at once; with each
/// finished world the enemies catch up with most of it.
/// </summary>
/// <remarks>It starts after the skins, whose sums it reads.</remarks>
[HookOrder(1)]
public sealed class ShopBonusesController : SceneService<ShopBonusesController>
{
    /// <summary>The share of the advantage, from 0 to 1, that survives a finished world.</summary>
    [Authored] public float saveUpdradePercOnLevelComplete = 0.25f;

    private readonly ShopBonus[] shopBonuses =
        Array.ConvertAll(Enum.GetValues<ShopBonusType>(), type => new ShopBonus(type));

    /// <summary>The stat upgrades then carry the shop's upgrades, and only the skins count here.</summary>
    private static bool IsReplacedByUpgrades => RemoteConfigLoader.UpgradeSystemConfig.enabled;

    public ShopBonus GetShopBonusByType(ShopBonusType type) => shopBonuses[(int)type];

    /// <summary>Raises the advantage by a share: 0.1 for ten per cent.</summary>
    public void AddToBonus(ShopBonusType type, float value)
    {
        var bonus = GetShopBonusByType(type);
        bonus.currBonusValue += type == ShopBonusType.Speed ? value : value * bonus.lastLevelBonusValue;
        SaveBonusCurrValue(type);
    }

    public void OnLevelComplete() => SaveAllBonuses();

    public void SaveAllBonuses() => Array.ForEach(shopBonuses, bonus => SaveBonus(bonus.shopBonusType));

    public void SaveBonus(ShopBonusType type)
    {
        SaveBonusCurrValue(type);
        SaveBonusLastValue(type);
    }

    public void LoadBonuses()
    {
        foreach (var bonus in shopBonuses)
        {
            var type = bonus.shopBonusType;
            (bonus.lastLevelBonusValue, bonus.currBonusValue) = IsReplacedByUpgrades
                ? (1, SkinFactor(type))
                : (Read(LastKey(type), 1), Read(CurrentKey(type), OwnedFactor(type)));
        }
    }

    protected override void OnStarted() => LoadBonuses();

    private static string CurrentKey(ShopBonusType type) => $"currBonusValue_{type}";

    private static string LastKey(ShopBonusType type) => $"lastLevelBonusValue_{type}";

    private static float Read(string key, float fallback) =>
        Prefs.GetFloat(key, fallback) is > 8 * float.Epsilon and var value ? value : 1;

    /// <summary>What the owned upgrades and skins come to, for a player whose factor was never stored.</summary>
    private static float OwnedFactor(ShopBonusType type) => type switch
    {
        ShopBonusType.Damage => ShopUpgradesController.instance.damageShopUpgrade.currBonusValue + SkinFactor(type) - 1,
        ShopBonusType.Health => ShopUpgradesController.instance.healthShopUpgrade.currBonusValue,
        ShopBonusType.Resources =>
            ShopUpgradesController.instance.resourcesShopUpgrade.currBonusValue + SkinFactor(type) - 1,
        _ => SkinFactor(type),
    };

    private static float SkinFactor(ShopBonusType type) => type switch
    {
        ShopBonusType.Damage => ShopSkinsController.instance.damageSkinBonus.bonusMul,
        ShopBonusType.Resources => ShopSkinsController.instance.resourcesSkinBonus.bonusMul,
        ShopBonusType.Speed => ShopSkinsController.instance.speedSkinBonus.bonusMul,
        _ => 1,
    };

    private void SaveBonusCurrValue(ShopBonusType type)
    {
        if (!IsReplacedByUpgrades) Prefs.SetFloat(CurrentKey(type), GetShopBonusByType(type).currBonusValue);
    }

    /// <summary>Only stores it: it takes effect in the next scene, not in the world that has just been won.</summary>
    private void SaveBonusLastValue(ShopBonusType type)
    {
        var bonus = GetShopBonusByType(type);
        var current = bonus.currBonusValue;
        if (RemoteConfigLoader.GearsRemoteConfig.IsEnable && GearsManager.Instance is { } gear)
            current *= gear.GetStatImprovement(type);

        var keptAdvantage = saveUpdradePercOnLevelComplete * (current / bonus.lastLevelBonusValue - 1) + 1;
        Prefs.SetFloat(LastKey(type), current / keptAdvantage);
    }
}
