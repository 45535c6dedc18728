/*
 * Models the crypt's props, one method for each entry in All, out of simple solids. A chain on the
 * builder names a material, then a place, then a shape; the place holds until another is given,
 * and several props lean on that. AddCandle and AddSkull are shared parts, which CryptMasonry uses
 * too. The theme takes All as its own props and picks from them by key.
 */
using static Grimhold.Content.Art.PropParts;

namespace Grimhold.Content.Art;

/// <summary>Bells, tombs and a great many candles.</summary>
internal static class CryptProps
{
    public static readonly Color Bone = 0xF0E4C8;

    private static readonly Color Slate = 0x9C90B4;
    private static readonly Color Ebony = 0x54384C;
    private static readonly Color Bronze = 0xE0A840;

    /// <summary>
    /// Makes a new array at each reading. The keys are plain strings that the theme repeats in its
    /// lists for rooms, outdoors and ground cover, so a key renamed here must be renamed there.
    /// </summary>
    public static Prop[] All =>
    [
        new("great-bell", GreatBell),
        new("coffin", Coffin),
        new("tombstone", Tombstone),
        new("stone-cross", StoneCross),
        new("candles", Candles) { Light = (Palette.Gold, 3) },
        new("candelabra", Candelabra) { Light = (Palette.Gold, 4) },
        new("skull-pile", SkullPile),
        new("urn", Urn),
        new("gargoyle", Gargoyle),
        new("organ", Organ),
        new("dead-tree", DeadTree),
        new("cobweb", Cobweb),
        new("candle-stubs", CandleStubs) { IsPassable = true },
    ];

    /// <summary>A burning candle, at the place last given.</summary>
    public static void AddCandle(this MeshBuilder mesh, float height)
    {
        mesh.Ornament(Bone, glow: 0.4f).Rod(0.08f, height);
        // The flame widens to 0.07 and closes to a point 0.26 above the wax, so a candle of 0.3
        // reaches 0.56.
        mesh.Ornament(0xFFC840, glow: 1).Lathe(4, (0, height), (0.07f, height + 0.09f), (0, height + 0.26f));
    }

    /// <param name="facing">1 looks forward, -1 backward.</param>
    public static void AddSkull(this MeshBuilder mesh, float x, float y, float z, float radius, int facing = 1)
    {
        // The depth of the eyes, on the side to which the skull looks.
        var front = z + facing * radius * 0.72f;
        mesh.Solid(Bone, foot: 0.75f).At(x, y, z).Ball(radius, 8)
            .At(x, y - radius * 0.6f, z + facing * radius * 0.4f).Box(radius, radius * 0.7f, radius, 0);
        // The eyes' centres lie about 0.84 radii from the middle and their own radius is 0.28, so
        // they stand out of the bone by some 0.12 radii.
        mesh.Ornament(Palette.Ink).At(x - radius * 0.38f, y + radius * 0.2f, front).Ball(radius * 0.28f, 6)
            .At(x + radius * 0.38f, y + radius * 0.2f, front).Ball(radius * 0.28f, 6);
    }

    private static void GreatBell(MeshBuilder mesh)
    {
        mesh.Solid(Ebony, foot: 0.6f).Pair(1.1f, 1.2f).Box(0.26f, 2.4f, 0.3f, 0.04f)
            .Pair(1.1f, 0.12f).Box(0.4f, 0.24f, 1.2f, 0.04f).At(0, 2.3f).Box(2.7f, 0.26f, 0.34f, 0.04f);
        // The bell's crown ends at 2.2, just inside the beam, whose underside is at 2.17, so no
        // gap shows between them.
        mesh.Solid(Bronze, gloss: 0.9f, foot: 0.75f).At(0, 0.75f)
            .Lathe(14, (0, 0.1f), (0.8f, 0), (0.78f, 0.14f), (0.56f, 0.45f), (0.48f, 1.05f), (0.3f, 1.32f), (0, 1.45f));
        mesh.Ornament(Iron).At(0, 0.62f).Ball(0.17f, 8);
    }

