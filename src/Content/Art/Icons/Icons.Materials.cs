/*
 * Builds the sprites of building materials, tools and machine parts, laid out on a field about 100
 * units wide with its middle at (50, 50). Each method hands Icon a lambda that paints, and long
 * things go through Slanted, which turns the canvas first. Later calls cover earlier ones, so a
 * lambda must paint from back to front. Shapes are joined or cut before they are drawn, so that a
 * key or a wrench is painted as one piece. KeyOf, Slanted and Dark also serve the rewards and
 * treasures.
 */
using SkiaSharp;
using static Grimhold.Content.Art.Shape;

namespace Grimhold.Content.Art;

/// <summary>What rooms are paid with. Most come in a colour for each world.</summary>
public static partial class Icons
{
    private static Sprite Brick(Color color) => Icon(canvas =>
    {
        canvas.DrawBlock(color, 53, 18, right: 37, left: 40, height: 22, slope: 0.55f);

        for (var hole = 0; hole < 3; hole++)
        {
            // Each hole lies 10 right and 5.5 down from the last, on the same 0.55 slope as the
            // block, so the row runs along its edge: (41.5, 33.7), (51.5, 39.2), (61.5, 44.7).
            var along = 8.5f + hole * 10;
            canvas.DrawOval(33 + along, 29 + along * 0.55f, 6.5f, 4.2f, Brush.Fill(Dark(color), 0.75f));
        }
    });

    /// <summary>
    /// Everything is centred on y = 50 and grows with the width: at 24 the collar is 32 high, the
    /// rim 32 and the dark opening 20. The width must stay above 4, or the opening's radius, width
    /// / 2 - 2, is no longer positive.
    /// </summary>
    private static Sprite Pipe(Color color, float width = 24) => Slanted(canvas =>
    {
        canvas.DrawSolid(RoundBox(14, 50 - width / 2, 70, width, 3), color, rounding: 2);
        canvas.DrawSolid(RoundBox(10, 46 - width / 2, 13, width + 8, 4), color, outline: 8, rounding: 2, lip: 4);
        canvas.DrawSolid(Oval(82, 50, 9, width / 2 + 4), color.Towards(Color.White, 0.3f), 8, 2, lip: 0);
        canvas.DrawFlat(Oval(82.5f, 50, 5, width / 2 - 2), Palette.Ink);
    });

    private static Sprite Tape(Color color) => Icon(canvas =>
    {
        canvas.DrawSolid(Path("M50 64 H90 L85 72 L90 80 H50 Z"), color, outline: 8, rounding: 2, lip: 3);
        // Painted after the loose end, so that the roll hides where the two meet.
        canvas.DrawSolid(Circle(46, 48, 33).Without(Circle(46, 48, 12)), color, rounding: 2);
        canvas.DrawStroke(Circle(46, 48, 17), Palette.Cream, 4.5f);
        canvas.DrawGlint(27, 29, 4);
    });

    private static Sprite Plank() => Icon(canvas =>
    {
        canvas.DrawBlock(0xC98546, 73, 14, right: 19, left: 65, height: 11, slope: 0.62f);
        // The grain falls about 0.62 for each unit across (26.6 over 43), the slope of the block,
        // and must change along with it.
        canvas.DrawStroke(Path("M73.6 21.5 L30.6 48.1 M72.4 30.7 L40.4 50.3"), 0x93552A, 2.8f, 0.8f);
    });

    private static Sprite Nut() => Icon(canvas =>
    {
        // The inner radius is 40 * cos 30° = 34.6, which puts the inner points on the middle of
        // the sides, so the six-tipped star becomes a plain hexagon.
        var hexagon = Shape.Star(50, 50, 40, 34.6f, tips: 6, startAngle: 0);

        canvas.DrawSolid(hexagon.Without(Circle(50, 50, 15)), 0x9FB2CC, rounding: 4);
        canvas.DrawStroke(Circle(50, 50, 20), 0x5D6E96, 3, 0.6f);
        canvas.DrawGlint(30, 29, 4.5f);
    });

