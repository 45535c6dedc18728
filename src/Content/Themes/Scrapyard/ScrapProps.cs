/*
 * Models the wrecks, scrap, plants and stains of the scrapyard, each as a function that draws into
 * a MeshBuilder and is listed with a key. Themes.Scrapyard takes the list as its own props and
 * chooses from it by key. Variants that differ only in paint share AddWreck or AddContainer. A
 * place set with At, turn included, holds for later shapes until the next one, and many parts rely
 * on that to sit on the shape before them.
 */
using static Grimhold.Content.Art.PropParts;

namespace Grimhold.Content.Art;

/// <summary>What rusts and what grows in the desert.</summary>
internal static class ScrapProps
{
    private static readonly Color Sandstone = 0xC88458;

    /// <summary>
    /// Themes find props by these strings, and not only the scrapyard's: the quarry lists
    /// "generator" among its room props too. Each read builds the array anew.
    /// </summary>
    public static Prop[] All =>
    [
        new("wreck", Wreck),
        new("red-wreck", RedWreck),
        new("yellow-wreck", YellowWreck),
        new("tyres", Tyres),
        new("rusty-drum", RustyDrum),
        new("fire-drum", FireDrum) { Light = (Palette.Orange, 3.6f), Effect = (Effects.Embers, 1.15f) },
        new("cactus", Cactus),
        new("rocks", Rocks),
        new("container", Container),
        new("blue-container", BlueContainer),
        new("scrap-heap", ScrapHeap),
        new("scrap-bales", ScrapBales),
        new("fuel-pump", FuelPump),
        new("pipes", Pipes),
        new("water-tower", WaterTower),
        new("generator", Generator),
        new("bones", Bones),
        new("oil-spill", OilSpill),
    ];

    private static void Wreck(MeshBuilder mesh) => AddWreck(mesh, Turquoise);

    private static void RedWreck(MeshBuilder mesh) => AddWreck(mesh, Palette.Red);

    private static void YellowWreck(MeshBuilder mesh) => AddWreck(mesh, Palette.Gold);

    private static void Tyres(MeshBuilder mesh)
    {
        mesh.At().AddTyre(Rubber);
        mesh.At(0.05f, 0.25f, -0.03f).AddTyre(Palette.Cream);
        mesh.At(-0.04f, 0.5f, 0.03f).AddTyre(Rubber);
    }

    private static void RustyDrum(MeshBuilder mesh) => mesh.AddDrum(Rust, Palette.Cream);

    private static void FireDrum(MeshBuilder mesh)
    {
        mesh.AddDrum(Iron, Rust);
        mesh.Ornament(0xFF7A2E, glow: 1).Pair(0.13f, 0.9f, roll: -10).Spike(0.17f, 0.42f);
        mesh.Ornament(0xFFD24A, glow: 1).At(0, 0.9f, 0.06f).Spike(0.18f, 0.62f);
    }

    private static void Cactus(MeshBuilder mesh)
    {
        // The arms stand free at x = 0.48 and -0.46. The two rods, rolled by 90 degrees to lie
        // flat, join them to the stem: from 0.1 with length 0.4, the first ends at 0.5, inside its
        // arm.
        mesh.Solid(0x4FA868, foot: 0.6f).Capsule(0.24f, 0.24f, 0.1f, 1.5f)
            .At(0.48f, 0.8f).Capsule(0.14f, 0.14f, 0, 0.45f)
            .At(-0.46f, 1.02f).Capsule(0.13f, 0.13f, 0, 0.36f)
            .At(0.1f, 0.78f, roll: -90).Rod(0.12f, 0.4f)
            .At(-0.1f, 1, roll: 90).Rod(0.11f, 0.38f);
        mesh.Ornament(0xFF6FA8).At(0, 1.72f, stretch: 0.6f).Ball(0.13f);
    }

    private static void Rocks(MeshBuilder mesh)
    {
        mesh.At(-0.15f, yaw: 20).AddRock(Sandstone, 0.7f);
        mesh.At(0.55f, 0, 0.3f, yaw: 50).AddRock(0xDC9C68, 0.38f);
    }

    private static void Container(MeshBuilder mesh) => AddContainer(mesh, Rust);

    private static void BlueContainer(MeshBuilder mesh) => AddContainer(mesh, 0x3F84C8);

    private static void ScrapHeap(MeshBuilder mesh)
    {
        Color[] junk = [Rust, Turquoise, Palette.Steel, Palette.Gold, Iron];

        mesh.At(stretch: 0.7f).AddRock(0x7A5A58, 0.9f);
        for (var piece = 0; piece < 9; piece++)
        {
            // Distance cycles through 0.2, 0.44 and 0.68, and height falls with it (0.81, 0.64,
            // 0.47), so the pieces follow the slope of the mound. The angle steps by 137 degrees
            // to spread them, and the remainder keeps roll between -25 and 24.
            var distance = 0.2f + piece % 3 * 0.24f;
            mesh.Solid(junk[piece % junk.Length], gloss: 0.3f)
                .Around(
                    piece * 137, distance, 0.95f - distance * 0.7f, pitch: 20 + piece * 4, roll: piece * 23 % 50 - 25)
                .Box(0.3f + piece % 2 * 0.25f, 0.1f + piece % 3 * 0.06f, 0.36f, 0.02f);
        }

        mesh.Ornament(Palette.Steel, gloss: 0.6f).At(0.1f, 0.6f, roll: -30).Rod(0.06f, 0.9f);
        mesh.At(-0.45f, 0.35f, 0.5f, pitch: 50).AddTyre(Rubber);
    }

