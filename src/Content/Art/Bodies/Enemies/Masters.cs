/*
 * Defines each boss as a copy of a plan from Bosses with its own outfit and new drawing delegates;
 * whatever a boss leaves out, such as the torso of those made from ScrapKing, comes from the plan
 * copied. The delegates draw in sequence on one mesh builder, where colour and place stay in force
 * until set again, so the order of calls matters. Two helpers carry the shared parts: a cloaked
 * chest, and a haft whose returned builder lets the caller go on with the tool's head. That head
 * belongs near (0.33, 0.52), about 3 cm short of the haft's tip, so that the two overlap.
 */
namespace Grimhold.Content.Art;

/// <summary>The main bosses of the later worlds: the first three bodies with other heads and tools.</summary>
internal static class Masters
{
    /// <summary>A stuffed bear in a nightcap, who hits out with a rattle.</summary>
    public static readonly BodyPlan SleepyBear = Bosses.FrostGiant with
    {
        Outfits = [new(0xC88850, 0xC88850, 0xA86C40)],
        Head = mesh =>
        {
            mesh.Dyed().At(0, 0.2f).Ball(0.3f).Pair(0.25f, 0.4f).Ball(0.11f);
            mesh.Ornament(0xF4D4A4).At(0, 0.14f, 0.25f).Ball(0.13f);
            // The nose lies 0.12 from the centre of the muzzle, whose radius is 0.13, and so is
            // half sunk in its surface.
            mesh.Ornament(Palette.Ink, gloss: 0.8f).At(0, 0.19f, 0.36f).Ball(0.045f);
            // At 0.09 above the centre of a ball of 0.3 the surface leans back by about 17
            // degrees; the tilt makes the eyes follow it.
            mesh.AddEyes(0.12f, 0.29f, 0.25f, 0.07f, 0.05f, tilt: 15);
            mesh.Solid(Palette.Sky).At(0, 0.42f, -0.04f, roll: -20).Spike(0.2f, 0.45f, sides: 10);
            // The bobble hangs on the tip of the cap: 0.45 at 20 degrees leads to x = 0.15 and y =
            // 0.42 + 0.42 = 0.84. A change to the cap's length or roll must move it too.
            mesh.Ornament(Color.White).At(0.16f, 0.85f, -0.04f).Ball(0.07f);
        },
        Torso = mesh =>
        {
            mesh.Dyed(0.65f).At(0, 0.3f).Ball(0.46f);
            // A ball of 0.46 is 0.26 wide in radius at a depth of 0.38, so the rim of the patch
            // meets the fur there.
            mesh.Ornament(0xF4D4A4).At(0, 0.27f, 0.38f).Dome(0.26f, 0.1f);
            // The two rings are the grip of a wind-up key. Its shaft starts inside the back and
            // ends near y = 0.49, z = -0.6, between them.
            mesh.Ornament(Palette.Gold, gloss: 0.8f).Pair(0.14f, 0.5f, -0.58f).Ring(0.11f, 0.035f)
                .At(0, 0.45f, -0.35f, pitch: -80).Rod(0.04f, 0.25f);
        },
        Tool = mesh => AddHaft(mesh, Palette.Cream).Solid(0xE8405A, gloss: 0.6f).At(0, 0.33f, 0.52f).Ball(0.22f),
    };

