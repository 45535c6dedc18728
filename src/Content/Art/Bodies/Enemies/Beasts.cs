/*
 * Describes the bodies of the non-walking enemies as plans: measures, outfits and functions that
 * draw the parts into a MeshBuilder. Bodies looks the plans up by key, assembles model and motion
 * from them, and enlarges some of them by 1.45 for the "big-" kinds. Inside a drawing function, a
 * call such as Dyed or Ornament picks the material, At or Pair the place, and the shapes after it
 * use both until they are changed. Scorpion copies Spider, and static fields are set from top to
 * bottom, so Spider must stay above it.
 */
namespace Grimhold.Content.Art;

/// <summary>What crawls, flies or hops.</summary>
internal static class Beasts
{
    /// <summary>Low and wide, with a marked back.</summary>
    public static readonly BodyPlan Spider = new()
    {
        Gait = Gait.Crawls,
        HipHeight = 0.34f,
        ShoulderHeight = 0,
        ShoulderWidth = 0.14f,
        Neck = new(0, 0, 0.2f),
        Lean = 0,
        Stride = 0.5f,
        Radius = 0.48f,
        Outfits =
        [
            new(0xE8604F, 0x5A3F88, 0x4A3F66), new(0x5FC0DA, 0x4A3F66, 0x3D3A66), new(0xFFD24F, 0xB0386A, 0x5A2F58),
        ],
        SideLimb = AddInsectLeg,
        Head = mesh =>
        {
            // Head parts are placed from the neck, not from the floor. The teeth start at z 0.3,
            // which is the front of the shared head: its middle at 0.13 plus half its depth of
            // 0.34.
            AddInsectHead(mesh);
            mesh.Ornament(Faces.Teeth).Pair(0.09f, -0.04f, 0.3f, pitch: 140, roll: 15).Spike(0.045f, 0.18f, sides: 4);
        },
        Torso = mesh =>
        {
            // The large ball is flattened to 0.85, so it reaches 0.14 + 0.35 * 0.85 = 0.44 above
            // the hips. The marks below lie at 0.425, just under that, and must move along with
            // it.
            mesh.Dyed(0.6f, gloss: 0.5f).At(0, 0.14f, -0.26f, stretch: 0.85f).Ball(0.35f).At(0, 0, 0.05f).Ball(0.19f);
            mesh.Ornament(0xFFD23C, glow: 0.4f)
                .At(0, 0.425f, -0.2f, pitch: -80).Dome(0.11f, 0.03f, sides: 4)
                .Pair(0.17f, 0.37f, -0.34f, pitch: -58, yaw: 115).Dome(0.07f, 0.03f, sides: 4);
        },
    };

