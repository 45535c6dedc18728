/*
 * Tests what bosses have in common: how they choose attacks, how they come, die and return, and
 * how the marks of their blows hurt. Most tests build an EnemyArena whose room holds a boss, reach
 * him through Lair and listen to his events while the stage runs. The mark test needs no boss and
 * spawns its indicator directly. Bosses appear some time after the arena is built, so a test waits
 * for Lair.enemie before it uses him.
 */
using Grimhold.Content;
using static Grimhold.Tests.EnemyArena;

namespace Grimhold.Tests;

public sealed class BossTests
{
    private const EnemieType Headmaster = EnemieType.Enemie_L1_Yellow_Boss;

    /// <summary>
    /// Looked up at each use, so that after Restart it is the lair of the scene that is active
    /// then.
    /// </summary>
    private static BossRoomSpawner Lair => Scenes.Active.Find<BossRoomSpawner>()!;

    [Theory]
    [InlineData(Headmaster)]
    [InlineData(EnemieType.Enemie_L2_Red_Boss)]
    [InlineData(EnemieType.Enemie_L3_Wrench_Boss)]
    public void A_boss_uses_all_its_attacks_and_never_one_special_twice_running(EnemieType type)
    {
        using var arena = new EnemyArena(room => room.Boss = type);
        HardenHero();
        arena.Stage.RunUntil(() => Lair.enemie is not null);
        var rhythm = Lair.enemie!.Require<EnemyBossAttack>();
        var specials = new List<BossAttackBehaviour>();
        var struck = new HashSet<BossAttackBehaviour>();
        // A set, so that an attack which strikes many times still counts as one of those seen.
        foreach (var attack in rhythm.FindAllBelow<BossAttackBehaviour>())
            attack.onStrike.Add(() => struck.Add(attack));
        // Noted at the beginning of an attack and in order, which the check for repeats relies on.
        Lair.enemie.onBeginAtack.Add(() =>
        {
            if (rhythm.onSpecialAttack) specials.Add(rhythm.currBossAttackBehaviour);
        });

        var attacks = rhythm.FindAllBelow<BossAttackBehaviour>().Count;
        arena.Stage.RunUntil(() => specials.Count >= 4 && struck.Count == attacks, limit: 120);

        // Pairs each special with the next one. A, B, A passes and A, A fails; four specials give
        // at least three pairs.
        Assert.All(specials.Zip(specials.Skip(1)), pair => Assert.NotSame(pair.First, pair.Second));
        Assert.NotEmpty(arena.Hits);
    }

    [Fact]
    public void A_boss_brings_its_bar_and_music_and_stays_dead_until_its_world_is_reset()
    {
        using var arena = new EnemyArena(room => room.Boss = Headmaster);
        var deaths = 0;
        Enemie.OnBossDied += () => deaths++;
        arena.Stage.RunUntil(() => BossBar.instance.IsShown);
        Assert.Same(Assets.Get<SoundClip>(SoundKeys.MusicBoss), Music.Track);
        Lair.BroadcastMessageToEnemy<Health>(health => Assert.Same(Lair.enemie!.Object, health.Object));

        Kill(Lair.enemie!);
        arena.Stage.Step(2);
        Assert.Equal((1, false), (deaths, BossBar.instance.IsShown));
        Assert.NotSame(Assets.Get<SoundClip>(SoundKeys.MusicBoss), Music.Track);

        // The kill outlasts a plain restart. Clearing the world's save is not enough by itself
        // either: the boss comes back with the restart after it.
        Restart(arena.Stage);
        Assert.Null(Lair.enemie);

        GameController.instance.ResetWorldSave();
        Restart(arena.Stage);
        Assert.NotNull(Lair.enemie);
    }

    [Fact]
    public void A_boss_killed_in_its_barrage_marks_nothing_more()
    {
        using var arena = new EnemyArena(room => room.Boss = EnemieType.Enemie_L2_Red_Boss);
        arena.Stage.RunUntil(() => Lair.enemie is { IsAttacking: true });

        Kill(Lair.enemie!);
        // Long enough for a mark that was left behind, or set after his death, to fill and hit.
        arena.Stage.Run(3);

        Assert.Empty(arena.Hits);
    }

