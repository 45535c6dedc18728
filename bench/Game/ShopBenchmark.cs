/*
 * Times the shop's opening in a restarted world, seven times over, and reports the median. The
 * shop left open by the last round is then stepped while paused, and again once closed; the
 * difference is its garbage.
 */
using Grimhold.Tests;

namespace Grimhold.Bench;

/// <summary>What the shop costs: its pages are built at the first opening in a scene, and its timers tick.</summary>
public sealed class ShopBenchmark : IBenchmark
{
    private const int Openings = 7;

    public Subject Subject => Subject.Game;

    public IEnumerable<Figure> Measure()
    {
        using var stage = WorldPlay.Enter();
        var openings = new List<double>();
        for (var i = 0; i < Openings; i++)
        {
            // Without the restart, later rounds would time a reopening of pages that are already
            // built.
            stage.RestartWorld();
            openings.Add(Meter.MillisecondsOf(() =>
            {
                LegacyShopUtil.ShowAboveUIFrame(ShopSubMenu.Store, 0);
                stage.Step();
            }));
        }

        Time.Pause(this);
        var garbage = GarbageOfASecond();
        UI.Legacy.UIManager.shop!.CloseUI();
        // With 500 B open and 400 B closed, 100 B remain as the shop's share.
        garbage -= GarbageOfASecond();
        return
        [
            new("the shop built and laid out at its first opening", Meter.Median(openings), "ms", 16),
            new("garbage that the open shop adds to a paused second", garbage, "B", 0),
        ];

        long GarbageOfASecond() => Meter.LeastGarbageOf(() => stage.Step(70));
    }
}
