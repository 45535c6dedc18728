using System.Diagnostics;
using Grimhold.Content;
using Grimhold.Tests;

namespace Grimhold.Bench;

/// <summary>From the call of a restart until the hero can be steered again, drawing left out.</summary>
public sealed class RestartBenchmark : IBenchmark
{
    public Subject Subject => Subject.Game;

    public IEnumerable<Figure> Measure()
    {
        using var stage = WorldPlay.Enter();
        var worlds = Enumerable.Range(1, WorldPlan.Files.Length).ToList();
        return
        [
            .. worlds.ConvertAll(world => new Figure($"entering world {world}", Restart(stage, world), "s", 1)),
            new("a restart in the last world", Restart(stage, worlds.Count), "s", 1),
        ];
    }

    /// <summary>Frames last as long as in a window: their work, or 1/60 s if that is longer.</summary>
    private static double Restart(Stage stage, int world)
    {
        LevelController.instance.TransferToLevel(world);
        var watch = Stopwatch.StartNew();
        GameController.instance.Restart();
        var (seconds, lastFrame) = (0.0, (double)Time.FrameLength);
        while (GameController.isOnLoading)
        {
            stage.Step(dt: lastFrame);
            seconds += lastFrame = Math.Max(watch.Elapsed.TotalSeconds, Time.FrameLength);
            watch.Restart();
        }

        return seconds;
    }
}
