/*
 * Models the laboratory's machines, ice and snow as functions that add shapes to a MeshBuilder,
 * and lists them with their lights and effects under the keys the theme uses. Material and place
 * persist in the builder between statements, so several models give a place once and stack further
 * shapes on it. Fronts face positive z, which is where screens, eyes and labels go. The two
 * crystal props share AddCluster and differ only in colour and glow.
 */
using static Grimhold.Content.Art.PropParts;

namespace Grimhold.Content.Art;

/// <summary>Apparatus that still hums, and the frost that has taken it over.</summary>
internal static class LaboratoryProps
{
    private static readonly Color Casing = 0xC8D2F0;
    private static readonly Color Violet = 0x7A5AD0;

    /// <summary>
    /// Each read builds the whole list again; the theme keeps what it read. An effect's number
    /// follows the model: the drum's bubbles are at 0.95, just over the puddle at 0.92, so change
    /// the two together.
    /// </summary>
    public static Prop[] All =>
    [
        new("tank", Tank) { Light = (Palette.Green, 3) },
        new("console", Console),
        new("server", Server),
        new("lab-table", LabTable),
        new("capsule", Capsule),
        new("coil", Coil) { Effect = (Effects.Crackle, 1.5f) },
        new("toxic-drum", ToxicDrum) { Effect = (Effects.Bubbles, 0.95f) },
        new("cryo-crate", CryoCrate),
        new("ice-crystals", IceCrystals),
        new("glow-crystals", GlowCrystals) { Light = (0xF050C8, 3.4f) },
        new("ice-block", IceBlock),
        new("pine", Pine),
        new("snowman", Snowman),
        new("brazier", Brazier) { Light = (Palette.Orange, 3.6f), Effect = (Effects.Embers, 1.15f) },
        new("snowdrift", Snowdrift),
        new("slime-spill", SlimeSpill),
    ];

    private static void Tank(MeshBuilder mesh)
    {
        mesh.Solid(Iron, gloss: 0.4f, foot: 0.6f).Cylinder(0.56f, 0.5f, 0, 0.34f, 0.05f, sides: 14);
        // This outline has no ends of its own; the base below 0.34 and the lid from 1.5 close it.
        mesh.Solid(0x6FF58A, glow: 0.9f, gloss: 0.9f, foot: 0.7f).Lathe(14, (0.42f, 0.34f), (0.42f, 1.5f));
        mesh.Solid(Casing, gloss: 0.5f).Lathe(14, (0.48f, 1.5f), (0.48f, 1.62f), (0.22f, 1.8f), (0, 1.8f));
        // The rod starts at the ground, so only its last 0.15 shows above the lid at 1.8.
        mesh.Ornament(Violet).Rod(0.1f, 1.95f, sides: 8);

        // Somebody is looking out.
        mesh.Ornament(0x2F8F60, glow: 0.3f).At(0, 0.95f, 0.4f, stretch: 1.4f).Dome(0.22f, 0.05f);
        // The eyes sit at z 0.44, beyond the glass radius of 0.42, so that they are not buried in
        // the tank.
        mesh.AddEyes(0.08f, 1.02f, 0.44f, 0.06f, 0.05f);
    }

    private static void Console(MeshBuilder mesh)
    {
        Color[] lamps = [Palette.Coral, Palette.Gold, Glow, PropParts.Screen];

        mesh.Solid(Casing, foot: 0.55f).At(0, 0.38f).Box(1.6f, 0.76f, 0.8f, 0.07f);
        mesh.Solid(Iron).At(0, 1.05f, -0.24f, pitch: -22).Box(1.4f, 0.7f, 0.14f, 0.04f);
        // The screens repeat the panel's pitch of -22 to lie flat on its front; tilt one and the
        // other must follow.
        mesh.Ornament(PropParts.Screen, glow: 0.9f)
            .Pair(0.33f, 1.08f, -0.17f, pitch: -22).Box(0.56f, 0.5f, 0.03f, 0.01f);
        for (var lamp = 0; lamp < 6; lamp++)
        {
            // Four colours serve six lamps, so the last two repeat coral and gold. The lamps run
            // from x -0.55 to 0.55, sunk slightly into the desk top at 0.76.
            mesh.Ornament(lamps[lamp % 4], glow: 0.8f)
                .At(lamp * 0.22f - 0.55f, 0.77f, 0.18f).Box(0.13f, 0.05f, 0.14f, 0);
        }
    }

