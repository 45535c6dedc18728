/*
 * Checks how levels bought in the shop change play: a level raises a bonus, which then has to show
 * in damage, health, loot, stored values or reported events. Start sets the named upgrade to ten
 * percent a level and writes its starting level into the save, Buy hands over the price and
 * upgrades, and the test reads the result from the running game. Effects that depend on chance are
 * averaged over 4000 draws and compared with a range.
 */
using Grimhold.Content;

namespace Grimhold.Tests;

public sealed class ShopBonusTests
{
    private static ShopUpgradesController Upgrades => ShopUpgradesController.instance;

    private static ShopBonus Damage => ShopBonusesController.instance.GetShopBonusByType(ShopBonusType.Damage);

    private static BigInteger HeroHealth => Hero.Object.Require<PlayerHealth>().totalHealth;

    [Fact]
    public void A_bonus_counts_in_full_at_once_and_a_quarter_of_it_outlasts_the_world()
    {
        using var stage = Start(hasUpgradeSystem: false, ShopUpgradeType.Damage, level: 3);
        ShopSkinsController.instance.damageSkinBonus.bonusPerc = 15;
        ShopBonusesController.instance.LoadBonuses();
        // Levels and skin are added, not multiplied: 1 + 3 x 0.10 + 0.15 = 1.45. One more level
        // makes 1.55.
        Assert.Equal(1.45f, Damage.currBonusValue, 1e-6f);

        Buy(ShopUpgradeType.Damage);
        Assert.Equal(1.55f, Damage.currBonusValue, 1e-6f);

        ShopBonusesController.instance.OnLevelComplete();
        // A quarter of the bonus is to remain, 1 + 0.55 / 4 = 1.1375, so the stored factor is 1.55
        // / 1.1375 = 1.362637. It is written at once but takes effect with the next world, which
        // is why the value in use is still 1 and the enemy is measured before the restart.
        Assert.Equal(1.362637f, Prefs.GetFloat("lastLevelBonusValue_Damage"), 1e-6f);
        Assert.Equal(1, Damage.lastLevelBonusValue);
        var before = EnemyHealth();

        stage.RestartWorld();
        Assert.Equal(1.1375f, Damage.currBonusValue / Damage.lastLevelBonusValue, 1e-6f);
        // Enemies grow by the stored factor, so what the player keeps against them is the 1.1375
        // above.
        Assert.Equal(1.36, (double)EnemyHealth() / (double)before, 0.005);

        Buy(ShopUpgradeType.Damage);
        // The level adds its full 0.1 to the ratio. Added to the raw value it would count for
        // less: 1.65 / 1.362637 is about 1.211.
        Assert.Equal(1.2375f, Damage.currBonusValue / Damage.lastLevelBonusValue, 1e-6f);
    }

