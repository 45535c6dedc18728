namespace Grimhold.Tests;

/// <summary>A shooting range on the hero's bare field. He fires only where a test lets him.</summary>
public abstract class RangeTest : HeroTest
{
    private static readonly Vector3 Muzzle = Field + new Vector3(0, 1, 0.8f);

    protected RangeTest() => PlayerShooter.instance.Enabled = false;

    protected static WeaponsController Weapons => WeaponsController.instance;

    protected static NewUpgradeController Upgrades => NewUpgradeController.Instance;

    protected static List<Bullet> Flying => BulletsPool.instance.FindAllBelow<Bullet>();

    /// <summary>A dummy that counts as an enemy, and the damage of each hit on it.</summary>
    protected static (EnemyHitable Body, List<int> Hits) AddTarget(float x, float z)
    {
        var (dummy, hits) = (AddDummy(x, z), new List<int>());
        dummy.Object.Tag = Tags.Enemy;
        dummy.onGetHitOstrelEvent.Add(damage => hits.Add((int)damage));
        return (dummy, hits);
    }

    protected static SceneObject AddWall(float x, float z, float width = 20, float depth = 0.2f) =>
        BuildWall(Field + new Vector3(x, 1, z), new Vector3(width, 3, depth));

    /// <summary>Fires northwards from just before the hero's chest.</summary>
    protected static void Fire(
        BulletType type, int damage, int hits = 1, EnemyHitable? target = null, bool fevered = false) =>
        BulletsController.instance.SpawnNewBullet(
            type, damage, fevered, hits, target, Hero, Muzzle, Vector3.Forward, null);

    /// <summary>Replaces the bench by one upgrade of a stat that has this many per cent at its level 1.</summary>
    protected static NewUpgradeConfig SellOnly(NewUpgradeEnum stat, double percent, double defaultDamage = 100)
    {
        var config = new NewUpgradeConfig("Test")
        {
            UpgradeEnum = stat,
            UpgradeType = NewUpgradeController.UpgradeType.Multiply,
            StatsArray = new(0, percent),
            Prices = [new(LootType.Coin_1, new(0))],
        };
        Upgrades.BenchUpgrades = new("Test") { LevelConfigs = [new(new SingleUpgradeLimitations(config, 1))] };
        Upgrades.DefaultValues = [new(NewUpgradeEnum.Damage, defaultDamage), new(NewUpgradeEnum.Radius, 8)];
        Upgrades.ProcessUpgrades();
        return config;
    }
}
