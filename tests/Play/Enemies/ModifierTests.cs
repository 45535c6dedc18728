/*
 * Plays enemies with combat modifiers against the hero in a simulated arena and checks the aim,
 * hits and speed that follow. A test usually varies the shared Brute row, adds the enemy at an
 * offset, and advances time through the stage before it reads the recorded hits. xUnit builds a
 * new instance for each case, so arena, hero and hit list start afresh and Dispose ends them.
 */
using Gameplay.RandomAttackDelay.Config;
using Grimhold.Content;
using static Grimhold.Tests.EnemyArena;

namespace Grimhold.Tests;

public sealed class ModifierTests : IDisposable
{
    /// <summary>
    /// Damage 10 and Speed 3 are the base of the numbers asserted below, such as 5 for a half
    /// share. Vary it through "with", which copies the row and leaves this one as it is.
    /// </summary>
    private static readonly EnemyRow Brute = new()
    {
        Type = Tank,
        Body = "brute",
        Health = 100,
        Damage = 10,
        Speed = 3,
        Reach = 1,
        WindUp = 0.6f,
    };

    private readonly EnemyArena _arena = new();

    /// <summary>
    /// Field initializers run before this body, so the arena already exists when the hero is
    /// hardened.
    /// </summary>
    public ModifierTests() => HardenHero();

    private Stage Stage => _arena.Stage;

    public void Dispose() => _arena.Dispose();