    private static Sprite KeyOf(Color color) => Slanted(canvas =>
    {
        // The bow's hole is cut last, from the joined shape. It ends at x = 34.5, short of the
        // shaft that starts at 40, so the shaft stays whole.
        var key = Circle(26, 50, 20)
            .With(RoundBox(40, 44, 52, 12, 4))
            .With(RoundBox(70, 50, 9, 20, 3))
            .With(RoundBox(84, 50, 8, 16, 3))
            .Without(Circle(26, 50, 8.5f));

        canvas.DrawSolid(key, color, rounding: 3, lip: 5);
    });

    private static Sprite Wrench(Color color) => Slanted(canvas =>
    {
        // The slot runs to x = 102, past the head's edge at 94, which leaves the jaw open. It
        // starts at 72, just beyond the handle's end at 70.
        var wrench = RoundBox(6, 42, 64, 16, 8).With(Circle(74, 50, 20)).Without(RoundBox(72, 41, 30, 18, 4));
        canvas.DrawSolid(wrench, color, rounding: 2, lip: 5);
        canvas.DrawFlat(Circle(15, 50, 3.5f), Palette.Ink);
    });

    private static Sprite Hammer() => Slanted(canvas =>
    {
        canvas.DrawSolid(RoundBox(5, 44, 64, 13, 6), Palette.Wood, rounding: 1, lip: 4);
        // The head comes second to cover the handle's end between x = 60 and 69.
        canvas.DrawSolid(RoundBox(60, 24, 26, 52, 6), Palette.Steel, rounding: 2);
    });

    private static Sprite Chisel() => Slanted(canvas =>
    {
        canvas.DrawSolid(Path("M44 45 H60 L92 40 V60 L60 55 H44 Z"), Palette.Steel, rounding: 2, lip: 4);
        // The handle reaches x = 48 and hides the blunt start of the blade at 44.
        canvas.DrawSolid(RoundBox(6, 40, 42, 20, 9), Palette.Orange, rounding: 1, lip: 5);
    });

    private static Sprite Crowbar() => Slanted(canvas =>
    {
        canvas.DrawWire(Path("M8 64 L18 57 H76 C94 57 94 32 74 32"), Palette.Red, 10);
        canvas.DrawStroke(Path("M22 55 H72"), Color.White, 2.5f, 0.5f);
    });

    private static Sprite Saw() => Icon(canvas =>
    {
        // The tooth's two lower corners lie less than 30 from the middle, inside the disc, so no
        // gap shows between tooth and blade.
        canvas.DrawSolid(Gear(30, hole: 6, Polygon((36, 26), (60, 9), (60, 26))), 0xC3D0E8, rounding: 2, lip: 4);
        canvas.DrawStroke(Circle(50, 50, 14), Palette.Red, 7);
    });

    private static Sprite Bomb(Color color) => Icon(canvas =>
    {
        canvas.DrawWire(Path("M62 34 C68 20 72 20 79 22"), Palette.Cream, 4);
        // Body and neck are one shape, painted over the lower end of the fuse; the spark then
        // covers the upper end.
        canvas.DrawSolid(Circle(44, 59, 30).With(Polygon((52, 26), (72, 39), (62, 52), (44, 40))), color, rounding: 2);
        canvas.DrawSolid(Shape.Star(81, 20, 12, 6, tips: 6), Palette.Gold, outline: 6, rounding: 2, lip: 0);
        canvas.DrawGlint(31, 47, 6);
    });

    private static Sprite Canister() => Icon(canvas =>
    {
        var can = Path("M21 87 V36 L42 16 H79 V87 Z").Without(RoundBox(47, 23, 25, 12, 5));

        // Goes before the can, whose sloping shoulder hides the lower right of this cap.
        canvas.DrawSolid(Polygon((15, 23), (26, 12), (37, 23), (26, 34)), Palette.Gold, 8, 2, lip: 3);
        canvas.DrawSolid(can, Palette.Red, rounding: 5);
        canvas.DrawStroke(Path("M35 49 L65 75 M65 49 L35 75"), Dark(Palette.Red), 5, 0.7f);
    });

    private static Sprite Battery(Color color) => Icon(canvas =>
    {
        canvas.RotateDegrees(18, 50, 50);
        canvas.DrawSolid(RoundBox(41, 10, 18, 14, 3), Palette.Steel, outline: 8, rounding: 1, lip: 3);
        // Starts at y = 21 while the steel cap reaches 24, so the two overlap and stay joined when
        // tilted.
        canvas.DrawSolid(RoundBox(28, 21, 44, 66, 8), color, rounding: 2);
        canvas.DrawFlat(Polygon((55, 33), (38, 57), (49, 57), (45, 75), (62, 50), (51, 50)), Color.White);
    });

