/*
 * Paints a steaming cup on a saucer, from back to front: saucer, handle, cup, drink, steam.
 */
using static Grimhold.Content.Art.Shape;

namespace Grimhold.Content.Art;

public static partial class Icons
{
    public static readonly Sprite Coffee = Icon(canvas =>
    {
        canvas.DrawSolid(Path("M10 78 H86 Q82 90 68 90 H28 Q14 90 10 78 Z"), Palette.Cream, rounding: 2, lip: 4);
        canvas.DrawStroke(Path("M72 48 C94 44 92 70 68 68"), Palette.Ink, 15);
        // The same curve again, 7 wide over 15, leaves a dark edge of 4 on both sides. The cup
        // then covers the handle's ends.
        canvas.DrawStroke(Path("M72 48 C94 44 92 70 68 68"), Palette.Coral, 7);
        canvas.DrawSolid(Path("M20 40 H76 C76 68 66 80 48 80 C30 80 20 68 20 40 Z"), Palette.Coral, rounding: 3);
        canvas.DrawOval(48, 44, 24, 4.5f, Brush.Fill(0x5A3320));
        canvas.DrawGlint(31, 57, 5);
        for (var x = 35; x < 70; x += 13)
            canvas.DrawStroke(Path($"M{x} 29 C{x - 6} 23 {x + 6} 18 {x} 11"), Palette.Steel, 4.5f);
    });
}
