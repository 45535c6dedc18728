/*
 * Paints the shop's stall, with the awning last so that it hangs over the wall.
 */
using static Grimhold.Content.Art.Shape;

namespace Grimhold.Content.Art;

/// <summary>The icons of the buttons that open the shop.</summary>
public static partial class Icons
{
    /// <summary>A stall under a striped awning.</summary>
    public static readonly Sprite Shop = Icon(canvas =>
    {
        canvas.DrawSolid(RoundBox(21, 42, 58, 43, 5), Palette.PaleWood, rounding: 2);
        canvas.DrawFlat(RoundBox(30, 50, 40, 19, 4), Palette.Navy);

        var awning = Polygon((22, 16), (78, 16), (88, 42), (12, 42));
        // Four circles 19 wide, set 19 apart, fill the lower edge exactly from 12 to 88.
        foreach (var x in (float[])[21.5f, 40.5f, 59.5f, 78.5f]) awning = awning.With(Circle(x, 42, 9.5f));
        canvas.DrawSolid(awning, Palette.Red, rounding: 2, lip: 0);
        // Cream covers the second and fourth quarters with their scallops; the red between is the
        // awning itself.
        canvas.DrawFlat(Polygon((36, 16), (50, 16), (50, 42), (31, 42)).With(Circle(40.5f, 42, 9.5f)), Palette.Cream);
        canvas.DrawFlat(Polygon((64, 16), (78, 16), (88, 42), (69, 42)).With(Circle(78.5f, 42, 9.5f)), Palette.Cream);
    });
}
