/*
 * Paints a gravestone with a cross; the mound of grass comes last because it has to hide the foot
 * of the stone.
 */
using static Grimhold.Content.Art.Shape;

namespace Grimhold.Content.Art;

public static partial class Icons
{
    public static readonly Sprite Grave = Icon(canvas =>
    {
        canvas.DrawSolid(Path("M26 80 V38 A24 24 0 0 1 74 38 V80 Z"), 0xB9BEDC, rounding: 3);
        canvas.DrawFlat(RoundBox(46, 28, 8, 36, 2).With(RoundBox(36, 37, 28, 8, 2)), Palette.Navy);
        canvas.DrawSolid(Path("M13 87 Q18 70 50 70 Q82 70 87 87 Z"), Palette.Leaf, rounding: 3, lip: 4);
    });
}
