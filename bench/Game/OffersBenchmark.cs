/*
 * Times the painting of one hero skin, then compares the garbage of a paused second with the
 * special offer closed and open. The game is paused before both readings, so the difference comes
 * from the open menu.
 */
using Grimhold.Content.Art;
using Grimhold.Tests;

namespace Grimhold.Bench;

/// <summary>What the offers cost: their skins are painted from the models, and their clock ticks.</summary>
public sealed class OffersBenchmark : IBenchmark
{
    private const int PortraitPixels = 240;

    public Subject Subject => Subject.Game;

    public IEnumerable<Figure> Measure()
    {
        using var stage = WorldPlay.Enter();
        var painting = Meter.MedianTimeOf(PaintSkin);

        Time.Pause(this);
        var closed = GarbageOfASecond();
        // The closed reading must be taken before this call, and the second that follows keeps the
        // opening itself out of the open reading.
        SpecialOfferController.instance.OpenMenu();
        stage.Run(1);
        return
        [
            new("a skin's portrait painted at 240 pixels", painting, "ms", 16),
            new("garbage that the open special offer adds to a paused second", GarbageOfASecond() - closed, "B", 0),
        ];

        long GarbageOfASecond() => Meter.LeastGarbageOf(() => stage.Step(70));
    }

    private static void PaintSkin() =>
        HeroSkins.IconOf(HeroSkins.Standard).ToBitmap(PortraitPixels, PortraitPixels).Dispose();
}
