using System.Diagnostics;
using Grimhold.Tests;
using Meta.InfiniteOffer.Data;

namespace Grimhold.Bench;

/// <summary>What the infinite offer costs: its calendar waits in every frame, and its screen is built anew.</summary>
public sealed class EventsBenchmark : IBenchmark
{
    private const int Rounds = 7;

    public Subject Subject => Subject.Game;

    public IEnumerable<Figure> Measure()
    {
        var without = GarbageOfAPausedSecond(isOfferOn: false);
        var with = GarbageOfAPausedSecond(isOfferOn: true);

        using var stage = Enter(isOfferOn: true);
        var milliseconds = Enumerable.Range(0, Rounds).Select(_ => TimeOfOpening(stage)).Order().ElementAt(Rounds / 2);
        return
        [
            new("opening the infinite offer", milliseconds, "ms", 16),
            new("garbage that its calendar and button add to a paused second", with - without, "B", 0),
        ];
    }

    private static Stage Enter(bool isOfferOn)
    {
        var stage = WorldPlay.Enter(
            _ => TestGame.Setting<InfiniteOfferConfiguration>().IsEnabled = isOfferOn, level: 4);
        stage.Step(5);
        Time.Pause(stage);
        return stage;
    }

    /// <summary>The least of several, since the game's own timers, such as the regular save, add to some.</summary>
    private static double GarbageOfAPausedSecond(bool isOfferOn)
    {
        using var stage = Enter(isOfferOn);
        return Enumerable.Range(0, Rounds).Min(_ => Meter.GarbageOf(() => stage.Step(70)));
    }

    private static double TimeOfOpening(Stage stage)
    {
        var start = Stopwatch.GetTimestamp();
        Scenes.Find<InfiniteOfferScreenWidget>()!.button.OnClick.Invoke();
        stage.Step();
        var milliseconds = Stopwatch.GetElapsedTime(start).TotalMilliseconds;

        stage.Run(0.5);
        Scenes.Find<InfiniteOfferScreen>()!.UI_Close();
        stage.Run(0.5);
        return milliseconds;
    }
}
