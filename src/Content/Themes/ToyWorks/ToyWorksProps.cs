/*
 * Builds the toy factory's props from simple shapes and lists them by name for the theme. Each
 * build method drives one MeshBuilder: Solid, Ornament or Paint chooses the look, At, Pair or
 * Around the place, and the shapes that follow keep both until they are changed. Several props
 * rely on that, so moving a call can shift or recolour what comes after it. ToyWorksMasonry shares
 * the public colours and AddToyBlock.
 */
using static Grimhold.Content.Art.PropParts;

namespace Grimhold.Content.Art;

/// <summary>Toys as large as a hero, and the machines that made them.</summary>
internal static class ToyWorksProps
{
    public static readonly Color Cherry = 0xE8405A;
    public static readonly Color Butter = 0xFFD86A;
    public static readonly Color Mint = 0x62D8B4;

    private static readonly Color Plush = 0xC88850;
    /// <summary>
    /// Has to stay below the colours it lists: static fields are set from top to bottom, and an
    /// earlier array would be filled before they have their values.
    /// </summary>
    private static readonly Color[] Paints = [Cherry, Butter, Mint, Palette.Sky];

    /// <summary>
    /// Makes a new array at each read. The theme's lists of room, outdoor and ground props use
    /// these names, so a rename has to be made there too.
    /// </summary>
    public static Prop[] All =>
    [
        new("toy-blocks", Blocks),
        new("teddy", Teddy),
        new("toy-robot", Robot) { Light = (Palette.Sky, 2.6f) },
        new("conveyor", Conveyor),
        new("gift", Gift),
        new("spinning-top", SpinningTop),
        new("toy-train", Train),
        new("stacking-rings", StackingRings),
        new("toy-drum", Drum),
        new("dice", Dice),
        new("lollipop", Lollipop),
        new("cog", Cog),
        new("paint-splash", PaintSplash),
        new("marbles", Marbles),
        new("confetti", Confetti),
    ];

    /// <summary>A wooden cube with pale faces, centred on the place last given.</summary>
    public static void AddToyBlock(this MeshBuilder mesh, Color color, float side)
    {
        var face = side * 0.6f;
        mesh.Solid(color, foot: 0.7f).Box(side, side, side, 0.05f);
        // Two longer boxes run through the cube and stand out by 0.01 at each end, the first at
        // front and back, the second at top and bottom. The left and right sides stay plain.
        mesh.Ornament(Palette.Cream).Box(face, face, side + 0.02f, 0).Box(face, side + 0.02f, face, 0);
    }

    private static void Blocks(MeshBuilder mesh)
    {
        mesh.At(-0.4f, 0.36f, yaw: -8).AddToyBlock(Mint, 0.72f);
        mesh.At(0.4f, 0.36f, 0.05f, yaw: 10).AddToyBlock(Palette.Sky, 0.72f);
        // Rests on the two blocks below: their height of 0.72 and half its own give 1.08.
        mesh.At(0, 1.08f, yaw: 24).AddToyBlock(Butter, 0.72f);
    }

    private static void Teddy(MeshBuilder mesh)
    {
        mesh.Solid(Plush, foot: 0.6f).At(0, 0.52f).Ball(0.55f).At(0, 1.3f, 0.05f).Ball(0.46f)
            .Pair(0.36f, 1.68f).Ball(0.17f, 8)
            .Pair(0.34f, 0.2f, 0.3f, pitch: 90, yaw: 20).Capsule(0.2f, 0.22f, 0, 0.35f)
            .Pair(0.48f, 0.85f, 0.1f, roll: -140).Capsule(0.16f, 0.17f, 0, 0.35f);
        mesh.Ornament(0xF4D4A4).At(0, 0.55f, 0.46f).Dome(0.3f, 0.12f).At(0, 1.24f, 0.44f).Ball(0.17f, 8);
        // The snout, 0.17 around z 0.44, ends at 0.61. The nose reaches 0.65 and so stands out
        // from it.
        mesh.Ornament(Palette.Ink, gloss: 0.8f).Pair(0.17f, 1.45f, 0.44f).Ball(0.06f, 6)
            .At(0, 1.31f, 0.59f).Ball(0.06f, 6);
        mesh.Ornament(Cherry).Pair(0.24f, 0.95f, 0.45f, roll: 90).Spike(0.14f, 0.26f);
    }