    /// <summary>Claws in front, and a sting held high.</summary>
    public static readonly BodyPlan Scorpion = Spider with
    {
        Scale = 1.15f,
        HipHeight = 0.32f,
        TailRoot = new(0, 0.04f, -0.38f),
        Outfits =
        [
            new(0x58D3BF, 0x2E8C80, 0x2A5A68), new(0xE8484F, 0xA02F48, 0x5A2F48), new(0xB08AE6, 0x5A3F98, 0x3D3A66),
        ],
        Head = mesh =>
        {
            // Setting Head replaces the spider's function as a whole, so the shared part is drawn
            // again here, without the spider's teeth. The legs, gait, neck, stride and radius are
            // still the spider's.
            AddInsectHead(mesh);
            mesh.Dyed(gloss: 0.4f).Pair(0.3f, -0.02f, 0.3f, pitch: 90, yaw: 20, stretch: 1.3f).Ball(0.14f);
            // Two prongs make a pincer on each claw ball: a longer outer one of 0.24 and an inner
            // one of 0.17.
            mesh.Ornament(Faces.Horn)
                .Pair(0.41f, -0.02f, 0.42f, pitch: 90, yaw: -15).Spike(0.06f, 0.24f, sides: 4)
                .Pair(0.28f, -0.02f, 0.44f, pitch: 90).Spike(0.05f, 0.17f, sides: 4);
        },
        Torso = mesh =>
        {
            mesh.Dyed(0.6f, gloss: 0.5f).At(0, 0.02f, -0.1f).Box(0.44f, 0.26f, 0.66f, 0.11f);
            // The bands are 0.46 wide over a body of 0.44, so they stand out by 0.01 on each side
            // instead of sharing its surface.
            mesh.Trimmed()
                .At(0, 0.05f, -0.02f).Box(0.46f, 0.24f, 0.06f, 0.02f, top: 0.8f)
                .At(0, 0.05f, -0.22f).Box(0.46f, 0.24f, 0.06f, 0.02f, top: 0.8f);
        },
        Tail = mesh =>
        {
            // Neighbouring balls overlap, which keeps the tail closed. The first two are about
            // 0.22 apart, while their radii add up to 0.27.
            mesh.Dyed(gloss: 0.4f)
                .At(0, 0.08f, -0.08f).Ball(0.14f)
                .At(0, 0.28f, -0.17f).Ball(0.13f)
                .At(0, 0.48f, -0.14f).Ball(0.12f)
                .At(0, 0.63f, 0).Ball(0.14f);
            // A pitch of 100 turns the spike from upright to forward and slightly down. Its base
            // is 0.32 + 0.04 + 0.65 = 1.01 above the floor, or about 1.16 after the scale of 1.15.
            mesh.Ornament(Faces.Poison, glow: 0.7f).At(0, 0.65f, 0.08f, pitch: 100).Spike(0.08f, 0.28f);
        },
    };

    /// <summary>Ears, fangs and wings.</summary>
    public static readonly BodyPlan Bat = new()
    {
        Gait = Gait.Flies,
        HipHeight = 0.85f,
        ShoulderHeight = 0.12f,
        ShoulderWidth = 0.16f,
        Neck = new(0, 0.08f, 0.04f),
        Lean = 0,
        Stride = 0.45f,
        Radius = 0.35f,
        Outfits =
        [
            new(0xD870C0, 0x6A3F78, 0x7B4FA3), new(0x8A7BC8, 0x4A3F66, 0x5A3F78), new(0xF2705A, 0x7A2F48, 0xB0385A),
        ],
        Torso = mesh => mesh.Dyed().At(stretch: 1.2f).Ball(0.17f),
        Head = mesh =>
        {
            mesh.Dyed(0.85f).At(0, 0.16f).Box(0.44f, 0.36f, 0.38f, 0.16f);
            mesh.AddEyes(0.1f, 0.19f, 0.18f, 0.075f, 0.075f);
            // The ears start at 0.28, inside the head, whose top is at 0.16 + 0.18 = 0.34, so that
            // no gap shows when they tilt outward.
            mesh.Trimmed().Pair(0.13f, 0.28f, roll: -20).Spike(0.11f, 0.32f, sides: 4);
            mesh.Ornament(Faces.Teeth).Pair(0.06f, 0.07f, 0.19f, pitch: 170).Spike(0.035f, 0.12f, sides: 4);
        },
        SideLimb = mesh => mesh.Dyed(1)
            .At(0.2f, roll: -90).Box(0.04f, 0.4f, 0.2f, 0.01f, topDepth: 2.6f)
            .At(0.56f, -0.04f, roll: -104).Box(0.04f, 0.34f, 0.52f, 0.01f, topDepth: 0.1f),
    };

