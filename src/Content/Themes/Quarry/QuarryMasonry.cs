/*
 * Builds walls of uneven blocks around a glowing core, timber pillars and rockfall barriers.
 * Unlike a wall made with AddCourse, these scale with the height throughout.
 */
namespace Grimhold.Content.Art;

/// <summary>Rough blocks of basalt with glowing seams, shored up with timber.</summary>
internal sealed class QuarryMasonry : Masonry
{
    public override Color Frame => Palette.Orange;

    public override Color Door => 0x78707C;

    public override void AddWall(MeshBuilder mesh, float height, int variant)
    {
        // The core is thinner than the blocks and ends at 0.7 of the height, below the lowest
        // block, so it glows just through the gaps between them.
        mesh.Ornament(QuarryProps.Lava, glow: 1).At(0, height * 0.35f).Box(Piece, height * 0.7f, Thickness - 0.1f, 0);
        for (var block = 0; block < 3; block++)
        {
            // Blocks reach 0.85, 0.96 or 1.07 of the height. The variant shifts the order: 0
            // climbs from left to right, 1 gives 0.96, 1.07, 0.85.
            var top = height * (0.85f + (block + variant) % 3 * 0.11f);
            mesh.Solid((block + variant) % 2 == 0 ? QuarryProps.Charcoal : 0x645868, foot: 0.6f)
                .At(block * 0.667f - 0.667f, top / 2).Box(0.64f, top, Thickness + 0.16f, 0, top: 0.86f);
            mesh.Ornament(QuarryProps.Ash).At(block * 0.667f - 0.667f, top).Box(0.5f, 0.04f, Thickness, 0);
        }
    }

    public override void AddPillar(MeshBuilder mesh, float height)
    {
        mesh.Solid(0x8C5838, foot: 0.55f).At(0, height / 2).Box(0.6f, height, 0.6f, 0.04f);
        mesh.Ornament(PropParts.Rubber).At(0, 0.25f).Box(0.66f, 0.14f, 0.66f, 0)
            .At(0, height - 0.2f).Box(0.66f, 0.14f, 0.66f, 0);
        if (IsHigh(height)) mesh.Ornament(0xFFB040, glow: 1).At(0, height).Crystal(0.17f, 0.42f);
    }

    public override void AddBarrier(MeshBuilder mesh)
    {
        for (var rock = -1; rock <= 1; rock++)
        {
            // The outer rocks are smaller and turned 25 degrees in opposite directions.
            mesh.At(rock * 0.65f, yaw: rock * 25).AddRock(QuarryProps.Charcoal, rock == 0 ? 0.55f : 0.45f);
        }

        mesh.Solid(0x8C5838).Pair(0.8f, 0, -0.3f).Rod(0.06f, 1.1f);
        mesh.AddStripes(Palette.Orange, PropParts.Rubber, Piece, 0.95f, -0.36f);
    }
}
