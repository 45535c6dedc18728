/*
 * Draws icons for items, effects and signs as vector shapes, one static sprite per picture. Each
 * drawing is a function that Icon receives along with a canvas to paint on; coordinates run from 0
 * to 100 with y pointing down. Later shapes cover earlier ones, so the order of the calls decides
 * what lies in front, and parts overlap by a few units where they meet. DrawFlame and DrawSkull
 * hold drawings that take their colours from the caller, and the skull serves two icons.
 */
using SkiaSharp;
using static Grimhold.Content.Art.Shape;

namespace Grimhold.Content.Art;

/// <summary>What the player wins, wears and drinks.</summary>
public static partial class Icons
{
    public static readonly Sprite Bolt = Icon(canvas =>
        canvas.DrawSolid(Polygon((60, 9), (22, 55), (45, 55), (36, 91), (79, 40), (54, 40)), 0xFFD02E, rounding: 6));

    public static readonly Sprite Potion = Icon(canvas =>
    {
        // One path serves as the glass and as the clip for the liquid, so the two can't drift
        // apart.
        var flask = Path("M40 22 L60 22 L60 40 C88 50 88 90 50 90 C12 90 12 50 40 40 Z");

        canvas.DrawSolid(flask, 0xDDF3FF, rounding: 3, lip: 0);

        // Between Save and Restore paint lands only inside the flask, which lets the liquid be a
        // plain rectangle wider than the glass.
        canvas.Save();
        canvas.ClipPath(flask, SKClipOperation.Intersect, antialias: true);
        canvas.DrawRect(0, 55, 100, 40, Brush.Gradient(52, 90, 0x8EE85A, 0x2FA64A));
        // Hides the straight upper edge of the liquid at y 55 and makes it look round. The glass
        // is only about 27 wide there from the middle to the wall, so the clip trims the oval's
        // 32.
        canvas.DrawOval(50, 55, 32, 5, Brush.Fill(0xC6FF9A));
        canvas.DrawCircle(58, 70, 5, Brush.Fill(Color.White, 0.7f));
        canvas.DrawCircle(44, 79, 3.4f, Brush.Fill(Color.White, 0.7f));
        // Lifts the clip. The cork spans y 10 to 23 and the flask begins at 22, so under the clip
        // almost nothing of it would show.
        canvas.Restore();

        canvas.DrawSolid(RoundBox(36, 10, 28, 13, 4), 0xC07A45, outline: 8, rounding: 2, lip: 4);
        canvas.DrawGlint(30, 60, 5.5f);
    });

    public static readonly Sprite Heart = Icon(canvas =>
    {
        // The two halves mirror each other about x 50; move a control point on one side and its
        // partner must move too, as -6 and 106 or 14 and 86 do.
        canvas.DrawSolid(Path("M50 86 C-6 48 14 8 50 32 C86 8 106 48 50 86 Z"), 0xF4475F, rounding: 3, lip: 7);
        canvas.DrawGlint(30, 36, 6.5f);
    });

    public static readonly Sprite Cogwheel = Icon(canvas =>
        canvas.DrawSolid(Gear(29, hole: 12, RoundBox(42, 10, 16, 22, 4)), 0x8F7BE8, rounding: 2, lip: 5));

    public static readonly Sprite Star = Icon(canvas =>
    {
        canvas.DrawSolid(Shape.Star(50, 53, 42, 22), 0xFFC52B, rounding: 9);
        canvas.DrawGlint(41, 36, 4.5f);
    });

    public static readonly Sprite Chest = Icon(canvas =>
    {
        canvas.DrawSolid(RoundBox(12, 44, 76, 40, 5), 0xB8683A, rounding: 3);
        canvas.DrawSolid(Path("M12 47 C12 10 88 10 88 47 Z"), 0xD98948, rounding: 3);
        canvas.DrawFlat(RoundBox(22, 22, 8, 62, 2), 0xFFC23D);
        canvas.DrawFlat(RoundBox(70, 22, 8, 62, 2), 0xFFC23D);
        // The seam crosses the straps, and the lock crosses the seam, so they are drawn in that
        // order.
        canvas.DrawStroke(Path("M12 48 L88 48"), Palette.Ink, 5);
        canvas.DrawSolid(RoundBox(42, 40, 16, 20, 5), 0xFFD75A, outline: 7, rounding: 2, lip: 4);
        canvas.DrawFlat(Circle(50, 50, 3.6f), Palette.Ink);
    });