    private static void Robot(MeshBuilder mesh)
    {
        mesh.Solid(Cherry, foot: 0.7f).Pair(0.22f, 0.22f, 0.04f).Box(0.3f, 0.44f, 0.46f, 0.05f)
            .Pair(0.52f, 0.85f, 0.1f, pitch: -25).Box(0.2f, 0.6f, 0.22f, 0.05f);
        // The body spans 0.44 to 1.2, so it starts just where the legs end.
        mesh.Solid(Palette.Steel, gloss: 0.7f).At(0, 0.82f).Box(0.82f, 0.76f, 0.56f, 0.06f)
            .At(0, 1.46f).Box(0.62f, 0.46f, 0.5f, 0.06f).At(0, 1.68f).Rod(0.03f, 0.24f);
        mesh.Ornament(PropParts.Screen, glow: 1).Pair(0.14f, 1.5f, 0.25f).Dome(0.09f, 0.04f);
        mesh.Ornament(Butter, glow: 0.6f).At(0, 0.85f, 0.28f).Box(0.46f, 0.3f, 0.04f, 0).At(0, 1.95f).Ball(0.08f, 6);
    }

    private static void Conveyor(MeshBuilder mesh)
    {
        mesh.AddTable(Mint, Iron, 3, 0.95f, 0.62f);
        mesh.Ornament(Rubber).At(0, 0.64f).Box(3.04f, 0.08f, 0.7f, 0.03f);
        for (var duck = -1; duck <= 1; duck++)
        {
            // Head and beak lie 0.12 and 0.29 further along x than the body, so the ducks all face
            // the same way.
            mesh.Solid(Butter, gloss: 0.5f).At(duck * 0.95f, 0.82f, stretch: 0.75f).Ball(0.24f, 8)
                .At(duck * 0.95f + 0.12f, 1.08f).Ball(0.15f, 8);
            mesh.Ornament(Palette.Orange).At(duck * 0.95f + 0.29f, 1.06f).Box(0.14f, 0.05f, 0.13f, 0);
        }
    }

    private static void Gift(MeshBuilder mesh)
    {
        mesh.Solid(Palette.Violet, foot: 0.65f).At(0, 0.38f).Box(0.9f, 0.76f, 0.9f, 0.03f);
        // No new place is given, so the ribbons share the centre of the box. They are 0.03 larger
        // than it and show by 0.015 on each side.
        mesh.Ornament(Butter, gloss: 0.6f).Box(0.18f, 0.79f, 0.93f, 0).Box(0.93f, 0.79f, 0.18f, 0)
            .Pair(0.17f, 0.88f, pitch: 50).Ring(0.14f, 0.05f);
    }

    private static void SpinningTop(MeshBuilder mesh)
    {
        mesh.Solid(Palette.Sky, gloss: 0.7f).At(roll: 12).Lathe(14, (0, 0), (0.6f, 0.55f), (0.6f, 0.68f));
        // The tilt of 12 degrees still holds. Each profile of radius and height begins where the
        // last one ended, with the same 14 sides, so the three colours meet without a gap.
        mesh.Solid(Palette.Cream, gloss: 0.7f).Lathe(14, (0.6f, 0.68f), (0.38f, 0.84f));
        mesh.Solid(Cherry, gloss: 0.7f).Lathe(14, (0.38f, 0.84f), (0.08f, 0.96f), (0.1f, 1.35f), (0, 1.38f));
    }

    private static void Train(MeshBuilder mesh)
    {
        mesh.Solid(Palette.Navy).At(0, 0.32f).Box(2.2f, 0.2f, 0.8f, 0.04f);
        // Rolled onto its side, the boiler runs from x -0.3 to 1. Its rear end is hidden in the
        // cab, which reaches to -0.25.
        mesh.Solid(Cherry, gloss: 0.5f).At(-0.3f, 0.78f, roll: -90).Cylinder(0.38f, 0.38f, 0, 1.3f, 0.06f);
        mesh.Solid(Mint, foot: 0.7f).At(-0.65f, 0.9f).Box(0.8f, 1, 0.84f, 0.04f);
        mesh.Solid(Butter).At(-0.65f, 1.45f).Box(1, 0.12f, 1, 0.04f).At(0.65f, 1.1f).Cylinder(0.12f, 0.22f, 0, 0.5f);
        // Slightly deeper than the cab's 0.84, so that one box makes the windows of both sides.
        mesh.Ornament(Palette.Ink).At(-0.65f, 1.08f).Box(0.42f, 0.34f, 0.86f, 0);
        for (var axle = -1; axle <= 1; axle++)
        {
            // One cylinder from z -0.48 to 0.48 shows as a wheel on either side. Its centre is as
            // high as its radius, so it touches the ground.
            mesh.Ornament(Butter).At(axle * 0.7f, 0.27f, -0.48f, pitch: 90).Cylinder(0.27f, 0.27f, 0, 0.96f, sides: 10);
        }
    }

