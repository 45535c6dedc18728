/*
 * Holds body plans for enemies that walk on two legs. Each plan sets measures and posture, lists
 * three outfits, and gives callbacks for torso, head and in two cases a tool; the callbacks draw
 * only when a mesh builder is passed to them. Inside a callback, Dyed, Trimmed, Solid or Ornament
 * picks the material, At or Pair picks one place or two mirrored ones, and Box, Ball, Lathe and
 * the like add a shape there. Material and place stay in force until the next such call, so the
 * order of a chain matters. Forward is positive z.
 */
namespace Grimhold.Content.Art;

/// <summary>The rank and file on two legs.</summary>
internal static class Walkers
{
    /// <summary>The common enemy: slow, arms stretched out, its brain in the open.</summary>
    public static readonly BodyPlan Shambler = new()
    {
        Lean = 10,
        ArmLift = 72,
        Outfits =
        [
            new(0x93D36B, 0x7B4FA3, 0x4B4A78), new(0x7FD98C, 0xB4475F, 0x4B4A78), new(0xC5E86C, 0x3E4A86, 0x3D3A66),
        ],
        Head = mesh =>
        {
            // The shared head comes first and the extras are placed against it, so a change to
            // AddWalkerHead can bury them or leave them floating. Conehead depends on the same
            // head.
            mesh.AddWalkerHead();
            // Three overlapping balls form one lump. The stretch of 0.6 flattens them, so the ball
            // of radius 0.12 rises only about 0.072 above its centre.
            mesh.Ornament(0xFF8FB0, gloss: 0.25f)
                .At(-0.06f, 0.44f, -0.02f, stretch: 0.6f).Ball(0.12f)
                .At(0.07f, 0.45f, 0.03f, stretch: 0.6f).Ball(0.1f)
                .At(0.04f, 0.445f, -0.1f, stretch: 0.6f).Ball(0.1f);
            mesh.Ornament(0xE8E4F4, tinted: true).Pair(0.27f, 0.2f).Box(0.07f, 0.14f, 0.1f, 0.03f);
        },
        Torso = mesh =>
        {
            mesh.AddShirt();
            // The small roll sets this strip askew, and its depth of 0.04 around z 0.17 makes it
            // span 0.15 to 0.19, partly sunk into the shirt.
            mesh.Ornament(0xFFF4E0).At(-0.1f, 0.3f, 0.17f, roll: 9).Box(0.06f, 0.3f, 0.04f, 0.015f);
            mesh.Ornament(0xE6DCF2, tinted: true).At(0.13f, 0.2f, 0.165f, roll: 12).Box(0.16f, 0.13f, 0.03f, 0.012f);
        },
    };

    /// <summary>Thin and fast, bent forward, with a crest.</summary>
    public static readonly BodyPlan Runner = new()
    {
        HipHeight = 0.58f,
        HipWidth = 0.1f,
        ShoulderHeight = 0.42f,
        ShoulderWidth = 0.28f,
        ArmLength = 0.29f,
        LimbThickness = 0.82f,
        Lean = 20,
        Stride = 0.72f,
        Radius = 0.35f,
        Outfits =
        [
            new(0x6FD0C0, 0xE2604F, 0x4A3F66), new(0x5FC0DA, 0x6A3F98, 0x4A3F66), new(0xFFB35C, 0x2E6C90, 0x3D3A66),
        ],
        Head = mesh =>
        {
            // The box is narrower at the bottom (0.8) than at the top (0.95), which gives the head
            // its pointed chin. Eyes and mouth sit near its front face at z 0.21, half the depth
            // of 0.42.
            mesh.Dyed(0.85f).At(0, 0.23f).Box(0.38f, 0.5f, 0.42f, 0.13f, top: 0.95f, bottom: 0.8f, smooth: true);
            mesh.AddEyes(0.09f, 0.28f, 0.195f, 0.062f, 0.075f);
            mesh.AddMouth(0.1f, 0.17f, 0.15f, 0.13f);
            // The crest is three plates in a row from front to back, each tapering to half its
            // size at the top. The last one is pitched by -40 so that it sweeps backwards down the
            // skull.
            mesh.Ornament(0xFF5C8A)
                .At(0, 0.53f, 0.08f).Box(0.09f, 0.2f, 0.16f, 0.03f, top: 0.5f)
                .At(0, 0.54f, -0.08f).Box(0.09f, 0.24f, 0.16f, 0.03f, top: 0.5f)
                .At(0, 0.44f, -0.22f, pitch: -40).Box(0.09f, 0.22f, 0.14f, 0.03f, top: 0.5f);
        },
        Torso = mesh =>
        {
            mesh.Dyed(0.72f).At(0, 0.25f).Box(0.42f, 0.52f, 0.3f, 0.1f, top: 1.05f, bottom: 0.8f);
            // Both stripes are boxes that run right round the body, so each must be larger than
            // the torso at its height. At y 0.36 the tapered torso is about 0.41 wide and the
            // stripe 0.46, so it shows on the sides too.
            mesh.Trimmed()
                .At(0, 0.36f, 0.005f).Box(0.46f, 0.07f, 0.32f, 0.03f)
                .At(0, 0.2f, 0.005f).Box(0.42f, 0.07f, 0.31f, 0.03f);
        },
    };