    public static readonly Sprite Backpack = Icon(canvas =>
    {
        var handle = Path("M36 34 C36 4 64 4 64 34");

        // The same line twice, 17 wide in ink and 7 wide in brown, leaves a rim of 5 on both
        // sides. The bag starts at y 28 and covers the handle's ends at 34.
        canvas.DrawStroke(handle, Palette.Ink, 17);
        canvas.DrawStroke(handle, 0xC07A45, 7);
        canvas.DrawSolid(RoundBox(16, 28, 68, 58, 16), Palette.Teal, rounding: 3, lip: 7);
        canvas.DrawSolid(RoundBox(28, 54, 44, 26, 9), Palette.Mint, outline: 6, rounding: 2, lip: 4);
        canvas.DrawFlat(RoundBox(44, 50, 12, 13, 4), 0xFFD75A);
    });

    public static readonly Sprite Blast = Icon(canvas =>
    {
        var flame = Shape.Star(50, 50, 41.5f, 24, tips: 8, startAngle: 0.2f);
        // Shares centre, number of tips and start angle with the flame, so the tips line up.
        // Orange then shows 17.5 wide at the tips and 11 in the notches.
        var core = Shape.Star(50, 50, 24, 13, tips: 8, startAngle: 0.2f);

        canvas.DrawSolid(flame, 0xFF8A2B, rounding: 7);
        canvas.DrawSolid(core, 0xFFE66B, outline: 0, rounding: 6, lip: 0);
    });

    public static readonly Sprite Shield = Icon(canvas =>
    {
        var shield = Path("M50 11 C62 19 73 21 84 21 C85 58 76 77 50 90 C24 77 15 58 16 21 C27 21 38 19 50 11 Z");

        canvas.DrawSolid(shield, 0xC3D0E8, rounding: 3, lip: 5);
        canvas.DrawFlat(shield.Scaled(0.72f), Palette.Sky);
        // Cutting away everything left of x 50 leaves the right half, which a thin layer of ink
        // darkens like a fold down the middle.
        canvas.DrawFlat(shield.Scaled(0.72f).Without(RoundBox(0, 0, 50, 100, 0)), Palette.Ink, 0.22f);
        canvas.DrawGlint(36, 36, 4.5f);
    });

    public static readonly Sprite Flame = Icon(canvas => canvas.DrawFlame(0xFF6A2B, 0xFFE05A));

    public static readonly Sprite Skull = Icon(canvas => canvas.DrawSkull(0xF4EEE2, eyes: Palette.Ink));

    public static readonly Sprite Boss = Icon(canvas =>
    {
        var horn = Path("M34 40 C12 38 6 24 12 9 C18 20 26 22 40 24 Z");

        // The horns come before the canvas is moved and shrunk, so they keep their full size, and
        // the skull covers their roots.
        canvas.DrawSolid(horn.With(horn.Mirrored()), Palette.Cream, rounding: 2, lip: 3);
        // Moving before scaling keeps the offset itself unscaled: a point lands at 7 + 0.86x and
        // 12 + 0.86y. The middle stays at x 50, the chin stays near y 87, and the top of the skull
        // sinks from 13 to about 23 to make room for the horns.
        canvas.Translate(7, 12);
        canvas.Scale(0.86f);
        canvas.DrawSkull(0xE8484F, eyes: 0xFFE66B);
        // The brows are still drawn under that scale, so they fit the skull's own coordinates and
        // come out about 6.9 wide.
        canvas.DrawStroke(Path("M22 36 L45 47 M78 36 L55 47"), Palette.Ink, 8);
    });

