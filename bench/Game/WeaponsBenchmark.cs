/*
 * Measures what a shot allocates, hits included, for each main level of the bench upgrades, and
 * reports the worst level. Every level is forced, the weapon selector is initialised again, and
 * the same arena is stepped on with the same enemies. The session's shot counter marks where a
 * round begins and ends.
 */
using Grimhold.Tests;

namespace Grimhold.Bench;

/// <summary>The hero fires each weapon of the bench into a group of enemies that outlast it.</summary>
public sealed class WeaponsBenchmark : IBenchmark
{
    private const int Targets = 4;
    private const double WarmUpSeconds = 4;
    private const int MeasuredShots = 25;
    private const int FramesOfPatience = 300;

    private static float Shots => GameEventController.instance.GetSessionValue(GameEvent.WeaponShot);

    public Subject Subject => Subject.Game;

    public IEnumerable<Figure> Measure()
    {
        using var arena = new EnemyArena();
        PlayerHealth.instance.MakeImmortal();
        PlayerShooter.instance.Enabled = true;
        for (var i = 0; i < Targets; i++)
        {
            // The four stand in two staggered columns: (0, 0, 5), (1, 0, 6), (0, 0, 7) and (1, 0,
            // 8).
            var enemie = EnemyArena.Add(EnemyArena.Tank, new Vector3(i % 2, 0, 5 + i));
            enemie.Require<Health>().ResetHealth(2_000_000_000);
        }

        var upgrades = NewUpgradeController.Instance;
        var worst = 0.0;
        // The bound is inclusive, so an offered level of 3 gives four measurements, from 0 to 3.
        for (var level = 0; level <= upgrades.BenchUpgrades.OfferedMainLevel; level++)
        {
            upgrades.ForceUpgradeGroupLevel(upgrades.BenchUpgrades, level);
            WeaponSelector.instance.Init();
            worst = Math.Max(worst, BytesPerShot(arena.Stage));
        }

        return [new("a shot with its hits, worst weapon: garbage", worst, "B", Figure.EventGarbage)];
    }

    /// <summary>All frames from one shot to the next. The median leaves out the saves that come by the clock.</summary>
    private static double BytesPerShot(Stage stage)
    {
        // Allocations that follow the change of weapon fall into these seconds, before the first
        // round.
        stage.Run(WarmUpSeconds);
        List<double> rounds = new(MeasuredShots);
        while (rounds.Count < MeasuredShots)
        {
            var (shots, bytes) = (Shots, GC.GetAllocatedBytesForCurrentThread());
            // A round lasts until the counter moves, so the frames between shots count too. The
            // first may start midway between two shots; the median of 25 hides that.
            for (var frame = 0; Shots == shots; frame++)
            {
                // Without this limit, a hero who never fires would keep the loop running forever.
                if (frame == FramesOfPatience) throw new InvalidOperationException("The hero has stopped firing.");

                stage.Step();
            }

            rounds.Add(GC.GetAllocatedBytesForCurrentThread() - bytes);
        }

        return Meter.Median(rounds);
    }
}
