/*
 * Paints the gear pictures as vector shapes, laid out in a space of about 100 by 100 units. Later
 * calls cover earlier ones, so the order inside a method is the order of depth. Glasses, boots and
 * watches draw on shared helpers such as Lens, Boot and Dial, so a change to a helper alters
 * several designs.
 */
using SkiaSharp;
using static Grimhold.Content.Art.Shape;

namespace Grimhold.Content;

// One picture for each design.
public static partial class GearIcons
{
    private static void Specs(SKCanvas canvas)
    {
        // The bridge runs from x 43 to 57 and the lenses' inner edges lie near 45 and 55, so the
        // rims drawn next cover its ends.
        canvas.DrawWire(Path("M9 46 L15 29 M91 46 L85 29 M43 50 Q50 43 57 50"), Palette.Gold, 4);
        Lenses(canvas, Circle(28, 54, 17), Palette.Gold, Glass, Glass);
    }

    private static void Shades(SKCanvas canvas)
    {
        canvas.DrawWire(Path("M9 38 H91"), 0xF0529C, 6);
        Lenses(canvas, Path("M11 39 H45 C45 78 11 78 11 39 Z"), 0xF0529C, Palette.Navy, Palette.Navy);
    }

    private static void Goggles(SKCanvas canvas)
    {
        canvas.DrawSolid(RoundBox(6, 41, 88, 18, 4), Palette.DarkWood, outline: 7, rounding: 1, lip: 3);
        Lenses(canvas, Circle(31, 50, 17), Palette.Steel, 0x8EE85A, 0x8EE85A, rim: 8);
    }

    private static void CinemaGlasses(SKCanvas canvas)
    {
        // The notch for the nose reaches down to y 72, past the frame's lower edge at 69, so the
        // cut is open below.
        var frame = RoundBox(8, 33, 84, 36, 5).Without(Polygon((50, 52), (59, 72), (41, 72)));
        canvas.DrawSolid(frame, Palette.Cream, outline: 8, rounding: 2, lip: 3);
        canvas.DrawSolid(RoundBox(15, 41, 25, 19, 4), Palette.Red, outline: 4, rounding: 1, lip: 3);
        canvas.DrawSolid(RoundBox(60, 41, 25, 19, 4), Palette.Sky, outline: 4, rounding: 1, lip: 3);
    }

    private static void Monocle(SKCanvas canvas)
    {
        // The cord starts just inside the lens's edge, so the lens has to be drawn after it to
        // hide the end.
        canvas.DrawWire(Path("M66 54 C92 58 62 84 86 88"), Palette.Gold, 3);
        Lens(canvas, Circle(42, 42, 27), Palette.Gold, Glass, rim: 7);
    }

    private static void Visor(SKCanvas canvas)
    {
        canvas.DrawWire(Path("M86 44 L90 20"), Palette.Steel, 3);
        var mask = Path("M8 38 Q50 26 92 38 L86 66 H60 L50 57 L40 66 H14 Z");
        canvas.DrawSolid(mask, Palette.Steel, outline: 8, rounding: 3, lip: 4);
        canvas.DrawWire(Path("M20 48 Q50 40 80 48"), 0xFF4F5E, 7);
        canvas.DrawGlint(62, 44, 3);
    }

    /// <summary>
    /// Takes the left lens only and mirrors it for the right, so the pair stays symmetrical. The
    /// two glass colours are separate, though the callers pass the same one twice.
    /// </summary>
    private static void Lenses(SKCanvas canvas, SKPath left, Color frame, Color first, Color second, float rim = 5)
    {
        Lens(canvas, left, frame, first, rim);
        Lens(canvas, left.Mirrored(), frame, second, rim);
    }

    private static void Lens(SKCanvas canvas, SKPath shape, Color frame, Color glass, float rim)
    {
        canvas.DrawSolid(shape, glass, outline: 0, rounding: 0, lip: 5);
        canvas.DrawWire(shape, frame, rim);
        // The tight bounds follow the curve and ignore its control points: the lens of Shades ends
        // near y 68, not 78. As the glint is placed from the bounds and not mirrored, it sits up
        // and to the left in both lenses.
        canvas.DrawGlint(shape.TightBounds.MidX - 4, shape.TightBounds.MidY - 4, 3.5f);
    }

