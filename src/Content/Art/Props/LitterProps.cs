/*
 * Builds floor litter, mostly from the flat lines, paths, discs and rays that MarkingProps adds to
 * MeshBuilder. Paint sets a colour that holds until the next Paint or Ornament, so several shapes
 * often follow one call. Props gives no collider to a mesh that stays within 0.25 of the floor,
 * and most shapes here keep below that height. The vine and the fern rise above it and carry
 * IsPassable instead.
 */
namespace Grimhold.Content.Art;

/// <summary>What grows or lies on the floors of the later worlds. All of it is walked over.</summary>
internal static class LitterProps
{
    private static readonly Color Leaf = 0x68A848;
    private static readonly Color Rope = 0xE0D0A8;

    /// <summary>
    /// A new entry that rises above 0.25 needs IsPassable, or Props gives it a collider and it is
    /// no longer walked over.
    /// </summary>
    public static Prop[] All =>
    [
        new("furrows", Furrows),
        new("pumpkin-vine", PumpkinVine) { IsPassable = true },
        new("fern", Fern) { IsPassable = true },
        new("stepping-stones", SteppingStones),
        new("duckboards", Duckboards),
        new("fishing-net", FishingNet),
        new("lily-pond", LilyPond),
        new("straw", Straw),
        new("claw-prints", ClawPrints),
        new("grave-slab", GraveSlab),
        new("grave-mound", GraveMound),
        new("lost-things", LostThings),
        new("chain", Chain),
        new("pelt", Pelt),
    ];

    private static void Furrows(MeshBuilder mesh)
    {
        for (var row = -1; row <= 1; row++)
        {
            mesh.Paint(0x987050).AddLine(0, row * 0.7f, 3, 0.4f);
            mesh.Paint(row == 0 ? 0xA0D060 : Leaf);
            // The heads stand at x -1.16, -0.58, 0, 0.58 and 1.16, all in the colour just set for
            // their row.
            for (var head = -2; head <= 2; head++) mesh.At(head * 0.58f, 0, row * 0.7f).Spike(0.19f, 0.2f);
        }
    }

    private static void PumpkinVine(MeshBuilder mesh)
    {
        (float X, float Z)[] knots = [(-1.8f, 0.2f), (-1, -0.25f), (-0.2f, 0.15f), (0.7f, -0.2f), (1.7f, 0.3f)];
        mesh.Paint(0x588838).AddPath(0.08f, knots);
        mesh.Paint(Leaf);
        // Doubling z moves a leaf off the vine, to the outer side of its bend: the knot at z -0.25
        // gets its leaf at -0.5.
        foreach (var (x, z) in knots) mesh.At(x, 0.02f, z * 2).Spike(0.3f, 0.08f);
        // The larger pumpkin reaches 0.16 + 0.26 * 0.75 = 0.355, which is above the step height,
        // hence the flag in All.
        mesh.Ornament(0xF09030, glow: 0.2f).At(-0.6f, 0.16f, 0.5f, stretch: 0.75f).Ball(0.26f, 8)
            .At(1.15f, 0.13f, -0.5f, stretch: 0.75f).Ball(0.2f, 8);
    }

    private static void Fern(MeshBuilder mesh)
    {
        // Seven steps of 51 degrees make 357, so the fronds close the circle almost evenly.
        // Leaning 72 degrees, a tip still reaches about 0.28, just too high to be walked over
        // without the flag.
        for (var frond = 0; frond < 7; frond++)
        {
            mesh.Paint(frond % 2 == 0 ? Leaf : 0x48904C).Around(frond * 51, 0.42f, 0.16f, pitch: 72)
                .Box(0.3f, 0.8f, 0.02f, 0, top: 0.05f, topDepth: 1);
        }
    }

    private static void SteppingStones(MeshBuilder mesh)
    {
        mesh.Paint(0xDCD8C4);
        // The mask gives 1 for -1 as well as for 1, so both odd stones step to x 0.36. A remainder
        // would give -1 for the first and throw it to the other side.
        for (var stone = -2; stone <= 2; stone++) mesh.AddDisc((stone & 1) * 0.36f, stone * 0.9f, 0.4f, sides: 7);
    }

    private static void Duckboards(MeshBuilder mesh)
    {
        // Boards 0.36 long at steps of 0.46 leave gaps of 0.1. The remainders below only look
        // random: offsets stay within 0.08 and turns within 6 degrees. Board 4 gets 20 % 3 = 2, so
        // 0.08, and 28 % 5 = 3, so 4.5 degrees.
        for (var board = -4; board <= 4; board++)
        {
            mesh.Paint(board % 2 == 0 ? 0xA88460u : 0x987454u)
                .AddLine(board * 5 % 3 * 0.04f, board * 0.46f, 1.3f, 0.36f, yaw: board * 7 % 5 * 1.5f);
        }
    }

    private static void FishingNet(MeshBuilder mesh)
    {
        mesh.Paint(Rope);
        for (var cord = -2; cord <= 2; cord++)
        {
            // The middle point lies closer in than the ends, so the outer cords bend: for cord 2,
            // x runs 0.9, 0.76, 1.
            mesh.AddPath(0.04f, (cord * 0.45f, -1), (cord * 0.38f, 0), (cord * 0.5f, 1));
            mesh.AddPath(0.04f, (-1.1f, cord * 0.42f), (0, cord * 0.34f + 0.1f), (1.1f, cord * 0.44f));
        }

        mesh.Paint(0x48A0A0);
        // At z 1 the long cords end at x -1, -0.5, 0, 0.5 and 1, so the corks sit on the outer two
        // and the middle one.
        for (var cork = -1; cork <= 1; cork++) mesh.At(cork, 0.08f, 1).Ball(0.12f, 6);
    }