    private static void ScrapBales(MeshBuilder mesh)
    {
        mesh.Solid(Turquoise, foot: 0.6f).At(-0.42f, 0.34f).Box(0.8f, 0.68f, 0.86f, 0.06f);
        mesh.Solid(Rust, foot: 0.6f).At(0.43f, 0.34f).Box(0.8f, 0.68f, 0.86f, 0.06f);
        // Rests on the two lower bales, whose tops are at 0.68: 0.98 - 0.3 = 0.68.
        mesh.Solid(0xD8B04A, foot: 0.7f).At(0, 0.98f, yaw: 14).Box(0.8f, 0.6f, 0.8f, 0.06f);
        // The first two straps set no place and so turn with the top bale; at 0.62 and 0.82 they
        // are 0.02 larger than it and show on its faces. Pair then moves on to the lower bales.
        mesh.Ornament(Iron).Box(0.08f, 0.62f, 0.82f, 0).Box(0.82f, 0.62f, 0.08f, 0)
            .Pair(0.43f, 0.34f).Box(0.08f, 0.7f, 0.88f, 0);
    }

    private static void FuelPump(MeshBuilder mesh)
    {
        mesh.Solid(0xB8A898).At(0, 0.07f).Box(0.9f, 0.14f, 0.7f, 0.04f);
        mesh.Solid(Palette.Red, gloss: 0.4f, foot: 0.6f).At(0, 0.78f).Box(0.62f, 1.3f, 0.46f, 0.12f);
        mesh.Ornament(Palette.Cream, glow: 0.3f).At(0, 1.05f, 0.23f).Box(0.4f, 0.32f, 0.03f, 0.01f)
            .At(0, 1.6f).Ball(0.2f);
        // The ring's inner edge lies inside the body, which ends at x = 0.31, so the rest looks
        // like a hose hanging from its side. The stretch doubles its height.
        mesh.Ornament(Rubber).At(0.36f, 0.7f, stretch: 2).Ring(0.14f, 0.035f);
    }

    private static void Pipes(MeshBuilder mesh)
    {
        // The upper pipe lies in the groove between the lower two: its centre is 0.25 across and
        // 0.41 up from theirs, about 0.48 away, which is twice the radius.
        foreach (var (y, z) in new[] { (0.24f, -0.25f), (0.24f, 0.25f), (0.65f, 0f) })
        {
            // The roll of -90 lays the pipe along x, so it starts at -0.95 and its length of 1.9
            // centres it. From here on, heights in this place are distances along the pipe, for
            // the bands and the ends as well.
            mesh.Solid(z == 0 ? Turquoise : Palette.Steel, gloss: 0.5f)
                .At(-0.95f, y, z, roll: -90).Rod(0.24f, 1.9f, sides: 12);
            mesh.Ornament(Rust).Cylinder(0.27f, 0.27f, 0.2f, 0.34f).Cylinder(0.27f, 0.27f, 1.56f, 1.7f);
            // A dark core, narrower than the pipe but 0.01 longer at both ends, makes the solid
            // rod look open.
            mesh.Ornament(Palette.Ink).Lathe(12, (0, -0.01f), (0.18f, -0.01f), (0.18f, 1.91f), (0, 1.91f));
        }
    }

    private static void WaterTower(MeshBuilder mesh)
    {
        mesh.AddTable(Palette.DarkWood, Iron, 1.3f, 1.3f, 1.2f);
        mesh.Solid(Turquoise, foot: 0.7f).At(0, 1.2f).Rod(0.58f, 0.85f, sides: 14);
        // Keeps the tank's place, so heights count from 1.2. The radius is 0.015 more than the
        // tank's, or the band would be hidden in it.
        mesh.Ornament(Palette.Cream).Lathe(14, (0.595f, 0.3f), (0.595f, 0.5f));
        mesh.Solid(Rust).Lathe(14, (0.7f, 0.85f), (0.1f, 1.2f), (0, 1.2f));
    }