    /// <summary>A pumpkin on a scarecrow's shoulders, with a pitchfork.</summary>
    public static readonly BodyPlan PumpkinKing = Bosses.Headmaster with
    {
        Outfits = [new(0x78B83C, 0x3C7C58, 0x6C4838)],
        Head = mesh =>
        {
            mesh.Solid(Palette.Orange, foot: 0.7f).At(0, 0.24f, stretch: 0.8f).Ball(0.36f, 10);
            mesh.Ornament(0xFFF080, glow: 1).Pair(0.13f, 0.27f, 0.31f, pitch: -15).Spike(0.08f, 0.14f, sides: 3)
                .At(0, 0.15f, 0.31f).Box(0.32f, 0.06f, 0.06f, 0.02f);
            mesh.Solid(0x4C9C40).At(0, 0.48f, roll: 14).Rod(0.06f, 0.2f);
            // Five leaves 72 degrees apart close the circle. At a pitch of 70 they lie almost flat
            // on the pumpkin, whose top is at about 0.53.
            for (var leaf = 0; leaf < 5; leaf++) mesh.Around(leaf * 72, 0.04f, 0.52f, pitch: 70).Spike(0.08f, 0.26f, 4);
        },
        Torso = mesh => AddCloaked(mesh, 0x9CD040),
        Tool = mesh =>
        {
            AddHaft(mesh, Palette.Wood).Solid(Palette.Steel, gloss: 0.7f)
                .At(0, 0.32f, 0.5f).Box(0.36f, 0.05f, 0.05f, 0);
            // The tines keep the steel set above and the pitch of the haft, so they run on in its
            // direction. The outer ones at 0.16 stay within the crossbar's half width of 0.18.
            for (var tine = -1; tine <= 1; tine++) mesh.At(tine * 0.16f, 0.32f, 0.5f, pitch: 55).Spike(0.04f, 0.4f);
        },
    };

    /// <summary>A toad in a captain's hat and a life ring, who swings an anchor.</summary>
    public static readonly BodyPlan Ferryman = Bosses.FrostGiant with
    {
        Outfits = [new(0x68C078, 0x2C5C8C, 0x3D3A66)],
        Head = mesh =>
        {
            // The pair of balls are bumps on top of the head, and the eyes below use the same x of
            // 0.19 to sit in them. Move both together.
            mesh.Dyed(0.85f, gloss: 0.5f).At(0, 0.14f).Box(0.6f, 0.3f, 0.46f, 0.13f)
                .Pair(0.19f, 0.3f, 0.1f).Ball(0.11f);
            mesh.AddEyes(0.19f, 0.32f, 0.19f, 0.08f, 0.08f, tilt: 15);
            mesh.AddMouth(0.09f, 0.225f, 0.42f, 0.07f);
            mesh.Solid(Color.White).At(0, 0.3f, -0.1f, pitch: -15).Cylinder(0.17f, 0.25f, 0, 0.2f, 0.04f);
            // The band gives no place and so stays on the tilted hat. Its upper radius of 0.2 just
            // clears the hat, which has widened to 0.198 at that height.
            mesh.Ornament(Palette.Gold, gloss: 0.7f).Cylinder(0.19f, 0.2f, 0, 0.07f);
        },
        Torso = mesh =>
        {
            mesh.AddBroadChest();
            // The quarter turn lays the ring flat around the waist.
            mesh.Solid(Palette.Coral).At(0, 0.1f, pitch: 90).Ring(0.42f, 0.11f);
            mesh.Ornament(Palette.Gold, gloss: 0.6f).Pair(0.4f, 0.6f, roll: -15).Box(0.3f, 0.08f, 0.34f, 0.03f);
        },
        Tool = mesh => AddHaft(mesh, PropParts.Iron).Pair(0, 0.33f, 0.52f, pitch: 55, roll: -115).Spike(0.09f, 0.42f),
    };

    /// <summary>An exhibit that has left its sarcophagus, with a burning staff.</summary>
    public static readonly BodyPlan Pharaoh = Bosses.Headmaster with
    {
        Outfits = [new(0xF0E4C8, 0xE0D0B0, 0x3868C0)],
        Head = mesh =>
        {
            mesh.AddWalkerHead();
            // The headdress ends at z = 0.08 in front, well behind the face at 0.23, so it frames
            // the head without covering it.
            mesh.Solid(Palette.Gold, gloss: 0.7f).At(0, 0.27f, -0.1f).Box(0.84f, 0.56f, 0.36f, 0.06f, top: 0.6f);
            for (var band = 0; band < 3; band++)
            {
                // The bands narrow by 0.1 a step to follow the taper: 0.81, 0.71 and 0.61 are each
                // about 3 cm wider than the gold behind them. They are also 1 cm proud in front.
                mesh.Ornament(0x3868C0).At(0, 0.1f + band * 0.16f, -0.1f).Box(0.81f - band * 0.1f, 0.06f, 0.38f, 0);
            }
        },
        Torso = mesh => AddCloaked(mesh, 0x3868C0),
        Tool = mesh => AddHaft(mesh, Palette.Gold).Ornament(0xFF7A2E, glow: 1).At(0, 0.3f, 0.5f).Spike(0.16f, 0.45f),
    };