    public static readonly Sprite Boot = Icon(canvas =>
    {
        canvas.DrawSolid(Path("M33 16 L62 16 L62 46 C80 50 90 58 90 74 L31 74 Z"), Palette.Sky, rounding: 4);
        canvas.DrawSolid(RoundBox(28, 72, 64, 11, 5), Palette.Cream, outline: 8, rounding: 2, lip: 3);
        canvas.DrawStroke(Path("M53 32 L62 32 M54 43 L62 43"), Color.White, 4);
        canvas.DrawSolid(
            Path("M46 54 C24 58 10 44 8 22 C16 30 22 31 30 32 C42 34 48 42 46 54 Z"), Color.White, 7, 2, lip: 4);
    });

    public static readonly Sprite Bullets = Icon(canvas =>
    {
        // Places the left upper corner of each cartridge. They are 22 wide and 27 apart, which
        // leaves gaps of 5 and a margin of 12 on both sides; the middle one stands 12 higher.
        foreach (var (x, y) in new[] { (12, 22), (39, 10), (66, 22) })
        {
            canvas.DrawSolid(Path("M1 28 C1 12 6 5 11 1 C16 5 21 12 21 28 Z").Moved(x, y), Palette.Coral, 8, 1, 3);
            // The case begins where the tip ends, 28 below its top, and is drawn second so that it
            // covers the joint.
            canvas.DrawSolid(RoundBox(x, y + 28, 22, 38, 3), Palette.Gold, outline: 8, rounding: 1, lip: 4);
        }
    });

    public static readonly Sprite Target = Icon(canvas =>
    {
        canvas.DrawSolid(Circle(50, 50, 38), Palette.Red, rounding: 2);
        // A line lies half on each side of its path, so this ring covers radius 17 to 27 and
        // leaves red on both sides of it.
        canvas.DrawStroke(Circle(50, 50, 22), Color.White, 10);
        canvas.DrawFlat(Circle(50, 50, 7), Color.White);
    });

    public static readonly Sprite Magnet = Icon(canvas =>
    {
        // Turns the canvas about its middle first, so that the magnet below can be described
        // standing upright.
        canvas.RotateDegrees(35, 50, 50);
        canvas.DrawSolid(Path("M19 30 V52 A31 31 0 0 0 81 52 V30 H61 V52 A11 11 0 0 1 39 52 V30 Z"), Palette.Red);
        // The pole caps overlap the legs by 2 and stick out by 1 on each side, which hides the
        // joint.
        canvas.DrawSolid(RoundBox(18, 17, 22, 15, 2).With(RoundBox(60, 17, 22, 15, 2)), 0xDCE6F8, 8, 3, lip: 4);
    });

    public static readonly Sprite Regeneration = Icon(canvas =>
    {
        canvas.DrawSolid(Path("M44 80 C-8 44 10 6 44 28 C78 6 96 44 44 80 Z"), 0xF4475F, rounding: 3, lip: 7);
        canvas.DrawGlint(26, 33, 5.5f);
        canvas.DrawSolid(Cross(70, 68, 20, 14), Palette.Green, outline: 8, rounding: 2, lip: 4);
    });

    public static readonly Sprite Clock = Icon(canvas =>
    {
        canvas.DrawSolid(RoundBox(40, 9, 20, 14, 4), Palette.Steel, outline: 8, rounding: 1, lip: 3);
        canvas.DrawSolid(Circle(50, 55, 34), Palette.Sky, rounding: 2);
        canvas.DrawFlat(Circle(50, 55, 25), Color.White);
        // Both hands are one line whose corner at (50, 55) is the centre of the dial; move them
        // together.
        canvas.DrawStroke(Path("M50 39 V55 L62 62"), Palette.Ink, 6);
    });

    public static readonly Sprite Helper = Icon(canvas =>
    {
        canvas.DrawSolid(RoundBox(20, 62, 60, 27, 13), Palette.Teal, rounding: 2);
        canvas.DrawSolid(RoundBox(27, 24, 46, 44, 17), Palette.Skin, rounding: 2, lip: 4);
        canvas.DrawSolid(Path("M24 38 C22 2 78 2 76 38 H86 V42 H24 Z"), Palette.Orange, 8, 3, lip: 4);
        canvas.DrawFlat(Circle(41, 54, 3.8f).With(Circle(59, 54, 3.8f)), Palette.Ink);
    });

