/*
 * Builds snow-capped stone walls, pillars and ice barriers, with variant choosing between a light
 * tube and loose stones with icicles. Low walls get the course alone, and low pillars lack the
 * crystal. Shapes are added in order to one builder, whose last place carries over to the next
 * shape unless it is set again.
 */
namespace Grimhold.Content.Art;

/// <summary>Violet stone under snow, with tubes of green light.</summary>
internal sealed class KeepMasonry : Masonry
{
    private static readonly Color Stone = 0x6A62B0;
    private static readonly Color Footing = 0x47428A;
    private static readonly Color Frost = 0xB0C0E8;

    public override Color Frame => 0x8F7BE8;

    public override Color Door => 0x9FB4E0;

    public override void AddWall(MeshBuilder mesh, float height, int variant)
    {
        AddCourse(mesh, height, Stone, Footing, Frost);
        if (!IsHigh(height)) return;

        mesh.Solid(Stone).Pair(0.5f, height + 0.16f).Box(0.5f, 0.2f, Thickness, 0);
        mesh.Ornament(Frost).Pair(0.5f, height + 0.3f).Box(0.56f, 0.1f, Thickness + 0.06f, 0, top: 0.85f);
        if (variant == 1)
        {
            // The tube has no place of its own and uses this plate's; being 0.08 deeper, it stands
            // out 0.04 on either face.
            mesh.Ornament(Footing).At(0, 0.85f).Box(1.4f, 0.34f, Thickness + 0.08f, 0);
            mesh.Ornament(PropParts.Glow, glow: 1).Box(1.2f, 0.15f, Thickness + 0.16f, 0);
            return;
        }

        // Variant moves the two stones in opposite directions: 0 puts them at 0.6 and 0.9, 2 at
        // 0.92 and 0.54.
        mesh.Ornament(0x8078C8)
            .At(-0.45f, 0.6f + variant * 0.16f).Box(0.56f, 0.26f, Thickness + 0.05f, 0)
            .At(0.35f, 0.9f - variant * 0.18f).Box(0.66f, 0.26f, Thickness + 0.05f, 0);
        mesh.Ornament(PropParts.Ice, glow: 0.3f)
            .Pair(0.3f + variant * 0.2f, height, -Thickness / 2, pitch: 180).Spike(0.08f, 0.42f, sides: 4);
    }

    public override void AddPillar(MeshBuilder mesh, float height)
    {
        mesh.Solid(Stone, foot: 0.55f).Lathe(8, (0.44f, 0), (0.36f, 0.3f), (0.36f, height));
        mesh.Ornament(Frost).Cylinder(0.46f, 0.44f, height, height + 0.16f, 0.05f, sides: 8);
        if (IsHigh(height)) mesh.Ornament(PropParts.Glow, glow: 0.9f).At(0, height + 0.14f).Crystal(0.16f, 0.5f);
    }

    public override void AddBarrier(MeshBuilder mesh)
    {
        mesh.Snowy().At(0, 0.08f).Box(Piece, 0.16f, 0.7f, 0.07f);
        for (var shard = 0; shard < 6; shard++)
        {
            // The remainders vary the shards in a fixed pattern: shard 1 stands upright at 1.33,
            // shard 2 leans 12 degrees at 1.09.
            mesh.Solid(shard % 2 == 0 ? PropParts.Ice : 0x7FC4F5, glow: 0.5f, gloss: 0.9f)
                .At(shard * 0.33f - 0.83f, 0, shard % 2 * 0.16f - 0.08f, roll: shard * 7 % 5 * 6 - 12)
                .Crystal(0.24f, 0.85f + shard * 5 % 3 * 0.24f);
        }
    }
}
