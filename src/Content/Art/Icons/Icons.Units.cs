/*
 * Paints the pictures of base units and wraps pictures in a splinter of glass. OfUnit looks a name
 * up in Units, whose switch picks a painter. Each painter hands Icon a lambda that draws on the
 * 100 x 100 field from back to front, so the order of the draw calls decides what hides what. The
 * spawner pits and the shards set a finished sprite into a scene of their own, and therefore
 * change along with the icon they borrow.
 */
using static Grimhold.Content.Art.Shape;

namespace Grimhold.Content.Art;

/// <summary>The units that defend a base, and their shards.</summary>
public static partial class Icons
{
    /// <summary>A shard of no unit in particular.</summary>
    public static readonly Sprite Shard = ShardOf(Star);

    /// <summary>
    /// Names must match to the letter: a misspelt one raises no error but falls through to the
    /// cogwheel. The gunner's pit takes its dweller from Of(WeaponType.Gun), so redrawing that
    /// pistol redraws the pit too.
    /// </summary>
    private static readonly Cache<string, Sprite> Units = new(unitType => unitType switch
    {
        "BarricadeBasic" => Barricade(),
        "SpikeTrap" => SpikeTrap(),
        "GunTurret" => GunTurret(),
        "GooTrap" => GooTrap(),
        "TeslaTurret" => TeslaTurret(),
        "StoneWall" => StoneWall(),
        "FlameTurret" => FlameTurret(),
        "Landmine" => Landmine(),
        "WalkerSpawner" => PitOf(Skull, Palette.Green),
        "GunnerSpawner" => PitOf(Of(WeaponType.Gun), Palette.Sky),
        "WhirlSpawner" => PitOf(Of(WeaponType.Sword), Palette.Violet),
        "BruteSpawner" => BruteSpawner(),
        _ => Cogwheel,
    });

    /// <param name="unitType">As in the base's table of units. One without a picture gets the cogwheel.</param>
    public static Sprite OfUnit(string unitType) => Units[unitType];

    /// <summary>A picture on a splinter of glass.</summary>
    public static Sprite ShardOf(Sprite picture) => Icon(canvas =>
    {
        var splinter = Polygon((38, 9), (84, 20), (90, 62), (54, 91), (12, 74), (13, 32));

        canvas.DrawSolid(splinter, 0xBFE6FF, outline: 8, rounding: 3);
        // The corners of this gleam lie on the splinter's own edges: (62, 15) sits on the line
        // from (38, 9) to (84, 20). Move the splinter and the gleam has to follow, or it spills
        // over the outline.
        canvas.DrawFlat(Polygon((38, 9), (62, 15), (12, 58), (13, 32)), Color.White, 0.5f);
        canvas.DrawInside(picture, scale: 0.66f);
    });

    private static Sprite Barricade() => Icon(canvas =>
    {
        canvas.DrawSolid(RoundBox(22, 18, 13, 68, 3).With(RoundBox(65, 18, 13, 68, 3)), Palette.DarkWood, lip: 3);
        foreach (var y in (ReadOnlySpan<float>)[28, 56])
        {
            // Each plank covers the posts. The nails sit where they cross: 28.5 is the middle of
            // the post from 22 to 35, and y + 9 is half the plank's height of 18.
            canvas.DrawSolid(RoundBox(11, y, 78, 18, 3), Palette.PaleWood, rounding: 2, lip: 4);
            canvas.DrawFlat(Circle(28.5f, y + 9, 2.6f).With(Circle(71.5f, y + 9, 2.6f)), Palette.Ink, 0.7f);
        }
    });

    private static Sprite SpikeTrap() => Icon(canvas =>
    {
        canvas.DrawSolid(Polygon((16, 68), (25, 32), (37, 68)), Palette.Steel, rounding: 2, lip: 3);
        canvas.DrawSolid(Polygon((63, 68), (75, 32), (84, 68)), Palette.Steel, rounding: 2, lip: 3);
        canvas.DrawSolid(Polygon((37, 68), (50, 16), (63, 68)), Palette.Steel, rounding: 2, lip: 3);
        // Comes last to hide the feet of the spikes, which reach down to 68 while the base begins
        // at 66.
        canvas.DrawSolid(RoundBox(11, 66, 78, 17, 5), Palette.Coral, rounding: 2, lip: 4);
    });

    private static Sprite GunTurret() => Icon(canvas =>
    {
        canvas.DrawSolid(Polygon((34, 56), (54, 56), (68, 85), (20, 85)), GunMetal, rounding: 3);
        // Turns whatever is drawn from here on, so the stand has to come before it to stay
        // upright. The negative angle lifts the barrel, which points right.
        canvas.RotateDegrees(-14, 44, 42);
        canvas.DrawSolid(RoundBox(56, 34, 33, 13, 3), Palette.Steel, rounding: 1, lip: 3);
        canvas.DrawSolid(RoundBox(18, 23, 48, 36, 15), Palette.Green, rounding: 2);
        canvas.DrawSolid(Circle(41, 41, 7), Palette.Gold, outline: 6, rounding: 1, lip: 0);
    });