    private static void Server(MeshBuilder mesh)
    {
        mesh.Solid(0x4A4A86, foot: 0.6f).At(0, 0.85f).Box(0.9f, 1.7f, 0.7f, 0.05f);
        mesh.Ornament(0x6A6AA8).At(0, 1.72f).Box(0.8f, 0.08f, 0.6f, 0.03f);
        mesh.Ornament(PropParts.Screen, glow: 0.7f).At(0, 1.77f, pitch: 90).Ring(0.19f, 0.035f);
        for (var row = 0; row < 5; row++)
        {
            // The cabinet's front is at z 0.35. The slot reaches 0.365 and the light strip 0.38,
            // so each layer shows in front of the one behind.
            mesh.Ornament(Palette.Ink).At(0, 0.3f + row * 0.28f, 0.35f).Box(0.72f, 0.2f, 0.03f, 0);
            // Rows 1 and 4 are pink, and odd rows shift 0.15 to the left, so the strips do not
            // form a plain column.
            mesh.Ornament(row % 3 == 1 ? 0xFF6FC8 : Glow, glow: 1)
                .At(0.1f - row % 2 * 0.15f, 0.3f + row * 0.28f, 0.37f).Box(0.3f, 0.06f, 0.02f, 0);
        }
    }

    private static void LabTable(MeshBuilder mesh)
    {
        mesh.AddTable(Casing, Iron, 1.8f, 0.84f, 0.8f);
        mesh.AddFlask(Glow, -0.55f, 0.8f, 0.1f);
        mesh.AddFlask(0xFF6FC8, -0.2f, 0.8f, -0.15f);
        mesh.AddFlask(PropParts.Screen, 0.12f, 0.8f, 0.14f);
        mesh.Ornament(Violet).At(0.56f, 0.83f).Box(0.3f, 0.06f, 0.34f, 0.02f)
            .At(0.56f, 0.85f, -0.1f, pitch: 20).Rod(0.06f, 0.42f);
    }

    private static void Capsule(MeshBuilder mesh)
    {
        mesh.Solid(Casing, foot: 0.55f).At(0, 0.28f).Box(2, 0.56f, 0.94f, 0.16f);
        // The lower half is hidden in the casing, whose top is at 0.56. An edge of 0.21, nearly
        // half the height of 0.44, makes the lid look round.
        mesh.Solid(0x6FD0FF, glow: 0.5f, gloss: 0.9f).At(0, 0.56f).Box(1.6f, 0.44f, 0.7f, 0.21f);
        mesh.Ornament(Violet).Pair(0.45f, 0.55f).Box(0.1f, 0.5f, 0.76f, 0.04f);
        mesh.Ornament(Glow, glow: 1).At(0, 0.28f, 0.47f).Box(0.6f, 0.08f, 0.02f, 0);
    }

    private static void Coil(MeshBuilder mesh)
    {
        mesh.Solid(Iron, foot: 0.6f).Lathe(12, (0.42f, 0), (0.38f, 0.22f), (0.13f, 0.34f), (0.1f, 1.4f));
        for (var ring = 0; ring < 3; ring++)
        {
            // The pitch of 90 lays each ring flat around the stem; radii shrink from 0.25 to 0.17
            // as the stem narrows.
            mesh.Ornament(0xE8965A, gloss: 0.8f)
                .At(0, 0.6f + ring * 0.26f, pitch: 90).Ring(0.25f - ring * 0.04f, 0.06f);
        }

        mesh.Solid(0xC89BFF, glow: 0.9f).At(0, 1.55f).Ball(0.24f);
    }

    private static void ToxicDrum(MeshBuilder mesh)
    {
        mesh.AddDrum(Violet, Palette.Gold);
        // The puddle is drawn at the place last given, so At must lift it to the drum's top first.
        mesh.At(0, 0.92f).AddPuddle(Glow, 0.3f, glow: 0.9f);
    }

    private static void CryoCrate(MeshBuilder mesh)
    {
        mesh.Solid(Casing, foot: 0.6f).At(0, 0.38f).Box(0.96f, 0.76f, 0.86f, 0.08f);
        // Slightly taller and deeper than the crate, so the straps stand out from its faces
        // instead of sharing them.
        mesh.Ornament(Violet).Pair(0.3f, 0.39f).Box(0.13f, 0.8f, 0.9f, 0.04f);
        mesh.Ornament(PropParts.Screen, glow: 0.9f).At(0, 0.48f, 0.43f).Box(0.24f, 0.12f, 0.02f, 0);
    }

    private static void IceCrystals(MeshBuilder mesh) => AddCluster(mesh, Ice, 0.55f);

    private static void GlowCrystals(MeshBuilder mesh) => AddCluster(mesh, 0xB07BFF, 0.6f);

    private static void IceBlock(MeshBuilder mesh)
    {
        mesh.Solid(0x8FD0F8, glow: 0.5f, gloss: 0.9f, foot: 0.6f).At(0, 0.5f).Box(1, 1, 0.9f, 0.07f, top: 0.9f);
        // The icicles are spikes turned over by a pitch of 180, hanging from inside the snow cap.
        mesh.Ornament(0xB8D8F0).At(0, 1).Box(0.96f, 0.16f, 0.86f, 0.07f)
            .Pair(0.25f, 0.94f, 0.42f, pitch: 180).Spike(0.07f, 0.34f);
    }

