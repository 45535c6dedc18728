/*
 * Builds weapons from simple solids, with z as the distance forward from the grip. A pitch of 90
 * lays an upright solid along the barrel, so its heights become distances forward from the
 * placement. Parts that follow without a placement of their own reuse the last one, which is how
 * bores and bands stay on their tubes. The colour passed in paints the part that marks the weapon,
 * while the other colours are fixed. Where a front end moves, the reach in the weapon table has to
 * follow.
 */
namespace Grimhold.Content.Art;

/// <summary>The weapons, as chunky as toys. The grip lies in the origin and the barrel points forward.</summary>
internal static class WeaponShapes
{
    private static readonly Color Charge = 0x6DF2FF;

    public static void Pistol(MeshBuilder mesh, Color main)
    {
        mesh.Solid(main, gloss: 0.4f, foot: 0.85f).At(0, 0.08f, 0.13f).Box(0.16f, 0.17f, 0.4f, 0.05f);
        mesh.Ornament(Palette.Coral).At(0, 0.08f, -0.06f).Box(0.175f, 0.15f, 0.1f, 0.04f);
        mesh.Ornament(Charge, glow: 0.8f).At(0, 0.17f, 0.14f).Box(0.07f, 0.03f, 0.22f, 0.012f);
        // Starts at 0.3, inside the body that ends at 0.33, so no gap shows.
        AddBarrel(mesh, 0.06f, 0.3f, 0.44f);
    }

    public static void MachinePistol(MeshBuilder mesh, Color main)
    {
        mesh.Solid(main, gloss: 0.4f, foot: 0.85f).At(0, 0.08f, 0.12f).Box(0.17f, 0.2f, 0.46f, 0.04f);
        mesh.Ornament(Palette.Navy).At(0, -0.1f, 0.2f).Box(0.08f, 0.26f, 0.1f, 0.02f)
            .At(0, 0.2f, 0.28f).Box(0.04f, 0.07f, 0.05f, 0.01f);
        // Larger than the body by 0.01 in width and height, so it wraps round it as a band.
        mesh.Ornament(Palette.Cream).At(0, 0.08f, 0.1f).Box(0.18f, 0.21f, 0.07f, 0.02f);
        AddBarrel(mesh, 0.05f, 0.34f, 0.54f);
    }

    public static void Rifle(MeshBuilder mesh, Color main)
    {
        mesh.Solid(main, gloss: 0.4f, foot: 0.85f).At(0, 0.08f, 0.2f).Box(0.15f, 0.18f, 0.62f, 0.04f);
        mesh.Ornament(Palette.Wood).At(0, 0.05f, -0.2f).Box(0.11f, 0.18f, 0.24f, 0.04f)
            .At(0, 0.05f, 0.42f).Box(0.17f, 0.14f, 0.22f, 0.04f);
        // The sight's centre is at 0.22 and its radius is 0.05, so it rests on the body's top at
        // 0.17.
        mesh.Ornament(Palette.Navy).At(0, -0.09f, 0.22f, pitch: -18).Box(0.08f, 0.24f, 0.12f, 0.02f)
            .At(0, 0.22f, 0.05f, pitch: 90).Rod(0.05f, 0.24f, sides: 8);
        AddBarrel(mesh, 0.042f, 0.5f, 0.82f);
    }

    public static void Shotgun(MeshBuilder mesh, Color main)
    {
        mesh.Solid(Palette.Wood).At(0, 0.04f, -0.06f).Box(0.15f, 0.19f, 0.42f, 0.05f)
            .At(0, 0.01f, 0.4f).Box(0.22f, 0.1f, 0.26f, 0.04f);
        // The barrels overlap slightly, with a radius of 0.066 at 0.06 from the middle.
        mesh.Solid(main, gloss: 0.7f).Pair(0.06f, 0.09f, 0.1f, pitch: 90).Rod(0.066f, 0.62f, sides: 8);
        // Reuses the paired placement. Being 0.005 longer than the barrels, the dark cores show at
        // the front as bores.
        mesh.Ornament(Palette.Ink).Rod(0.045f, 0.625f, sides: 8);
        mesh.Ornament(Palette.Coral).At(0, 0.08f, 0.14f).Box(0.27f, 0.18f, 0.1f, 0.04f);
    }

