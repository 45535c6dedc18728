/*
 * Draws the emblem, the logo and the castle scene as vector pictures, from shapes made by Shape
 * and paints made by Brush. Each sprite holds a callback that paints from back to front, so the
 * order of calls decides what covers what. The callbacks read Stone, Lamplight and Letters, which
 * are declared below the sprites and so get their values after them: a callback must not run while
 * its sprite is being constructed.
 */
using SkiaSharp;
using static Grimhold.Content.Art.Shape;

namespace Grimhold.Content.Art;

/// <summary>
/// The pictures of the loading screen: the game's name, its coat of arms, and the castle under the moon.
/// </summary>
public static class SplashArt
{
    /// <summary>The foot of <see cref="Keep"/>, in which the ground goes on beside it.</summary>
    public static readonly Color Ground = 0x1A1240;

    /// <summary>A shield with a tower.</summary>
    public static readonly Sprite Emblem = new(120, 120, canvas => DrawArms(canvas, 10, 8));

    public static readonly Sprite Logo = new(540, 290, canvas =>
    {
        // The middle of the shield is at x 50 of its own drawing, so 220 puts it at 270, half the
        // width of the logo.
        DrawArms(canvas, 220, 8);
        DrawName(canvas);
    });

    /// <summary>The castle on its hill, and what is waiting below. The sky is left open.</summary>
    public static readonly Sprite Keep = new(540, 620, canvas =>
    {
        DrawMoon(canvas, 270, 175);
        canvas.DrawFlat(Path("M0 500 Q70 395 150 410 T330 400 T470 425 Q510 450 540 500 V620 H0Z"), 0x4B3690);
        DrawHold(canvas);
        // Painted after the castle to hide its foot: the towers run down to y 415, while this
        // hill's crest under them lies between about 384 and 411. It fades into Ground at y 500.
        canvas.DrawPath(
            Path("M0 500 Q90 470 140 410 Q170 384 270 384 T400 410 Q450 470 540 500 V620 H0Z"),
            Brush.Gradient(384, 500, 0x3A2C7C, Ground));
        // The lit way starts inside the gate opening, 4 above its foot, and fades into the same
        // Ground at the same height as the hill, so its end leaves no edge.
        canvas.DrawPath(
            Path("M250 386 H290 Q300 415 276 435 T310 500 H205 Q215 450 246 428 T250 386Z"),
            Brush.Gradient(386, 500, 0xFFB45A, Ground));
        DrawProwlers(canvas);
    });

    private static readonly Color Stone = 0x6F6CB8;
    private static readonly Color Lamplight = 0xFFD35A;

    /// <summary>Each letter as the line of a broad pen, 60 high, and how far it moves the next one on.</summary>
    private static readonly (string Line, float Width)[] Letters =
    [
        ("M36 10 Q30 0 20 0 Q0 0 0 30 T20 60 Q38 60 38 35 H24", 66),
        ("M0 60 V0 H16 Q35 0 35 17 T16 34 H0 M17 34 L36 60", 64),
        ("M0 0 V60", 29),
        ("M0 60 V0 L24 36 L48 0 V60", 77),
        ("M0 0 V60 M0 30 H36 M36 0 V60", 64),
        ("M20 0 Q0 0 0 30 T20 60 T40 30 T20 0Z", 68),
        ("M0 0 V60 H29", 55),
        ("M0 0 H14 Q38 0 38 30 T14 60 H0Z", 38),
    ];