    [Theory]
    [InlineData(EnemieType.Enemie_L2_Red_Boss)]
    [InlineData(EnemieType.Enemie_L3_Wrench_Boss)]
    public void Barrages_and_jumps_end_with_the_hero_s_death_and_the_fight_goes_on_when_he_is_back(EnemieType type)
    {
        using var arena = new EnemyArena(room => room.Boss = type);
        HardenHero();
        arena.Stage.RunUntil(() => Lair.enemie is not null);
        var (boss, rhythm) = (Lair.enemie!, Lair.enemie!.Require<EnemyBossAttack>());
        var longest = rhythm.specialBossAttackBehaviours[0];
        var strikes = 0;
        longest.onStrike.Add(() => strikes++);
        arena.Stage.RunUntil(() => strikes == 1, limit: 60);
        // What may still strike is fixed at the hero's death: the blow that has landed plus the
        // marks already on the ground. With three marks out, exactly 4 strikes are allowed; a
        // further one means that the barrage went on.
        var marked = strikes + Scenes.FindAll<AttackIndicator>().Count;

        PlayerHealth.instance.GetDamage(int.MaxValue, useHaptic: false);
        arena.Stage.RunUntil(() => !boss.IsAttacking);
        Assert.Equal(marked, strikes);

        // Nothing revives the hero here by hand. The wait ends only when the boss has taken up his
        // rhythm again.
        arena.Stage.RunUntil(() => rhythm.isAttacking && boss.IsAttacking);
    }

    [Fact]
    public void A_boss_that_does_not_sleep_arrives_after_its_delay_and_may_be_back_after_a_restart()
    {
        using var arena = new EnemyArena(room => room.Boss = Headmaster);
        // It borrows the spawner of the first lair but has its own key, which keeps the two apart
        // in the save.
        var plain = Lair.Object.AddChild("Second lair").Add(new BossRoomSpawner
        {
            key = "Second_",
            enemieType = Tank,
            enemieSpawner = Lair.enemieSpawner,
            startSpawnDelay = 2,
            dontSaveKilled = true,
        });
        var kills = 0;
        plain.onKill.Add(() => kills++);

        plain.Spawn();
        Assert.Equal(2, arena.Stage.RunUntil(() => plain.enemie is not null), 0.1);
        Kill(plain.enemie!);

        // The kill is announced, yet dontSaveKilled keeps the lair from counting as killed.
        Assert.Equal((1, false), (kills, plain.IsKilled()));
    }

    /// <summary>
    /// The hero stands at the origin and the mark looks along +z with radius 4. From (0, -3) he is
    /// inside; from -4.2 he is 0.2 too far. From (-2.5, -2) he is near enough at 3.2, but 51
    /// degrees off, beyond the 45 to each side. An angle of 361 reaches behind the mark as well. A
    /// cutaway of 0.5 spares the inner 2, so 1.9 is spared and 2.1 is hit. In the last row a wall
    /// stands between.
    /// </summary>
    [Theory]
    [InlineData(0, -3, 90, 0, false, true)]
    [InlineData(0, -4.2f, 90, 0, false, false)]
    [InlineData(-2.5f, -2, 90, 0, false, false)]
    [InlineData(0, 3, 361, 0, false, true)]
    [InlineData(0, -1.9f, 361, 0.5f, false, false)]
    [InlineData(0, -2.1f, 361, 0.5f, false, true)]
    [InlineData(0, -3, 90, 0, true, false)]
    public void A_mark_hurts_once_it_is_full_whoever_stands_in_it_unshielded(
        float x, float z, float angle, float cutaway, bool isWalled, bool hurts)
    {
        using var arena = new EnemyArena();
        if (isWalled) BuildWall(new Vector3(0, 0.5f, -1.5f), Vector3.One);
        var done = false;

        var mark = new AttackIndicatorData { radius = 4, angle = angle, cutaway = cutaway, damage = 7 };
        AttackIndicatorSpawner.instance.SpawnIndicator(
            null, new Vector3(x, 0, z), Quaternion.Identity, mark, () => done = true);

        Assert.Equal(1, arena.Stage.RunUntil(() => done), 0.02);
        // The whole list is compared, so a second hit would fail as well.
        Assert.Equal(hurts ? [7] : [], arena.Hits.Select(hit => hit.Damage));
    }

    private static void Restart(Stage stage)
    {
        GameController.instance.Restart();
        stage.Run(4);
    }
}
