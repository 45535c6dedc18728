/*
 * Checks whom the hero aims at and how fast he then fires, with dummies set at offsets from the
 * hero's field. The radar gathers the enemies in reach and in sight, and the shooter picks one of
 * them and turns towards it. Neither reacts at once, so most tests run the stage for a moment
 * after adding a dummy. Upgrades are switched off in the constructor, so that the counted shots
 * come only from the bonuses a test sets.
 */
namespace Grimhold.Tests;

public sealed class TargetingTests : HeroTest
{
    public TargetingTests() => SwitchUpgradesOff();

    private static PlayerShooter Shooter => PlayerShooter.instance;

    private static DetectRadar Radar => Player.detectRadar;

    [Theory]
    [InlineData(false, false)]
    [InlineData(true, true)]
    public void He_aims_at_all_within_his_radius_that_no_wall_hides(bool isTrigger, bool isSeen)
    {
        var (hidden, open, beyondThePicture) = (AddDummy(0, 5), AddDummy(5, 0), AddDummy(-Radar.viewRadius + 1, 0));
        var straightBehind = AddDummy(0, -5);
        // This one stands a unit beyond the radius and is missing from both expected lists.
        AddDummy(0, -Radar.viewRadius - 1);
        // The wall stands at a distance of 3, between the hero and the dummy at 5. As a trigger it
        // must not block the view.
        BuildWall(Field + new Vector3(0, 1, 3), new Vector3(2, 2, 0.5f), isTrigger);

        Stage.Run(0.25);

        EnemyHitable[] inTheOpen = [open, beyondThePicture, straightBehind];
        Assert.Equal(isSeen ? [hidden, .. inTheOpen] : inTheOpen, Radar.enemyHitables);
    }

    [Fact]
    public void The_radars_two_lists_stay_paired()
    {
        var (first, second, unseen) = (AddDummy(0, 4), AddDummy(4, 0), AddDummy(30, 0));
        Radar.FindVisibleTargets();

        // Removing an enemy that the radar does not hold must leave both lists as they are.
        Radar.Remove(unseen);
        Radar.Remove(first);
        // Zipping the lists shows that the transform and the enemy at the same index still belong
        // together after a removal.
        Assert.Equal([(second.Transform, second)], Radar.visibleTargets.Zip(Radar.enemyHitables));

        Radar.SetActiveRadar(false);
        Assert.Equal(0, Radar.visibleTargets.Count + Radar.enemyHitables.Count);
    }

    [Theory]
    [InlineData(2, 1, false)]
    [InlineData(7, 6, false)]
    [InlineData(7, 4, true)]
    public void He_leaves_only_a_distant_target_and_only_for_a_near_one(float held, float newcomer, bool changes)
    {
        var first = AddDummy(0, held);
        Stage.Run(0.25);
        var second = AddDummy(0.1f, -newcomer);
        Stage.Run(0.25);

        Assert.Same(changes ? second : first, Shooter.enemyHitable);
    }

    [Fact]
    public void A_taunt_holds_his_aim_against_nearer_enemies_until_the_taunter_dies()
    {
        var (near, taunter) = (AddDummy(1, 0), AddDummy(0, 6, taunt: 2));
        Stage.Run(0.25);
        // An equal taunt from half the distance must not draw the aim away from the first taunter.
        var equal = AddDummy(0, 3, taunt: 2);
        Stage.Run(0.25);
        Assert.Same(taunter, Shooter.enemyHitable);
        Assert.True(Shooter._targetTauntIndicator.IsWithin(taunter.Object));

        taunter.Die();
        // Both taunters have to go, or the aim would pass to the second one instead of the plain
        // enemy nearby.
        equal.Die();
        Stage.Step();
        Assert.Same(near, Shooter.enemyHitable);
        Assert.False(Shooter._playerTauntIndicator.IsActive || Shooter._targetTauntIndicator.IsActive);
    }

    [Theory]
    [InlineData(0.1f, -6)]
    [InlineData(0.5f, 0)]
    public void He_is_ready_to_fire_within_half_a_second_also_backwards_and_at_arms_length(float x, float z)
    {
        AddDummy(x, z);

        // The limit is the check: he has to be fully aimed before it runs out.
        Stage.RunUntil(() => Shooter is { isAimed: true, aimingT: 1 }, limit: 0.5);
    }

    [Theory]
    [InlineData(false, false, 12)]
    [InlineData(false, true, 18)]
    [InlineData(true, true, 24)]
    public void A_fever_sets_his_rate_of_fire_and_else_the_speed_helper(bool hasFever, bool hasHelper, int inSixSeconds)
    {
        var (weapon, shots) = (WeaponsController.instance.currentWeapon!, 0);
        weapon.weaponLevelData.shootDelay = 0.5f;
        HelpersController.instance.isSpeedActive = hasHelper;
        PlayerFeverController.instance.shotSpeedMul = 2;
        if (hasFever) PlayerFeverController.instance.ActivateEndless();
        AddDummy(0, 5);
        // The first second lets him take aim, so that the counted six seconds hold steady fire
        // only.
        Stage.Run(1);

        weapon.onBulletThrow.Add(() => shots++);
        Stage.Run(6);

        // A delay of 0.5 gives 6 / 0.5 = 12 shots, the helper makes it 18 and the fever's factor
        // of 2 makes it 24. With both on it stays at 24, so the two do not multiply to 36.
        Assert.Equal(inSixSeconds, shots);
    }

    [Fact]
    public void A_small_gain_in_his_rate_of_fire_counts_with_a_fast_weapon_too()
    {
        var (weapon, shots) = (WeaponsController.instance.currentWeapon!, 0);
        weapon.weaponLevelData.shootDelay = 0.05f;
        GivePerk(RogueliteBuffType.FireRate, 0.13f);
        AddDummy(0, 5);
        Stage.Run(1);

        weapon.onBulletThrow.Add(() => shots++);
        Stage.Run(6);

        // The perk takes 13 percent off the delay: 0.05 * 0.87 = 0.0435, and 6 / 0.0435 is about
        // 138 shots. Without it there would be 120.
        Assert.InRange(shots, 137, 139);
    }

    [Fact]
    public void The_dead_hold_no_target()
    {
        AddDummy(1, 0);
        Stage.Run(0.5);
        Strike(1000);
        Stage.Run(0.5);

        Assert.Equal((false, 0), (Shooter.HasTarget, Shooter.aimingT));
    }
}
