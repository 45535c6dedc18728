/*
 * Models the furniture and litter of the school as small functions that draw into a MeshBuilder,
 * each paired with a key in a list of props. Themes.School takes that list as its own props and
 * picks from it by key for rooms and grounds. Heights are measured from the floor at y = 0. A
 * place set with At, tilt included, stays in force across Solid and Ornament, so the order of the
 * calls matters.
 */
using static Grimhold.Content.Art.PropParts;

namespace Grimhold.Content.Art;

/// <summary>What pupils and teachers left behind.</summary>
internal static class SchoolProps
{
    /// <summary>
    /// Each read builds a new array of new props. The keys must match the strings in the theme's
    /// RoomProps and OutdoorProps, so rename them together.
    /// </summary>
    public static Prop[] All =>
    [
        new("desk", Desk),
        new("chair", Chair),
        new("office-desk", OfficeDesk),
        new("lockers", Lockers),
        new("blackboard", Blackboard),
        new("globe", Globe),
        new("water-cooler", WaterCooler),
        new("bin", Bin),
        new("bench", Bench),
        new("tree", Tree),
        new("papers", Papers),
    ];

    private static void Desk(MeshBuilder mesh)
    {
        mesh.AddTable(Palette.PaleWood, Palette.Teal, 1.15f, 0.72f, 0.74f);
        // Centre height is the table's height plus half the thickness: 0.74 + 0.03 puts the
        // underside on the top. The sheet below follows the same sum, 0.74 + 0.005.
        mesh.Ornament(Palette.Coral).At(-0.22f, 0.77f, yaw: 14).Box(0.3f, 0.06f, 0.38f, 0.015f);
        mesh.Ornament(Color.White).At(0.24f, 0.745f, 0.04f, yaw: -20).Box(0.26f, 0.01f, 0.34f, 0);
    }

    private static void Chair(MeshBuilder mesh)
    {
        mesh.AddTable(Palette.Gold, Palette.Navy, 0.54f, 0.54f, 0.46f);
        mesh.Solid(Palette.Navy).Pair(0.17f, 0.62f, -0.24f).Box(0.06f, 0.4f, 0.05f, 0.02f);
        mesh.Solid(Palette.Gold).At(0, 0.8f, -0.21f).Box(0.54f, 0.28f, 0.07f, 0.03f);
    }

    private static void OfficeDesk(MeshBuilder mesh)
    {
        mesh.Solid(Palette.Wood).At(0, 0.76f).Box(1.9f, 0.12f, 0.9f, 0.04f);
        mesh.Solid(Palette.DarkWood, foot: 0.6f).Pair(0.64f, 0.35f).Box(0.52f, 0.7f, 0.8f, 0.03f);
        mesh.Ornament(Palette.Gold).Pair(0.64f, 0.52f, 0.41f).Box(0.2f, 0.04f, 0.04f, 0)
            .Pair(0.64f, 0.26f, 0.41f).Box(0.2f, 0.04f, 0.04f, 0);
        mesh.Solid(0xDCD8E8).At(0.2f, 1.08f, -0.14f, pitch: -10).Box(0.62f, 0.5f, 0.42f, 0.06f);
        // Shares the monitor's pitch of -10, and its offset is worked out along that tilt, so it
        // lies in the sloping front. Change the angle or place of one and the other must follow.
        mesh.Ornament(PropParts.Screen, glow: 0.7f).At(0.2f, 1.12f, 0.065f, pitch: -10).Box(0.48f, 0.34f, 0.03f, 0.01f);
        mesh.Ornament(0xDCD8E8).At(0.2f, 0.84f, 0.28f).Box(0.56f, 0.04f, 0.2f, 0.01f);
        mesh.Ornament(Palette.Red, gloss: 0.6f).At(-0.6f, 0.91f, 0.1f).Ball(0.11f);
    }

    private static void Lockers(MeshBuilder mesh)
    {
        Color[] doors = [Palette.Teal, Palette.Gold, Palette.Teal];

        mesh.Solid(0x2A7F88, foot: 0.6f).At(0, 0.85f).Box(1.62f, 1.7f, 0.52f, 0.04f);
        for (var i = 0; i < doors.Length; i++)
        {
            // Centres the doors at -0.52, 0 and 0.52. At 0.46 wide they leave gaps of 0.06. The 1
            // is the middle index of three doors, so another count needs a new offset and a wider
            // body.
            var x = (i - 1) * 0.52f;
            mesh.Ornament(doors[i], foot: 0.7f).At(x, 0.87f, 0.26f).Box(0.46f, 1.5f, 0.05f, 0.02f);
            mesh.Ornament(Palette.Navy)
                .At(x, 1.44f, 0.28f).Box(0.28f, 0.04f, 0.03f, 0)
                .At(x, 1.34f, 0.28f).Box(0.28f, 0.04f, 0.03f, 0)
                .At(x + 0.14f, 0.9f, 0.29f).Box(0.05f, 0.18f, 0.04f, 0);
        }

        mesh.Ornament(Palette.Orange).At(0.4f, 1.87f).Ball(0.2f);
    }