    public static readonly Sprite Hat = Icon(canvas =>
    {
        canvas.DrawSolid(Path("M25 18 H75 L70 68 H30 Z"), Palette.Violet, rounding: 8);
        // Wider than the crown beneath, which runs from about 28 to 72 at y 50, so the band sticks
        // out at the sides. The brim follows and closes the gap below it.
        canvas.DrawFlat(Polygon((25, 50), (75, 50), (74, 64), (26, 64)), Palette.Gold);
        canvas.DrawSolid(RoundBox(10, 66, 80, 15, 7), Palette.Violet, rounding: 2, lip: 4);
    });

    public static readonly Sprite Door = Icon(canvas =>
    {
        canvas.DrawSolid(Path("M21 88 V38 C21 2 79 2 79 38 V88 Z"), Palette.Wood, rounding: 3);
        canvas.DrawStroke(Path("M40 17 V85 M60 17 V85"), Palette.DarkWood, 3.5f);
        canvas.DrawSolid(Circle(67, 56, 5), Palette.Gold, outline: 6, rounding: 1, lip: 0);
    });

    public static readonly Sprite Flag = Icon(canvas =>
    {
        // The lower edge is the upper one moved down by 38 and run backwards, so the cloth is
        // equally high along the wave.
        canvas.DrawSolid(Path("M26 18 C46 6 60 30 86 18 V56 C60 68 46 44 26 56 Z"), Palette.Red, rounding: 3);
        canvas.DrawSolid(RoundBox(17, 10, 9, 80, 4), Palette.PaleWood, outline: 8, rounding: 1, lip: 3);
    });

    public static readonly Sprite Lock = Icon(canvas =>
    {
        canvas.DrawWire(Path("M33 48 V33 C33 9 67 9 67 33 V48"), Palette.Steel, 9);
        // Covers the ends of the shackle, which reach 4 units into the body.
        canvas.DrawSolid(RoundBox(19, 44, 62, 44, 10), Palette.Gold, rounding: 2);
        canvas.DrawFlat(Circle(50, 61, 7).With(RoundBox(46.5f, 62, 7, 15, 3)), Palette.Ink);
    });

    public static readonly Sprite Hand = Icon(canvas =>
    {
        // Fingers and palm are joined into one shape so that a single outline runs around the
        // hand. Neighbouring fingers overlap by 2.
        var hand = RoundBox(34, 8, 16, 56, 8)
            .With(RoundBox(48, 35, 14, 30, 7))
            .With(RoundBox(60, 39, 13, 30, 6.5f))
            .With(RoundBox(71, 44, 13, 28, 6.5f))
            .With(Path("M34 56 H84 C84 76 80 80 76 90 H42 C34 78 22 70 15 58 C12 50 22 45 28 52 L34 60 Z"));

        canvas.DrawSolid(hand, 0xF6F4FF, outline: 8, rounding: 1, lip: 5);
        // Inside the joined shape the fingers have no borders, so short lines mark them where the
        // boxes overlap.
        canvas.DrawStroke(Path("M50 42 V54 M61.5 44 V55 M72.5 48 V57"), Palette.Ink, 3, 0.6f);
    });

    public static readonly Sprite Warning = Icon(canvas =>
    {
        canvas.DrawSolid(Polygon((50, 16), (87, 80), (13, 80)), Palette.Gold, rounding: 11);
        canvas.DrawFlat(RoundBox(45, 35, 10, 27, 5).With(Circle(50, 71, 5.5f)), Palette.Ink);
    });

    public static readonly Sprite Offline = Icon(canvas =>
    {
        canvas.DrawSolid(CloudShape(), Palette.Sky, rounding: 2);
        canvas.DrawStroke(Path("M24 24 L78 78"), Palette.Ink, 19);
        canvas.DrawStroke(Path("M24 24 L78 78"), Palette.Red, 9);
    });

    public static readonly Sprite Ads = Icon(canvas =>
    {
        canvas.DrawSolid(RoundBox(11, 21, 78, 58, 13), Palette.Violet, rounding: 2);
        // The thick brush adds 3 units on all sides and rounds the corners, so the triangle's tip
        // reaches x 68 instead of 65.
        canvas.DrawPath(Polygon((42, 37), (65, 50), (42, 63)), Brush.ThickFill(Color.White, 6));
    });