    private static void StackingRings(MeshBuilder mesh)
    {
        foreach (var (i, color) in Paints.Index())
        {
            // The radii run 0.6, 0.49, 0.38, 0.27. Four rings of 0.28 reach up to 1.12, and the
            // ball is placed for that height, so a fifth paint would mean moving it.
            var radius = 0.6f - i * 0.11f;
            mesh.Solid(color, gloss: 0.5f).At(0, i * 0.28f).Cylinder(radius, radius, 0, 0.28f, 0.09f, sides: 10);
        }

        mesh.Solid(Palette.Cream).At(0, 1.26f).Ball(0.18f, 8);
    }

    private static void Drum(MeshBuilder mesh)
    {
        mesh.Solid(Cherry, foot: 0.65f).Rod(0.52f, 0.7f, sides: 12);
        mesh.Ornament(Butter).Lathe(12, (0.55f, 0), (0.55f, 0.12f)).Cylinder(0.55f, 0.55f, 0.6f, 0.72f);
        // Lies just above the upper hoop, which ends at 0.72, or the body would hide it.
        mesh.Ornament(Palette.Cream).Lathe(12, (0.47f, 0.73f), (0, 0.73f));
        mesh.Ornament(Palette.DarkWood).Pair(0.3f, 0.78f, 0.3f, pitch: 90, yaw: 215).Rod(0.035f, 0.75f);
    }

    private static void Dice(MeshBuilder mesh)
    {
        mesh.Solid(Palette.Cream, gloss: 0.5f, foot: 0.7f).At(0, 0.42f).Box(0.84f, 0.84f, 0.84f, 0.06f);
        // Two mirrored pairs make the four pips on top, at 0.84. The two in front lie on a
        // diagonal, which is no mirror image, so each has its own place.
        mesh.Ornament(Palette.Navy).Pair(0.2f, 0.84f, 0.2f).Rod(0.08f, 0.01f).Pair(0.2f, 0.84f, -0.2f).Rod(0.08f, 0.01f)
            .At(0.2f, 0.6f, 0.42f).Dome(0.08f, 0.01f).At(-0.2f, 0.24f, 0.42f).Dome(0.08f, 0.01f);
    }

    private static void Lollipop(MeshBuilder mesh)
    {
        mesh.Solid(Palette.Cream).Rod(0.09f, 1.5f);
        mesh.Solid(Mint, gloss: 0.7f).At(0, 1.85f, pitch: 60).Cylinder(0.7f, 0.7f, -0.1f, 0.1f, 0.06f);
        // Still in the tilted frame of the disc, whose face lies at 0.1, so the stripes at 0.11
        // just clear it.
        mesh.Ornament(Palette.Cream).Lathe(12, (0.52f, 0.11f), (0.38f, 0.11f)).Lathe(10, (0.22f, 0.11f), (0, 0.11f));
    }

    private static void Cog(MeshBuilder mesh)
    {
        mesh.Paint(0xD8B878).At(0, 0.006f).Lathe(16, (1, 0), (0.5f, 0));
        // Each tooth reaches from 0.9 to 1.3 and so overlaps the rim at 1. Half its thickness is
        // 0.006, which makes it level with the ring.
        for (var tooth = 0; tooth < 8; tooth++) mesh.Around(tooth * 45, 1.1f, 0).Box(0.4f, 0.012f, 0.34f, 0);
    }

    private static void PaintSplash(MeshBuilder mesh)
    {
        mesh.At().AddPuddle(0x88C0F0, 0.5f, glow: 0.3f);
        mesh.At(0.55f, 0, 0.3f).AddPuddle(0x88C0F0, 0.2f, glow: 0.3f);
        mesh.At(-0.7f, 0, 0.4f).AddPuddle(0xF0A0B0, 0.28f, glow: 0.3f);
    }

    private static void Marbles(MeshBuilder mesh)
    {
        // Starts at 1 because the distance grows with i: 0 would put a marble in the very centre.
        // The last index is 3, the end of Paints.
        for (var i = 1; i < 4; i++)
        {
            mesh.Ornament(Paints[i], gloss: 0.9f).Around(i * 137, i * 0.17f, 0.1f).Ball(0.11f, 6);
        }
    }

    private static void Confetti(MeshBuilder mesh)
    {
        for (var i = 0; i < 7; i++)
        {
            // Turns of 137 degrees scatter the pieces without lining them up, while the distance
            // grows from 0.2 to 0.8.
            mesh.Paint(Paints[i % 4]).Around(i * 137, 0.2f + i * 0.1f, 0).Box(0.2f, 0.012f, 0.1f, 0);
        }
    }
}