    private static Sprite GooTrap() => Icon(canvas =>
    {
        // Joined into one shape, so that a single outline runs around the puddle and no ink
        // separates its bulges.
        var puddle = RoundBox(11, 60, 78, 24, 12).With(Circle(38, 58, 17)).With(Circle(64, 62, 13));

        canvas.DrawSolid(puddle, 0x8EDB3A, rounding: 3);
        canvas.DrawSolid(Circle(66, 30, 9), 0x8EDB3A, outline: 7, rounding: 1, lip: 3);
        canvas.DrawSolid(Circle(38, 22, 5), 0x8EDB3A, outline: 7, rounding: 1, lip: 0);
        canvas.DrawGlint(32, 52, 4);
    });

    private static Sprite TeslaTurret() => Icon(canvas =>
    {
        canvas.DrawWire(Path("M32 28 L21 22 L22 36 L11 33 M68 28 L79 22 L78 36 L89 33"), Palette.Gold, 4);
        canvas.DrawSolid(Polygon((44, 40), (56, 40), (60, 76), (72, 86), (28, 86), (40, 76)), GunMetal, rounding: 3);
        canvas.DrawWire(Path("M37 54 H63 M34 67 H66"), Palette.Orange, 5);
        // The ball ends at 65, but its outline of 9 reaches 4.5 further and covers the inner ends
        // of the bolts at 32 and 68.
        canvas.DrawSolid(Circle(50, 28, 15), Palette.Sky, rounding: 2, lip: 4);
        canvas.DrawGlint(44, 22, 3.5f);
    });

    private static Sprite StoneWall() => Icon(canvas =>
    {
        var wall = RoundBox(13, 34, 74, 52, 3).With(RoundBox(13, 18, 18, 20, 2)).With(RoundBox(41, 18, 18, 20, 2))
            .With(RoundBox(69, 18, 18, 20, 2));

        canvas.DrawSolid(wall, 0xB9BFDC, rounding: 2);
        // The upright joints are staggered from course to course: 36 and 64, then 50, then 32 and
        // 68.
        canvas.DrawStroke(Path("M15 50 H85 M15 67 H85 M36 36 V50 M64 36 V50 M50 50 V67 M32 67 V84 M68 67 V84"),
            Palette.Ink, 3, 0.4f);
    });

    private static Sprite FlameTurret() => Icon(canvas =>
    {
        canvas.DrawSolid(Polygon((26, 56), (46, 56), (58, 85), (14, 85)), GunMetal, rounding: 3);
        canvas.DrawSolid(Path("M64 42 Q76 18 92 24 Q84 32 93 42 Q84 48 90 58 Q74 62 64 42 Z"), Palette.Gold, lip: 3);
        // Goes over the root of the flame at 64, and the round body then covers the nozzle's rear
        // end at 48.
        canvas.DrawSolid(Polygon((48, 36), (66, 31), (66, 53), (48, 48)), Palette.Steel, rounding: 1, lip: 3);
        canvas.DrawSolid(Circle(35, 42, 20), Palette.Orange, rounding: 2);
        canvas.DrawGlint(28, 34, 4);
    });

    private static Sprite Landmine() => Icon(canvas =>
    {
        canvas.DrawWire(Path("M50 22 V12 M32 28 L25 20 M68 28 L75 20"), Palette.Gold, 4);
        canvas.DrawSolid(Circle(50, 47, 13), Palette.Red, rounding: 2, lip: 3);
        canvas.DrawSolid(RoundBox(26, 48, 48, 16, 5), Palette.Gold, rounding: 2, lip: 3);
        // The mine is stacked from the top down: button, collar, body. Each later part hides the
        // lower edge of the one before.
        canvas.DrawSolid(RoundBox(11, 60, 78, 24, 10), 0x7F935E, rounding: 2);
    });

    /// <summary>What climbs out of a glowing pit.</summary>
    private static Sprite PitOf(Sprite dweller, Color glow) => Icon(canvas =>
    {
        canvas.DrawSolid(Oval(50, 72, 39, 16), glow, rounding: 2, lip: 3);
        canvas.DrawFlat(Oval(50, 70, 29, 9), Palette.Ink);
        // Moves the dweller alone, since the pit is already painted, and lifts it out of the hole.
        canvas.Translate(0, -10);
        canvas.DrawInside(dweller, scale: 0.72f);
    });

    private static Sprite BruteSpawner() => Icon(canvas =>
    {
        var gate = Circle(50, 48, 35).With(RoundBox(15, 48, 70, 38, 4));

        canvas.DrawSolid(gate, Palette.Grey, rounding: 2);
        // Reaches down to 88, past the gate's edge at 86, so that no grey sill is left across the
        // opening.
        canvas.DrawFlat(Circle(50, 52, 24).With(RoundBox(26, 52, 48, 36, 0)), Palette.Ink);
        canvas.DrawFlat(Polygon((32, 46), (47, 53), (35, 58)).With(Polygon((68, 46), (53, 53), (65, 58))), Palette.Red);
        canvas.DrawFlat(Path("M35 78 L39 65 L44 78 Z M56 78 L61 65 L65 78 Z"), Palette.Cream);
    });
}