    /// <summary>A bronze automaton with a battery of cannons.</summary>
    public static readonly BodyPlan BrassGeneral = Bosses.ScrapKing with
    {
        Outfits = [new(0xE8B048, 0x943050, 0x3D3A66)],
        Head = mesh =>
        {
            mesh.Dyed(0.85f, gloss: 0.8f).Cylinder(0.23f, 0.23f, 0, 0.36f, 0.04f);
            mesh.AddEyes(0.09f, 0.22f, 0.21f, 0.06f, 0.08f);
            mesh.Ornament(Color.White).Pair(0.1f, 0.1f, 0.23f, roll: 14).Box(0.2f, 0.06f, 0.05f, 0.02f);
            // The hat's lower edge is at 0.5 - 0.15 = 0.35, 1 cm below the top of the head, which
            // leaves no slit between them.
            mesh.Solid(Palette.Navy).At(0, 0.5f).Box(0.8f, 0.3f, 0.24f, 0.05f, top: 0.3f);
            mesh.Ornament(Palette.Red).At(0, 0.7f).Ball(0.09f);
        },
        Tool = mesh =>
        {
            mesh.Solid(PropParts.Iron, gloss: 0.6f).At(0, 0, -0.1f, pitch: 90).Cylinder(0.12f, 0.16f, 0, 0.7f);
            // The ring shares the barrel's place and axis. It runs from 0.6 to 0.72 and so wraps
            // the muzzle, which ends at 0.7.
            mesh.Ornament(Palette.Gold, gloss: 0.7f).Cylinder(0.18f, 0.18f, 0.6f, 0.72f);
        },
    };

    /// <summary>A giant from the hall of the stone age, with tusks and a bone.</summary>
    public static readonly BodyPlan Mammoth = Bosses.FrostGiant with
    {
        Outfits = [new(0xA8704C, 0x885438, 0x6B4634)],
        Head = mesh =>
        {
            // The trunk is the last shape: a pitch beyond 90 points it forwards and down, to end
            // near y = -0.14, z = 0.43.
            mesh.Dyed().At(0, 0.2f).Ball(0.27f).Pair(0.32f, 0.2f, -0.05f).Box(0.26f, 0.34f, 0.07f, 0.03f)
                .At(0, 0.15f, 0.22f, pitch: 145).Capsule(0.09f, 0.06f, 0, 0.36f);
            mesh.AddEyes(0.11f, 0.29f, 0.22f, 0.055f, 0.055f, tilt: 15);
            mesh.Ornament(Faces.Horn).Pair(0.16f, 0.05f, 0.18f, pitch: 70, yaw: 22).Spike(0.06f, 0.5f);
        },
        Torso = Heavies.Yeti.Torso,
        Tool = mesh => AddHaft(mesh, Faces.Horn).Pair(0.09f, 0.33f, 0.52f).Ball(0.14f),
    };

    /// <summary>A hooded skull with a clock in its chest and a scythe.</summary>
    public static readonly BodyPlan Timekeeper = Bosses.Headmaster with
    {
        Outfits = [new(0xF0E4C8, 0x40285C, 0x301C48)],
        Head = mesh =>
        {
            mesh.AddSkull(0, 0.24f, 0.06f, 0.25f);
            // The hood leans back 18 degrees, away from the face. Its colour is fixed and repeats
            // the second one of the outfit, so change both together.
            mesh.Solid(0x40285C).At(0, 0.05f, -0.12f, pitch: -18).Lathe(8, (0.3f, 0), (0.32f, 0.3f), (0, 0.75f));
        },
        Torso = mesh =>
        {
            AddCloaked(mesh, 0x8858A8);
            mesh.Ornament(0xFFF0C0, glow: 0.8f).At(0, 0.32f, 0.26f).Dome(0.18f, 0.03f);
            // The dial bulges to 0.26 + 0.03 = 0.29, so the hands at 0.3 stay visible. Both start
            // at its centre, and only the roll sets the time shown.
            mesh.Ornament(Palette.Ink).At(0, 0.32f, 0.3f).Rod(0.015f, 0.15f)
                .At(0, 0.32f, 0.3f, roll: 110).Rod(0.015f, 0.1f);
        },
        Tool = mesh => AddHaft(mesh, Palette.DarkWood)
            .Solid(Palette.Steel, gloss: 0.9f).At(0, 0.33f, 0.52f, roll: 80).Spike(0.1f, 0.7f, sides: 3),
    };

