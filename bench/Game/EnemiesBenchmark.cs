/*
 * Measures time and garbage in separate arenas. The horde is timed with the hero moved by hand
 * along his ring, one step and one picture per frame. The hits use a room with a single enemy that
 * comes back after each kill, so that a hit and a kill can be metered twenty times over. The hero
 * is hardened in both, before any enemy can act on him.
 */
using Grimhold.Tests;

namespace Grimhold.Bench;

/// <summary>The whole game without drawing, while a horde hunts a hero who runs in a ring.</summary>
public sealed class EnemiesBenchmark : IBenchmark
{
    private const int Chasers = 200;
    private const int Shooters = 40;
    private const float RingRadius = 10;

    /// <summary>Radians a frame: the hero's own speed.</summary>
    private const float RingStep = 5f / 60 / RingRadius;

    public Subject Subject => Subject.Game;

    public IEnumerable<Figure> Measure() => [.. MeasureHorde(), .. MeasureHits()];

    private static Figure[] MeasureHorde()
    {
        using var arena = new EnemyArena();
        EnemyArena.HardenHero();
        for (var i = 0; i < Chasers + Shooters; i++)
        {
            var place = new Vector3(Rng.Shared.Spread(30), 0, Rng.Shared.Spread(30));
            // Numbers 0 to 199 become walkers, 200 to 239 shooters.
            var type = i < Chasers ? EnemyArena.Walker : EnemyArena.Shooter;
            EnemyArena.Add(type, place).Require<EnemieRaging>().constantRage = true;
        }

        var picture = new Frame();
        var frame = Meter.Measure(() =>
        {
            // RingStep is 5 / 60 / 10, about 0.0083 radians, which moves him 0.083 m a frame; a
            // lap takes some 754 frames. He is placed before the step, so that the enemies react
            // to his new position in it.
            var (x, z) = MathF.SinCos(Time.Frame * RingStep);
            HeroPlay.Hero.Position = new Vector3(x, 0, z) * RingRadius;
            arena.Stage.Step();

            // Bodies are posed and effects placed only for a picture.
            picture.Gather(QualityLevel.High);
        });
        return [new($"{Chasers} chasing and {Shooters} shooting enemies: a frame", frame.Milliseconds, "ms", 2)];
    }

    private static Figure[] MeasureHits()
    {
        // One walker, a single place to spawn and a short delay: there is one enemy to follow at a
        // time.
        using var arena = new EnemyArena(room =>
            (room.Enemies[EnemyArena.Walker], room.RespawnDelay, room.Spawns) = (1, 2, [new(0, 4)]));
        EnemyArena.HardenHero();
        Enemie? enemie = null;
        // Replaces the captured enemy at each spawn, which is how the loop below learns of the
        // next one.
        EnemiesController.instance.onEnemySpawned += spawned => enemie = spawned;

        List<double> hits = [], kills = [];
        for (var life = 0; life < 20; life++)
        {
            // Passes over null, an enemy still spawning and the one killed in the last round, so
            // each round starts with a fresh, living enemy.
            arena.Stage.RunUntil(() => enemie is { IsSpawning: false, isDead: false });
            // The hit must come before the kill, as both are metered on the same enemy.
            hits.Add(Meter.GarbageOf(() => EnemyArena.Hit(enemie!, 1)));
            kills.Add(Meter.GarbageOf(() => EnemyArena.Kill(enemie!)));

            // The loot goes back to its pool by being picked up.
            HeroPlay.Hero.Position = enemie!.Transform.Position;
        }

        return
        [
            new("a hit on an enemy: garbage", Meter.Median(hits), "B", Figure.EventGarbage),
            new("a kill with its loot: garbage", Meter.Median(kills), "B", Figure.EventGarbage),
        ];
    }
}
