/*
 * Plays one scripted run and weighs the managed heap twice, a minute into the first world and a
 * minute after all worlds are done, so that growth between the two shows what play leaves behind.
 */
using Grimhold.Content;
using Grimhold.Debug;
using Grimhold.Tests;

namespace Grimhold.Bench;

/// <summary>The scripted player through all worlds, and into the first again. An error in the log ends it.</summary>
public sealed class StoryBenchmark : IBenchmark
{
    public Subject Subject => Subject.Game;

    public IEnumerable<Figure> Measure()
    {
        using var run = new PlayThrough(seed: 1, Temperament.Newcomer);
        // The order matters: both samples advance the same run, so this one must come before any
        // world is finished.
        var first = MegabytesAfterFirstMinute(run, worldsBefore: 0);
        var second = MegabytesAfterFirstMinute(run, worldsBefore: WorldPlan.Files.Length);
        var resident = Environment.WorkingSet / 1e6;

        return
        [
            new("after all worlds: objects beyond those of the first minute", second - first, "MB", 40),
            new("after all worlds: resident memory, without a window", resident, "MB", 350),
        ];
    }

    private static double MegabytesAfterFirstMinute(PlayThrough run, int worldsBefore)
    {
        if (worldsBefore > 0) run.Play(double.PositiveInfinity, worldsBefore);
        // The target counts from the start of the run: at 6,000 seconds it is minute 101.
        run.Play(run.Seconds / 60 + 1);

        // Lines still held by the stage would otherwise survive the collection and count as
        // growth.
        run.Stage.ForgetLines();
        return GC.GetTotalMemory(forceFullCollection: true) / 1e6;
    }
}