    private static void Coffin(MeshBuilder mesh)
    {
        mesh.Solid(Slate, foot: 0.6f).At(0, 0.28f).Box(1.9f, 0.56f, 0.85f, 0.04f);
        // The lid is turned by 6 degrees and moved a little, as if pushed. The bronze cross has to
        // repeat that yaw to lie straight on it.
        mesh.Solid(0xBCB0CC).At(0.05f, 0.64f, yaw: 6).Box(2, 0.16f, 0.95f, 0.05f);
        mesh.Ornament(Bronze, gloss: 0.7f).At(0.05f, 0.73f, yaw: 6).Box(1.2f, 0.03f, 0.12f, 0)
            .At(-0.22f, 0.73f, 0.03f, yaw: 6).Box(0.12f, 0.03f, 0.55f, 0);
    }

    private static void Tombstone(MeshBuilder mesh)
    {
        // The rod is tipped to run from back to front. Its radius of 0.4 is half the slab's width
        // and its length is the slab's depth, which rounds off the top.
        mesh.Solid(Slate, foot: 0.55f).At(0, 0.38f).Box(0.8f, 0.76f, 0.24f, 0)
            .At(0, 0.76f, -0.12f, pitch: 90).Rod(0.4f, 0.24f, sides: 10).At(0, 0.07f).Box(1, 0.14f, 0.5f, 0);
        mesh.Ornament(Ebony).At(0, 0.78f, 0.12f).Box(0.44f, 0.06f, 0.02f, 0)
            .At(0, 0.6f, 0.12f).Box(0.3f, 0.06f, 0.02f, 0);
    }

    /// <summary>
    /// The crossbar sits 0.27 above the post's middle; at a roll of 6 degrees that shifts it by
    /// about 0.03, hence its x.
    /// </summary>
    private static void StoneCross(MeshBuilder mesh) =>
        mesh.Solid(0xB8A8C0, foot: 0.55f).At(0, 0.12f).Box(0.6f, 0.24f, 0.5f, 0)
            .At(0, 0.75f, roll: 6).Box(0.22f, 1.3f, 0.2f, 0).At(-0.03f, 1.02f, roll: 6).Box(0.8f, 0.22f, 0.19f, 0);

    private static void Candles(MeshBuilder mesh)
    {
        mesh.At().AddPuddle(Bone, 0.46f, glow: 0.3f);
        // Steps of 137 degrees, close to the golden angle, keep the candles from lining up while
        // they move outwards and shrink from 0.7 to 0.26.
        for (var i = 0; i < 5; i++) mesh.Around(i * 137, i * 0.08f, 0).AddCandle(0.7f - i * 0.11f);
    }

    private static void Candelabra(MeshBuilder mesh)
    {
        mesh.Solid(Bronze, gloss: 0.8f).Lathe(8, (0.34f, 0), (0.06f, 0.2f), (0.05f, 1.35f))
            .At(0, 1.15f).Box(0.84f, 0.07f, 0.07f, 0);
        // The middle candle stands on the stem, which ends at 1.35, the outer two on the crossbar.
        for (var arm = -1; arm <= 1; arm++) mesh.At(arm * 0.38f, arm == 0 ? 1.35f : 1.18f).AddCandle(0.3f);
    }

    private static void SkullPile(MeshBuilder mesh)
    {
        mesh.AddSkull(-0.27f, 0.24f, 0.15f, 0.26f);
        mesh.AddSkull(0.27f, 0.24f, 0.18f, 0.26f);
        mesh.AddSkull(0, 0.24f, -0.25f, 0.26f);
        // The fourth skull rests in the dip between the three below.
        mesh.AddSkull(0, 0.62f, 0.02f, 0.26f);
    }