    private static void Generator(MeshBuilder mesh)
    {
        mesh.Solid(Iron).At(0, 0.08f).Box(1.3f, 0.16f, 0.8f, 0.03f);
        mesh.Solid(Palette.Gold, foot: 0.7f).At(0, 0.48f).Box(1.1f, 0.66f, 0.68f, 0.1f);
        mesh.Ornament(Rubber).At(-0.2f, 0.48f, 0.34f).Box(0.5f, 0.36f, 0.03f, 0.01f)
            .At(0.34f, 0.8f, -0.12f).Rod(0.07f, 0.45f);
        mesh.Ornament(Glow, glow: 1).At(0.3f, 0.56f, 0.34f).Dome(0.07f, 0.04f);
        mesh.Ornament(Palette.Red).At(-0.2f, 0.8f).Rod(0.12f, 0.07f, sides: 10);
    }

    private static void Bones(MeshBuilder mesh)
    {
        mesh.Ornament(Palette.Cream).At(0, 0.09f, 0.3f).Box(0.3f, 0.18f, 0.42f, 0.07f)
            .Pair(0.12f, 0.12f, 0.18f, roll: -70).Spike(0.05f, 0.34f)
            .At(0.3f, 0.03f, -0.3f, yaw: 40).Box(0.5f, 0.06f, 0.07f, 0.02f)
            .At(-0.2f, 0.03f, -0.2f, yaw: -20).Box(0.4f, 0.06f, 0.07f, 0.02f);
        // A dome faces along z unless turned; the pitch of -90 points these up. At 0.182 they lie
        // just above the top of the skull, 0.09 + 0.09 = 0.18.
        mesh.Ornament(Palette.Ink).Pair(0.07f, 0.182f, 0.3f, pitch: -90).Dome(0.045f, 0.005f, sides: 6);
    }

    private static void OilSpill(MeshBuilder mesh)
    {
        mesh.At().AddPuddle(0x847088, 0.5f);
        mesh.At(0.45f, 0, 0.25f).AddPuddle(0x847088, 0.3f);
        mesh.At(-0.65f, 0, 0.35f).AddPuddle(0x847088, 0.12f);
        // Two points at the same height make a flat ring, here between radius 0.33 and 0.27. The
        // next ring keeps this place and fits inside it.
        mesh.Ornament(0x8FA8C0).At(0, 0.03f).Lathe(12, (0.33f, 0), (0.27f, 0));
        mesh.Ornament(0xB888B8).Lathe(12, (0.22f, 0), (0.17f, 0));
    }

    private static void AddWreck(MeshBuilder mesh, Color paint)
    {
        // The body leans by 3 degrees, and the cabin, roof and door panel repeat that roll to stay
        // aligned with it. The wheels stay level.
        mesh.Solid(paint, gloss: 0.4f, foot: 0.6f).At(0, 0.48f, roll: 3).Box(2.7f, 0.52f, 1.3f, 0.16f);
        mesh.Solid(Palette.Navy, gloss: 0.8f).At(-0.2f, 0.9f, roll: 3).Box(1.5f, 0.42f, 1.16f, 0.06f, top: 0.78f);
        mesh.Ornament(paint.Towards(Palette.Cream, 0.4f)).At(-0.21f, 1.13f, roll: 3).Box(1.24f, 0.1f, 0.98f, 0.04f);
        mesh.Ornament(Rust).At(0.92f, 0.82f, roll: 14).Box(0.72f, 0.06f, 1, 0.02f)
            .At(-0.1f, 0.48f, 0.64f, roll: 3).Box(0.7f, 0.36f, 0.05f, 0.02f);
        mesh.Ornament(Palette.Steel, gloss: 0.7f).Pair(1.36f, 0.32f).Box(0.12f, 0.14f, 1.3f, 0.03f);
        // Each cylinder runs across the car from z = -0.7 to 0.7 and so serves as the wheels of
        // both sides, showing 0.05 beyond the body.
        mesh.Solid(Rubber).Pair(0.85f, 0.28f, -0.7f, pitch: 90).Cylinder(0.3f, 0.3f, 0, 1.4f, 0.05f);
        mesh.Ornament(Palette.Steel).Pair(0.85f, 0.28f, 0.7f).Dome(0.16f, 0.04f);
    }

    private static void AddContainer(MeshBuilder mesh, Color paint)
    {
        mesh.Solid(paint, foot: 0.6f).At(0, 0.7f).Box(3, 1.4f, 1.4f, 0.04f);
        for (var rib = 0; rib < 7; rib++)
        {
            // Seven ribs centred on x = 0, from -1.14 to 1.14. They are larger than the body in
            // height and depth, so they show on its top and both long sides.
            mesh.Ornament(paint.Towards(Palette.Cream, 0.16f), foot: 0.6f)
                .At((rib - 3) * 0.38f, 0.72f).Box(0.16f, 1.42f, 1.46f, 0.02f);
        }

        mesh.Ornament(Iron).Pair(1.47f, 0.73f).Box(0.14f, 1.46f, 1.5f, 0.03f);
        // The ribs reach z = 0.73, so the label sits at 0.74 to cover them.
        mesh.Ornament(Palette.Cream).At(0.55f, 0.9f, 0.74f).Box(0.8f, 0.36f, 0.03f, 0.01f);
    }
}
