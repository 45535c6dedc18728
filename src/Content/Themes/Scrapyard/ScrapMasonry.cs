/*
 * Shapes the scrapyard's walls, pillars and barriers from metal sheets, tyres and blocks. Theme
 * calls it through Masonry, once for each height and wall variant it needs, and keeps the meshes.
 * Nothing here is random: the variant and the loop counters alone decide colours and heights, so a
 * piece comes out the same each time.
 */
namespace Grimhold.Content.Art;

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
            // Variant 0 gives two sheets of the first colour, variant 1 colours 1 and 2, variant 2
            // colours 2 and 1. The remainder keeps the index in range.
            var color = Sheets[(variant + sheet * variant) % Sheets.Length];
            // The sheets centre on -0.5 and 0.5. One of the two rises 0.12 above the given height:
            // the second for even variants, the first for odd ones.
            var (x, top) = (sheet - 0.5f, height + (sheet + variant) % 2 * 0.12f);
            mesh.Solid(color, foot: 0.65f).At(x, top / 2).Box(1, top, Thickness - 0.12f, 0);
            for (var rib = -1; rib <= 1; rib++)
            {
                // Ribs stand 0.06 out of the sheet on either face and 0.02 over its top.
                mesh.Ornament(color.Towards(Color.White, 0.14f), foot: 0.65f)
                    .At(x + rib * 0.33f, top / 2 + 0.01f).Box(0.15f, top + 0.02f, Thickness, 0);
            }
        }

        if (IsHigh(height)) mesh.Ornament(0x7A5A58).At(0, 1.05f).Box(Piece, 0.13f, Thickness + 0.08f, 0);
    }

    public override void AddPillar(MeshBuilder mesh, float height)
    {
        // One tyre per 0.25 of height: 7 for a high pillar of 1.75, 3 for a low one of 0.7.
        for (var tyre = 0; tyre * 0.25f < height; tyre++)
        {
            mesh.At(0, tyre * 0.25f, yaw: tyre * 20).AddTyre(tyre % 3 == 1 ? Palette.Cream : 0x504868);
        }

        // The empty At returns to the ground; otherwise the pole would start at the topmost tyre.
        mesh.Ornament(PropParts.Rust).At().Rod(0.19f, height + 0.3f, sides: 8);
    }

    public override void AddBarrier(MeshBuilder mesh)
    {
        mesh.Solid(0xC8BCB0, foot: 0.65f).At(0, 0.3f).Box(1.9f, 0.6f, 0.62f, 0.05f, topDepth: 0.5f);
        mesh.Solid(PropParts.Iron).Pair(0.7f, 0.55f).Rod(0.05f, 0.6f);
        mesh.AddStripes(Palette.Gold, PropParts.Rubber, Piece, 0.98f, -0.06f);
    }
}
