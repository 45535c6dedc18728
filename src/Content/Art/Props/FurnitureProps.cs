/*
 * Builds the meshes of indoor and workshop furniture from boxes, lathed outlines and balls, and
 * lists them by name in All. Pieces are set by hand to touch or slightly overlap, so a changed
 * size often means moving its neighbours. Colour and pose last until the next call that sets them.
 */
namespace Grimhold.Content.Art;

/// <summary>Things that make a room look lived in.</summary>
internal static class FurnitureProps
{
    /// <summary>
    /// The lamp's light is set here, apart from the glow of its shade in the mesh.
    /// </summary>
    public static Prop[] All =>
    [
        new("plant", Plant),
        new("sofa", Sofa),
        new("lamp", Lamp) { Light = (Palette.Gold, 3) },
        new("workbench", Workbench),
        new("traffic-cone", TrafficCone),
        new("vending-machine", VendingMachine),
    ];

    private static void Plant(MeshBuilder mesh)
    {
        // The outline climbs the outside, crosses the rim and goes down inside to 0.44, where it
        // closes; the earth covers that floor.
        mesh.Solid(Palette.Cream, foot: 0.65f)
            .Lathe(12, (0.22f, 0), (0.32f, 0.4f), (0.34f, 0.5f), (0.29f, 0.5f), (0.27f, 0.44f), (0, 0.44f));
        mesh.Ornament(0x6B4634).At(0, 0.43f).Cylinder(0.28f, 0.28f, 0, 0.03f, 0.01f, sides: 10);

        for (var leaf = 0; leaf < 9; leaf++)
        {
            // A turn of 2.4 radians, about 137.5 degrees, spreads the leaves without lining them
            // up. SinCos gives the sine first, so leaf 0 points along positive z.
            var (x, z) = MathF.SinCos(leaf * 2.4f);
            // Distance repeats after three leaves and height after four, so no two of the nine
            // share both. Leaf 4 gets 0.289 and 0.72.
            var distance = (0.1f + leaf % 3 * 0.07f) * 1.7f;
            var height = 0.72f + leaf % 4 * 0.13f;

            // Pitch and roll follow the direction from the stem, so each leaf leans outwards by 29
            // degrees.
            mesh.Solid(leaf % 2 == 0 ? Palette.Leaf : 0x7BD06A, foot: 0.55f)
                .At(x * distance, height, z * distance, pitch: 29 * z, roll: -29 * x, stretch: 1.35f)
                .Ball(0.17f - leaf % 3 * 0.015f, sides: 7);
        }
    }

    private static void Sofa(MeshBuilder mesh)
    {
        mesh.Solid(0xE8584A, foot: 0.6f)
            .At(0, 0.24f).Box(1.7f, 0.34f, 0.8f, 0.08f)
            .At(0, 0.55f, -0.3f).Box(1.7f, 0.62f, 0.26f, 0.11f)
            .At(-0.78f, 0.42f).Box(0.26f, 0.46f, 0.8f, 0.11f)
            .At(0.78f, 0.42f).Box(0.26f, 0.46f, 0.8f, 0.11f);
        // The cushions end at x 0.64, just short of the arms at 0.65, and leave a gap of 0.04 in
        // the middle.
        mesh.Ornament(0xFF8168, foot: 0.85f)
            .At(-0.33f, 0.44f, 0.06f).Box(0.62f, 0.18f, 0.6f, 0.08f)
            .At(0.33f, 0.44f, 0.06f).Box(0.62f, 0.18f, 0.6f, 0.08f);
        mesh.Ornament(Palette.Gold).At(0.5f, 0.62f, -0.06f, pitch: -20, roll: 17).Box(0.32f, 0.32f, 0.14f, 0.06f);
    }

