/*
 * Measures the garbage of a shot for each main level of the bench upgrades and reports the worst.
 * One arena serves all levels: each is forced, the weapon selector is initialised again, and the
 * hero fires through a warm-up and a measured stretch.
 */
using Grimhold.Tests;

namespace Grimhold.Bench;

/// <summary>The hero fires each weapon of the bench into a group of enemies that cannot die.</summary>
public sealed class WeaponsBenchmark : IBenchmark
{
    private const int Targets = 4;
    private const double WarmUpSeconds = 4;
    private const double MeasuredSeconds = 8;

    private static float Shots => GameEventController.instance.GetSessionValue(GameEvent.WeaponShot);

    public IEnumerable<Figure> Measure()
    {
        using var arena = new EnemyArena();
        PlayerHealth.instance.MakeImmortal();
        PlayerShooter.instance.Enabled = true;
        for (var i = 0; i < Targets; i++)
        {
            var enemie = EnemyArena.Add(EnemyArena.Tank, new Vector3(i % 2, 0, 5 + i));
            // The highest possible health keeps the targets standing, so that the number of
            // enemies hit stays comparable between weapons.
            enemie.Require<Health>().ResetHealth(int.MaxValue);
        }

        var upgrades = NewUpgradeController.Instance;
        var worst = 0.0;
        for (var level = 0; level <= upgrades.BenchUpgrades.OfferedMainLevel; level++)
        {
            upgrades.ForceUpgradeGroupLevel(upgrades.BenchUpgrades, level);
            WeaponSelector.instance.Init();
            worst = Math.Max(worst, BytesPerShot(arena.Stage));
        }

        return [new("a shot with its hits, worst weapon: garbage", worst, "B", 1024)];
    }

    /// <summary>
    /// A mean over the whole stretch, in which frames without a shot count too: 10,240 B over 20
    /// shots make 512 B a shot.
    /// </summary>
    private static double BytesPerShot(Stage stage)
    {
        // Allocations that follow the change of weapon belong before the first reading.
        stage.Run(WarmUpSeconds);
        var (shots, bytes) = (Shots, GC.GetAllocatedBytesForCurrentThread());
        stage.Run(MeasuredSeconds);
        return (GC.GetAllocatedBytesForCurrentThread() - bytes) / (Shots - shots);
    }
}
