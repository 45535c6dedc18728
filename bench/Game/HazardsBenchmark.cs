/*
 * Fills one room with objects that run on their own, switches all helpers on and then leaves the
 * hero standing, so that garbage comes from idle upkeep. Play steps the game and gathers a picture
 * in each frame, both while warming up and while metering. The result is a sum over the quieter
 * seconds, not an average.
 */
using Grimhold.Content;
using Grimhold.Tests;

namespace Grimhold.Bench;

/// <summary>A room with ten turrets, a moving deck and all four helpers, while nothing happens.</summary>
public sealed class HazardsBenchmark : IBenchmark
{
    private const int Turrets = 10;
    private const float TurretRing = 6;

    /// <summary>
    /// Kept in a field and used again, so that creating it is not metered.
    /// </summary>
    private readonly Frame _picture = new();

    public Subject Subject => Subject.Game;

    public IEnumerable<Figure> Measure()
    {
        using var arena = new EnemyArena(room => room.Objects =
        [
            .. Enumerable.Range(0, Turrets).Select(TurretAt),
            new PlatformDescription { At = [new(-10, 9)], Path = [new(10, 9)] },
            new RecruitSpotDescription { At = [new(12, 0)] },
        ]);
        EnemyArena.HardenHero();
        foreach (var data in HelpersController.instance.helperDatas)
        {
            // Keeps the helpers from running out during the 5,400 frames that follow.
            data.duration = int.MaxValue;
            data.helper.OnTake(isFull: true);
        }

        return [MeasureQuiet(arena.Stage)];
    }

    private static TurretDescription TurretAt(int index)
    {
        // Ten turrets stand 36 degrees apart on a ring of radius 6, the first at (0, 6). The first
        // four weapon names take turns, so turret 5 gets the second.
        var (x, z) = MathF.SinCos(index * MathF.Tau / Turrets);
        var type = Enum.GetNames<TurretWeapon>()[index % 4].ToLowerInvariant();
        return new TurretDescription { Type = type, At = [new(x * TurretRing, z * TurretRing)] };
    }

    private Figure MeasureQuiet(Stage stage)
    {
        HeroPlay.Hero.Position = new Vector3(0, 0, -17);
        // Thirty seconds at sixty frames a second, unmetered, for the room to settle.
        Play(stage, frames: 1800);

        // Play time and the helpers' running timers are saved by the clock, which takes up to one second in three.
        var seconds = Enumerable.Range(0, 60).Select(_ => Meter.GarbageOf(() => Play(stage, frames: 60))).ToList();
        // Saving may touch up to 20 of the 60 seconds. Sorting and keeping the lowest 40 leaves
        // those out, while garbage made in each second still shows.
        var garbage = seconds.Order().Take(40).Sum();
        return new("10 turrets, 4 helpers, a ferry: garbage of the 40 quietest seconds of 60", garbage, "B", 0);
    }

    private void Play(Stage stage, int frames)
    {
        for (var i = 0; i < frames; i++)
        {
            stage.Step();
            _picture.Gather(QualityLevel.High);
        }
    }
}