    private static void DrawName(SKCanvas canvas)
    {
        const int lettersOfGrim = 4;
        const float pen = 19;

        var lines = new List<SKPath>();
        var x = 40f;
        foreach (var (line, width) in Letters)
        {
            // Runs from about -0.79 for the first letter to 0.78 for the last. It tilts the
            // letters outwards by up to 7 degrees, and its square lowers the outer ones by up to
            // 15, which bends the name into an arch.
            var fromMiddle = (x + 18 - 270) / 270;
            var letter = Path(line);
            // The order matters: stretching makes the letter 75 high, the turn then goes around
            // about its middle at (18, 38), and the move comes last.
            letter.Transform(SKMatrix.CreateScale(1, 1.25f)
                .PostConcat(SKMatrix.CreateRotationDegrees(fromMiddle * 9, 18, 38))
                .PostConcat(SKMatrix.CreateTranslation(x, 140 + fromMiddle * fromMiddle * 24)));
            lines.Add(letter);
            x += width;
        }

        // Shadow and ink are drawn for the whole name before any colour; letter by letter, the
        // wide ink of one would cover the face of the one before.
        foreach (var line in lines) canvas.DrawPath(line.Moved(0, 10), Brush.ThickFill(Palette.Dusk, pen + 22));
        foreach (var line in lines) canvas.DrawPath(line, Brush.ThickFill(Palette.Ink, pen + 20));
        for (var i = 0; i < lines.Count; i++)
        {
            var color = i < lettersOfGrim ? 0x8FE04A : Palette.Gold;
            canvas.DrawSolid(lines[i].Stroked(pen), color, outline: 0, rounding: 1, lip: 5);
        }
    }

    private static void DrawArms(SKCanvas canvas, float x, float y)
    {
        const string shield = "M50 4 Q72 14 94 12 V50 Q94 84 50 102 Q6 84 6 50 V12 Q28 14 50 4Z";
        const string field = "M50 15 Q68 23 84 22 V50 Q84 77 50 91 Q16 77 16 50 V22 Q32 23 50 15Z";
        const string tower = "M32 32 H40 V38 H46 V32 H54 V38 H60 V32 H68 V46 L63 50 L65 72 H35 L37 50 L32 46Z";

        // Shield, field and tower share one set of coordinates and are moved together, each lying
        // inside the one before.
        canvas.DrawSolid(Path(shield).Moved(x, y), Palette.Gold, rounding: 2, lip: 4);
        canvas.DrawSolid(Path(field).Moved(x, y), Palette.Red, outline: 3, rounding: 1, lip: 0);
        canvas.DrawSolid(Path(tower).Moved(x, y), Palette.Cream, outline: 6, rounding: 1, lip: 2);
        canvas.DrawFlat(Arch(x + 50, y + 73, 12, 17), Palette.Ink);
    }

    private static void DrawMoon(SKCanvas canvas, float x, float y)
    {
        canvas.DrawPath(Circle(x, y, 150), Brush.Gradient(y - 150, y + 150, 0xFFF6DC, 0xFFC58A));
        foreach (var (dx, dy, radius) in new[] { (-82, -62, 20), (78, -84, 13), (104, -28, 22), (-116, -4, 10) })
            canvas.DrawFlat(Circle(x + dx, y + dy, radius), 0xF2C49A, 0.6f);
    }

    private static void DrawHold(SKCanvas canvas)
    {
        // The great tower comes first, so that the wall hides its lower part; the side towers come
        // after the wall and cover its ends.
        DrawTower(canvas, 270, top: 165, width: 78, roof: 92);
        canvas.DrawWire(Path("M270 72 V42"), Palette.Cream, 2);
        canvas.DrawSolid(Path("M272 40 Q290 36 308 49 Q290 52 272 62Z"), Palette.Gold, outline: 7, rounding: 1, lip: 0);

        var wall = RoundBox(170, 285, 200, 112, 2);
        // Adds five merlons, from x 205 to 334. They reach 6 into the wall, and joining them to it
        // before drawing gives one outline around the whole.
        for (var x = 203; x < 330; x += 28) wall = wall.With(RoundBox(x + 2, 271, 17, 20, 2));
        canvas.DrawSolid(wall, Stone, outline: 8, rounding: 1, lip: 4);
        foreach (var (x, y) in new[] { (208, 305), (308, 312), (214, 352), (312, 360), (292, 296) })
            canvas.DrawFlat(RoundBox(x, y, 20, 9, 3), Palette.Ink, 0.18f);

        DrawTower(canvas, 168, top: 250, width: 58, roof: 70);
        DrawTower(canvas, 372, top: 250, width: 58, roof: 70);

        var gate = Arch(270, 390, 48, 68);
        canvas.DrawStroke(gate, Palette.Ink, 9);
        canvas.DrawPath(gate, Brush.Gradient(322, 390, 0xFF9A3E, 0xFFEDA8));
        canvas.DrawStroke(Path("M258 326 V354 M270 322 V354 M282 326 V354 M247 344 H293"), Palette.Ink, 3.5f);
    }

