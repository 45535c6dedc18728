using System.Diagnostics;
using Grimhold.Tests;

namespace Grimhold.Bench;

/// <summary>What the shop costs: its pages are built at the first opening in a scene, and its timers tick.</summary>
public sealed class ShopBenchmark : IBenchmark
{
    private const int Rounds = 7;

    public Subject Subject => Subject.Game;

    public IEnumerable<Figure> Measure()
    {
        using var stage = WorldPlay.Enter();
        var openings = new List<double>();
        for (var i = 0; i < Rounds; i++)
        {
            stage.RestartWorld();
            var start = Stopwatch.GetTimestamp();
            LegacyShopUtil.ShowAboveUIFrame(ShopSubMenu.Store, 0);
            stage.Step();
            openings.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }

        Time.Pause(this);
        var garbage = GarbageOfASecond();
        UI.Legacy.UIManager.shop!.CloseUI();
        garbage -= GarbageOfASecond();
        return
        [
            new("the shop built and laid out at its first opening", openings.Order().ElementAt(Rounds / 2), "ms", 16),
            new("garbage that the open shop adds to a paused second", garbage, "B", 0),
        ];

        // The least of several, since the game's own timers, such as the regular save, add to some.
        double GarbageOfASecond() => Enumerable.Range(0, Rounds).Min(_ => Meter.GarbageOf(() => stage.Step(70)));
    }
}
