/*
 * Puts single enemies near the hero and follows one fight from noticing him to the corpse: rage,
 * approach, wind-up, blow, pause and death. Add places an enemy and can change its data first, the
 * stage runs until an event or for a fixed time, and the arena's Hits tell what reached the hero
 * and when. Times are seconds of game time, which moves only when the stage runs. Each test has
 * its own arena, which Dispose takes down.
 */
using Gameplay.RandomAttackDelay.Config;
using static Grimhold.Tests.EnemyArena;

namespace Grimhold.Tests;

public sealed class EnemyFightTests : IDisposable
{
    /// <summary>
    /// Two frames at 60 a second, with a little more for rounding.
    /// </summary>
    private const double TwoFrames = 2.01 / 60;

    /// <summary>
    /// Close enough for a Walker to strike at once from where it stands, with the hero at the
    /// origin.
    /// </summary>
    private static readonly Vector3 Beside = new(0, 0, 0.9f);

    private readonly EnemyArena _arena = new();

    private Stage Stage => _arena.Stage;

    public void Dispose() => _arena.Dispose();

    [Fact]
    public void Attack_speed_divides_every_time_but_the_pause()
    {
        // At speed 2 the first hit comes after 0.4 / 2 + 0.5 / 2 = 0.45. The second comes after
        // the start delay of 0.2, a whole attack of 0.5, the undivided pause of 0.6 and 0.25 to
        // the damage, 1.55 together.
        var enemie = Add(Walker, Beside, data =>
            (data.attackSpeed, data.attackStartDelay, data.attackTime, data.doDamageTime, data.attackDelay) =
            (2, 0.4f, 1, 0.5f, 0.6f));
        var starts = new List<double>();
        enemie.onCanAtack.Add(() => starts.Add(Time.Game.Seconds));

        Stage.RunUntil(() => _arena.Hits.Count == 3);

        // One start for three hits: the start delay belongs to the first blow only.
        var start = Assert.Single(starts);
        Assert.Equal(0.45, _arena.Hits[0].Time - start, TwoFrames);
        Assert.Equal(1.55, _arena.Hits[1].Time - start, TwoFrames);
        Assert.Equal(enemie.enemieData.damage.Value, _arena.Hits[0].Damage);
    }

    [Fact]
    public void Random_pauses_spread_around_the_usual_one_and_never_fall_below_nothing()
    {
        // The setting is a spread to both sides, whatever its sign: 0.1 with 0.2 around it gives
        // -0.1 to 0.3, and what is below 0 becomes 0. A quarter of the draws fall there, so 200 of
        // them surely reach both ends.
        var config = ConfigManager.Instance.Get<RandomAttackDelayConfig>();
        (config.IsEnabled, config.AttackDelay) = (true, -0.2f);
        var data = new EnemieData { attackDelay = 0.1f };

        var pauses = Enumerable.Range(0, 200).Select(_ => data.GetAttackDelay()).ToList();

        Assert.InRange(pauses.Min(), 0, 0.02f);
        Assert.InRange(pauses.Max(), 0.28f, 0.301f);
    }

    /// <summary>
    /// A hit of 1 stops the Walker but not the Tank, which only death stops.
    /// </summary>
    [Theory]
    [InlineData(Walker, 1, false)]
    [InlineData(Tank, 1, true)]
    [InlineData(Tank, int.MaxValue, false)]
    public void A_hit_breaks_off_the_blow_of_one_that_flinches_or_dies(EnemieType type, int damage, bool lands)
    {
        var enemie = Add(type, Beside);
        Stage.RunUntil(() => enemie.IsAttacking);
        // By now the blow has begun but has not landed. The half second after the hit is enough
        // for it to land if nothing broke it off.
        Stage.Run(0.3);

        Hit(enemie, damage);
        Stage.Run(0.5);

        Assert.Equal(lands, _arena.Hits.Count > 0);
    }

