/*
 * Paints the weapon icons, and keeps each finished sprite through Cached. Of picks a painter by
 * weapon type, and most gold versions share the painter of the plain one with other colours. The
 * painters lay a weapon out level, with its muzzle to the right, and leave the tilt to Slanted,
 * which guns reach through Firearm. Parts are drawn from back to front and overlap by a few units,
 * so that a later part hides the open end of an earlier one.
 */
using SkiaSharp;
using static Grimhold.Content.Art.Shape;

namespace Grimhold.Content.Art;

/// <summary>The weapons, seen from the side with the muzzle to the right.</summary>
public static partial class Icons
{
    /// <summary>
    /// The stands of the gun, tesla and flame turrets use this colour as well, so a change here
    /// shows on the units too.
    /// </summary>
    private static readonly Color GunMetal = 0x6B76A8;

    /// <summary>
    /// A weapon without an arm throws instead of getting a substitute picture, and as nothing is
    /// stored then, it throws again on the next call. A new weapon type therefore needs its arm
    /// here before its icon is asked for.
    /// </summary>
    public static Sprite Of(WeaponType weapon) => Cached(weapon, () => weapon switch
    {
        WeaponType.Gun => Pistol(Palette.Steel),
        WeaponType.Gun_Gold => Pistol(Palette.Gold),
        WeaponType.MicroSMG => SubmachineGun(Palette.Teal),
        WeaponType.MicroSMG_Gold => SubmachineGun(Palette.Gold),
        WeaponType.ARiffle => Rifle(Palette.Leaf),
        WeaponType.ARiffle_Gold => Rifle(Palette.Gold),
        WeaponType.Shotgun => Shotgun(Palette.Steel),
        WeaponType.Shotgun_Gold => Shotgun(Palette.Gold),
        WeaponType.Minigun => Minigun(Palette.Coral),
        WeaponType.Minigun_Gold => Minigun(Palette.Gold),
        WeaponType.Flamethrower => Sprayer(Palette.Steel, Palette.Red, jet: Palette.Orange),
        WeaponType.Flamethrower_Gold => Sprayer(Palette.Gold, Palette.Gold, jet: Palette.Orange),
        WeaponType.Super_Soaker => Sprayer(Palette.Green, Palette.Orange, jet: Palette.Sky),
        WeaponType.Staff => Staff(Palette.Wood),
        WeaponType.Staff_Gold => Staff(Palette.Gold),
        WeaponType.Laser => RayGun(0xE4EAFA),
        WeaponType.Laser_Gold => RayGun(Palette.Gold),
        WeaponType.Bazooka => Launcher(Palette.Leaf, Palette.Red),
        WeaponType.Bazooka_Gold => Launcher(Palette.Gold, Palette.Red),
        WeaponType.CommandoBazooka => Launcher(GunMetal, Palette.Orange),
        WeaponType.Snowball_Shooter => Launcher(Palette.Sky, Color.White, Circle(82, 43, 12)),
        WeaponType.Bunny_Shooter => Launcher(0xFF8FB8, Palette.Cream, Oval(81, 43, 14, 10)),
        WeaponType.Sword => Sword(),
        WeaponType.Crossbow => Crossbow(Palette.Steel),
        WeaponType.Crossbow_Gold => Crossbow(Palette.Gold),
        _ => throw new ArgumentOutOfRangeException(nameof(weapon), weapon, "This weapon has no icon."),
    });

    private static Sprite Pistol(Color color) => Firearm(canvas =>
    {
        // The trigger guard comes first, because the grip hides its start at (40, 60) and the
        // slide meets its end at y 48.
        canvas.DrawWire(Path("M40 60 H50 C56 60 56 54 56 48"), GunMetal, 3);
        canvas.DrawPart(Polygon((24, 44), (44, 44), (37, 78), (17, 78)), Palette.Wood);
        canvas.DrawPart(RoundBox(17, 27, 68, 21, 5).With(RoundBox(73, 22, 7, 9, 2)), color);
        canvas.DrawStroke(Path("M27 33 V42 M34 33 V42"), Dark(color), 3);
    });

    private static Sprite SubmachineGun(Color color) => Firearm(canvas =>
    {
        canvas.DrawPart(RoundBox(70, 33, 21, 10, 2), Palette.Steel);
        canvas.DrawPart(RoundBox(39, 60, 11, 26, 2), Palette.Steel);
        canvas.DrawPart(RoundBox(36, 46, 17, 23, 3), GunMetal);
        // Drawn after barrel, magazine and grip to cover their ends: the barrel starts at 70 and
        // this body runs to 74.
        canvas.DrawPart(RoundBox(14, 26, 60, 24, 5).With(RoundBox(20, 20, 8, 9, 2)), color);
        canvas.DrawStroke(Path("M44 37 H64"), Dark(color), 4);
    });

    private static Sprite Rifle(Color color) => Firearm(canvas =>
    {
        canvas.DrawPart(RoundBox(70, 41, 26, 7, 2).With(RoundBox(85, 34, 5, 9, 1)), Palette.Steel);
        canvas.DrawPart(Path("M48 50 H60 C60 60 63 66 68 71 L58 77 C51 70 48 62 48 50 Z"), GunMetal);
        canvas.DrawPart(Path("M5 42 H30 L41 50 L36 70 H27 L29 53 L6 61 Z"), Palette.Wood);
        // The body hides the joints of all three parts before it: it spans 26 to 76, while the
        // barrel starts at 70 and the stock ends at 41.
        canvas.DrawPart(RoundBox(26, 36, 50, 17, 4), color);
    });

