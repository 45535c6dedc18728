/*
 * Builds the meshes of walls, pillars, barriers and gates, with one style for each world. Masonry
 * holds the shared measures and draws the door wing and gate post itself, taking just two colours
 * from the subclass, which draws the rest. The methods add parts to the MeshBuilder they are given
 * and use no chance: what varies comes from the variant and the loop counters. A position set with
 * At stays in force for the parts that follow until it is set again, and some of the code relies
 * on that.
 */
namespace Grimhold.Content.Art;

/// <summary>How a world builds its walls, pillars and gates. Pieces run along x and look alike from both sides.</summary>
internal abstract class Masonry
{
    /// <summary>Length of one piece of wall as it is built; it is stretched a little to fit.</summary>
    public const float Piece = 2;

    protected const float Thickness = Theme.WallThickness;

    public abstract Color Frame { get; }

    public abstract Color Door { get; }

    /// <param name="variant">From 0 to 2: pieces side by side differ.</param>
    public abstract void AddWall(MeshBuilder mesh, float height, int variant);

    public abstract void AddPillar(MeshBuilder mesh, float height);

    /// <summary>One piece of what closes a way that is not open yet.</summary>
    public abstract void AddBarrier(MeshBuilder mesh);

    /// <summary>The right wing of a gate, one metre wide: its hinge is the origin, and it reaches to the left.</summary>
    public void AddDoorWing(MeshBuilder mesh)
    {
        // Boxes are centred on their position: 1.5 high at y 0.75 stands on the floor, and 0.98
        // wide at x -0.5 leaves 0.01 free at the hinge and at the tip. The later parts are deeper
        // than these 0.16, so they show on both faces.
        mesh.Solid(Door, foot: 0.65f).At(-0.5f, 0.75f).Box(0.98f, 1.5f, 0.16f, 0.04f);
        mesh.Ornament(Door.Towards(Palette.Ink, 0.25f)).At(-0.5f, 0.82f).Box(0.72f, 1.04f, 0.2f, 0.02f);
        mesh.Ornament(0xBDF6FF, glow: 0.5f).At(-0.5f, 1.1f).Box(0.54f, 0.26f, 0.23f, 0.02f);
        mesh.Ornament(Palette.Gold).At(-0.5f, 0.16f).Box(0.94f, 0.12f, 0.2f, 0.01f);
    }

    /// <summary>A gate has no lintel, which would hide whoever walks through: only two posts with lamps.</summary>
    public void AddGatePost(MeshBuilder mesh)
    {
        mesh.Solid(Frame, foot: 0.7f).At(0, 0.9f).Box(0.44f, 1.8f, 0.64f, 0.06f);
        mesh.Ornament(Palette.Navy).At(0, 1.8f).Rod(0.17f, 0.07f, sides: 10);
        mesh.Ornament(0x9CFF8A, glow: 0.9f).At(0, 1.92f).Ball(0.14f);
    }

    /// <summary>A wall with a dark base. Its top is what the player sees most of.</summary>
    protected static void AddCourse(MeshBuilder mesh, float height, Color face, Color foot, Color top)
    {
        // The boxes differ in depth so that their faces do not coincide: the foot stands out 0.04
        // on each side, the top 0.06. The top runs from height - 0.04 to height + 0.1, so the
        // finished wall is a little higher than asked for.
        mesh.Solid(face, foot: 0.62f).At(0, height / 2).Box(Piece, height, Thickness, 0);
        mesh.Ornament(foot).At(0, 0.13f).Box(Piece, 0.26f, Thickness + 0.08f, 0);
        mesh.Ornament(top).At(0, height + 0.03f).Box(Piece, 0.14f, Thickness + 0.12f, 0, topDepth: 0.82f);
    }

    /// <summary>
    /// The limit itself counts as low. Subclasses ask this before they add details at fixed
    /// heights, such as the window centred at 0.92.
    /// </summary>
    protected static bool IsHigh(float height) => height > Theme.LowWallHeight;
}

/// <summary>Painted plaster with windows and notice boards.</summary>
internal sealed class SchoolMasonry : Masonry
{
    public override Color Frame => Palette.Trim;

    public override Color Door => 0x4FB8C9;

