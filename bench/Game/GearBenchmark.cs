/*
 * Plays the same session seven times, each in a new world: collect the gear, open the screen,
 * scroll to its end. Each run gives the time of opening and its single slowest frame of scrolling.
 * The medians over the runs are reported, so that one disturbed run does not decide the result.
 */
using Grimhold.Tests;

namespace Grimhold.Bench;

/// <summary>A large inventory opens within a frame, and scrolls without dropping one.</summary>
public sealed class GearBenchmark : IBenchmark
{
    private const int Pieces = 300;
    private const int ScrollFrames = 120;

    public Subject Subject => Subject.Game;

    public IEnumerable<Figure> Measure()
    {
        // ToList is needed: both medians read the runs, and a lazy query would play all seven
        // again for the second.
        var runs = Enumerable.Range(0, 7).Select(_ => OpenAndScroll()).ToList();
        var opening = Meter.Median(runs.Select(run => run.Opening));
        var scrolling = Meter.Median(runs.Select(run => run.Frame));
        return
        [
            new($"building and opening {Pieces} pieces of gear", opening, "ms", Figure.Frame),
            new("the slowest frame of scrolling through them", scrolling, "ms", Figure.Frame),
        ];
    }

    private static (double Opening, double Frame) OpenAndScroll()
    {
        using var stage = WorldPlay.Enter();
        var designs = GearsManager.Instance.Config.AllConfigsDic.Keys.ToList();
        // Goes round the designs and five rarities, so that the pieces differ: piece 7 gets rarity
        // 2.
        for (var i = 0; i < Pieces; i++)
            GearsManager.Instance.CollectGear(designs[i % designs.Count], (Rarity)(i % 5), 1);

        GearsGlobalView screen = null!;
        var opening = Meter.MillisecondsOf(() =>
        {
            screen = (GearsGlobalView)TestGame.Service<UIManager>().Open<IGearsGlobalView>()!;
            stage.Step();
        });

        var rows = screen.GearTypeView.Grid.Rows;
        // The scroll is given the length of 120 frames, the same number that is metered next, so
        // the samples span the whole way to the last row.
        rows.ScrollTo(rows.Count - 1, ScrollFrames * Time.FrameLength);
        return (opening, Enumerable.Range(0, ScrollFrames).Max(_ => Meter.MillisecondsOf(() => stage.Step())));
    }
}
