using Grimhold.Tests;

namespace Grimhold.Bench;

/// <summary>A late game with all its widgets and timers while nothing happens, each frame with its picture.</summary>
public sealed class QuietBenchmark : IBenchmark
{
    public Subject Subject => Subject.Game;

    public IEnumerable<Figure> Measure()
    {
        using var stage = LateSave.Enter();
        Scenes.FindAll<EnemieRoomSpawner>().ForEach(spawner => spawner.Object.SetActive(false));
        Scenes.FindAll<Enemie>().ForEach(enemie => enemie.Object.SetActive(false));

        // What the last fight has dropped lies for 45 seconds, and its end is no part of a quiet minute.
        var frame = new Frame();
        GarbageOfEachSecond(stage, frame, seconds: 60);
        var seconds = GarbageOfEachSecond(stage, frame, seconds: 60);

        // Play time and the game are saved by the clock, which takes up to one second in four.
        var withoutSaves = seconds.Order().Take(seconds.Length * 3 / 4);
        return
        [
            new("a quiet minute: garbage of its 45 quietest seconds", withoutSaves.Sum(), "B", 0),
            new("a quiet minute: garbage of all of it, the regular saves included", seconds.Sum() / 1024.0, "KB", 384),
        ];
    }

    private static long[] GarbageOfEachSecond(Stage stage, Frame frame, int seconds)
    {
        return [.. Enumerable.Range(0, seconds).Select(_ => Meter.GarbageOf(PlayOneSecond))];

        void PlayOneSecond()
        {
            for (var i = 0; i < 60; i++)
            {
                stage.Step();
                frame.Gather(QualityLevel.High);
            }
        }
    }
}