    /// <summary>Small and quick: a round head with one eye on a tiny body, arms in the air.</summary>
    public static readonly BodyPlan Imp = new()
    {
        Scale = 0.82f,
        HipHeight = 0.36f,
        HipWidth = 0.11f,
        ShoulderHeight = 0.3f,
        ShoulderWidth = 0.27f,
        Neck = new(0, 0.36f, 0),
        ArmLength = 0.17f,
        LimbThickness = 0.85f,
        Lean = 5,
        ArmLift = 125,
        Stride = 0.6f,
        Outfits =
        [
            new(0xF0C552, 0x2E8C80, 0x5A4A80), new(0xF2584F, 0x4A4A86, 0x5A4A80), new(0xFF8FC8, 0x5A3F98, 0x3D3A66),
        ],
        Head = mesh =>
        {
            mesh.Dyed(0.85f).At(0, 0.26f).Box(0.56f, 0.52f, 0.52f, 0.22f, smooth: true);
            // AddEye draws the single eye, where the other plans use AddEyes for two. It has to
            // follow any change in the depth of the head box, whose front lies at z 0.26.
            mesh.AddEye(0.3f, 0.245f, 0.145f, Palette.Teal);
            mesh.AddMouth(0.09f, 0.25f, 0.2f, 0.06f);
            // One Pair call makes both horns: the roll is mirrored along with the place, so they
            // spread outwards instead of leaning the same way.
            mesh.Ornament(0xE2DCF0, tinted: true).Pair(0.17f, 0.45f, roll: -26).Spike(0.085f, 0.26f);
        },
        Torso = mesh =>
        {
            mesh.Dyed(0.72f).At(0, 0.2f).Box(0.44f, 0.4f, 0.36f, 0.13f, top: 0.85f, bottom: 1.04f);
            // The patch reaches z 0.185 (0.165 plus half of 0.04) while the body ends at 0.18.
            // That small lead keeps it visible; with equal depths the two faces would flicker
            // against each other.
            mesh.Ornament(0xFFF4E0).At(0, 0.2f, 0.165f).Box(0.18f, 0.18f, 0.04f, 0.02f);
        },
    };

    /// <summary>A walker that has found a traffic cone and a road worker's vest.</summary>
    public static readonly BodyPlan Conehead = new()
    {
        Scale = 1.05f,
        ArmLift = 60,
        Outfits =
        [
            new(0x9DB8E8, 0xC9A52E, 0x3D4470), new(0x93D36B, 0x2E7C90, 0x4A3F66), new(0xC49AF0, 0x2E8C60, 0x3D3A66),
        ],
        Head = mesh =>
        {
            mesh.AddWalkerHead();
            // Base plate and cone share one material and one place, so the pitch and roll tip them
            // together. The Lathe pairs are radius and height: 0.22 at the foot, 0.06 at height
            // 0.52, then radius 0 to close the tip.
            mesh.Solid(0xFF7A32).At(0, 0.42f, -0.03f, pitch: -12, roll: 7).Box(0.54f, 0.06f, 0.52f, 0.02f)
                .Lathe(10, (0.22f, 0), (0.06f, 0.52f), (0, 0.53f));
            // No At here, so the white band inherits the tilt of the cone. Its radii must follow
            // the slope: at height 0.17 the cone measures about 0.168 and the band 0.178, at 0.3
            // it is 0.128 against 0.138, so the band stands out by 0.01 all along.
            mesh.Ornament(Color.White).Lathe(10, (0.178f, 0.17f), (0.138f, 0.3f));
        },
        Torso = mesh =>
        {
            mesh.AddShirt();
            // The two strips are 0.38 deep, enough to pass through the chest, so one box each
            // serves for front and back.
            mesh.Ornament(0xF4F8FF, glow: 0.3f).Pair(0.14f, 0.29f).Box(0.07f, 0.44f, 0.38f, 0.02f);
        },
    };