    /// <summary>
    /// A factor of 1 changes nothing and is the fallback in the three refused cases. A 0 let
    /// through would spoil the ratio of the two values, which divides by the second.
    /// </summary>
    [Theory]
    [InlineData(false, 2, 2)]
    [InlineData(false, 0, 1)]
    [InlineData(false, -3, 1)]
    [InlineData(true, 2, 1)]
    public void A_stored_factor_is_used_only_if_it_is_positive_and_the_upgrade_system_is_off(
        bool hasUpgradeSystem, float stored, float loaded)
    {
        using var stage = Enter(_ =>
        {
            Setting<UpgradeSystemConfig>().enabled = hasUpgradeSystem;
            Prefs.SetFloat("currBonusValue_Damage", stored);
            Prefs.SetFloat("lastLevelBonusValue_Damage", stored);
        });

        Assert.Equal((loaded, loaded), (Damage.currBonusValue, Damage.lastLevelBonusValue));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_level_of_health_raises_the_heros_total_at_once_by_as_much_as_after_a_restart(bool hasUpgradeSystem)
    {
        using var stage = Start(hasUpgradeSystem, ShopUpgradeType.Health, level: 0);
        var before = (double)HeroHealth;

        Buy(ShopUpgradeType.Health);
        // Health is a whole number, so about one point of rounding is allowed.
        Assert.Equal(before * 1.1, (double)HeroHealth, 1.01);

        stage.RestartWorld();
        Assert.Equal(before * 1.1, (double)HeroHealth, 1.01);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_level_of_resources_counts_with_single_pieces_too(bool hasUpgradeSystem)
    {
        using var stage = Start(hasUpgradeSystem, ShopUpgradeType.Resources, level: 0);
        Buy(ShopUpgradeType.Resources);

        var bonuses = LootBonuses.For(LootType.Brick_1);
        // One brick and ten percent make 1.1, which cannot be paid in whole pieces. The fraction
        // has to come out by chance, as one extra brick in about ten draws; rounding down would
        // give an average of exactly 1.
        var total = Enumerable.Range(0, 4000)
            .Sum(_ => (int)LootAmounts.Of(LootType.Brick_1, false, 1, bonuses, worldDivisor: null));

        Assert.InRange(total / 4000f, 1.07f, 1.13f);
    }

    [Fact]
    public void A_level_of_damage_counts_with_a_fast_weapon_too()
    {
        using var stage = Start(hasUpgradeSystem: true, ShopUpgradeType.Damage, level: 0);
        var weapon = new WeaponLevelData { shootDelay = 0.1f };

        weapon.ApplyUpgrades(WeaponType.MicroSMG, damageStat: 81, spread: 1);
        var before = Average();
        // Applied to the same weapon again, so the new stat must replace the old one and not add
        // to it. Hits are whole numbers, and a fraction simply cut off could swallow the ten
        // percent.
        weapon.ApplyUpgrades(WeaponType.MicroSMG, damageStat: 81 * 1.1, spread: 1);

        Assert.InRange(Average() / before, 1.08f, 1.12f);

        float Average() => Enumerable.Range(0, 4000).Sum(_ => (int)weapon.RollDamage()) / 4000f;
    }

    /// <summary>
    /// Level 9 costs 100 + 9 x 25 = 325 and level 10 costs 350. With the system on, the second
    /// purchase is refused at ten although the gems would suffice; with it off, both go through for
    /// 675. A stored level of 14 is lowered to ten and nothing is spent.
    /// </summary>
    [Theory]
    [InlineData(true, 9, 10, 100 + 9 * 25)]
    [InlineData(true, 14, 10, 0)]
    [InlineData(false, 9, 11, 2 * 100 + 19 * 25)]
    public void Prices_rise_with_each_level_and_the_upgrade_system_ends_them_at_ten(
        bool hasUpgradeSystem, uint level, int reached, int spent)
    {
        using var stage = Start(hasUpgradeSystem, ShopUpgradeType.Resources, level);
        Give(LootType.Gem_1, 1000);

        Upgrades.Upgrade(ShopUpgradeType.Resources);
        stage.Run(0.6);
        Upgrades.Upgrade(ShopUpgradeType.Resources);

        Assert.Equal((reached, 1000 - spent), (Upgrades.resourcesShopUpgrade.currLvl, Owned(LootType.Gem_1)));
    }

    [Fact]
    public void A_second_press_while_gems_are_short_buys_no_second_level()
    {
        using var stage = Start(hasUpgradeSystem: true, ShopUpgradeType.Damage, level: 0);

        Upgrades.Upgrade(ShopUpgradeType.Damage);
        Upgrades.Upgrade(ShopUpgradeType.Damage);
        Give(LootType.Gem_1, 1000);
        Service<UIManager>().Close<INoGemsScreen>();
        stage.Run(1);

        // The first press waits for gems and is completed once the screen has closed, for 100. Had
        // the second press waited too, it would have cost another 125 and left 775.
        Assert.Equal((1, 900), (Upgrades.damageShopUpgrade.currLvl, Owned(LootType.Gem_1)));
    }

    /// <summary>
    /// Levels of different upgrades count together: four of damage and one of health make five. 47
    /// hours lie within the 48, 49 do not, and from five the purchase makes the sixth level, which
    /// is not reported.
    /// </summary>
    [Theory]
    [InlineData(4, 47, 1)]
    [InlineData(4, 49, 0)]
    [InlineData(5, 1, 0)]
    public void The_fifth_level_within_two_days_is_reported(uint level, int hours, int events)
    {
        using var stage = Start(hasUpgradeSystem: true, ShopUpgradeType.Damage, level);
        stage.SkipHours(hours);

        Buy(ShopUpgradeType.Health);

        Assert.Equal(events, ZentarKit.Events.Count(sent => sent.Name == "upgrade_event"));
    }

    private static Stage Start(bool hasUpgradeSystem, ShopUpgradeType type, uint level) => Enter(
        _ =>
        {
            Setting<UpgradeSystemConfig>().enabled = hasUpgradeSystem;
            Assets.Get<ShopTable>().upgradePercent[type] = 10;
        },
        save: data => data.Get<ShopUpgradeProgressData>().SetMigrated(type, level, level));

    private static void Buy(ShopUpgradeType type)
    {
        // The price has to be read before the upgrade, which raises it.
        Give(LootType.Gem_1, (int)Upgrades.GetUpgradeByType(type).currPrice);
        Upgrades.Upgrade(type);
    }

    /// <summary>
    /// Builds a new enemy for each reading, so its health is set under the factor of the current
    /// world. A base of 10,000 keeps rounding far below the differences measured.
    /// </summary>
    private static BigInteger EnemyHealth()
    {
        var enemy = SceneObject.Template("Enemy");
        enemy.Add(new Enemie());
        var health = enemy.Add(new Health { healthBar = enemy.AddHealthBar(1) });
        health.ResetHealth(10_000);
        return health.totalHealth.Value;
    }
}
