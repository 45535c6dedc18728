/*
 * Defines the heavy bodies as static plans: measurements and outfits, plus delegates that draw
 * head, torso and tool into a mesh when called. Champions and Masters build on these plans and
 * parts, so a change here reaches those bosses too. Yeti is copied from Brute and keeps whatever
 * it does not replace, which requires Brute to stand above it, since static fields are filled in
 * textual order. Dyed and tinted shapes take their colour from the outfit; the others keep the
 * colour given here.
 */
namespace Grimhold.Content.Art;

/// <summary>The large and the armoured: slow, and hard to bring down.</summary>
internal static class Heavies
{
    /// <summary>Twice as wide as the others, with horns and shoulder plates.</summary>
    public static readonly BodyPlan Brute = new()
    {
        Scale = 1.3f,
        HipWidth = 0.19f,
        ShoulderHeight = 0.44f,
        ShoulderWidth = 0.5f,
        Neck = new(0, 0.56f, 0),
        ArmLength = 0.276f,
        LimbThickness = 1.5f,
        Stride = 1.25f,
        Radius = 0.5f,
        Outfits =
        [
            new(0xB08AE6, 0x3E4A86, 0x3D4470), new(0xE8705A, 0x2E7C80, 0x4A3F66), new(0x6FD08C, 0x6A3F78, 0x3D3A66),
        ],
        Head = mesh =>
        {
            AddHeavyHead(mesh);
            // The head reaches up to 0.16 + 0.36 / 2 = 0.34, so horns rooted at 0.29 are sunk 5 cm
            // into it and stay attached when tipped outwards.
            mesh.Ornament(Faces.Horn).Pair(0.15f, 0.29f, roll: -29).Spike(0.07f, 0.26f);
        },
        Torso = mesh =>
        {
            mesh.AddBroadChest();
            // The plates sit at the upper edge of the chest, whose half width is 0.41 and whose
            // top is at 0.6, and so cover the joint with the arms.
            mesh.Ornament(0x6A6396, gloss: 0.3f).Pair(0.4f, 0.57f, roll: -17).Box(0.28f, 0.14f, 0.38f, 0.06f);
        },
    };

    /// <summary>A shaggy mountain whose knuckles drag on the floor.</summary>
    public static readonly BodyPlan Yeti = Brute with
    {
        HipHeight = 0.4f,
        Neck = new(0, 0.46f, 0.16f),
        ArmLength = 0.34f,
        LimbThickness = 1.6f,
        Lean = 16,
        ArmLift = 26,
        Outfits =
        [
            new(0xF0B08C, 0x9A6238, 0x6B4634), new(0x6A6396, 0xE8863C, 0xA85A30), new(0x5F9AE8, 0xF4F6FF, 0xC8D0F0),
        ],
        Head = AddHeavyHead,
        Torso = mesh =>
        {
            // Mammoth borrows this torso. It works there because ball and tufts are both tinted by
            // the outfit of whichever body wears them.
            mesh.Dyed(0.65f).At(0, 0.33f, stretch: 0.95f).Ball(0.46f);
            // The tufts are rooted inside the ball: the first pair starts about 0.41 from its
            // centre, against a radius of 0.46. Moved further out they would float.
            mesh.Ornament(Color.White, tinted: true)
                .Pair(0.34f, 0.55f, roll: -50).Spike(0.16f, 0.32f)
                .Pair(0.16f, 0.62f, -0.14f, pitch: -35, roll: -20).Spike(0.15f, 0.32f)
                .At(0, 0.7f, 0.02f, pitch: -10).Spike(0.15f, 0.3f)
                .At(0, 0.42f, -0.36f, pitch: -75).Spike(0.16f, 0.3f);
        },
    };