    private static void DrawTower(SKCanvas canvas, float x, float top, float width, float roof)
    {
        var (half, eaves) = (width / 2, width / 2 + 11);
        // Towers end at y 415 whatever their top, so top changes the height and not the foot.
        canvas.DrawSolid(RoundBox(x - half, top, width, 415 - top, 2), Stone, outline: 8, rounding: 1, lip: 7);
        canvas.DrawSolid(
            Polygon((x, top - roof), (x + eaves, top), (x - eaves, top)), Palette.Coral,
            outline: 8, rounding: 5, lip: 6);

        var window = Arch(x, top + width * 0.95f, width * 0.3f, width * 0.52f);
        canvas.DrawStroke(window, Palette.Ink, 7);
        canvas.DrawFlat(window, Lamplight);
    }

    private static void DrawProwlers(SKCanvas canvas)
    {
        (float X, float Y, float Size, Color Eyes)[] prowlers =
        [
            (122, 448, 22, 0xFF8A6A), (418, 446, 24, 0xB6F25A), (62, 478, 34, 0xB6F25A),
            (478, 478, 36, 0xFFD35A), (168, 484, 26, 0xFFD35A), (366, 484, 28, 0xFF8A6A),
        ];

        foreach (var (x, y, size, eyes) in prowlers)
        {
            // Drawn in units of the prowler's size around the middle of its head: the arch has a
            // round top of radius 1 and reaches down to 2.2. The two paths are the ears.
            var body = Arch(0, 2.2f, 2, 3.2f)
                .With(Path("M-0.8 -0.4 Q-1.5 -0.7 -1.15 -1.5 Q-1.05 -0.95 -0.45 -0.8Z"))
                .With(Path("M0.8 -0.4 Q1.5 -0.7 1.15 -1.5 Q1.05 -0.95 0.45 -0.8Z"));
            body.Transform(SKMatrix.CreateScaleTranslation(size, size, x, y));
            canvas.DrawPath(body, Brush.Gradient(y, y + 2 * size, Palette.Dusk, Ground));

            foreach (var side in new[] { -size, size })
            {
                // A triangle whose lower edge rises outwards. Cut from the round eye, it leaves a
                // slanted, angry one; side is negative for the left eye, which mirrors it.
                var brow = Polygon((x, y - size * 0.05f), (x + side, y - size * 0.6f), (x, y - size));
                canvas.DrawFlat(Circle(x + side * 0.42f, y - size * 0.15f, size * 0.25f).Without(brow), eyes);
            }
        }
    }

    /// <summary>
    /// Takes the middle and the foot, and needs a height of at least half the width. Arch(270, 390,
    /// 48, 68) starts at 246, goes up 44 and spans 48 with a half circle whose top is at 322. The
    /// radius of 1 is enough, because SVG enlarges radii that are too small to span the ends.
    /// Invariant formatting keeps a decimal comma out of the path data.
    /// </summary>
    private static SKPath Arch(float x, float foot, float width, float height) => Path(
        FormattableString.Invariant($"M{x - width / 2} {foot} v{width / 2 - height} a1 1 0 0 1 {width} 0 V{foot}Z"));
}
