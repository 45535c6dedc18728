/*
 * Fights the boss that spins and summons, in an arena where hits on the hero are recorded. Fight
 * is the common row, whose chase and summon intervals of 1000 keep both from coming up by
 * themselves; a test lowers to 0.01 the one that it wants to see. AddBoss puts the boss at Home,
 * and the constructor hardens the hero so that he outlasts the blows. The last test kills him on
 * purpose and has to harden him again.
 */
using Grimhold.Content;
using static Grimhold.Gameplay.BossFightRecord;
using static Grimhold.Tests.EnemyArena;

namespace Grimhold.Tests;

public sealed class ArenaBossTests : IDisposable
{
    private static readonly Vector3 Home = new(0, 0, 3);

    private static readonly SpinAndSummonRow Fight = new()
    {
        Arena = 9,
        Radius = 4,
        TurnSpeed = 720,
        Angle = 30,
        ChaseEvery = 1000,
        SummonEvery = 1000,
        Minions = [Walker],
        Count = 12,
    };

    private readonly EnemyArena _arena = new();

    public ArenaBossTests() => HardenHero();

    private Stage Stage => _arena.Stage;

    public void Dispose() => _arena.Dispose();

    /// <summary>
    /// The turn rate of 720 is two turns a second. With frames of 0.1 s the boss turns by 72
    /// degrees at a time, more than his Angle of 30, and still must neither skip the hero nor hit
    /// him twice in a turn.
    /// </summary>
    [Theory]
    [InlineData(1000, 1.5, 1, 1 / 60.0)]
    [InlineData(0.01, 0.9, 7, 1 / 60.0)]
    [InlineData(0.01, 0.9, 7, 0.1)]
    public void A_spin_is_announced_and_hits_once_in_each_turn(float chaseEvery, double windUp, int turns, double frame)
    {
        var boss = AddBoss(Fight with { ChaseEvery = chaseEvery });
        boss._playerCheckInterval = 0.1f;
        Stage.RunUntil(() => boss.FindBelow<DangerMark>() is not null);
        // Half a turn after the mark is out, so that the count does not rest on the way he faced
        // when he announced the spin.
        boss.Transform.Rotate(new Vector3(0, 180, 0));

        Assert.Equal(windUp, Stage.RunUntil(() => boss._whirlwindVfx.IsActive), 0.05);
        while (boss._whirlwindVfx.IsActive) Stage.Step(1, frame);

        Assert.Equal(turns, _arena.Hits.Count);
    }

    /// <summary>
    /// Twelve places lie 30 degrees apart on a ring of 4 around the hero. At z = 2 all are within 9
    /// of Home. At z = -4 the hero is 7 from Home, and only the places up to 90 degrees either side
    /// of the way to it are: 1 + 2 * 3 = 7.
    /// </summary>
    [Theory]
    [InlineData(2, 12)]
    [InlineData(-4, 7)]
    public void Minions_ring_the_hero_inside_the_arena_only(float heroZ, int minions)
    {
        Hero.Position = new Vector3(0, 0, heroZ);
        AddBoss(Fight with { SummonEvery = 0.01f });
        List<Enemie> summoned = [];
        EnemiesController.instance.onEnemySpawned += summoned.Add;

        Stage.RunUntil(() => summoned.Count > 0);
        // The wait ends with the first minion; these steps let any others arrive before they are
        // counted.
        Stage.Step(3);

        Assert.Equal(minions, summoned.Count);
        Assert.All(summoned, minion =>
            Assert.Equal(4, Vector3.Distance(minion.Transform.Position, Hero.Position), 0.4));
    }

    [Fact]
    public void Outside_the_arena_the_hero_lets_the_boss_go_home_and_heal()
    {
        // This is 8 from Home and so inside the arena of 9, while the later place at (-16, -16) is
        // about 25 away.
        Hero.Position = new Vector3(8, 0, 3);
        var boss = AddBoss(Fight);
        var health = boss.Require<Health>();
        Hit(boss.Require<Enemie>(), 900);
        Stage.Run(4);
        Assert.True(boss.Transform.Position.X > 4 && !health.isFullHP);

        Hero.Position = new Vector3(-16, 0, -16);
        Stage.Run(8);

        Assert.True(health.isFullHP);
        Assert.InRange(Vector3.Distance(boss.Transform.Position, Home), 0, 2.2);
    }

    [Fact]
    public void The_fight_is_reported_once_with_the_time_of_every_attempt_counted_once()
    {
        var first = AddBoss(Fight);
        // The first 3 seconds of an attempt do not count as fight. The 4 here and the 2 of the
        // second attempt make the 6 in the report.
        Stage.Run(3 + 4);
        first.SpawnSummoned(Home);
        Kill(Scenes.FindAll<Enemie>().Single(enemie => !enemie.enemieData.isBoss));
        Strike(int.MaxValue);
        Stage.RunUntil(() => PlayerHealth.instance.isDead);
        first.Object.Destroy();
        Stage.RunUntil(() => !PlayerHealth.instance.isDead);
        HardenHero();

        // A new boss object, so the death, the minion and the time of the first attempt must have
        // been kept outside the old one.
        var second = AddBoss(Fight);
        Stage.Run(3 + 2);
        Kill(second.Require<Enemie>());
        Stage.Run(1);
        second.Object.Destroy();
        Stage.Step();

        var report = Assert.Single(ZKAnalytics.Events, sent => sent.Name == "BossDefeated").Values;
        Assert.Equal(6, (float)report["time_boss_fight_duration"]!, 0.2);
        Assert.Equal((1, 1), (report["num_times_killed"], report["minions_killed"]));
        // Once reported, the stored counts have to be gone, or the next fight would begin with
        // them.
        Assert.DoesNotContain([PPKeyBossDuration, PPKeyBossPlayerDeaths, PPKeyBossMinionsKilled], Prefs.Has);
    }

    private static BossBehaviour_SpinAndSummon AddBoss(SpinAndSummonRow fight)
    {
        var row = new EnemyRow { Body = "headmaster", Health = 1000, Damage = 10, Speed = 3, SpinAndSummon = fight };
        return Add(row with { Type = EnemieType.Enemie_L1_Yellow_Boss }, Home).Require<BossBehaviour_SpinAndSummon>();
    }
}
