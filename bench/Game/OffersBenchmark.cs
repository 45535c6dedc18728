using System.Diagnostics;
using Grimhold.Content.Art;
using Grimhold.Tests;

namespace Grimhold.Bench;

/// <summary>What the offers cost: their skins are painted from the models, and their clock ticks.</summary>
public sealed class OffersBenchmark : IBenchmark
{
    private const int Rounds = 7;
    private const int PortraitPixels = 240;

    public Subject Subject => Subject.Game;

    public IEnumerable<Figure> Measure()
    {
        using var stage = WorldPlay.Enter();
        var painting = Enumerable.Range(0, Rounds).Select(_ => PaintSkin()).Order().ElementAt(Rounds / 2);

        Time.Pause(this);
        var closed = GarbageOfASecond();
        SpecialOfferController.instance.OpenMenu();
        stage.Run(1);
        return
        [
            new("a skin's portrait painted at 240 pixels", painting, "ms", 16),
            new("garbage that the open special offer adds to a paused second", GarbageOfASecond() - closed, "B", 0),
        ];

        // The least of several, since the game's own timers, such as the regular save, add to some.
        double GarbageOfASecond() => Enumerable.Range(0, Rounds).Min(_ => Meter.GarbageOf(() => stage.Step(70)));
    }

    private static double PaintSkin()
    {
        var start = Stopwatch.GetTimestamp();
        using var picture = HeroSkins.IconOf(HeroSkins.Standard).ToBitmap(PortraitPixels, PortraitPixels);
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