    public static readonly Sprite Trophy = Icon(canvas =>
    {
        canvas.DrawWire(Path("M28 24 H14 C12 44 22 48 32 50 M72 24 H86 C88 44 78 48 68 50"), Palette.Gold, 5);
        canvas.DrawSolid(Path("M27 13 H73 C75 50 64 58 55 61 V76 H45 V61 C36 58 25 50 27 13 Z"), Palette.Gold, 9, 3);
        canvas.DrawSolid(RoundBox(29, 76, 42, 12, 4), Palette.DarkWood, outline: 8, rounding: 2, lip: 3);
        canvas.DrawGlint(39, 27, 4.5f);
    });

    public static readonly Sprite Crown = Icon(canvas =>
    {
        var crown = Polygon((19, 78), (12, 30), (34, 48), (50, 19), (66, 48), (88, 30), (81, 78));

        canvas.DrawSolid(crown, Palette.Gold, rounding: 6);
        canvas.DrawSolid(Circle(50, 61, 6), Palette.Red, outline: 5, rounding: 1, lip: 0);
    });

    public static readonly Sprite Gift = Icon(canvas =>
    {
        canvas.DrawWire(Path("M50 32 C20 34 26 0 50 32 C74 0 80 34 50 32"), Palette.Gold, 6);
        canvas.DrawSolid(RoundBox(20, 46, 60, 42, 5), Palette.Red, rounding: 2);
        canvas.DrawSolid(RoundBox(14, 34, 72, 17, 5), Palette.Red, rounding: 2, lip: 4);
        // Drawn last, over lid and box, and one unit longer than both together: they span y 34 to
        // 88, the ribbon 33 to 89.
        canvas.DrawFlat(RoundBox(43, 33, 14, 56, 1), Palette.Gold);
    });

    public static readonly Sprite Check = Icon(canvas =>
    {
        var tick = Polygon((14, 52), (27, 39), (43, 55), (75, 20), (88, 33), (43, 80));
        canvas.DrawSolid(tick, 0x62D24C, rounding: 6, lip: 5);
    });

    public static readonly Sprite Upgrade = Icon(canvas => canvas.DrawSolid(Arrow(), Palette.Green, rounding: 7));

    private static SKPath Arrow() => Polygon((50, 13), (84, 51), (64, 51), (64, 85), (36, 85), (36, 51), (16, 51));

    /// <summary>
    /// The core is drawn flat over the outer flame and ends about 4 units above its lower edge, so
    /// a rim of the outer colour stays visible all around.
    /// </summary>
    private static void DrawFlame(this SKCanvas canvas, Color outer, Color core)
    {
        var flame = Path("M52 9 C56 30 81 38 81 62 C81 99 19 99 19 62 C19 50 25 42 30 35 C32 42 35 45 38 46 "
            + "C36 30 42 18 52 9 Z");

        canvas.DrawSolid(flame, outer, rounding: 2);
        canvas.DrawFlat(Path("M51 48 C55 58 65 62 65 72 C65 90 35 90 35 72 C35 62 47 59 51 48 Z"), core);
    }

    /// <summary>
    /// Uses whatever transform the canvas has at the time, which is how Boss gets a smaller skull
    /// from the same numbers.
    /// </summary>
    private static void DrawSkull(this SKCanvas canvas, Color bone, Color eyes)
    {
        // Skull and jaw overlap from y 58 to 71 and are joined first; drawn apart, they would show
        // an edge between them.
        canvas.DrawSolid(RoundBox(15, 13, 70, 58, 29).With(RoundBox(30, 58, 40, 29, 8)), bone, rounding: 2);
        canvas.DrawSolid(Circle(35, 48, 8).With(Circle(65, 48, 8)), eyes, outline: 5, rounding: 0, lip: 0);
        canvas.DrawPath(Polygon((50, 59), (54, 66), (46, 66)), Brush.ThickFill(Palette.Ink, 3));
        // Two gaps between the teeth, running down to the jaw's lower edge at y 87.
        canvas.DrawStroke(Path("M43 77 V87 M57 77 V87"), Palette.Ink, 4);
    }
}
