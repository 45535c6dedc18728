/*
 * Fires bullets of several types along the range and checks whom they strike, how hard, and when
 * they are gone. A test sets dummies and walls by their distance from the hero, calls Fire, or
 * SpawnNewBullet where the shot comes from an enemy, and then steps the stage, because nothing
 * flies until stage time passes. The hits collect in the lists that AddTarget returns, and Flying
 * lists the bullets still active in the pool, so an empty Flying means that the shot has ended.
 */
namespace Grimhold.Tests;

public sealed class BulletTests : RangeTest
{
    [Fact]
    public void A_bullet_with_three_hits_strikes_three_in_a_row_once_each_and_passes_the_dead()
    {
        var row = AddRow(2, 4, 6, 8, 10);
        // The corpse at 4 must use up none of the three hits: the bullet strikes 2, 6 and 8 and is
        // spent before 10.
        row[1].Body.Die();

        Fire(BulletType.Gun_Bullet_1, 10, hits: 3);
        Stage.Run(1);

        Assert.Equal([1, 0, 1, 1, 0], row.Select(target => target.Hits.Count));
    }

    [Theory]
    [InlineData(BulletType.ARifle_Bullet_1)]
    [InlineData(BulletType.Laser_Buller_1)]
    [InlineData(BulletType.Bazooka_Bullet_1)]
    [InlineData(BulletType.Flamethrower_Bullet_1)]
    public void Nothing_passes_a_thin_wall_in_slow_frames(BulletType type)
    {
        // The wall reaches only from 2.9 to 3.1. A bullet that covers more than 0.2 in a frame of
        // 0.1 s would jump over it if only its end position were tested.
        AddWall(0, 3);
        var (_, hits) = AddTarget(0, 4.2f);

        Fire(type, 100);
        Stage.Step(3, dt: 0.1);

        Assert.Empty(hits);
        Assert.Empty(Flying);
    }

    [Fact]
    public void A_blast_weakens_towards_its_edge_and_spares_whom_a_wall_shields()
    {
        // The shielded dummy stands 2 from the struck one, nearer than the near one at about 2.3,
        // so only the wall between them can account for its empty list.
        var (struck, near, far, shielded) = (AddTarget(0, 6), AddTarget(2.2f, 5.5f), AddTarget(5, 6), AddTarget(-2, 6));
        AddWall(-1.1f, 6, width: 0.2f, depth: 3);

        Fire(BulletType.Bazooka_Bullet_1, 100);
        Stage.Run(1);

        Assert.Equal([100], struck.Hits);
        Assert.InRange(near.Hits.Single(), 40, 90);
        Assert.Empty(far.Hits.Concat(shielded.Hits));
    }

    [Fact]
    public void A_flame_burns_all_in_its_cone_and_all_at_arm_s_length_for_a_quarter()
    {
        (EnemyHitable, List<int> Hits)[] targets =
            [AddTarget(0, 3), AddTarget(1.5f, 5), AddTarget(0.9f, 0.8f), AddTarget(2, 5)];

        // Seen from the muzzle, the dummy at (1.5, 5) is about 20 degrees off the axis and the one
        // at (2, 5) about 25, so the edge of the flame has to fall between them. The one at (0.9,
        // 0.8) is level with the muzzle, far outside a cone, and burns only because it is close.
        Fire(BulletType.Flamethrower_Bullet_1, 100);
        Stage.Run(0.5);

        // The sum leaves open in how many portions the flame burns; only the total of 25 out of
        // 100 is fixed.
        Assert.Equal([25, 25, 25, 0], targets.Select(target => target.Hits.Sum()));
    }

    [Fact]
    public void A_beam_goes_through_a_whole_row_and_weakens_down_to_one()
    {
        var row = AddRow(3, 5, 7, 9, 11, 13);

        Fire(BulletType.Laser_Buller_1, 5);
        Stage.Run(1);

        // The sixth dummy still takes 1, since the loss per body stops there and does not reach
        // zero. Fire's default of one hit does not limit a beam.
        Assert.Equal([5, 4, 3, 2, 1, 1], row.Select(target => target.Hits.Single()));
    }

    [Theory]
    [InlineData(2, new[] { 100, 60, 0 })]
    [InlineData(5, new[] { 100, 60, 36 })]
    public void A_spark_jumps_to_the_nearest_and_never_back(int hits, int[] expected)
    {
        (EnemyHitable Body, List<int> Hits)[] targets = [AddTarget(0, 5), AddTarget(2, 5), AddTarget(-2.5f, 5)];
        // Each jump keeps 60 per cent: 100, 60, 36. From the first dummy the spark prefers the one
        // 2 away to the one 2.5 away; from there the first is nearest again, but the spark has to
        // cross 4.5 to the third, which the radius of 5 allows.
        var spark = (StaffBullet)BulletsController.instance.GetBulletDataByType(BulletType.Staff_Bullet_1).bullet!;
        (spark.damagePercLoose, spark.chainRadius) = (0.4f, 5);

        Fire(BulletType.Staff_Bullet_1, 100, hits, targets[0].Body);
        Stage.Run(1.5);

        Assert.Equal(expected, targets.Select(target => target.Hits.Sum()));
        Assert.Empty(Flying);
    }