    /// <summary>Tin from head to knee, with a plume and a studded club.</summary>
    public static readonly BodyPlan Knight = new()
    {
        Scale = 1.15f,
        HipWidth = 0.15f,
        ShoulderWidth = 0.38f,
        LimbThickness = 1.2f,
        Lean = 3,
        ArmLift = 35,
        Stride = 1.1f,
        Outfits =
        [
            new(0xB8C4DC, 0x3F62C8, 0x4B4A78), new(0xC8804A, 0x2E8C80, 0x4A3F66), new(0x6A6396, 0xC8385F, 0x3D3A66),
        ],
        Head = mesh =>
        {
            mesh.Dyed(0.8f, gloss: 0.8f).Cylinder(0.28f, 0.24f, 0, 0.48f, 0.05f);
            mesh.Ornament(Palette.Ink).At(0, 0.28f, 0.22f).Box(0.34f, 0.11f, 0.1f, 0.02f)
                .At(0, 0.15f, 0.24f).Box(0.07f, 0.2f, 0.07f, 0.02f);
            // The visor slit ends at 0.22 + 0.1 / 2 = 0.27, so the eyes at 0.272 lie just in front
            // of it. Move the two together, or the eyes vanish in the slit.
            mesh.Ornament(0xFFD23C, glow: 1).Pair(0.09f, 0.28f, 0.272f).Dome(0.04f, 0.015f, sides: 6);
            mesh.Ornament(0xF2484F).At(0, 0.56f, -0.08f, pitch: -20).Box(0.11f, 0.24f, 0.42f, 0.05f, bottomDepth: 0.5f);
        },
        Torso = mesh =>
        {
            mesh.AddShirt();
            mesh.Ornament(Palette.Steel, gloss: 0.7f).Pair(0.35f, 0.46f, stretch: 0.7f).Ball(0.18f);
            // The shield is three shapes on one axis. The next two give no place of their own and
            // stay on this one; being longer, 0.075 and 0.2 against 0.06, each shows in front of
            // the last.
            mesh.Solid(Palette.Steel, gloss: 0.7f)
                .At(-0.3f, 0.16f, 0.4f, pitch: 78, yaw: -15).Rod(0.33f, 0.06f, sides: 12);
            mesh.Ornament(Color.White, tinted: true).Rod(0.25f, 0.075f, sides: 12);
            mesh.Ornament(Palette.Gold, gloss: 0.6f).Spike(0.11f, 0.2f);
        },
        Tool = mesh =>
        {
            // The pairs are radius and height along the club. The last radius is 0, which closes
            // the tip.
            mesh.Solid(Palette.Wood).At(0, -0.05f, -0.05f, pitch: 40)
                .Lathe(7, (0.04f, 0), (0.06f, 0.3f), (0.12f, 0.62f), (0, 0.7f));
            // This point lies on the axis of the club, about 0.52 along it at 40 degrees. The club
            // is some 0.1 thick in radius there, so a bar 0.34 wide sticks out on both sides.
            mesh.Ornament(Palette.Steel).At(0, 0.35f, 0.29f).Box(0.34f, 0.05f, 0.05f, 0.01f);
        },
    };

    /// <summary>A belly about to burst, with a very small head on top.</summary>
    public static readonly BodyPlan Bloater = new()
    {
        Scale = 1.2f,
        HipHeight = 0.34f,
        HipWidth = 0.24f,
        ShoulderHeight = 0.62f,
        ShoulderWidth = 0.52f,
        Neck = new(0, 0.88f, 0.1f),
        LimbThickness = 1.2f,
        Lean = -10,
        ArmLift = 45,
        Stride = 1.2f,
        Radius = 0.56f,
        Outfits =
        [
            new(0xE8A0B8, 0xD880A8, 0x4B4A78), new(0xB8D060, 0x8FB040, 0x4A3F66), new(0xB08AE6, 0x8A62D0, 0x3D3A66),
        ],
        Head = mesh =>
        {
            mesh.Dyed(0.85f).At(0, 0.14f).Box(0.36f, 0.3f, 0.34f, 0.12f, bottom: 1.2f);
            mesh.AddEyes(0.08f, 0.18f, 0.17f, 0.05f, 0.066f);
            mesh.AddMouth(0.06f, 0.19f, 0.16f, 0.06f);
        },
        Torso = mesh =>
        {
            // The belly reaches up to about 0.4 + 0.55 * 0.95 = 0.92, above the neck at 0.88, so
            // the small head sits in it without a gap.
            mesh.Dyed(0.62f, gloss: 0.3f).At(0, 0.4f, stretch: 0.95f).Ball(0.55f);
            // Each boil has its centre under the skin and a radius large enough to bulge out by 6
            // to 11 cm.
            mesh.Ornament(Faces.Poison, glow: 0.7f)
                .At(0.26f, 0.6f, 0.36f).Ball(0.13f)
                .At(-0.2f, 0.36f, 0.46f).Ball(0.11f)
                .At(-0.3f, 0.74f, -0.16f).Ball(0.15f)
                .At(0.2f, 0.68f, -0.34f).Ball(0.17f);
        },
    };

    /// <summary>A small head with tusks and a heavy brow.</summary>
    public static void AddHeavyHead(MeshBuilder mesh)
    {
        mesh.Dyed(0.85f).At(0, 0.16f).Box(0.42f, 0.36f, 0.4f, 0.12f, top: 0.86f, bottom: 1.06f, smooth: true);
        mesh.AddEyes(0.09f, 0.2f, 0.185f, 0.055f, 0.055f);
        mesh.AddTusks(0.07f, 0.2f, 0.26f);
        // The brows hang down to about 0.25 and so cut slightly into the eyes, which reach 0.255.
        // That makes the scowl.
        mesh.Trimmed().Pair(0.09f, 0.275f, 0.17f, roll: 14).Box(0.18f, 0.05f, 0.07f, 0.02f);
    }
}