    private static void Wellies(SKCanvas canvas)
    {
        Boot(canvas, top: 14, Palette.Gold, sole: Palette.Teal);
        canvas.DrawSolid(RoundBox(21, 11, 38, 11, 4), Palette.Teal, outline: 7, rounding: 1, lip: 3);
    }

    private static void Sneakers(SKCanvas canvas)
    {
        // A low shaft leaves the boot spanning 40 to 86; the shift brings that to 30 to 76, nearer
        // the middle. It stays on the canvas afterwards, so a caller that goes on drawing must
        // save and restore around it.
        canvas.Translate(0, -10);
        Boot(canvas, top: 40, Palette.Red, sole: Palette.Cream);
        canvas.DrawStroke(Path("M48 48 H57 M52 56 H63 M60 63 H70"), Color.White, 4);
        canvas.DrawFlat(Circle(34, 60, 6), Color.White);
    }

    private static void CowboyBoots(SKCanvas canvas)
    {
        canvas.DrawSolid(Star(15, 64, 11, 5, tips: 6), Palette.Gold, outline: 6, rounding: 1, lip: 0);
        // This boot has its own path because Boot gives neither the dip in the top edge nor the
        // separate heel.
        var boot = Path("M24 10 L41 18 L58 10 L55 54 Q66 66 90 68 Q88 82 54 80 L44 76 L42 88 H28 L26 70 Z");
        canvas.DrawSolid(boot, Palette.Wood, outline: 8, rounding: 2);
        canvas.DrawFlat(Star(41, 38, 10, 4.5f), Palette.Cream);
        canvas.DrawStroke(Path("M28 62 L54 58"), Palette.DarkWood, 5);
    }

    private static void Skates(SKCanvas canvas)
    {
        // Without the shift the wheels would end at 96 + 10 = 106, below the picture; with it they
        // end at 93.
        canvas.Translate(0, -13);
        Boot(canvas, top: 24, 0xF58FC0, sole: Palette.Cream);
        canvas.DrawStroke(Path("M46 34 H55 M46 43 H55 M48 52 H57"), Color.White, 4);
        foreach (var x in (float[])[34, 74])
        {
            // The wheel's top, 96 - 10 = 86, meets the lower edge of the sole, 77 + 9.
            canvas.DrawSolid(Circle(x, 96, 10), Palette.Sky, outline: 7, rounding: 0, lip: 3);
            canvas.DrawFlat(Circle(x, 96, 3), Palette.Ink);
        }
    }

    private static void Stompers(SKCanvas canvas)
    {
        canvas.DrawSolid(Polygon((66, 60), (78, 40), (82, 66)), Palette.Cream, outline: 7, rounding: 1, lip: 0);
        Boot(canvas, top: 18, Palette.Grey, sole: Palette.Navy);
        canvas.DrawSolid(RoundBox(20, 28, 40, 9, 3), Palette.Orange, outline: 6, rounding: 1, lip: 0);
        canvas.DrawSolid(RoundBox(20, 44, 40, 9, 3), Palette.Orange, outline: 6, rounding: 1, lip: 0);
        canvas.DrawSolid(Path("M66 76 V60 Q88 62 87 76 Z"), Palette.Steel, outline: 5, rounding: 1, lip: 3);
    }

    private static void WingedBoots(SKCanvas canvas)
    {
        // Makes room for the wing, which reaches far behind the heel.
        canvas.Translate(4, 0);
        Boot(canvas, top: 30, Palette.Sky, sole: Palette.Gold);
        var wing = Path("M44 62 C46 36 24 26 6 14 Q2 28 14 36 L6 38 Q8 50 21 51 L15 55 Q24 68 44 62 Z");
        canvas.DrawSolid(wing, Color.White, outline: 7, rounding: 1, lip: 3);
    }

