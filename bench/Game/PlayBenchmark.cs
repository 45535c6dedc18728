using Grimhold.Debug;
using Grimhold.Tests;
using Meta.InfiniteOffer.Data;
using Meta.Leagues.Configuration;
using Meta.LuckyWheel;

namespace Grimhold.Bench;

/// <summary>The scripted player for four rounds of the first three worlds. An error in the log ends it.</summary>
public sealed class PlayBenchmark : IBenchmark
{
    private const int Round = 3;

    /// <summary>Meshes, templates and screens stay once they are made, and pools fill.</summary>
    private const double MegabytesOfFirstUses = 16;

    public Subject Subject => Subject.Game;

    public IEnumerable<Figure> Measure()
    {
        using var run = new PlayThrough(seed: 1, Temperament.Newcomer, chain: Round);
        UnlockAllInTheFirstRound();
        run.Stage.RestartWorld();

        var first = MegabytesAfterFirstMinute(run, round: 0);
        var before = MegabytesAfterFirstMinute(run, round: 3);
        var last = MegabytesAfterFirstMinute(run, round: 4);

        return
        [
            new("scripted play without an error", run.Seconds / 60, "min", 60) { AtLeast = true },
            new("after it: objects beyond those of its first minute", last - first, "MB", MegabytesOfFirstUses),
            new("after it: objects beyond those of one round earlier", last - before, "MB", 1),
            new($"{PlayThrough.Crowd}+ enemies after the hero: against real time", run.SpeedInCrowds, "times", 8)
            {
                AtLeast = true,
            },
        ];
    }

    /// <summary>Otherwise the later rounds would build the screens of their new features, which is no leak.</summary>
    private static void UnlockAllInTheFirstRound()
    {
        TestGame.Setting<BaseDefenceConfig>().UnlockLevel = 2;
        TestGame.Setting<LuckyWheelConfig>().UnlockLevel = 2;
        TestGame.Setting<PiggyRaceConfig>().LevelRequired = 2;
        TestGame.Setting<LeagueConfiguration>().StartLevel = 2;
        TestGame.Setting<InfiniteOfferConfiguration>().UnlockLevel = 2;
    }

    private static double MegabytesAfterFirstMinute(PlayThrough run, int round)
    {
        if (round > 0) run.Play(double.PositiveInfinity, round * Round);
        run.Play(run.Seconds / 60 + 1);

        run.Stage.ForgetLines();
        if (round > 0) EmptyBufferPools();
        return GC.GetTotalMemory(forceFullCollection: true) / 1e6;
    }

    /// <summary>The runtime frees pooled buffers only after half a minute of real time.</summary>
    private static void EmptyBufferPools()
    {
        for (var second = 0; second < 35; second++)
        {
            GC.Collect();
            Thread.Sleep(1000);
        }
    }
}