    /// <summary>An eye under a rotor that shoots at what it sees.</summary>
    public static readonly BodyPlan Drone = new()
    {
        Gait = Gait.Flies,
        Shoots = true,
        HipHeight = 0.95f,
        Neck = new(0, 0, 0.2f),
        TailRoot = new(0, 0.3f, 0),
        Lean = -14,
        Stride = 0.9f,
        Outfits =
        [
            new(0xF1664F, 0xD8DEF0, 0x4B4A78), new(0xF4F0E6, 0x2FB3A6, 0x4A3F66), new(0xB6FF5A, 0x5A5490, 0x3D3A66),
        ],
        Head = mesh =>
        {
            // The drone has no Tool, so Bodies.Enemy derives its muzzle from the neck: 0.95 + 0 +
            // 0.1 = 1.05 high and 0.2 + 0.3 = 0.5 forward, in front of this eye.
            mesh.Dyed(1).At(0, 0, 0.09f).Ring(0.2f, 0.045f);
            mesh.AddEye(0, 0.1f, 0.19f, 0xF2384F);
        },
        Torso = mesh =>
        {
            mesh.Dyed(0.7f, gloss: 0.7f).Ball(0.33f);
            mesh.Ornament(Palette.Navy).Pair(0.37f, -0.08f, -0.14f, pitch: 90).Rod(0.08f, 0.46f);
        },
        Tail = mesh =>
        {
            mesh.Ornament(Palette.Navy).Rod(0.05f, 0.18f);
            // Both blades share one centre on the tail's own axis, so the rotor turns in place
            // when the tail spins.
            mesh.Dyed(1).At(0, 0.15f).Box(0.96f, 0.03f, 0.12f, 0.01f).Box(0.12f, 0.03f, 0.96f, 0.01f);
        },
    };

    /// <summary>A drop of jelly that gets about in hops.</summary>
    public static readonly BodyPlan Slime = new()
    {
        Gait = Gait.Hops,
        Scale = 0.9f,
        HipHeight = 0,
        Neck = new(0, 0.36f, 0),
        Lean = 0,
        Stride = 0.8f,
        Radius = 0.45f,
        Outfits =
        [
            new(0xFFFFFF, 0xFF7AB0, 0xFFFFFF), new(0xFFFFFF, 0x9A6AE8, 0xFFFFFF), new(0xFFFFFF, 0x7FE84F, 0xFFFFFF),
        ],
        Torso = mesh =>
        {
            // Pairs of radius and height, from the floor up to a closed tip at 0.9. HipHeight is
            // 0, so the profile stands directly on the floor, and the scale of 0.9 makes it 0.81
            // tall.
            mesh.Solid(Color.White, tinted: true, glow: 0.25f, gloss: 0.9f, foot: 0.7f).Lathe(
                16, (0.42f, 0), (0.5f, 0.1f), (0.46f, 0.34f), (0.34f, 0.56f), (0.15f, 0.7f), (0.06f, 0.8f), (0, 0.9f));
            mesh.Ornament(Color.White, tinted: true, glow: 0.25f, gloss: 0.9f)
                .At(0.46f, 0.05f, 0.2f, stretch: 0.6f).Ball(0.15f)
                .At(-0.44f, 0.05f, -0.24f, stretch: 0.6f).Ball(0.17f);
            // There is no Head, so the face belongs to the torso and has to follow its profile. At
            // height 0.34 the radius is 0.46, and the mouth lies at 0.455. Whoever reshapes the
            // body must move the eyes and the mouth too.
            mesh.AddEyes(0.14f, 0.56f, 0.335f, 0.125f, 0.1f, tilt: 35);
            mesh.AddMouth(0.34f, 0.455f, 0.24f, 0.1f);
        },
    };

    private static void AddInsectHead(MeshBuilder mesh)
    {
        mesh.Dyed(0.85f, gloss: 0.3f).At(0, 0.06f, 0.13f).Box(0.4f, 0.3f, 0.34f, 0.13f);
        mesh.AddEyes(0.095f, 0.11f, 0.29f, 0.08f, 0.08f);
    }

    /// <summary>
    /// The upper part rises to a knee near (0.3, 0.2), and the lower one drops from there to about
    /// (0.53, -0.35). That matches the spider's HipHeight of 0.34, so the foot meets the floor. A
    /// change of hip height needs a change here, and it shows on the scorpion as well.
    /// </summary>
    private static void AddInsectLeg(MeshBuilder mesh) =>
        mesh.Dyed(1)
            .At(roll: -58).Lathe(4, (0.05f, 0), (0.065f, 0.36f), (0, 0.42f))
            .At(0.3f, 0.2f, roll: -157).Lathe(4, (0.065f, 0), (0, 0.6f));
}
