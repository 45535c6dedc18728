/*
 * Finds the upgrades by type and starts their purchases. Loading runs once, from OnWake or from
 * the first use of instance, whichever comes earlier: old preferences are migrated, then each
 * upgrade reads its level. Upgrade also checks whether the player counts as highly engaged.
 */
namespace Grimhold.Store;

/// <summary>Holds the shop's three upgrades, and loads their levels as soon as anybody asks for them.</summary>
public sealed class ShopUpgradesController : SceneComponent
{
    /// <summary>A player who buys this many levels in his first two days is reported as highly engaged.</summary>
    private const int QualityLevels = 5;

    private static ShopUpgradesController? _instance;

    [Authored] public ShopUpgrade[] shopUpgrades = [];

    private bool _init;

    /// <summary>Null in a scene that has none.</summary>
    public static ShopUpgradesController instance
    {
        get
        {
            _instance = _instance.IfAlive() ?? Scenes.Find<ShopUpgradesController>();
            // A caller may get here before OnWake has run, so the levels are loaded before the
            // controller is handed out.
            _instance?.Init();
            return _instance!;
        }
    }

    public ShopUpgrade damageShopUpgrade => GetUpgradeByType(ShopUpgradeType.Damage);

    public ShopUpgrade healthShopUpgrade => GetUpgradeByType(ShopUpgradeType.Health);

    public ShopUpgrade resourcesShopUpgrade => GetUpgradeByType(ShopUpgradeType.Resources);

    /// <summary>
    /// Throws if no upgrade in the scene has this type.
    /// </summary>
    public ShopUpgrade GetUpgradeByType(ShopUpgradeType type) =>
        shopUpgrades.First(upgrade => upgrade.shopUpgradeType == type);

    public void Upgrade(ShopUpgradeType type)
    {
        GetUpgradeByType(type).Upgrade().Forget();
        CheckQualityUsers();
    }

    protected override void OnWake() => Init();

    protected override void OnGone()
    {
        // A newer controller may already be cached, and it must stay.
        if (_instance == this) _instance = null;
    }

    private void Init()
    {
        if (_init) return;

        _init = true;
        // This has to precede the loop below, which reads the levels written here.
        ShopUpgradeMigrationHelper.Migrate(
            shopUpgrades.Select(upgrade => (upgrade.shopUpgradeType, upgrade.key)),
            DataManager.Instance.Get<ProgressData>().PrestigeLevel,
            DataManager.Instance.Get<ShopUpgradeProgressData>());
        foreach (var upgrade in shopUpgrades) upgrade.Init();
    }

    private void CheckQualityUsers()
    {
        var sinceFirstLaunch = Time.Device.GetUtcNow() - AnalyticsStorageHelper.Instance.FirstLaunchDate;
        // Days drops the fraction: 47 hours give 1 and pass, 48 give 2 and fail. Levels of 2, 2
        // and 1 match, a sum of 6 does not.
        if (sinceFirstLaunch is { Days: <= 1 } && shopUpgrades.Sum(upgrade => upgrade.currLvl) == QualityLevels)
            ZKAnalytics.TrackCustomEvent("upgrade_event");
    }
}
