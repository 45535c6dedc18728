using Grimhold.Tests;

namespace Grimhold.Bench;

/// <summary>The protector's hardest level, with all six turrets at work.</summary>
public sealed class MissionsBenchmark : IBenchmark
{
    public Subject Subject => Subject.Game;

    public IEnumerable<Figure> Measure()
    {
        using var stage = WorldPlay.Enter(level: 7);
        for (var level = 1; level < 5; level++) MissionPlay.Ladder.OnLevelComplete();

        stage.EnterProtector();
        MissionPlay.Brain.ResetHealth(int.MaxValue);
        foreach (var zone in WorldPlay.Current.FindAllBelow<LootDropArea>()) zone.Complete();

        var waves = MProtectorController.instance.enemiesWavesSpawner;
        stage.RunUntil(() => waves.currWave == waves.enemiesWavesData.enemiesWaves.Length, limit: 120);

        // Frame by frame, since the level would be won before a longer measurement ends.
        List<double> frames = [];
        while (!waves.finishded) frames.Add(Meter.MillisecondsOf(() => stage.Step()));

        return [new("protector, last wave against six turrets: rules of a frame", frames.Average(), "ms", 2)];
    }
}
