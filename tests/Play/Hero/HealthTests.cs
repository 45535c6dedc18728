/*
 * Tests the health of things other than the hero, with its bar, and the list of targets that
 * enemies can choose. AddHealth supplies a crate whose total is set by ResetHealth; OnGetDamage
 * then lowers the health, moves the bar and reports the death. Times are measured from the last
 * hit.
 */
namespace Grimhold.Tests;

public sealed class HealthTests : HeroTest
{
    /// <summary>
    /// Factors count in whole percent, cut off: 1.15f lies just below 1.15 and gives 114. In the
    /// first row 114 + 50 = 164 percent of 2000 is 3280, and 110 percent of that is 3608. The last
    /// row would come to 0 but is held at 1.
    /// </summary>
    [Theory]
    [InlineData(2000, 1.15f, 0.5f, 1.1f, 3608)]
    [InlineData(100, 1.15f, 0, 1, 114)]
    [InlineData(100, 0.005f, 0, 1, 1)]
    public void Only_enemies_grow_with_world_prestige_and_shop(
        int amount, float world, float prestige, float shop, int total)
    {
        SwitchUpgradesOff();
        WorldsController.instance.targetWorldComplexitySettings = new() { mobHPMul = world };
        PrestigeController.instance.currPrestiegeData.mobHPMulAdd = prestige;
        ShopBonusesController.instance.GetShopBonusByType(ShopBonusType.Damage).lastLevelBonusValue = shop;

        var health = AddHealth(amount);
        Assert.Equal(amount, health.totalHealth.Value);

        health.Object.SetActive(false);
        var enemy = health.Object.CopyAsTemplate();
        enemy.Add(new Enemie());
        // The total is worked out at the reset, so the Enemie must already be in place.
        enemy.Require<Health>().ResetHealth(amount);
        Assert.Equal(total, enemy.Require<Health>().totalHealth.Value);
    }

    [Fact]
    public void It_dies_once_and_is_as_new_after_a_reset()
    {
        var health = AddHealth(50);
        var (living, dead, deaths) = (new Material(), new Material(), 0);
        health.renderer = health.Object.Add<MeshRenderer>();
        (health.normalMaterial, health.deadMaterial) = (living, dead);
        // Adds 100 if the event comes before isDead is set, so a sum of 1 proves both the order
        // and a single call.
        health.onDie.Add(() => deaths += health.isDead ? 1 : 100);

        health.OnGetDamage(80);
        health.OnGetDamage(80);
        Assert.Equal((1, 0, dead), (deaths, (int)health.currHealth.Value, health.renderer.Material));
        Assert.False(health.healthBar.bodyObj.IsActive);

        health.ResetHealth(50);
        Assert.Equal((false, true, living), (health.isDead, health.isFullHP, health.renderer.Material));
    }

    /// <summary>
    /// The time given is for a whole bar: 50 points in 10 seconds bring back the lost 10 in 2. Zero
    /// restores them at once when the delay is over.
    /// </summary>
    [Theory]
    [InlineData(10, 2)]
    [InlineData(0, 0)]
    public void It_comes_back_after_a_quiet_time_and_then_the_bar_goes(float secondsToFull, double expected)
    {
        var health = AddHealth(50, restoreDelay: 1, secondsToFull);
        health.OnGetDamage(10);

        Stage.Run(0.95);
        Assert.Equal(40, health.currHealth.Value);
        Assert.True(health.healthBar.bodyObj.IsActive);

        Assert.InRange(Stage.RunUntil(() => health.isFullHP), expected, expected + 0.3);
        Stage.Run(0.4);
        Assert.False(health.healthBar.bodyObj.IsActive);
    }

    [Fact]
    public void The_trailing_layer_waits_and_then_closes_the_gap()
    {
        var health = AddHealth(100);
        var bar = health.healthBar;
        health.OnGetDamage(40);

        Stage.Run(0.2);
        Assert.Equal((1, 0.6f), (bar.lastFill, bar.currFill));
        // At 0.37 seconds the layer is on its way from 1 to 0.6.
        Stage.Run(0.17);
        Assert.InRange(bar.lastFill, 0.7f, 0.9f);
        Stage.Run(0.2);
        Assert.Equal(0.6f, bar.lastFillMeshRend.Values.GetFloat(BarRenderer.FillAmount));
    }

    [Fact]
    public void A_deactivated_target_stays_listed_until_it_is_destroyed()
    {
        // Fetched once and read to the end, which relies on the controller keeping the same list.
        var listed = EnemyTargetsController.instance.enemyTargets;
        var decoy = new SceneObject("Decoy").Add(new EnemyTarget());
        Stage.Step();

        decoy.SetActiveTarget(false);
        Assert.Equal((false, true), (decoy.Object.IsActive, listed.Contains(decoy)));

        decoy.Revive(1);
        // Reviving must not enter the target a second time.
        Assert.Equal((true, 1), (decoy.isActive, listed.Count(target => target == decoy)));

        decoy.SetActiveTarget(false);
        decoy.Object.Destroy();
        Stage.Step();
        Assert.Equal([Player.Require<EnemyTarget>()], listed);
    }
}
