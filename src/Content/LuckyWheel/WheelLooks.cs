/*
 * Draws the pictures of the wheel in code: the icon, the pointer, the white disc for slices and
 * the rims. Disc and rim share the same canvas size and middle, so they fit over each other when
 * both are stretched over a wheel. Rims differ by color and come from a cache that has PaintRim as
 * its maker; the other pictures are single static sprites.
 */
using SkiaSharp;
using static Grimhold.Content.Art.Shape;

namespace Grimhold.Content;

/// <summary>The pictures of the lucky wheel.</summary>
public static class WheelLooks
{
    /// <summary>The side of a wheel with its rim, in units. Its pictures are drawn at this size.</summary>
    public const float Size = 880;

    private const float Middle = Size / 2;

    public static readonly Sprite Icon = new(100, 100, DrawIcon);

    /// <summary>A white disc that is tinted and cut into slices.</summary>
    public static readonly Sprite Slice = new(Size, Size, canvas =>
        canvas.DrawFlat(Circle(Middle, Middle, Middle - 40), Color.White));

    /// <summary>
    /// Here y grows downwards, so the corner at (50, 90) is the tip and the pointer shows down into
    /// the wheel.
    /// </summary>
    public static readonly Sprite Pointer = new(100, 100, canvas =>
    {
        canvas.DrawSolid(Circle(50, 30, 21).With(Polygon((31, 39), (69, 39), (50, 90))), Palette.Red, 7, 3, lip: 4);
        canvas.DrawSolid(Circle(50, 30, 8), Palette.Cream, outline: 4, rounding: 1, lip: 0);
    });

    private static readonly Cache<Color, Sprite> Rims = new(PaintRim);

    /// <summary>The ring around the slices, set with lamps.</summary>
    public static Sprite Rim(Color color) => Rims[color];

    private static Sprite PaintRim(Color color) => new(Size, Size, canvas =>
    {
        const int lamps = 24;
        // 440 - 34 = 406. The widest ring, 66 across, thus reaches from 373 to 439: just inside
        // the picture, and over the edge of the slices at 400.
        const float radius = Middle - 34;

        // Later strokes cover earlier ones, so the wide dark ring has to come before the narrower
        // colored ones, which leave it visible as an outline.
        canvas.DrawStroke(Circle(Middle, Middle, radius - 36), Palette.Ink, 22, 0.22f);
        canvas.DrawStroke(Circle(Middle, Middle, radius), Palette.Ink, 66);
        canvas.DrawStroke(Circle(Middle, Middle, radius), color.Towards(Palette.Ink, 0.25f), 48);
        canvas.DrawStroke(Circle(Middle, Middle, radius + 4), color, 38);
        for (var lamp = 0; lamp < lamps; lamp++)
        {
            // SinCos gives the sine first, so lamp 0 has x = 0 and y = 1 and sits at the bottom,
            // at (440, 846). The others follow 15 degrees apart.
            var (x, y) = MathF.SinCos(lamp * MathF.Tau / lamps);
            canvas.DrawFlat(Circle(Middle + x * radius, Middle + y * radius, 14), Palette.Ink, 0.55f);
            canvas.DrawFlat(Circle(Middle + x * radius, Middle + y * radius, 11), 0xFFFBE0);
        }
    });

    private static void DrawIcon(SKCanvas canvas)
    {
        const int slices = 8;
        // Eight slices go through these four colors twice, so the last one, cream, meets the
        // first, red. A slice count that is no multiple of four can bring equal colors together.
        Color[] colors = [Palette.Red, Palette.Cream, Palette.Sky, Palette.Cream];

        canvas.DrawSolid(Circle(50, 53, 39), Palette.Gold, outline: 8, rounding: 1, lip: 3);
        for (var slice = 0; slice < slices; slice++)
        {
            // The corners lie 60 from the middle, well outside the circle of 32, so clipping gives
            // each wedge a round outer edge without gaps.
            var wedge = Polygon((50, 53), Corner(slice - 0.5f), Corner(slice + 0.5f));
            canvas.DrawFlat(wedge.Within(Circle(50, 53, 32)), colors[slice % colors.Length]);
        }

        canvas.DrawStroke(Circle(50, 53, 32), Palette.Ink, 2.5f);
        canvas.DrawSolid(Circle(50, 53, 6), Palette.Gold, outline: 5, rounding: 1, lip: 0);
        canvas.DrawSolid(Polygon((42, 7), (58, 7), (50, 26)), Color.White, outline: 6, rounding: 2, lip: 0);

        // Counts clockwise from the top: 0 gives (50, -7), straight up, and 2 of 8 gives (110,
        // 53), to the right. The half steps of the caller center slice 0 on the top.
        static (float, float) Corner(float slice) =>
            (50 + 60 * MathF.Sin(slice * MathF.Tau / slices), 53 - 60 * MathF.Cos(slice * MathF.Tau / slices));
    }
}