    private static void Pine(MeshBuilder mesh)
    {
        mesh.Solid(0x6B4A58).Rod(0.18f, 0.95f);
        for (var tier = 0; tier < 3; tier++)
        {
            var radius = 0.9f - tier * 0.22f;
            // Tiers are 0.95 high but only 0.52 apart, so each covers the tip of the one below.
            mesh.Solid(0x2F7F88, foot: 0.6f).At(0, 0.92f + tier * 0.52f).Lathe(9, (radius, 0), (0, 0.95f));
            // Uses the tier's place. At 0.28 up, the green cone has narrowed to about 0.705 of its
            // radius, so 0.74 keeps the snow just outside it; a smaller factor would bury its
            // edge.
            mesh.Ornament(Snow).Lathe(9, (radius * 0.74f, 0.28f), (0, 0.99f));
        }
    }

    private static void Snowman(MeshBuilder mesh)
    {
        mesh.Solid(Snow, glow: 0.4f).At(0, 0.34f).Ball(0.44f).At(0, 0.95f).Ball(0.3f);
        mesh.AddEyes(0.1f, 1.04f, 0.26f, 0.06f, 0.075f);
        mesh.Ornament(Palette.Orange).At(0, 0.95f, 0.27f, pitch: 90).Spike(0.055f, 0.26f);
        // The scarf hides the joint, where the lower ball ends at 0.78 and the upper one begins at
        // 0.65.
        mesh.Ornament(Palette.Coral).At(0, 0.74f, pitch: 90).Ring(0.25f, 0.07f);
        mesh.Solid(Iron).At(0, 1.17f, -0.05f, pitch: -14).Cylinder(0.2f, 0.15f, 0, 0.26f);
    }

    private static void Brazier(MeshBuilder mesh)
    {
        // The last point drops from 0.95 to 0.92 at the centre, making a shallow dish; the flames
        // start at 0.9, just inside it.
        mesh.Solid(0x5A5490, foot: 0.6f).Lathe(8, (0.32f, 0), (0.14f, 0.2f), (0.13f, 0.7f), (0.36f, 0.95f), (0, 0.92f));
        mesh.Ornament(0xFF7A2E, glow: 1).Pair(0.12f, 0.9f, roll: -12).Spike(0.16f, 0.4f);
        mesh.Ornament(0xFFD24A, glow: 1).At(0, 0.9f, 0.06f).Spike(0.17f, 0.6f);
    }

    private static void Snowdrift(MeshBuilder mesh)
    {
        mesh.Ornament(0xC8E0F8, glow: 0.45f).Facets(7, (0.55f, 0), (0.36f, 0.13f), (0, 0.16f));
        mesh.Ornament(Ice, glow: 0.5f, gloss: 0.9f)
            .At(0.3f, 0, 0.15f, roll: -35).Crystal(0.08f, 0.24f).At(-0.15f, 0, 0.3f, roll: 25).Crystal(0.07f, 0.22f);
    }

    private static void SlimeSpill(MeshBuilder mesh)
    {
        Color slime = 0x7CD070;
        mesh.At().AddPuddle(slime, 0.5f, glow: 0.5f);
        mesh.At(-0.45f, 0, 0.25f).AddPuddle(slime, 0.28f, glow: 0.5f);
        mesh.At(0.62f, 0, 0.3f).AddPuddle(slime, 0.11f, glow: 0.5f);
        // Centred at ground level, so only the upper half of each bubble rises from the slime.
        mesh.Ornament(Glow, glow: 0.7f, gloss: 0.9f).At(0.12f).Ball(0.13f, 8).At(-0.2f, 0, 0.15f).Ball(0.08f, 6);
    }

    private static void AddCluster(MeshBuilder mesh, Color color, float glow)
    {
        // The mound is squashed to 0.3 of its height and hides the feet of the crystals.
        mesh.Snowy().At(stretch: 0.3f).Ball(0.55f);
        mesh.Solid(color, glow: glow, gloss: 0.9f).At(roll: 5).Crystal(0.26f, 1.5f);
        for (var shard = 0; shard < 4; shard++)
        {
            // No material is set here, so the shards take the main crystal's colour and glow. They
            // lean out at 20, 117, 214 and 311 degrees, with heights 0.65, 0.83, 1.01 and 0.65.
            mesh.Around(shard * 97 + 20, 0.22f, 0, pitch: 22).Crystal(0.16f, 0.65f + shard % 3 * 0.18f);
        }
    }
}