    [Fact]
    public void A_hero_who_steps_away_during_the_wind_up_is_missed_and_followed()
    {
        var enemie = Add(Walker, Beside);
        Stage.RunUntil(() => enemie.IsAttacking);

        Hero.Position = new Vector3(4, 0, 0);
        // The blow is played to its end before the hits are counted, so a late one would be seen.
        Stage.RunUntil(() => !enemie.IsAttacking);
        Assert.Empty(_arena.Hits);

        Stage.RunUntil(() => enemie.Require<EnemieTargetFollower>().isFollowing, limit: 1);
        Stage.RunUntil(() => _arena.Hits.Count == 1);
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 0)]
    public void A_shooter_fires_from_afar_unless_it_dies_while_aiming(bool dies, int volleys)
    {
        var enemie = Add(Shooter, new Vector3(0, 0, 7.5f));
        var fired = 0;
        enemie.Require<EnemieShooter>().onShoot.Add(() => fired++);
        Stage.RunUntil(() => enemie.IsAttacking);

        if (dies) Kill(enemie);
        Stage.Run(1);

        Assert.Equal(volleys, fired);
        // It has come nearer than 7.5, but only to its shooting distance and never to the hero
        // himself.
        Assert.InRange(enemie.Transform.Position.Length(), 4.5f, 6);
    }

    [Fact]
    public void A_wall_hides_the_hero_until_he_shoots_and_distance_calms_again()
    {
        // 4 wide and 2 high, halfway between the two, so only the hit can tell the enemy of the
        // hero.
        BuildWall(new Vector3(0, 1, 2), new Vector3(4, 2, 0.5f));
        var enemie = Add(Walker, new Vector3(0, 0, 4));
        Stage.Run(1);
        Assert.False(enemie.IsRaged);

        Hit(enemie, 1);
        Assert.True(enemie.IsRaged);

        // 20 or so away from the enemy, which has to lose its rage within a second and go back to
        // strolling.
        Hero.Position = new Vector3(0, 0, -16);
        Stage.RunUntil(() => !enemie.IsRaged, limit: 1);
        var stroll = enemie.Require<EnemieWalking>();
        Stage.RunUntil(() => stroll.isWalking, limit: 5);
        // It must really get to where it is going, not just count as walking.
        Stage.RunUntil(() => Vector3.Distance(stroll.nextDestination, enemie.Transform.Position) < 1, limit: 10);
    }

    [Theory]
    [InlineData(0.3f)]
    [InlineData(0.7f)]
    public void An_enemy_that_touches_the_hero_turns_to_him_before_it_strikes(float distance)
    {
        var enemie = Add(Tank, new Vector3(0, 0, distance));
        // Facing +z, away from the hero at the origin, so it starts half a turn wrong. The angle
        // also begins at 180, which fails the test if no attack is ever announced.
        enemie.Transform.Rotation = Quaternion.Identity;
        var angle = 180f;
        enemie.onBeginAtack.Add(() => angle = enemie.Transform.Forward.AngleTo(Hero.Position - enemie.Transform.Position));

        Stage.RunUntil(() => enemie.IsAttacking, limit: 3);

        Assert.InRange(angle, 0, 30);
    }

    [Fact]
    public void After_a_revive_in_place_enemies_leave_the_hero_alone_until_his_bubble_bursts()
    {
        var isBack = false;
        PlayerReviveController.instance.Revive(() => isBack = true);
        _arena.Stage.RunUntil(() => isBack);
        var enemie = Add(Tank, new Vector3(0, 0, 2));
        // Such a hit would normally enrage it, as it does behind the wall, so only the bubble can
        // explain the calm.
        Hit(enemie, 1);

        _arena.Stage.Run(PlayerReviveController.instance.reviveShieldEffectTime - 0.1);
        Assert.Equal((false, 0), (enemie.IsRaged, _arena.Hits.Count));

        _arena.Stage.RunUntil(() => _arena.Hits.Count > 0, limit: 3);
    }

    [Fact]
    public void The_more_important_target_is_chosen_while_it_lives()
    {
        // Farther away than the hero, at 8 against 2, so it is chosen for its importance and not
        // for its distance.
        var decoy = new SceneObject("Decoy").Add(new EnemyTarget { importance = 2, alwaysActive = true });
        decoy.Transform.Position = new Vector3(0, 0, 8);
        Stage.Step();
        var raging = Add(Walker, new Vector3(0, 0, 2)).Require<EnemieRaging>();
        Assert.Same(decoy, raging.GetEnemyTarget());

        decoy.SetActiveTarget(false);

        Assert.True(raging.GetEnemyTarget()!.isPlayer);
    }

    [Fact]
    public void A_kill_is_counted_at_once_and_reported_when_the_corpse_has_gone()
    {
        var enemie = Add(Shooter, new Vector3(0, 0, 4));
        var radar = PlayerController.instance.detectRadar;
        radar.FindVisibleTargets();
        Assert.Single(radar.visibleTargets);
        Enemie? reported = null;
        EnemiesController.instance.onEnemyKilled += killed => reported = killed;

        Kill(enemie);
        // Killed twice on purpose: the counts below must stay at 1.
        Kill(enemie);

        // The radar has not searched again, so the dead enemy must have been taken off its list by
        // the kill itself.
        Assert.Empty(radar.visibleTargets);
        Assert.Equal(1, CountOf(GameEvent.EnemyKill));
        Assert.Equal(1, CountOf(GameEvent.Ranged_Unit_Killed));
        // No time has passed since the kill, so this is the whole way from death to report.
        Assert.Equal(1.5, Stage.RunUntil(() => reported == enemie), TwoFrames);
        Assert.False(enemie.Object.IsActive);
    }

    [Theory]
    [InlineData(WeaponType.Gun, 0.05f)]
    [InlineData(WeaponType.Gun, 0.6f)]
    [InlineData(WeaponType.Gun, 1.2f)]
    [InlineData(WeaponType.Flamethrower, 0.3f)]
    public void An_enemy_that_stands_on_the_hero_s_toes_is_still_shot(WeaponType weapon, float distance)
    {
        WeaponsController.instance.SetCurrentWeapon(weapon);
        var enemie = Add(EnemieType.Enemie_L1_Yellow_Boss, new Vector3(0, 0, distance));
        // Keeps the fight one-sided: the enemy stays near the toes without going for the hero.
        enemie.Require<EnemieRaging>().isAgressive = false;

        PlayerShooter.instance.Enabled = true;

        Stage.RunUntil(() => !enemie.Require<Health>().isFullHP, limit: 3);
    }

    [Fact]
    public void One_enemy_s_numbers_are_its_own()
    {
        // The second Walker is made after the change, so it would show a 99 if both shared one set
        // of numbers.
        Add(Walker, Beside, data => (data.rageRadius, data.health.Value) = (99, 99));

        var second = Add(Walker, -Beside).enemieData;

        Assert.NotEqual(99, second.rageRadius);
        Assert.NotEqual(99, second.health.Value);
    }

    [Fact]
    public void A_strolling_and_a_chasing_crowd_make_no_garbage()
    {
        for (var i = 0; i < 10; i++)
        {
            // A rage radius of 0 keeps these strolling. The others always rage but follow at only
            // 0.2, so from z = 18 they cover about 9 in 44 seconds and are still on their way when
            // the garbage is measured.
            Add(Walker, new Vector3(i - 5, 0, -16), data => data.rageRadius = 0).Require<EnemieWalking>().ResumeWalk();
            Add(Walker, new Vector3(i - 5, 0, 18), data => data.followSpeed = 0.2f)
                .Require<EnemieRaging>().constantRage = true;
        }

        // Everything that is set up on first use gets its time here, which is why the measurement
        // needs no warm-ups of its own.
        Stage.Run(40);

        // The saves wake up every few seconds, so only most seconds are quiet.
        Assert.Contains(0, Enumerable.Range(0, 4).Select(_ => Garbage.Of(() => Stage.Run(1), warmUps: 0)));
    }
}