    public override void AddWall(MeshBuilder mesh, float height, int variant)
    {
        AddCourse(mesh, height, Palette.WallFace, Palette.WallBase, Palette.WallTop);
        if (!IsHigh(height) || variant == 0) return;

        // Sets the place for the first boxes of both variants, which call no At of their own. For
        // the window the frame then stands out 0.03 on each side, the glass 0.045 and the crossbar
        // 0.06, so the bar shows in front of the glass although it is added first.
        mesh.At(0, 0.92f);
        if (variant == 1)
        {
            mesh.Ornament(Palette.Wood).Box(1.5f, 0.74f, Thickness + 0.06f, 0).Box(0.06f, 0.6f, Thickness + 0.12f, 0);
            mesh.Ornament(0xA8E6F2, glow: 0.35f).Box(1.3f, 0.56f, Thickness + 0.09f, 0);
            return;
        }

        mesh.Ornament(Palette.Trim).Box(1.3f, 0.62f, Thickness + 0.06f, 0);
        mesh.Ornament(0xFFD9B8).Box(1.14f, 0.48f, Thickness + 0.08f, 0);
        // Both notes have the same depth, which works because they do not overlap: this one ends
        // near x -0.13 and the next begins near 0.03.
        mesh.Ornament(Palette.Teal).At(-0.26f, 0.93f, roll: 8).Box(0.26f, 0.32f, Thickness + 0.1f, 0);
        mesh.Ornament(Color.White).At(0.2f, 0.9f, roll: -6).Box(0.34f, 0.28f, Thickness + 0.1f, 0);
    }

    public override void AddPillar(MeshBuilder mesh, float height)
    {
        mesh.Solid(0x7282BC, foot: 0.6f).At(0, height / 2).Box(0.62f, height, 0.62f, 0.04f);
        mesh.Ornament(Palette.WallBase).At(0, 0.16f).Box(0.7f, 0.32f, 0.7f, 0.03f);
        mesh.Ornament(Palette.Trim).At(0, height + 0.06f).Box(0.76f, 0.18f, 0.76f, 0.06f);
    }

    public override void AddBarrier(MeshBuilder mesh)
    {
        mesh.Solid(Palette.DarkWood, foot: 0.6f).Pair(0.78f, 0.6f).Box(0.16f, 1.2f, 0.16f, 0.03f)
            .Pair(0.78f, 0.06f).Box(0.2f, 0.12f, 0.66f, 0.03f);
        mesh.Solid(Palette.PaleWood).At(0, 0.45f, -0.1f, roll: 7).Box(1.94f, 0.24f, 0.07f, 0.02f);
        mesh.AddStripes(Palette.Cream, Palette.Coral, Piece, 0.98f, -0.1f);
    }
}

/// <summary>Corrugated sheets in whatever colour was at hand, on a footing of sandstone.</summary>
internal sealed class ScrapMasonry : Masonry
{
    private static readonly Color[] Sheets = [PropParts.Rust, PropParts.Turquoise, 0xD8884A];

    public override Color Frame => Palette.Gold;

    public override Color Door => PropParts.Turquoise;

    public override void AddWall(MeshBuilder mesh, float height, int variant)
    {
        mesh.Solid(0xA87858, foot: 0.7f).At(0, 0.15f).Box(Piece, 0.3f, Thickness + 0.12f, 0);
        for (var sheet = 0; sheet < 2; sheet++)
        {
            // The second index is twice the variant, modulo 3: variant 0 gives rust twice, variant
            // 1 gives colours 1 and 2, variant 2 gives 2 and 1.
            var color = Sheets[(variant + sheet * variant) % Sheets.Length];
            // The middles at -0.5 and 0.5 let two sheets of width 1 fill the piece. One of them is
            // 0.12 taller: the second for variants 0 and 2, the first for variant 1.
            var (x, top) = (sheet - 0.5f, height + (sheet + variant) % 2 * 0.12f);
            mesh.Solid(color, foot: 0.65f).At(x, top / 2).Box(1, top, Thickness - 0.12f, 0);
            for (var rib = -1; rib <= 1; rib++)
            {
                // A rib is 0.02 taller than its sheet and its middle lies 0.01 higher, so both
                // start at the floor and the rib ends just above the sheet, not in the same plane.
                mesh.Ornament(color.Towards(Color.White, 0.14f), foot: 0.65f)
                    .At(x + rib * 0.33f, top / 2 + 0.01f).Box(0.15f, top + 0.02f, Thickness, 0);
            }
        }

        if (IsHigh(height)) mesh.Ornament(0x7A5A58).At(0, 1.05f).Box(Piece, 0.13f, Thickness + 0.08f, 0);
    }

    public override void AddPillar(MeshBuilder mesh, float height)
    {
        // A tyre is added for each 0.25 begun: a height of 1 gives four, 1.1 gives five. Each is
        // turned 20 degrees further than the one below.
        for (var tyre = 0; tyre * 0.25f < height; tyre++)
        {
            mesh.At(0, tyre * 0.25f, yaw: tyre * 20).AddTyre(tyre % 3 == 1 ? Palette.Cream : 0x504868);
        }

        // At without arguments goes back to the origin; otherwise the pole would start at the
        // place and turn of the last tyre.
        mesh.Ornament(PropParts.Rust).At().Rod(0.19f, height + 0.3f, sides: 8);
    }