    private static void Lamp(MeshBuilder mesh)
    {
        mesh.Solid(Palette.Navy)
            .Cylinder(0.22f, 0.2f, 0, 0.06f)
            .Cylinder(0.035f, 0.035f, 0.05f, 1.45f, 0.01f, sides: 6);
        // The shade spans 1.3 to 1.64 and is closed on top, so it hides the end of the pole at
        // 1.45.
        mesh.Solid(0xFFE0A0, glow: 0.75f)
            .At(0, 1.3f).Lathe(12, (0.3f, 0), (0.3f, 0.03f), (0.17f, 0.34f), (0, 0.34f));
    }

    private static void Workbench(MeshBuilder mesh)
    {
        // The height of 0.82 is where the tools below rest; change both together.
        mesh.AddTable(Palette.PaleWood, Palette.Navy, 1.8f, 0.8f, 0.82f);
        mesh.Solid(0x4C5690, foot: 0.7f).At(0, 0.32f).Box(1.5f, 0.07f, 0.6f, 0.02f);

        // Toolbox with handle, wrench, tin and book.
        mesh.Ornament(Palette.Coral).At(-0.5f, 0.93f).Box(0.4f, 0.22f, 0.26f);
        mesh.Ornament(Palette.Steel, gloss: 0.5f).At(-0.5f, 1.06f).Box(0.2f, 0.05f, 0.06f, 0.02f);
        mesh.Ornament(Palette.Steel, gloss: 0.6f).At(0.2f, 0.85f, 0.1f, yaw: 34).Box(0.42f, 0.05f, 0.07f, 0.02f);
        mesh.Ornament(Palette.Teal).At(0.55f, 0.82f, -0.08f).Cylinder(0.13f, 0.13f, 0, 0.2f, sides: 10);
        mesh.Ornament(Palette.Gold).At(0.15f, 0.85f, -0.18f, yaw: -17).Box(0.3f, 0.07f, 0.2f, 0.02f);
    }

    private static void TrafficCone(MeshBuilder mesh)
    {
        mesh.Solid(Palette.Navy).At(0, 0.035f).Box(0.46f, 0.07f, 0.46f, 0.025f);
        // At() returns to the floor, from which the heights of the cone and its band are counted.
        mesh.Solid(0xFF7A32, foot: 0.8f).At().Lathe(12, (0.18f, 0.07f), (0.055f, 0.62f), (0.03f, 0.64f), (0, 0.64f));
        // The band keeps about 0.01 outside the cone: at height 0.25 the cone has radius 0.139 and
        // the band 0.15.
        mesh.Ornament(Color.White).At().Lathe(12, (0.146f, 0.24f), (0.15f, 0.25f), (0.122f, 0.38f), (0.116f, 0.38f));
    }

    private static void VendingMachine(MeshBuilder mesh)
    {
        Color[] cans = [Palette.Coral, Palette.Gold, 0x62C94E, 0x8F7BE8];

        mesh.Solid(0xE8584A, foot: 0.6f).At(0, 0.95f).Box(1, 1.9f, 0.74f, 0.08f);
        mesh.Ornament(Palette.Cream).At(0, 1.74f, 0.36f).Box(0.86f, 0.2f, 0.06f, 0.02f);
        mesh.Ornament(0x9BE9FF, glow: 0.55f).At(-0.1f, 1.08f, 0.365f).Box(0.62f, 0.98f, 0.04f, 0.02f);

        for (var can = 0; can < 12; can++)
        {
            var (row, column) = (can / 3, can % 3);
            // With three cans to a row, can + row equals row * 4 + column, so a column keeps one
            // colour: can 4 in row 1 gives 5 % 4 = 1, its column. This holds while there are four
            // colours. The cans reach z 0.41, in front of the lit pane at 0.385.
            mesh.Ornament(cans[(can + row) % cans.Length])
                .At(-0.3f + column * 0.2f, 0.74f + row * 0.24f, 0.385f).Box(0.12f, 0.16f, 0.05f, 0.02f);
        }

        // Coin slot and hatch.
        mesh.Ornament(Palette.Navy)
            .At(0.36f, 1.1f, 0.37f).Box(0.16f, 0.5f, 0.04f, 0.02f)
            .At(-0.08f, 0.36f, 0.37f).Box(0.6f, 0.2f, 0.04f, 0.02f);
    }
}