    private static void Urn(MeshBuilder mesh)
    {
        mesh.Solid(0x8858A8, gloss: 0.6f, foot: 0.6f)
            .Lathe(8, (0.28f, 0), (0.16f, 0.14f), (0.42f, 0.6f), (0.22f, 0.9f), (0.28f, 0.98f));
        // The lid starts 0.01 wider than the rim at the same height, so that it covers the edge.
        mesh.Ornament(Bronze, gloss: 0.8f).Lathe(8, (0.29f, 0.98f), (0.06f, 1.1f), (0, 1.22f));
    }

    private static void Gargoyle(MeshBuilder mesh)
    {
        mesh.Solid(Ebony, foot: 0.6f).At(0, 0.3f).Box(0.9f, 0.6f, 0.9f, 0.04f);
        mesh.Solid(Slate, foot: 0.7f).At(0, 0.92f).Ball(0.36f, 8).At(0, 1.36f, 0.16f).Ball(0.28f, 8)
            .Pair(0.16f, 1.54f, 0.12f, roll: -25).Spike(0.08f, 0.3f)
            .Pair(0.52f, 1.25f, -0.2f, roll: -35).Box(0.55f, 0.85f, 0.07f, 0, top: 0.1f, topDepth: 1)
            .Pair(0.2f, 0.6f, 0.3f).Rod(0.09f, 0.4f);
        // The eyes are centred almost on the surface of the head, so about half of each shows.
        mesh.Ornament(0xFFC840, glow: 1).Pair(0.11f, 1.43f, 0.4f).Ball(0.055f, 6);
    }

    private static void Organ(MeshBuilder mesh)
    {
        mesh.Solid(Ebony, foot: 0.6f).At(0, 0.4f).Box(2.4f, 0.8f, 1, 0.05f);
        mesh.Ornament(Bone).At(0, 0.81f, 0.3f).Box(1.7f, 0.05f, 0.3f, 0);
        // One loop for pipes and dark keys, with different spacing. The middle pipe is 1.6 long,
        // the outermost 0.76.
        for (var pipe = -3; pipe <= 3; pipe++)
        {
            mesh.Solid(Bronze, gloss: 0.9f).At(pipe * 0.31f, 0.8f, -0.22f).Rod(0.14f, 1.6f - Math.Abs(pipe) * 0.28f, 8);
            mesh.Ornament(Palette.Ink).At(pipe * 0.22f, 0.85f, 0.24f).Box(0.08f, 0.04f, 0.17f, 0);
        }
    }

    private static void DeadTree(MeshBuilder mesh)
    {
        mesh.Solid(0x705070, foot: 0.5f).Lathe(6, (0.36f, 0), (0.19f, 0.35f), (0.14f, 1.5f), (0, 2.4f));
        // Four branches at 60, 160, 260 and 360 degrees, higher and shorter as they go round.
        for (var branch = 0; branch < 4; branch++)
        {
            mesh.Around(branch * 100 + 60, 0.05f, 1 + branch * 0.22f, pitch: 52).Spike(0.1f, 1.1f - branch * 0.12f, 4);
        }
    }

    private static void Cobweb(MeshBuilder mesh)
    {
        mesh.Paint(0xE0D8E8);
        // A thread runs right through the centre, so four of them at 45 degrees give eight spokes.
        for (var thread = 0; thread < 4; thread++) mesh.At(yaw: thread * 45).Box(1.7f, 0.012f, 0.025f, 0);
        // Both points of a profile have the same height, which makes a flat ring. It lies at
        // 0.006, level with the top of the threads.
        mesh.At(0, 0.006f).Lathe(8, (0.7f, 0), (0.67f, 0)).Lathe(8, (0.38f, 0), (0.35f, 0));
    }

    private static void CandleStubs(MeshBuilder mesh)
    {
        mesh.At().AddCandle(0.2f);
        mesh.At(0.24f, 0, 0.12f).AddCandle(0.1f);
    }
}