    private static void Blackboard(MeshBuilder mesh)
    {
        mesh.Solid(Palette.DarkWood).Pair(0.95f, 0.6f).Box(0.09f, 1.2f, 0.09f, 0.02f)
            .Pair(0.95f, 0.05f).Box(0.1f, 0.1f, 0.6f, 0.02f);
        mesh.Solid(Palette.PaleWood).At(0, 1.15f, pitch: -18).Box(2, 1.1f, 0.08f, 0.03f);
        // Sets no place, so it takes the board's place and tilt; being 0.1 thick against 0.08, it
        // shows 0.01 proud. The chalk marks set their own places with the same pitch, so their z
        // must fall as y rises to stay on the slate: 0.07 at 1.11, but 0.03 at 1.23.
        mesh.Ornament(0x2F6B5E).Box(1.82f, 0.92f, 0.1f, 0.01f);

        // A sum that nobody finished.
        mesh.Ornament(Color.White, glow: 0.3f)
            .At(0.6f, 1.17f, 0.05f, pitch: -18).Box(0.05f, 0.4f, 0.02f, 0)
            .At(0.28f, 1.17f, 0.05f, pitch: -18).Box(0.05f, 0.24f, 0.02f, 0).Box(0.24f, 0.05f, 0.02f, 0)
            .At(-0.1f, 1.17f, 0.04f, pitch: -18).Ring(0.15f, 0.025f)
            .At(-0.55f, 1.23f, 0.03f, pitch: -18).Box(0.26f, 0.05f, 0.02f, 0)
            .At(-0.55f, 1.11f, 0.07f, pitch: -18).Box(0.26f, 0.05f, 0.02f, 0);
    }

    private static void Globe(MeshBuilder mesh)
    {
        mesh.Solid(Palette.DarkWood).Lathe(10, (0.28f, 0), (0.26f, 0.06f), (0.06f, 0.14f), (0.05f, 0.6f));
        mesh.Solid(0x3FA3F2, gloss: 0.5f).At(0, 0.92f).Ball(0.32f);
        // Takes its centre from the ball before it, and the radius of 0.37 clears both the ball
        // (0.32) and the land, which bulges out to about 0.36.
        mesh.Ornament(Palette.Gold, gloss: 0.6f).Ring(0.37f, 0.025f);
        mesh.Ornament(Palette.Leaf).At(0.07f, 1.02f, 0.11f).Ball(0.19f).At(-0.13f, 0.94f, 0.12f).Ball(0.18f);
    }

    private static void WaterCooler(MeshBuilder mesh)
    {
        mesh.Solid(0xEDEAF5, foot: 0.6f).At(0, 0.45f).Box(0.5f, 0.9f, 0.48f, 0.06f);
        mesh.Ornament(Palette.Navy).At(0, 0.62f, 0.235f).Box(0.3f, 0.26f, 0.03f, 0.01f);
        // The profile's heights count from the top of the body at 0.9, and the last point, at
        // radius 0, closes the bottle.
        mesh.Solid(0x5FC8FF, gloss: 0.9f, glow: 0.2f).At(0, 0.9f)
            .Lathe(12, (0.08f, 0), (0.22f, 0.12f), (0.22f, 0.46f), (0.16f, 0.53f), (0, 0.53f));
    }

    private static void Bin(MeshBuilder mesh)
    {
        // The profile climbs the outside to 0.62, turns in over the rim and drops inside to a
        // floor at 0.45, so the bin looks hollow. The paper balls rest at about that floor: 0.58 -
        // 0.13 = 0.45.
        mesh.Solid(0x6B76A8, gloss: 0.3f, foot: 0.6f)
            .Lathe(12, (0.22f, 0), (0.3f, 0.62f), (0.26f, 0.62f), (0.24f, 0.45f), (0, 0.45f));
        mesh.Ornament(Color.White).At(0.08f, 0.58f).Ball(0.13f).At(-0.1f, 0.55f, 0.06f).Ball(0.11f);
    }

    private static void Bench(MeshBuilder mesh) => mesh.AddTable(Palette.Wood, Iron, 1.9f, 0.5f, 0.46f);

    private static void Tree(MeshBuilder mesh)
    {
        mesh.Solid(Palette.DarkWood, foot: 0.6f).Lathe(8, (0.3f, 0), (0.17f, 0.3f), (0.15f, 1.3f));
        mesh.Solid(0x3F9F78, foot: 0.5f).At(0.35f, 1.55f, 0.1f).Ball(0.6f).At(-0.4f, 1.6f, -0.1f).Ball(0.62f);
        mesh.Solid(0x5FC088, foot: 0.5f).At(0, 2.05f).Ball(0.66f);
    }

    private static void Papers(MeshBuilder mesh)
    {
        for (var sheet = 0; sheet < 5; sheet++)
        {
            // Steps of 137 degrees scatter the sheets without a visible pattern: 0, 137, 274, 51,
            // 188. Each lies 0.003 higher than the last, so where two overlap their faces don't
            // coincide and flicker.
            mesh.Ornament(sheet == 2 ? 0xFFE68A : Color.White)
                .Around(sheet * 137, 0.15f + sheet * 0.11f, 0.01f + sheet * 0.003f).Box(0.26f, 0.01f, 0.34f, 0);
        }
    }
}