    /// <summary>A bandit in a wide hat who keeps his distance and shoots.</summary>
    public static readonly BodyPlan Gunner = new()
    {
        Shoots = true,
        Lean = 2,
        HipHeight = 0.54f,
        Outfits =
        [
            new(0xA8D98A, 0x8A3B45, 0x3D4470), new(0x8FD6C8, 0x7A4A30, 0x4A3F66), new(0xE8A8D8, 0x2F5A86, 0x3D3A66),
        ],
        Head = mesh =>
        {
            mesh.Dyed(0.85f).At(0, 0.21f).Box(0.44f, 0.44f, 0.42f, 0.13f);
            mesh.AddEyes(0.1f, 0.26f, 0.205f, 0.066f, 0.066f);
            // The scarf is slightly wider and deeper than the head (0.47 by 0.44 against 0.44 by
            // 0.42), so it wraps the lower face instead of vanishing inside it.
            mesh.Ornament(0xE8414F).At(0, 0.07f, 0.02f).Box(0.47f, 0.19f, 0.44f, 0.03f, bottom: 0.8f);
            // The outline runs from the centre out to the brim at radius 0.42, back in to the
            // crown at 0.22 and up to a dented top, where the centre (0.24) is lower than the edge
            // (0.26).
            mesh.Solid(0x7A4A30).At(0, 0.39f, -0.06f, pitch: -24)
                .Lathe(12, (0, 0), (0.42f, 0.04f), (0.4f, 0.07f), (0.22f, 0.06f), (0.18f, 0.26f), (0, 0.24f));
            // The hatband reuses the place and tilt of the hat. It stays 0.008 outside the crown
            // at both ends: 0.228 against 0.22, and 0.214 against 0.206.
            mesh.Ornament(Palette.Gold).Lathe(12, (0.228f, 0.06f), (0.214f, 0.13f));
        },
        Torso = mesh =>
        {
            mesh.AddShirt();
            mesh.Ornament(Palette.Gold).At(0, 0.26f, 0, roll: 38).Box(0.08f, 0.58f, 0.39f, 0.02f);
        },
        Tool = mesh =>
        {
            mesh.Solid(Palette.Navy).At(0, 0.06f, 0.14f).Box(0.12f, 0.16f, 0.34f, 0.03f);
            // The pitch of 90 turns the upright rod to point forward. It starts at z 0.3, just
            // inside the gun body that ends at 0.31, so no gap shows, and reaches 0.52.
            mesh.Ornament(Palette.Steel, gloss: 0.6f).At(0, 0.08f, 0.3f, pitch: 90).Rod(0.055f, 0.22f);
        },
    };

    /// <summary>Sealed in its suit, with tanks on its back and a nozzle that sprays what is in them.</summary>
    public static readonly BodyPlan Hazmat = new()
    {
        Shoots = true,
        Scale = 1.08f,
        LimbThickness = 1.15f,
        Lean = 4,
        Outfits =
        [
            new(0xF5D83C, 0xE0B92E, 0x4B4A78), new(0xF4F0E6, 0xD8544A, 0x4A3F66), new(0xFF9A3C, 0xE8762E, 0x3D3A66),
        ],
        Head = mesh =>
        {
            mesh.Dyed(0.85f).At(0, 0.22f).Box(0.5f, 0.5f, 0.48f, 0.2f, bottom: 1.1f);
            mesh.Ornament(Palette.Ink, gloss: 0.7f).At(0, 0.27f, 0.22f).Box(0.38f, 0.2f, 0.09f, 0.03f);
            // The visor's front lies at z 0.265 (0.22 plus half of 0.09), so the glowing lenses
            // start just before it at 0.268. Move them along with the visor.
            mesh.Ornament(Faces.Poison, glow: 1).Pair(0.09f, 0.27f, 0.268f).Dome(0.055f, 0.02f, sides: 6);
            mesh.Ornament(0x5A5F88).Pair(0.09f, 0.08f, 0.22f, pitch: 100, yaw: 30).Rod(0.075f, 0.13f);
        },
        Torso = mesh =>
        {
            mesh.AddShirt();
            mesh.Solid(Faces.Poison, glow: 0.55f).Pair(0.14f, 0.16f, -0.3f).Capsule(0.13f, 0.13f, 0, 0.52f);
        },
        Tool = mesh =>
        {
            // Pitched forward, the profile runs as a tube of radius 0.06 and then flares to 0.14
            // at length 0.54, which puts the mouth of the nozzle at z 0.49.
            mesh.Solid(0x5A5F88).At(0, 0.03f, -0.05f, pitch: 90).Lathe(8, (0.06f, 0), (0.06f, 0.36f), (0.14f, 0.54f));
            // The glowing disc closes the nozzle: its radius of 0.13 fits within the mouth of
            // 0.14, and z 0.48 sets its base just inside the rim.
            mesh.Ornament(Faces.Poison, glow: 1).At(0, 0.03f, 0.48f).Dome(0.13f, 0.03f, sides: 6);
        },
    };