    public static void Minigun(MeshBuilder mesh, Color main)
    {
        mesh.Solid(main, gloss: 0.4f).At(0, 0.08f, -0.1f, pitch: 90).Cylinder(0.15f, 0.15f, 0, 0.44f, 0.04f)
            .Cylinder(0.135f, 0.135f, 0.8f, 0.87f);
        mesh.Ornament(Palette.Leaf).At(0.17f, 0.02f, 0.12f).Box(0.14f, 0.2f, 0.24f, 0.04f);
        for (var barrel = 0; barrel < 6; barrel++)
        {
            // SinCos returns the sine first, so barrel 0 is on top and barrel 1 at x = 0.069, y =
            // 0.12. Neighbours are 0.08 apart and 0.07 thick, which leaves a gap of 0.01.
            var (x, y) = MathF.SinCos(barrel * MathF.Tau / 6);
            mesh.Solid(Palette.Navy, gloss: 0.6f).At(x * 0.08f, 0.08f + y * 0.08f, 0.3f, pitch: 90).Rod(0.035f, 0.58f);
        }
    }

    public static void Flamethrower(MeshBuilder mesh, Color main)
    {
        mesh.Solid(main, gloss: 0.6f).At(0, 0.1f, pitch: 90).Capsule(0.14f, 0.14f, 0, 0.28f, sides: 10);
        mesh.Ornament(Palette.Cream).Rod(0.147f, 0.1f, sides: 10);
        mesh.Solid(Palette.Navy).At(0, 0.08f, 0.36f, pitch: 90).Lathe(10, (0.05f, 0), (0.05f, 0.24f), (0.13f, 0.42f));
        // Sits 0.01 inside the nozzle's mouth at 0.78 and bulges to 0.82, the weapon's reach.
        mesh.Ornament(0xFFA02E, glow: 1).At(0, 0.08f, 0.77f).Dome(0.12f, 0.05f);
    }

    public static void Staff(MeshBuilder mesh, Color main)
    {
        mesh.Solid(Palette.DarkWood).At(0, 0, -0.42f, pitch: 90).Rod(0.04f, 1.1f);
        mesh.Ornament(Palette.Gold, gloss: 0.7f).At(0, 0, 0.8f, pitch: 90).Ring(0.15f, 0.035f);
        // Shares the ring's centre and pitch, so the gem points forward, from 0.67 to 1.1.
        mesh.Ornament(main, glow: 0.8f).Facets(6, (0, -0.13f), (0.11f, 0), (0, 0.3f));
    }

    public static void Laser(MeshBuilder mesh, Color main)
    {
        mesh.Solid(main, gloss: 0.6f).At(0, 0.08f, 0.1f).Box(0.19f, 0.22f, 0.56f, 0.08f);
        // The rings shrink along the barrel towards the ball, whose front at 0.8 is the weapon's
        // reach.
        mesh.Ornament(0xFF5FC8, glow: 0.9f)
            .At(0, 0.19f, 0.1f).Box(0.06f, 0.04f, 0.34f, 0.015f)
            .At(0, 0.08f, 0.46f).Ring(0.1f, 0.026f)
            .At(0, 0.08f, 0.57f).Ring(0.08f, 0.024f)
            .At(0, 0.08f, 0.74f).Ball(0.06f);
        AddBarrel(mesh, 0.04f, 0.36f, 0.72f);
    }

    public static void Bazooka(MeshBuilder mesh, Color main)
    {
        mesh.Solid(main, gloss: 0.3f).At(0, 0.16f, pitch: 90).Cylinder(0.125f, 0.125f, -0.55f, 0.5f);
        mesh.Ornament(Palette.Navy).Cylinder(0.18f, 0.135f, -0.66f, -0.48f).Cylinder(0.15f, 0.15f, 0.38f, 0.52f);
        // The rocket begins where the front collar ends, at 0.52, and its point at 0.74 is the
        // reach.
        mesh.Ornament(Palette.Coral, gloss: 0.5f).At(0, 0.16f, 0.52f, pitch: 90).Spike(0.12f, 0.22f, sides: 10);
        mesh.Ornament(Palette.Cream).At(0, 0.31f, 0.15f).Box(0.06f, 0.1f, 0.14f, 0.02f);
    }