    private static Sprite Shotgun(Color color) => Firearm(canvas =>
    {
        canvas.DrawPart(Path("M4 50 L34 40 V55 L24 57 L9 70 Z"), Palette.Wood);
        canvas.DrawPart(RoundBox(30, 37, 64, 16, 3), color);
        // A line along the middle of the block, which spans 37 to 53, makes it look like two
        // tubes. The fore-end comes later and lies over the lower one.
        canvas.DrawStroke(Path("M52 45 H93"), Palette.Ink, 3);
        canvas.DrawPart(RoundBox(53, 50, 27, 11, 5), Palette.Wood);
    });

    private static Sprite Minigun(Color color) => Firearm(canvas =>
    {
        canvas.DrawWire(Path("M19 36 V24 H40 V36"), GunMetal, 5);
        // Three barrels in one path, so all the ink goes down before any steel. The bars are 6
        // wide and 10 apart, which leaves gaps of 4, and the ink of width 14 fills them.
        canvas.DrawWire(Path("M46 41 H89 M46 51 H89 M46 61 H89"), Palette.Steel, 6);
        canvas.DrawPart(RoundBox(72, 35, 8, 32, 3), color);
        canvas.DrawPart(RoundBox(10, 34, 41, 35, 9), color);
        canvas.DrawFlat(Circle(29, 52, 7), Dark(color));
    });

    private static Sprite Sprayer(Color color, Color tank, Color jet) => Firearm(canvas =>
    {
        // The jet lies behind everything, so that it seems to leave the nozzle: its root at 74
        // disappears under the outline of the nozzle's mouth at 72.
        canvas.DrawPart(Path("M74 50 C80 36 90 42 96 34 C98 56 88 62 74 50 Z"), jet);
        canvas.DrawPart(Polygon((17, 54), (31, 54), (26, 78), (13, 78)), GunMetal);
        canvas.DrawPart(RoundBox(20, 24, 36, 20, 10), tank);
        canvas.DrawPart(RoundBox(9, 43, 56, 15, 5).With(Polygon((58, 46), (72, 39), (72, 62), (58, 55))), color);
    });

    private static Sprite RayGun(Color color) => Firearm(canvas =>
    {
        canvas.DrawPart(Polygon((24, 50), (41, 50), (35, 79), (19, 79)), GunMetal);
        canvas.DrawPart(RoundBox(56, 39, 28, 8, 2).With(Circle(86, 43, 7)), 0x5FF0E6);
        canvas.DrawPart(RoundBox(66, 31, 6, 24, 3), Palette.Red);
        // Covers the upper end of the grip and the rear of the barrel, which starts at 56 while
        // this oval reaches 62.
        canvas.DrawPart(Oval(36, 43, 26, 17), color);
        canvas.DrawStroke(Path("M26 43 H46"), Palette.Red, 6);
    });

    /// <summary>
    /// Without a shape of its own, the launcher gets a pointed shell. A shape passed in should be
    /// centred on y 43, the axis of the tube, and start left of x 73, where the muzzle ring ends,
    /// or a gap shows. The snowball does so: Circle(82, 43, 12) starts at 70.
    /// </summary>
    private static Sprite Launcher(Color color, Color shell, SKPath? shape = null) => Firearm(canvas =>
    {
        canvas.DrawPart(shape ?? Path("M70 33 C84 31 91 37 96 43 C91 49 84 55 70 53 Z"), shell);
        canvas.DrawPart(RoundBox(34, 52, 11, 22, 3), GunMetal);
        canvas.DrawPart(RoundBox(14, 32, 56, 22, 3).With(Polygon((13, 28), (26, 33), (26, 53), (13, 58))), color);
        canvas.DrawPart(RoundBox(63, 28, 10, 30, 3), Dark(color));
    });

    private static Sprite Staff(Color color) => Slanted(canvas =>
    {
        canvas.DrawPart(RoundBox(0, 46, 68, 8, 4).With(Polygon((56, 46), (72, 35), (72, 65), (56, 54))), color);
        // The orb starts at 66 and so sits in the holder, which ends at 72.
        canvas.DrawPart(Circle(81, 50, 15), Palette.Violet);
        canvas.DrawGlint(80, 43, 3.5f);
    });

    private static Sprite Sword() => Slanted(canvas =>
    {
        canvas.DrawPart(Polygon((30, 41), (86, 41), (100, 50), (86, 59), (30, 59)), 0xDCE6F8);
        canvas.DrawStroke(Path("M36 50 H84"), Palette.Steel, 3);
        canvas.DrawPart(RoundBox(4, 45, 24, 10, 5), Palette.Wood);
        // The guard comes last because it hides the gap between the handle, which ends at 28, and
        // the blade, which starts at 30.
        canvas.DrawPart(RoundBox(24, 31, 9, 38, 4), Palette.Gold);
    });

    private static Sprite Crossbow(Color color) => Slanted(canvas =>
    {
        canvas.DrawWire(Path("M56 15 L34 50 L56 85"), Palette.Cream, 1.5f);
        canvas.DrawPart(RoundBox(5, 44, 72, 12, 5), Palette.Wood);
        // The bow is painted over the ends of the string, which stop one unit short of its own,
        // and over the front of the stock.
        canvas.DrawWire(Path("M56 14 C82 32 82 68 56 86"), color, 7);
        canvas.DrawPart(Polygon((82, 42), (97, 50), (82, 58)), Palette.Red);
    });

    /// <summary>
    /// Guns pass their own angle, while staff, sword and crossbow call Slanted without one and take
    /// its default.
    /// </summary>
    private static Sprite Firearm(Action<SKCanvas> paint) => Slanted(paint, degrees: -22);

    /// <summary>Weapons are made of many small parts, which take a finer outline.</summary>
    private static void DrawPart(this SKCanvas canvas, SKPath shape, Color color) =>
        canvas.DrawSolid(shape, color, outline: 7, rounding: 2, lip: 3.5f);
}