    /// <summary>All mouth and throat sac: it spits from afar.</summary>
    public static readonly BodyPlan Spitter = new()
    {
        Shoots = true,
        HipHeight = 0.36f,
        HipWidth = 0.2f,
        ShoulderHeight = 0.26f,
        Neck = new(0, 0.32f, 0.04f),
        ArmLength = 0.19f,
        Radius = 0.45f,
        Outfits =
        [
            new(0x4FC878, 0xE8C85A, 0x2E8C60), new(0x3FB8C8, 0xF0E0B0, 0x2A7890), new(0xE86AB0, 0xF0D0E8, 0x8A3F88),
        ],
        Head = mesh =>
        {
            // The two balls continue the dyed material of the head, so the eye bulges take the
            // skin colour. AddEyes uses the same x of 0.2 to land on them.
            mesh.Dyed(0.85f).At(0, 0.18f).Box(0.76f, 0.36f, 0.56f, 0.16f, top: 0.85f)
                .Pair(0.2f, 0.39f, 0.1f).Ball(0.14f);
            mesh.AddEyes(0.2f, 0.42f, 0.21f, 0.09f, 0.09f);
            mesh.Ornament(Faces.Gums).At(0, 0.14f, 0.265f).Box(0.5f, 0.13f, 0.05f, 0.02f);
            mesh.Ornament(Faces.Poison, glow: 0.7f).At(0.08f, 0.05f, 0.3f).Box(0.14f, 0.2f, 0.04f, 0.02f, bottom: 0.5f);
            // A dome faces forward by default; the pitch of -90 turns it upwards. Its y of 0.36 is
            // the top of the head box (0.18 plus half of 0.36), so these spots lie on the crown.
            mesh.Trimmed().Pair(0.12f, 0.36f, -0.12f, pitch: -90).Dome(0.07f, 0.02f, sides: 6);
        },
        Torso = mesh => mesh.Dyed(0.72f).At(0, 0.14f, 0.03f, stretch: 0.85f).Ball(0.32f),
    };

    /// <summary>A bomb on legs, in a hurry.</summary>
    public static readonly BodyPlan Bomber = new()
    {
        Scale = 0.95f,
        HipHeight = 0.34f,
        HipWidth = 0.15f,
        ShoulderHeight = 0.3f,
        ShoulderWidth = 0.42f,
        Neck = new(0, 0.68f, 0),
        ArmLength = 0.16f,
        LimbThickness = 0.8f,
        Lean = -22,
        ArmLift = 140,
        Stride = 0.55f,
        Radius = 0.45f,
        Outfits =
        [
            new(0xF4F0E6, 0x4A4670, 0xF0C552), new(0xF4F0E6, 0xD8383F, 0x4A3F66), new(0xF4F0E6, 0x7A3FC8, 0x3D3A66),
        ],
        Head = mesh =>
        {
            // The head is only cap, fuse and flame. The face is drawn by Torso below, because the
            // round body is what looks at the player.
            mesh.Ornament(Palette.Steel, gloss: 0.5f).Rod(0.13f, 0.11f, sides: 8);
            mesh.Ornament(Color.White, tinted: true).At(0, 0.1f, roll: 18).Rod(0.03f, 0.2f, sides: 4);
            // The fuse is 0.2 long and rolled by 18, so its end lies about 0.06 to the side and
            // near y 0.29. The flame is offset to x -0.07 to sit on that end; change both
            // together.
            mesh.Ornament(0xFFC93C, glow: 1).At(-0.07f, 0.33f).Facets(4, (0, -0.11f), (0.11f, 0), (0, 0.15f));
        },
        Torso = mesh =>
        {
            mesh.Dyed(0.7f, gloss: 0.7f).At(0, 0.32f).Ball(0.4f);
            // The eyes are set into the curve of the ball. At x 0.13 and y 0.42 its surface lies
            // near z 0.365, so 0.345 sinks them slightly; a larger radius would swallow them.
            mesh.AddEyes(0.13f, 0.42f, 0.345f, 0.1f, 0.1f);
            mesh.AddMouth(0.23f, 0.37f, 0.24f, 0.09f);
        },
    };
}
