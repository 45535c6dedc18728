using static Grimhold.Content.Art.Shape;

namespace Grimhold.Content;

/// <summary>The signs of the hub.</summary>
public static class HubIcons
{
    /// <summary>The base itself: a small keep.</summary>
    public static readonly Sprite Station = new(100, 100, canvas =>
    {
        const uint stone = 0xC9CFEA;

        canvas.DrawWire(Path("M50 30 V10"), Palette.Cream, 3);
        canvas.DrawSolid(Polygon((51, 8), (70, 14), (51, 21)), Palette.Gold, outline: 6, rounding: 1, lip: 0);
        canvas.DrawSolid(RoundBox(14, 52, 72, 35, 3).With(RoundBox(33, 38, 34, 30, 2)), stone, rounding: 2);
        canvas.DrawSolid(Polygon((28, 42), (50, 22), (72, 42)), Palette.Coral, rounding: 2, lip: 3);
        canvas.DrawSolid(Polygon((8, 56), (21, 39), (34, 56)), Palette.Teal, outline: 7, rounding: 2, lip: 3);
        canvas.DrawSolid(Polygon((66, 56), (79, 39), (92, 56)), Palette.Teal, outline: 7, rounding: 2, lip: 3);
        canvas.DrawFlat(Circle(50, 71, 9).With(RoundBox(41, 71, 18, 16, 0)), Palette.Ink);
    });

    public static readonly Sprite Die = new(100, 100, canvas =>
    {
        canvas.RotateDegrees(-10, 50, 50);
        canvas.DrawSolid(RoundBox(17, 17, 66, 66, 14), Palette.Cream, rounding: 2);
        foreach (var (x, y) in new[] { (34, 33), (66, 33), (50, 48), (34, 63), (66, 63) })
            canvas.DrawFlat(Circle(x, y, 6.5f), Palette.Ink);
    });

    public static readonly Sprite Anvil = new(100, 100, canvas =>
    {
        var anvil = Path("M9 30 H88 V46 Q64 48 64 62 L76 80 H28 L40 62 Q40 52 30 50 Q14 46 9 30 Z");
        canvas.DrawSolid(anvil, Palette.Steel, rounding: 3);
        canvas.DrawGlint(40, 38, 3.5f);
    });
}
