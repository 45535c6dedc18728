/*
 * Compares a paused world with the offer off and on, and reports only the difference, so that
 * garbage of the rest of the game cancels out. The time to open the screen is the median of seven
 * openings in a third world. Enter prepares all three alike, setting the switch while the world is
 * being entered and pausing it afterwards.
 */
using Grimhold.Tests;
using Meta.InfiniteOffer.Data;

namespace Grimhold.Bench;

/// <summary>What the infinite offer costs: its calendar waits in every frame, and its screen is built anew.</summary>
public sealed class EventsBenchmark : IBenchmark
{
    private const int Openings = 7;

    public Subject Subject => Subject.Game;

    public IEnumerable<Figure> Measure()
    {
        var without = GarbageOfAPausedSecond(isOfferOn: false);
        var with = GarbageOfAPausedSecond(isOfferOn: true);

        using var stage = Enter(isOfferOn: true);
        var milliseconds = Meter.Median(Enumerable.Range(0, Openings).Select(_ => TimeOfOpening(stage)));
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

    private static long GarbageOfAPausedSecond(bool isOfferOn)
    {
        using var stage = Enter(isOfferOn);
        // At sixty frames a second, 70 are a little more than a second, so that work done once a
        // second falls into each sample.
        return Meter.LeastGarbageOf(() => stage.Step(70));
    }

    /// <summary>
    /// Only the click and the frame after it are metered. The half seconds before and after closing
    /// lie outside, giving the screen time to appear and to go, so that the next opening starts
    /// from a closed one.
    /// </summary>
    private static double TimeOfOpening(Stage stage)
    {
        var milliseconds = Meter.MillisecondsOf(() =>
        {
            Scenes.Find<InfiniteOfferScreenWidget>()!.button.OnClick.Invoke();
            stage.Step();
        });

        stage.Run(0.5);
        Scenes.Find<InfiniteOfferScreen>()!.UI_Close();
        stage.Run(0.5);
        return milliseconds;
    }
}