    /// <summary>
    /// Only the shaft's height varies: top 14 makes it 40 tall, top 40 makes it 14. Top must stay
    /// below 54, where the foot begins. The sole starts at 77, one unit above the leather's end, so
    /// no gap shows.
    /// </summary>
    private static void Boot(SKCanvas canvas, float top, Color leather, Color sole)
    {
        canvas.DrawSolid(Path($"M24 {top} H56 V54 Q86 58 87 78 H22 Z"), leather, outline: 8, rounding: 3);
        canvas.DrawSolid(RoundBox(19, 77, 71, 9, 4), sole, outline: 7, rounding: 1, lip: 3);
    }

    private static void Wristwatch(SKCanvas canvas)
    {
        Strap(canvas, Palette.DarkWood);
        Dial(canvas, y: 50, radius: 26, Palette.Steel);
    }

    private static void DigitalWatch(SKCanvas canvas)
    {
        Strap(canvas, Palette.Navy);
        canvas.DrawSolid(RoundBox(20, 28, 60, 44, 9), Palette.Orange, outline: 8, rounding: 1, lip: 4);
        canvas.DrawSolid(RoundBox(27, 36, 46, 27, 4), 0xC6FF9A, outline: 4, rounding: 0, lip: 0);
        // The strokes read 1:2; the colon's dots are strokes one unit long that get their size
        // from the width.
        canvas.DrawStroke(Path("M36 42 V57 M45 46 V47 M45 53 V54 M54 42 H65 V49 H54 V57 H65"), Palette.Ink, 3.5f);
    }

    private static void Stopwatch(SKCanvas canvas)
    {
        // The stem ends at y 26 and the dial's top is at 25, so the dial drawn next hides its
        // foot.
        canvas.DrawWire(Path("M50 26 V13 M41 12 H59 M72 33 L80 24"), Palette.Steel, 6);
        Dial(canvas, y: 57, radius: 32, Palette.Red);
    }

    private static void PulseWatch(SKCanvas canvas)
    {
        Strap(canvas, Palette.Mint);
        canvas.DrawSolid(RoundBox(25, 24, 50, 52, 14), Palette.Navy, outline: 8, rounding: 1, lip: 4);
        canvas.DrawStroke(Path("M31 52 H40 L45 37 L54 64 L59 50 H69"), 0xFF6B8A, 5);
    }

    private static void PocketWatch(SKCanvas canvas)
    {
        canvas.DrawWire(Path("M56 14 C84 2 96 30 88 52"), Palette.Gold, 2.5f);
        canvas.DrawWire(Circle(50, 18, 8), Palette.Gold, 3);
        Dial(canvas, y: 59, radius: 30, Palette.Gold);
    }

    private static void Hourglass(SKCanvas canvas)
    {
        var glass = Path("M29 18 H71 Q71 42 55 50 Q71 58 71 82 H29 Q29 58 45 50 Q29 42 29 18 Z");
        canvas.DrawSolid(glass, Glass, outline: 8, rounding: 1, lip: 0);
        // The heap's curve peaks halfway to its control point, at y 66, which leaves a space under
        // the neck.
        canvas.DrawFlat(Polygon((35, 32), (65, 32), (50, 49)).With(Path("M31 82 Q50 50 69 82 Z")), Palette.Orange);
        // Drawn last, to cover the flat ends of the glass at 18 and 82.
        canvas.DrawWire(Path("M24 15 H76 M24 85 H76"), Palette.Violet, 8);
    }

    private static void Strap(SKCanvas canvas, Color color) =>
        canvas.DrawSolid(RoundBox(35, 8, 30, 84, 7), color, outline: 8, rounding: 1, lip: 4);

    /// <summary>
    /// The face leaves a ring of 8 for the casing, and the upright hand starts 6 inside the face.
    /// With y 50 and radius 26 it runs from 38 to 50, then the other goes to (59, 56). A radius of
    /// 14 or less would leave no upright hand.
    /// </summary>
    private static void Dial(SKCanvas canvas, float y, float radius, Color casing)
    {
        canvas.DrawSolid(Circle(50, y, radius), casing, outline: 8, rounding: 0, lip: 4);
        canvas.DrawSolid(Circle(50, y, radius - 8), Palette.Cream, outline: 3, rounding: 0, lip: 0);
        canvas.DrawStroke(Path($"M50 {y - radius + 14} V{y} L59 {y + 6}"), Palette.Ink, 4.5f);
    }
}