    [Theory]
    [InlineData(3, true)]
    [InlineData(5, false)]
    public void A_taunter_draws_the_aim_away_from_a_nearer_enemy_only_within_its_ring(float distance, bool draws)
    {
        // Standing still and with health to outlast the shooting, both enemies leave the aim to
        // distance and taunt alone.
        var idle = Brute with { Speed = 0, Health = 1_000_000 };
        var near = Add(idle with { Type = Walker }, new Vector3(0, 0, -2));
        var taunter = Add(idle with { Taunt = 4, Size = 2 }, new Vector3(0, 0, distance));
        PlayerShooter.instance.Enabled = true;

        Stage.Run(0.5);

        var range = taunter.FindBelow<TurretRangeIndicator>()!;
        var ring = range.FindBelow<GroundSector>()!;
        // The world scale is multiplied in because the taunter has Size 2, yet its ring must still
        // measure the 4 of its row.
        Assert.Equal(4, ring.Radius * ring.Transform.WorldScale.X, 0.01);
        range.HideIndicator();
        Assert.False(ring.Object.IsActive);
        // At 3 the taunter's ring of 4 reaches the hero and beats the walker at 2; at 5 it falls
        // short and the nearer walker keeps the aim.
        Assert.Same(draws ? taunter : near, PlayerShooter.instance.enemyHitable?.enemie);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void A_flame_burns_on_in_front_and_spares_who_gets_behind_it(float size)
    {
        var enemie = Add(Brute with { Flame = new(), Reach = 3, Size = size, Boss = size > 1 }, new Vector3(0, 0, 3));
        var jet = enemie.Require<EnemieFlameBoss>()._attackEffects[0];
        // Three hits with the jet still burning show that one flame hurts repeatedly, while the
        // enemy stands still with a follow speed of 0.
        Stage.RunUntil(() => _arena.Hits.Count == 3);
        Assert.Equal((true, 0), (jet.IsEmitting, enemie.enemieData.followSpeed));

        // Passing through a pause makes sure that the hero steps behind at the start of a new
        // attack, not late in the old one.
        Stage.RunUntil(() => !enemie.IsAttacking);
        Stage.RunUntil(() => enemie.IsAttacking);
        Hero.Position = enemie.Transform.Position + Vector3.Forward * 2;
        Stage.RunUntil(() => !jet.IsEmitting);
        Assert.Equal((3, 3), (_arena.Hits.Count, enemie.enemieData.followSpeed));

        Stage.RunUntil(() => jet.IsEmitting);
        Kill(enemie);
        Assert.False(jet.IsEmitting);
    }

    [Fact]
    public void A_burst_follows_the_aimed_shot_until_its_shooter_dies()
    {
        var row = Brute with { Body = "gunner", Bullet = BulletType.Enemy_Ranged_Bullet_Uzi, Reach = 6, Size = 2 };
        var enemie = Add(row with { Burst = new() { Count = 3, Interval = 0.2f } }, new Vector3(0, 0, 5));
        // A random delay would shift the shots, whose times are compared to a tenth of a second.
        ConfigManager.Instance.Get<RandomAttackDelayConfig>().IsEnabled = false;
        Stage.RunUntil(() => enemie.IsAttacking);
        var start = Time.Now;
        List<double> shots = [];
        enemie.Require<EnemieShooter>().onShoot.Add(() => shots.Add(Math.Round(Time.Now - start, 1)));

        // An attack has four shots: the aimed one after the 0.6 wind-up, then three at 0.2
        // intervals. Six shots therefore leave the second burst with two to go, and the shooter's
        // death must cancel them.
        Stage.RunUntil(() => shots.Count == 6);
        Kill(enemie);
        Stage.Run(1);

        Assert.Equal([0.6, 0.8, 1, 1.2], shots.Take(4));
        Assert.Equal(6, shots.Count);
        Assert.NotEmpty(_arena.Hits);
    }

    [Theory]
    [InlineData(0, new[] { 5, 10 })]
    [InlineData(2, new[] { 5 })]
    [InlineData(4, new int[0])]
    public void A_blast_reaches_further_than_its_blow(float retreat, int[] hits)
    {
        var enemie = Add(Brute with { Blast = new() { Radius = 3.5f, Share = 0.5f } }, new Vector3(0, 0, 1.4f));
        // The hero retreats only once the mark shows, so the attack is already under way.
        Stage.RunUntil(() => enemie.FindBelow<DangerMark>() is not null);

        Hero.Position -= Vector3.Forward * retreat;
        Stage.Run(0.8);

        // The blow deals 10 and the blast half of it. From 1.4 away, no retreat takes both, 2 back
        // gives 3.4 and still lies within the blast's 3.5, and 4 back gives 5.4 and escapes.
        Assert.Equal(hits, _arena.Hits.Select(hit => hit.Damage));
    }

    [Fact]
    public void A_whirlwind_slows_its_enemy_hurts_only_up_close_and_leaves_no_trace_in_the_pool()
    {
        var whirl = new WhirlwindRow { Radius = 2, Notice = 5, Interval = 0.5f, Share = 0.3f, Slow = 1 };
        var enemie = Add(Brute with { Whirlwind = whirl }, new Vector3(0, 0, 8));
        var whirlwind = enemie.Require<WhirlwindDamage>();
        enemie.Require<EnemieRaging>().constantRage = true;

        Stage.RunUntil(() => whirlwind.IsWhirlwind);
        Stage.Run(2);
        Assert.Empty(_arena.Hits);

        Hero.Position = enemie.Transform.Position - Vector3.Forward * 1.9f;
        Stage.Run(1.6);
        // At 1.9 the hero is just inside the radius of 2. Each hit is 0.3 of 10, and 1.6 seconds
        // hold three intervals of 0.5.
        Assert.Equal([3, 3, 3], _arena.Hits.Select(hit => hit.Damage));

        // Deactivated in mid-whirl, the enemy must get its speed of 3 back and lose the effect, or
        // its next use would start slowed.
        enemie.Object.SetActive(false);
        Assert.Equal((3, false), (enemie.enemieData.followSpeed, whirlwind._whirlwindVfx.IsActiveSelf));
    }

    [Theory]
    [InlineData(EnemieType.Enemie_L7_PortalPart1_Boss)]
    [InlineData(EnemieType.Enemie_L7_PortalPart2_Boss)]
    [InlineData(EnemieType.Enemie_L7_PortalPart3_Boss)]
    [InlineData(EnemieType.Enemy_L11_Final_Boss)]
    public void A_shipped_boss_with_a_modifier_keeps_hitting_a_hero_who_stands_still(EnemieType type)
    {
        Add(type, new Vector3(0, 0, 7));

        Stage.RunUntil(() => _arena.Hits.Count >= 5, limit: 30);
    }

    [Fact]
    public void The_world_can_be_left_in_the_middle_of_every_attack()
    {
        Add(Brute with { Flame = new(), Reach = 3 }, new Vector3(0, 0, 3));
        Add(Brute with { Whirlwind = new(), Blast = new() }, new Vector3(0, 0, -1.4f));
        Add(Brute with { SpinAndSummon = new() { Minions = [Walker] } }, new Vector3(3, 0, 0));
        // Waits for a visible whirlwind so that the restart cuts into a running attack.
        Stage.RunUntil(() => Scenes.Find<BossBehaviour_SpinAndSummon>()!._whirlwindVfx.IsActive);

        Stage.RestartWorld();

        Assert.DoesNotContain(Stage.Lines, line => line.Kind == LogKind.Error);
    }
}