    public static void Snowballer(MeshBuilder mesh, Color main)
    {
        AddToyBody(mesh, main);
        // Both balls reach down to 0.18 and so sink 0.01 into the body, whose top is at 0.19.
        mesh.Ornament(Color.White).At(0, 0.29f, 0.04f).Ball(0.11f).At(0, 0.28f, 0.24f).Ball(0.1f);
    }

    public static void Bunny(MeshBuilder mesh, Color main)
    {
        AddToyBody(mesh, main);
        // The ears are balls stretched to three times their length, leaning back and apart. The
        // last ball is the tail, half sunk into the rear at -0.13.
        mesh.Ornament(Color.White).Pair(0.07f, 0.32f, 0.22f, pitch: -25, roll: -14, stretch: 3).Ball(0.06f)
            .At(0, 0.12f, -0.17f).Ball(0.08f);
    }

    public static void Soaker(MeshBuilder mesh, Color main)
    {
        AddToyBody(mesh, main);
        mesh.Ornament(0x4FC8FF, glow: 0.3f, gloss: 0.9f)
            .At(0, 0.28f, pitch: 90).Capsule(0.1f, 0.1f, 0, 0.24f, sides: 10);
    }

    public static void Sword(MeshBuilder mesh, Color main)
    {
        // The tip starts at 0.85, where the blade ends, and narrows to a twentieth of its width.
        mesh.Solid(main, gloss: 0.9f, glow: 0.15f).At(0, 0, 0.5f, pitch: 90).Box(0.16f, 0.7f, 0.04f, 0.015f)
            .At(0, 0, 0.94f, pitch: 90).Box(0.16f, 0.18f, 0.04f, 0.015f, top: 0.05f);
        mesh.Ornament(Palette.Gold, gloss: 0.7f).At(0, 0, 0.14f).Box(0.36f, 0.08f, 0.07f, 0.03f)
            .At(z: -0.16f).Ball(0.06f);
        mesh.Ornament(Palette.Navy).At(z: -0.15f, pitch: 90).Rod(0.04f, 0.28f);
    }

    public static void Crossbow(MeshBuilder mesh, Color main)
    {
        mesh.Solid(Palette.Wood).At(0, 0.06f, 0.2f).Box(0.1f, 0.12f, 0.62f, 0.035f);
        mesh.Solid(main, gloss: 0.6f).Pair(0.18f, 0.09f, 0.4f, yaw: 25).Box(0.4f, 0.07f, 0.06f, 0.02f);
        // The halves of the string run from the tips of the bow, near x = 0.36 and z = 0.31, back
        // to the middle at z = 0.09. Their yaw and offset depend on those of the bow above.
        mesh.Ornament(Palette.Cream).Pair(0.18f, 0.11f, 0.2f, yaw: -33).Box(0.42f, 0.015f, 0.015f, 0);
        // The arrow lies in front of the drawn string, from 0.1 to 0.64, the weapon's reach.
        mesh.Ornament(Palette.Coral)
            .At(0, 0.14f, 0.1f, pitch: 90).Lathe(5, (0.02f, 0), (0.02f, 0.4f), (0.05f, 0.4f), (0, 0.54f));
    }

    private static void AddToyBody(MeshBuilder mesh, Color main)
    {
        mesh.Solid(main, gloss: 0.4f).At(0, 0.08f, 0.16f).Box(0.21f, 0.22f, 0.58f, 0.09f);
        mesh.Ornament(Palette.Orange).At(0, 0.08f, 0.44f, pitch: 90).Cylinder(0.08f, 0.12f, 0, 0.22f);
        // Keeps the muzzle's placement and ends 0.005 beyond its rim, which makes it look hollow.
        mesh.Ornament(Palette.Ink).Rod(0.08f, 0.225f, sides: 10);
    }

    /// <summary>
    /// Both ends are distances forward from the grip, with from less than to. Callers start it
    /// inside the body.
    /// </summary>
    private static void AddBarrel(MeshBuilder mesh, float radius, float from, float to) =>
        mesh.Solid(Palette.Navy, gloss: 0.5f).At(0, 0.08f, from, pitch: 90).Rod(radius, to - from, sides: 8);
}