    private static Sprite AirTank() => Icon(canvas =>
    {
        canvas.RotateDegrees(25, 50, 50);
        canvas.DrawSolid(RoundBox(45, 12, 10, 18, 2).With(RoundBox(37, 8, 26, 8, 4)), Palette.Steel, 8, 1, lip: 2);
        canvas.DrawSolid(RoundBox(31, 25, 38, 66, 18), Palette.Sky, rounding: 2);
        // One unit wider than the tank on both sides, so that no blue is left beside the band.
        canvas.DrawFlat(RoundBox(30, 50, 40, 13, 0), Color.White, 0.9f);
    });

    private static Sprite LifeRing() => Icon(canvas =>
    {
        var ring = Circle(50, 50, 38).Without(Circle(50, 50, 15));
        var bands = Path("M0 0 L100 100 M100 0 L0 100").Stroked(17);

        canvas.DrawSolid(ring, Palette.Red, rounding: 0);
        // The two crossing strokes are limited to the ring, which leaves four white patches and
        // keeps the hole and the surroundings clear.
        canvas.DrawFlat(ring.Within(bands), Color.White, 0.92f);
    });

    private static Sprite Crystal(Color color) => Icon(canvas =>
    {
        var crystal = Polygon((50, 9), (76, 32), (72, 70), (50, 91), (28, 70), (24, 32));

        canvas.DrawSolid(crystal, color, rounding: 2, lip: 0);
        // The three overlays meet at (50, 40) and tint the given colour instead of replacing it;
        // the lower left facet keeps the plain colour.
        canvas.DrawFlat(Polygon((50, 9), (50, 40), (24, 32)), Color.White, 0.6f);
        canvas.DrawFlat(Polygon((50, 9), (76, 32), (50, 40)), Color.White, 0.25f);
        canvas.DrawFlat(Polygon((50, 40), (76, 32), (72, 70), (50, 91)), Dark(color), 0.45f);
        canvas.DrawGlint(37, 50, 4);
    });

    private static Sprite Cube(Color color) => Icon(canvas =>
    {
        canvas.DrawBlock(color, 50, 13, right: 34, left: 34, height: 39, slope: 0.52f);
        canvas.DrawFlat(Shape.Star(50, 49, 20, 6, tips: 4), Color.White);
    });

    private static Sprite Card(Color color) => Icon(canvas =>
    {
        canvas.RotateDegrees(-14, 50, 50);
        canvas.DrawSolid(RoundBox(13, 26, 74, 48, 8), color, rounding: 2);
        canvas.DrawFlat(RoundBox(12, 35, 76, 10, 0), Palette.Ink, 0.8f);
        canvas.DrawFlat(RoundBox(22, 52, 16, 12, 3), Palette.Gold);
        canvas.DrawStroke(Path("M48 58 H76"), Color.White, 5, 0.85f);
    });

    private static Sprite PortalPart() => Icon(canvas =>
    {
        canvas.DrawSolid(Path("M14 84 A70 70 0 0 1 84 14 V46 A38 38 0 0 0 46 84 Z"), Palette.Violet, rounding: 3);
        // Both edges of the piece are arcs around (84, 84), with radii 70 and 38. The glow's
        // radius of 54 lies halfway between them.
        canvas.DrawStroke(Path("M31 74 A54 54 0 0 1 74 31"), 0x9FFFF0, 7);
    });

    /// <summary>Long things lie across the field, from the lower left to the upper right.</summary>
    private static Sprite Slanted(Action<SKCanvas> paint, float degrees = -42) => Icon(canvas =>
    {
        // Must come before paint, as a turn only affects what is drawn after it. Negative degrees
        // turn anticlockwise: at -42 the point (90, 50) lands near (80, 23).
        canvas.RotateDegrees(degrees, 50, 50);
        paint(canvas);
    });

    /// <summary>
    /// Shades are derived from the icon's own colour, so one drawing works for any colour passed
    /// in.
    /// </summary>
    private static Color Dark(Color color) => color.Towards(Palette.Ink, 0.55f);
}