    /// <summary>A gas mask under a peaked cap, with a signal lamp.</summary>
    public static readonly BodyPlan Conductor = Bosses.Headmaster with
    {
        Outfits = [new(0x9CB0A8, 0x247884, 0x183840)],
        Head = mesh =>
        {
            mesh.Dyed().At(0, 0.22f).Ball(0.26f);
            mesh.Ornament(0xE0F038, glow: 1).Pair(0.11f, 0.28f, 0.22f).Dome(0.085f, 0.04f);
            // A pitch just over 90 lets the filter point forwards and slightly down.
            mesh.Ornament(PropParts.Rubber).At(0, 0.12f, 0.2f, pitch: 105).Cylinder(0.08f, 0.12f, 0, 0.18f);
            mesh.Solid(Palette.Red).At(0, 0.4f, -0.04f, pitch: -15).Cylinder(0.23f, 0.3f, 0, 0.15f, 0.03f);
        },
        Torso = mesh => AddCloaked(mesh, 0xE0F038),
        Tool = mesh => AddHaft(mesh, PropParts.Rubber).Ornament(Palette.Red, glow: 1).At(0, 0.33f, 0.52f).Ball(0.17f),
    };

    /// <summary>The front of a locomotive on legs.</summary>
    public static readonly BodyPlan IronHorse = Bosses.ScrapKing with
    {
        Outfits = [new(0x4C5C68, 0xD8C838, 0x183840)],
        Head = mesh =>
        {
            // Laid on its side, the boiler runs from z = -0.25 to 0.27, which is where the eye is
            // set. The chimney has its own place without a pitch and so stands upright, rooted 5
            // cm inside the boiler.
            mesh.Dyed(0.85f, gloss: 0.6f).At(0, 0.22f, -0.25f, pitch: 90).Cylinder(0.25f, 0.25f, 0, 0.52f, 0.04f)
                .At(0, 0.42f, 0.08f).Cylinder(0.07f, 0.14f, 0, 0.28f);
            mesh.AddEye(0.22f, 0.27f, 0.16f, Palette.Red);
        },
        Tool = mesh => AddHaft(mesh, Palette.DarkWood).Solid(Palette.Steel).At(0, 0.33f, 0.52f).Box(0.6f, 0.2f, 0.24f),
    };

    /// <summary>Black rock held together by fire.</summary>
    public static readonly BodyPlan MagmaLord = Bosses.FrostGiant with
    {
        Scale = 2.5f,
        Outfits = [new(0x504858, 0x403848, 0xC84818)],
        Head = mesh =>
        {
            // The head comes first; the flames are rooted at 0.3 and 0.32, below its top of 0.34,
            // and seem to burst out of it.
            Heavies.AddHeavyHead(mesh);
            mesh.Ornament(0xFF7420, glow: 1).Pair(0.13f, 0.3f, roll: -25).Spike(0.11f, 0.34f);
            mesh.Ornament(0xFFD050, glow: 1).At(0, 0.32f).Spike(0.12f, 0.45f);
        },
        Torso = mesh =>
        {
            mesh.AddBroadChest();
            mesh.Ornament(0xFF7420, glow: 1).At(0, 0.3f, 0.245f).Dome(0.17f, 0.05f)
                .Pair(0.4f, 0.52f, roll: -28).Crystal(0.13f, 0.46f)
                .At(0, 0.4f, -0.22f, pitch: -45).Crystal(0.16f, 0.6f);
        },
        Tool = mesh => AddHaft(mesh, 0x403848).Ornament(0xFF7420, glow: 1).At(0, 0.33f, 0.52f).Ball(0.25f, 8),
    };