    [Fact]
    public void A_type_without_a_row_and_a_spark_without_a_target_do_no_harm()
    {
        Fire(BulletType.Staff_Bullet_1, 10);
        // The expectation is set before the shot that logs the error. The number 99 is cast to get
        // a type that the bullet data has no row for.
        Stage.ExpectError("no row for");
        Fire((BulletType)99, 10);
        Stage.Run(0.4);

        Assert.Empty(Flying);
    }

    [Fact]
    public void A_prop_takes_the_damage_of_the_held_weapon()
    {
        var prop = AddWall(0, 3).Add<DestructibleProp>();

        // The bullet carries 999 so that its own damage cannot be mistaken for the weapon's.
        Fire(BulletType.Gun_Bullet_1, 999);
        Stage.Run(0.5);

        Assert.Equal(Weapons.currentWeapon!.weaponLevelData.CurrentDamage, prop.MaxHP - prop.Hp);
    }

    [Fact]
    public void A_bullet_that_ends_twice_is_handed_out_once()
    {
        Fire(BulletType.Gun_Bullet_1, 1);
        var spent = Flying.Single();
        spent.DestroyBullet();
        // If the second call put the bullet back into the pool again, the two shots below would
        // share one object and Flying would show a single bullet.
        spent.DestroyBullet();

        Fire(BulletType.Gun_Bullet_1, 2, fevered: true);
        Fire(BulletType.Gun_Bullet_1, 3);

        Assert.Equal([(2, 1.5f), (3, 1)], Flying.Select(bullet => ((int)bullet.damage, bullet.Transform.LocalScale.X)));
        Assert.Same(spent, Flying[0]);
    }

    [Fact]
    public void An_enemy_s_bullet_passes_its_friends_and_tells_the_hero_what_hurt_him()
    {
        var (shooter, friend) = (AddTarget(0, 6), AddTarget(0, 3));
        var before = Life.currHealth;

        // Fire shoots only northwards from the hero, so this shot is spawned by hand: from 6 back
        // towards him, with the friend at 3 in its way. The ranged flag in the damage definition
        // is what the analytics check asks about at the end.
        BulletsController.instance.SpawnNewBullet(
            BulletType.Enemy_Ranged_Bullet_1, 12, false, 1, null, shooter.Body.Transform,
            shooter.Body.hitTransform.Position, -Vector3.Forward, new DamageDefinition("spitter", IsRanged: true));
        Stage.RunUntil(() => Flying.Count == 0);

        Assert.Equal(before - 12, Life.currHealth);
        Assert.Empty(friend.Hits);
        Assert.True(ZKAnalytics.IsLastDamageRangedEnemyDamage());
    }

    [Theory]
    [InlineData(0.5f, true)]
    [InlineData(1.5f, false)]
    public void Lightning_strikes_where_the_hero_stood(float sidestep, bool isStruck)
    {
        var turret = SceneObject.Template("Turret");
        var lightning = turret.Add(new TurretLightningHandler
        {
            _damage = new(30),
            _lineRenderer = turret.AddChild("Bolt").Add<MeshRenderer>(),
            _contactVfx = turret.AddEffect("Contact", new Emission()),
            _target = Player.Require<EnemyTarget>(),
        }).Copy(Field + new Vector3(0, 1, 5), Quaternion.Identity);
        var (health, speed) = (Life.currHealth, Player.WalkSpeed);
        // Health and speed were read before this call, so the comparison after 0.3 s also shows
        // that the debug bolt costs no health.
        lightning.DebugZap(lightning._target!);
        Assert.Equal(1, lightning._lineRenderer.Values.Opacity);

        lightning.ZapTarget();
        Stage.Run(0.3);
        Assert.Equal(health, Life.currHealth);
        // The bolt lands within the next 0.1 s, at the spot the hero held earlier. A step of 0.5
        // leaves him within its reach and 1.5 takes him out of it.
        Hero.Position += Vector3.Right * sidestep;
        Stage.Run(0.1);

        Assert.Equal((isStruck ? health - 30 : health, isStruck), (Life.currHealth, Player.WalkSpeed < speed));
    }

    private static (EnemyHitable Body, List<int> Hits)[] AddRow(params float[] distances) =>
        Array.ConvertAll(distances, distance => AddTarget(0, distance));
}
