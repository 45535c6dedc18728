/*
 * Draws the race's two pictures in code, each on a canvas of 100 by 100 units, and holds the
 * colours of the tiers. Later shapes cover earlier ones, so the order of the drawing calls is the
 * layering of the picture.
 */
using SkiaSharp;
using static Grimhold.Content.Art.Shape;

namespace Grimhold.Content;

/// <summary>The pictures and colours of the piggy race.</summary>
public static class RaceLooks
{
    public static readonly Sprite Piggy = new(100, 100, DrawPiggy);

    /// <summary>A point of the race: an opened padlock.</summary>
    public static readonly Sprite Point = new(100, 100, canvas =>
    {
        // Starts at y 48, just under the top of the body at 46, which then covers that foot. The
        // other end stops at y 29, clear of the body, and so the lock looks open.
        canvas.DrawSolid(Path("M38 48 V30 Q38 13 55 13 Q71 13 72 29").Stroked(8), Palette.Steel, rounding: 1, lip: 0);
        canvas.DrawSolid(RoundBox(22, 46, 56, 42, 9), Palette.Gold, rounding: 1);
        canvas.DrawFlat(Circle(50, 62, 6).With(RoundBox(47, 62, 6, 15, 3)), Palette.Ink);
    });

    /// <summary>Of the tiers' badges. The top tier has the last.</summary>
    public static readonly Color[] TierColors =
        [Palette.Teal, Palette.Sky, Palette.Violet, Palette.Coral, Palette.Gold];

    private static void DrawPiggy(SKCanvas canvas)
    {
        Color pink = 0xFF9DBB, deepPink = 0xEE6F9A;
        canvas.DrawSolid(Circle(46, 21, 11), Palette.Gold, outline: 7, rounding: 1, lip: 3);
        canvas.DrawStroke(Path("M16 54 Q4 52 7 44 Q11 40 13 45"), Palette.Ink, 4);
        canvas.DrawSolid(RoundBox(26, 72, 13, 17, 4).With(RoundBox(55, 72, 13, 17, 4)), deepPink, 7, 1, lip: 0);
        canvas.DrawSolid(Polygon((58, 36), (70, 21), (75, 42)), deepPink, outline: 7, rounding: 3, lip: 0);
        // The body covers the inner ends of what came before it: the coin reaches down to y 32 and
        // the oval begins at 30. The snout and the face have to come after it.
        canvas.DrawSolid(Oval(48, 56, 34, 26), pink, outline: 7, rounding: 1);
        canvas.DrawSolid(RoundBox(77, 47, 15, 19, 7), deepPink, outline: 6, rounding: 1, lip: 2);
        canvas.DrawFlat(Oval(82, 56, 1.5f, 3).With(Oval(87, 56, 1.5f, 3)), Palette.Ink);
        canvas.DrawFlat(Circle(68, 48, 3.4f).With(RoundBox(35, 35, 22, 4.5f, 2)), Palette.Ink);
        canvas.DrawFlat(Oval(64, 60, 6, 4), deepPink, 0.6f);
        canvas.DrawGlint(27, 46, 4);
    }
}
