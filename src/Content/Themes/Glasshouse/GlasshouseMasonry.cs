/*
 * Builds wall pieces, pillars and barriers out of simple shapes, borrowing the pot, the hedge and
 * two colours from GlasshouseProps, so a change there alters the masonry too. Height and variant
 * alone decide which shapes are added.
 */
namespace Grimhold.Content.Art;

/// <summary>Panes in white frames on a terracotta footing, with ivy.</summary>
internal sealed class GlasshouseMasonry : Masonry
{
    private static readonly Color White = 0xF4F8F0;

    public override Color Frame => White;

    public override Color Door => 0x9CD44C;

    public override void AddWall(MeshBuilder mesh, float height, int variant)
    {
        // The clay course stays at LowWallHeight whatever height is given; only a high wall goes
        // on to glass and frames.
        AddCourse(mesh, Theme.LowWallHeight, GlasshouseProps.Clay, 0xA85838, 0xE89868);
        if (!IsHigh(height)) return;

        mesh.Ornament(0xA8E8DC, glow: 0.35f, gloss: 0.9f).At(0, 1).Box(Piece, 1, 0.08f, 0);
        mesh.Solid(White).At(0, height).Box(Piece, 0.12f, 0.24f, 0)
            .Pair(0.33f, 1).Box(0.08f, 1, 0.16f, 0).Pair(0.97f, 1).Box(0.06f, 1, 0.16f, 0);
        if (variant == 0) return;

        var side = variant == 1 ? 0.5f : -0.4f;
        mesh.Ornament(GlasshouseProps.Lime, foot: 0.6f)
            .At(side, height).Ball(0.27f, 6).At(side + 0.25f, height - 0.25f).Ball(0.22f, 6);
    }

    public override void AddPillar(MeshBuilder mesh, float height)
    {
        // The post is centred so that it runs from 0 to height - 0.2, which is where the pot's
        // base goes next.
        mesh.Solid(White, foot: 0.65f).At(0, height / 2 - 0.1f).Box(0.56f, height - 0.2f, 0.56f, 0.04f);
        mesh.At(0, height - 0.2f).AddPot(0.3f);
        mesh.Ornament(GlasshouseProps.Lime, foot: 0.6f).At(0, height + 0.25f).Ball(0.3f, 8);
    }

    public override void AddBarrier(MeshBuilder mesh)
    {
        mesh.AddHedge();
        mesh.Ornament(0xFF6F98, glow: 0.4f).Pair(0.55f, 1.05f, 0.1f).Ball(0.1f, 6).At(0, 0.7f, -0.36f).Ball(0.1f, 6);
    }
}
