/*
 * Builds the hub up and queues an upgrade, then times restarts of the world before it looks at
 * single frames. The later figures therefore describe a hub that was loaded again, after three
 * seconds to settle.
 */
using Grimhold.Tests;

namespace Grimhold.Bench;

/// <summary>What a fully built hub costs, with its three farms filling and an upgrade running.</summary>
public sealed class HubBenchmark : IBenchmark
{
    private const int Frames = 70;

    public Subject Subject => Subject.Game;

    public IEnumerable<Figure> Measure()
    {
        using var stage = WorldPlay.Enter(HubPlay.SwitchBaseOn, level: 6, save: HubPlay.SkipTutorial);
        stage.GoHome();
        stage.BuildUpHub();
        TestGame.Service<BaseUpgradeQueue>().AddToQueue("Landmine", BaseDefence.DefenceUpgradesQueue, 3600);

        var arrival = Meter.MedianTimeOf(() => stage.RestartWorld());
        stage.Run(3);
        // Times 70 frames at once and divides, which evens out work that falls on single frames.
        var frame = Meter.MedianTimeOf(() => stage.Step(Frames)) / Frames;
        var garbage = Meter.LeastGarbageOf(() => stage.Step(Frames));
        return
        [
            new("all frames of a restart into the hub", arrival, "ms", 300),
            new("a frame in the hub", frame, "ms", 1),
            new("garbage of a quiet second in the hub", garbage, "B", 0),
        ];
    }
}