    /// <summary>The lord of the fortress: black armour, a crown of ice and a sword as long as himself.</summary>
    public static readonly BodyPlan WinterKing = Bosses.Headmaster with
    {
        Scale = 2.6f,
        ShoulderWidth = 0.56f,
        Outfits = [new(0x44589C, 0x28346C, 0x202C58)],
        Head = mesh =>
        {
            mesh.Dyed(0.8f, gloss: 0.8f).Cylinder(0.24f, 0.22f, 0, 0.42f, 0.05f);
            mesh.Ornament(Palette.Ink).At(0, 0.25f, 0.19f).Box(0.32f, 0.11f, 0.1f, 0.02f);
            mesh.Ornament(0x6DF2FF, glow: 1).Pair(0.08f, 0.25f, 0.24f, roll: 16).Box(0.1f, 0.05f, 0.03f, 0.01f);
            mesh.Solid(PropParts.Snow).At(0, 0.14f, 0.2f, pitch: 168).Spike(0.17f, 0.45f);
            // Set once for all the points, since the loop changes only the place.
            mesh.Solid(PropParts.Ice, glow: 0.6f, gloss: 0.9f);
            for (var point = 0; point < 7; point++)
            {
                // Seven points at 51.4 degrees come to 359.8, so the last gap looks like the rest.
                // The first point is half as long again as the others.
                mesh.Around(point * 51.4f, 0.18f, 0.38f, pitch: 14).Crystal(0.055f, point == 0 ? 0.42f : 0.28f);
            }
        },
        Torso = mesh =>
        {
            AddCloaked(mesh, 0xC84840);
            // The fur lies at the same place as the shoulder pieces of the cloak and largely
            // buries them, so it must move when they do.
            mesh.Solid(PropParts.Snow).Pair(0.4f, 0.58f, stretch: 0.6f).Ball(0.24f, 8);
            mesh.Ornament(0x6DF2FF, glow: 1).At(0, 0.33f, 0.255f).Dome(0.09f, 0.05f, sides: 4);
        },
        Tool = mesh =>
        {
            mesh.Solid(PropParts.Ice, glow: 0.5f, gloss: 0.9f).At(0, -0.05f, -0.05f, pitch: 55).Crystal(0.1f, 1.25f, 4);
            // The guard lies on the blade's axis, about 0.19 from its lower end, and shares its
            // pitch of 55. Turn both or the guard comes off.
            mesh.Ornament(Palette.Gold, gloss: 0.7f).At(0, 0.06f, 0.11f, pitch: 55).Box(0.42f, 0.06f, 0.1f, 0.02f);
        },
    };

    /// <summary>
    /// Draws the broad chest and a cloak over it in one fixed colour that no outfit changes. It
    /// leaves that colour set on the builder, so callers choose their own before adding more.
    /// </summary>
    private static void AddCloaked(MeshBuilder mesh, Color cloak)
    {
        mesh.AddBroadChest();
        // The cloak's front face is at -0.31 + 0.04 = -0.27, 1 cm behind the chest. The pitch
        // brings the top forwards to the shoulders and moves the hem back about 6 cm, clear of the
        // legs, while the hem widens to 0.84 * 1.2 = 1.01.
        mesh.Solid(cloak, foot: 0.6f).At(0, 0.14f, -0.31f, pitch: 8).Box(0.84f, 0.92f, 0.08f, 0.035f, bottom: 1.2f)
            .Pair(0.4f, 0.58f, roll: -15).Box(0.3f, 0.09f, 0.36f, 0.04f);
    }

    /// <summary>A handle that ends 0.33 m above the hand and 0.52 m in front of it.</summary>
    private static MeshBuilder AddHaft(MeshBuilder mesh, Color color) =>
        mesh.Solid(color, gloss: 0.4f).At(0, -0.1f, -0.1f, pitch: 55).Rod(0.045f, 0.78f);
}