    private static void LilyPond(MeshBuilder mesh)
    {
        // Layer 0 puts the water at 0.0048, under the pads, which take the default layer at
        // 0.0072. The two pools overlap at one height, which does not show because they share a
        // colour.
        mesh.Paint(0x68ACA0).AddDisc(0, 0, 1.4f, sides: 14, layer: 0);
        mesh.AddDisc(1.1f, 0.5f, 0.95f, sides: 12, layer: 0);
        mesh.Paint(0x98C060).AddDisc(-0.5f, -0.3f, 0.36f, sides: 7);
        mesh.AddDisc(1.2f, 0.6f, 0.3f, sides: 7);
        mesh.AddDisc(0.1f, 0.7f, 0.22f, sides: 7);
        mesh.Paint(0xFFD0C0).At(-0.5f, 0.02f, -0.3f).Spike(0.18f, 0.16f);
    }

    private static void Straw(MeshBuilder mesh)
    {
        for (var stalk = 0; stalk < 14; stalk++)
        {
            // A step of 2.4 radians, about 137 degrees, keeps stalks from lining up, while the
            // factor stalk moves them outwards, from the centre to at most 0.91 along x.
            var (x, z) = MathF.SinCos(stalk * 2.4f);
            mesh.Paint(stalk % 2 == 0 ? 0xF0D478u : 0xD8B050u)
                .AddLine(x * stalk * 0.07f, z * stalk * 0.05f, 0.06f, 0.6f, yaw: stalk * 67);
        }
    }

    private static void ClawPrints(MeshBuilder mesh)
    {
        mesh.Paint(0x688890);
        for (var step = 0; step < 4; step++)
        {
            // Steps fall at x -0.4 and 0.4 in turn, 1.2 apart. The toes point to lower z, so the
            // trail leads that way.
            var (x, z) = (step % 2 * 0.8f - 0.4f, step * 1.2f - 1.8f);
            mesh.AddDisc(x, z, 0.2f, sides: 6);
            for (var toe = -1; toe <= 1; toe++) mesh.AddPath(0.12f, (x, z), (x + toe * 0.3f, z - 0.5f));
        }
    }

    private static void GraveSlab(MeshBuilder mesh)
    {
        // The slab ends at 0.005, just under the 0.006 at which lines end, so border and cross
        // show on top of it.
        mesh.Paint(0x807094).At(0, 0.003f).Box(1.1f, 0.004f, 2, 0);
        mesh.Paint(0xC8BCB8).AddOutline(1.1f, 2, 0.06f);
        mesh.AddLine(0, -0.05f, 0.12f, 1.2f);
        mesh.AddLine(0, -0.3f, 0.6f, 0.12f);
    }

    private static void GraveMound(MeshBuilder mesh)
    {
        mesh.Paint(0x7C6068).At(0, 0.07f).Box(1, 0.14f, 1.9f, 0, top: 0.65f, topDepth: 0.8f);
        mesh.Paint(0xE0D4C0).At(0, 0.15f).Box(0.1f, 0.03f, 0.9f, 0).At(0, 0.15f, -0.18f).Box(0.46f, 0.03f, 0.1f, 0);
    }

    /// <summary>An umbrella, a scarf and a hat.</summary>
    private static void LostThings(MeshBuilder mesh)
    {
        for (var panel = 0; panel < 8; panel++)
        {
            // A tip above 1 makes the wedge widen outwards: 0.02 at the centre becomes 0.02 * 25 =
            // 0.5 at radius 0.6, which is what eight panels need to close the circle.
            mesh.Paint(panel % 2 == 0 ? 0x5870B0 : Rope).AddRay(panel * 45, 0, 0.6f, 0.02f, tip: 25);
        }

        mesh.Paint(0xA878B8).AddPath(0.2f, (0.9f, 0.7f), (1.4f, 0.2f), (1.9f, 0.5f), (2.2f, 0));
        mesh.Paint(0x584858).At(-1.1f, 0.01f, 0.7f).Lathe(10, (0.36f, 0), (0.2f, 0.03f), (0.18f, 0.2f), (0, 0.22f));
    }

    private static void Chain(MeshBuilder mesh)
    {
        mesh.Paint(0x484C70).AddCircle(0, 1.75f, 0.36f, 0.12f);
        for (var link = -4; link < 4; link++)
        {
            // Even links lie flat as rings, odd ones are seen edge on as bars. A bar reaches 0.26
            // from its middle and the next ring begins at 0.18, so they overlap and the chain has
            // no gaps.
            if (link % 2 == 0) mesh.At(0, 0.01f, link * 0.38f + 0.1f).Lathe(6, (0.2f, 0), (0.11f, 0));
            else mesh.AddLine(0, link * 0.38f + 0.1f, 0.09f, 0.52f);
        }
    }

    private static void Pelt(MeshBuilder mesh)
    {
        mesh.Paint(0xE8E4E0).AddDisc(0, -0.3f, 0.75f, sides: 9);
        mesh.AddDisc(0, 0.35f, 0.7f, sides: 9);
        for (var leg = 0; leg < 4; leg++) mesh.AddRay(45 + leg * 90, 0.5f, 1.45f, 0.6f, tip: 0.45f);
        mesh.At(0, 0.08f, 1.2f, stretch: 0.4f).Ball(0.36f, 8);
        mesh.Ornament(Palette.Ink).At(0, 0.1f, 1.54f).Ball(0.08f, 6);
    }
}
