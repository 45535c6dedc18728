using Grimhold.Debug;
using Grimhold.Tests;

namespace Grimhold.Bench;

/// <summary>The scripted player for two rounds of the first three worlds. An error in the log ends it.</summary>
public sealed class PlayBenchmark : IBenchmark
{
    private const int Round = 3;

    /// <summary>The meshes and templates of the later worlds stay once they are made, and pools fill.</summary>
    private const double MegabytesOfLaterWorlds = 8;

    public Subject Subject => Subject.Game;

    public IEnumerable<Figure> Measure()
    {
        using var run = new PlayThrough(seed: 1, Temperament.Newcomer);
        var limit = RemoteConfigLoader.LevelsLimitConfig;
        (limit.hasLimit, limit.levelsAvailableCount) = (true, Round);
        run.Stage.RestartWorld();

        var first = MegabytesAfterFirstMinute(run, round: 0);
        var second = MegabytesAfterFirstMinute(run, round: 1);
        var third = MegabytesAfterFirstMinute(run, round: 2);

        return
        [
            new("scripted play without an error", run.Seconds / 60, "min", 60) { AtLeast = true },
            new("after it: objects beyond those of its first minute", third - first, "MB", MegabytesOfLaterWorlds),
            new("after it: objects beyond those of one round earlier", third - second, "MB", 1),
            new($"{PlayThrough.Crowd}+ enemies after the hero: against real time", run.SpeedInCrowds, "times", 8)
            {
                AtLeast = true,
            },
        ];
    }

    private static double MegabytesAfterFirstMinute(PlayThrough run, int round)
    {
        if (round > 0) run.Play(double.PositiveInfinity, round * Round);
        run.Play(run.Seconds / 60 + 1);

        run.Stage.ForgetLines();
        return GC.GetTotalMemory(forceFullCollection: true) / 1e6;
    }
}