    public override void AddBarrier(MeshBuilder mesh)
    {
        mesh.Solid(0xC8BCB0, foot: 0.65f).At(0, 0.3f).Box(1.9f, 0.6f, 0.62f, 0.05f, topDepth: 0.5f);
        mesh.Solid(PropParts.Iron).Pair(0.7f, 0.55f).Rod(0.05f, 0.6f);
        mesh.AddStripes(Palette.Gold, PropParts.Rubber, Piece, 0.98f, -0.06f);
    }
}

/// <summary>Violet stone under snow, with tubes of green light.</summary>
internal sealed class KeepMasonry : Masonry
{
    private static readonly Color Stone = 0x6A62B0;
    private static readonly Color Footing = 0x47428A;
    private static readonly Color Frost = 0xC8D8F5;

    public override Color Frame => 0x8F7BE8;

    public override Color Door => 0x9FB4E0;

    public override void AddWall(MeshBuilder mesh, float height, int variant)
    {
        AddCourse(mesh, height, Stone, Footing, Frost);
        if (!IsHigh(height)) return;

        // Merlons 0.5 wide around x -0.5 and 0.5 leave a gap of 0.5 between them and 0.25 at each
        // end, so the rhythm runs on evenly into the next piece. Their feet, at height + 0.06, are
        // sunk into the top of the course.
        mesh.Solid(Stone).Pair(0.5f, height + 0.16f).Box(0.5f, 0.2f, Thickness, 0);
        mesh.Ornament(Frost).Pair(0.5f, height + 0.3f).Box(0.56f, 0.1f, Thickness + 0.06f, 0, top: 0.85f);
        if (variant == 1)
        {
            mesh.Ornament(Footing).At(0, 0.85f).Box(1.4f, 0.34f, Thickness + 0.08f, 0);
            // Keeps the place of the panel above and is 0.04 deeper on each side, so the tube
            // stands out from it.
            mesh.Ornament(PropParts.Glow, glow: 1).Box(1.2f, 0.15f, Thickness + 0.16f, 0);
            return;
        }

        // Variant 0 puts the left stone at 0.6 and the right one at 0.9; variant 2 puts them at
        // 0.92 and 0.54, which swaps the higher side.
        mesh.Ornament(0x8078C8)
            .At(-0.45f, 0.6f + variant * 0.16f).Box(0.56f, 0.26f, Thickness + 0.05f, 0)
            .At(0.35f, 0.9f - variant * 0.18f).Box(0.66f, 0.26f, Thickness + 0.05f, 0);
        mesh.Ornament(PropParts.Ice, glow: 0.3f)
            .Pair(0.3f + variant * 0.2f, height, -Thickness / 2, pitch: 180).Spike(0.08f, 0.42f, sides: 4);
    }

    public override void AddPillar(MeshBuilder mesh, float height)
    {
        // The profile is given as radius and height from the floor up, so the pillar has to be
        // higher than 0.3, where the foot ends.
        mesh.Solid(Stone, foot: 0.55f).Lathe(8, (0.44f, 0), (0.36f, 0.3f), (0.36f, height));
        mesh.Ornament(Frost).Cylinder(0.46f, 0.44f, height, height + 0.16f, 0.05f, sides: 8);
        if (IsHigh(height)) mesh.Ornament(PropParts.Glow, glow: 0.9f).At(0, height + 0.14f).Crystal(0.16f, 0.5f);
    }

    public override void AddBarrier(MeshBuilder mesh)
    {
        mesh.Ornament(PropParts.Snow).At(0, 0.08f).Box(Piece, 0.16f, 0.7f, 0.07f);
        for (var shard = 0; shard < 6; shard++)
        {
            // The remainders scatter the shards the same way each time: the rolls are -12, 0, 12,
            // -6, 6, -12 degrees and the heights 0.85, 1.33, 1.09, then the same three again. Odd
            // and even shards stand 0.08 to either side of the middle line.
            mesh.Solid(shard % 2 == 0 ? PropParts.Ice : 0x7FC4F5, glow: 0.25f, gloss: 0.9f)
                .At(shard * 0.33f - 0.83f, 0, shard % 2 * 0.16f - 0.08f, roll: shard * 7 % 5 * 6 - 12)
                .Crystal(0.24f, 0.85f + shard * 5 % 3 * 0.24f);
        }
    }
}
