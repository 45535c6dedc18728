/*
 * Measures the lawn world twice, each time in a stage of its own. The quiet part sums the garbage
 * of resting frames, and the fight part times frames in which turrets, helpers, a ferry and
 * enemies are busy. Both let the world settle first, so that starting it is not counted.
 */
using Grimhold.Content;
using Grimhold.Tests;

namespace Grimhold.Bench;

/// <summary>The green world, with one of every kind of object.</summary>
public sealed class ObjectsBenchmark : IBenchmark
{
    private const int Frames = 600;

    public Subject Subject => Subject.Game;

    public IEnumerable<Figure> Measure() => [MeasureQuiet(), MeasureFight()];

    private static Figure MeasureQuiet()
    {
        using var stage = Lawn.EnterLawn();
        stage.Run(20);

        // Timers that are written down, and the regular save, fall into a few frames of each second.
        var frames = Enumerable.Range(0, Frames).Select(_ => Meter.GarbageOf(() => stage.Step())).Order();
        // The query is lazy, so the frames run here, inside Sum, while the stage is still open.
        // Sorting puts the costliest last, and 600 * 9 / 10 keeps the 540 cheapest.
        return new(
            "every kind of object at rest: garbage of nine frames in ten", frames.Take(Frames * 9 / 10).Sum(), "B", 0);
    }

    private static Figure MeasureFight()
    {
        using var stage = Lawn.EnterLawn(world =>
        {
            var island = world.Rooms.Single(room => room.Name == "island");
            (island.Enemies[EnemyArena.Walker], island.Spawns) = (60, [new(-4, 0), new(0, 1), new(4, 0)]);
            // Two rows of five: x runs from -5 to 5 in steps of 2.5, and the integer division i /
            // 5 puts z at 2.5 or 4.5.
            var rows = Enumerable.Range(0, 10).Select(i => new Spot(i % 5 * 2.5f - 5, 2.5f + i / 5 * 2));
            island.Objects = [.. island.Objects, new TurretDescription { At = [.. rows] }];
        });
        foreach (var data in HelpersController.instance.helperDatas) data.helper.OnTake(isFull: true);
        stage.StandAt(WorldPlay.RoomNamed("island").Transform.Position - Vector3.Forward * 2, seconds: 25);

        // The clock starts after the 25 seconds of standing, so gathering the crowd is not timed.
        var (ferry, clock) = (Lawn.Thing<FerryMover>("ferry"), System.Diagnostics.Stopwatch.StartNew());
        for (var frame = 0; frame < Frames; frame++)
        {
            ferry.Cross();
            stage.Step();
        }

        var crowd = Scenes.FindAll<Enemie>().Count;
        return new($"rules of a frame with 10 turrets, 4 helpers, a ferry and {crowd} enemies",
            clock.Elapsed.TotalMilliseconds / Frames, "ms", 2);
    }
}
