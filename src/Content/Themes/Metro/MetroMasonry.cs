/*
 * Builds the metro's walls, pillars and barriers by layering boxes on one mesh, whose colour and
 * placement carry over between calls until they are set again.
 */
namespace Grimhold.Content.Art;

/// <summary>Cream tiles with a petrol band, and posters that nobody reads.</summary>
internal sealed class MetroMasonry : Masonry
{
    public override Color Frame => MetroProps.Acid;

    public override Color Door => MetroProps.Petrol;

    public override void AddWall(MeshBuilder mesh, float height, int variant)
    {
        AddCourse(mesh, height, MetroProps.Cream, 0x184850, MetroProps.Petrol);
        // Low walls stop here, because the band and posters below sit at fixed heights, up to
        // 1.31, whatever the height of the wall.
        if (!IsHigh(height)) return;

        mesh.Ornament(MetroProps.Petrol).At(0, 0.55f).Box(Piece, 0.16f, Thickness + 0.03f, 0);
        if (variant == 0)
        {
            mesh.Ornament(0xF4FFD0, glow: 1).At(0, 1.2f).Box(1.1f, 0.1f, Thickness + 0.16f, 0);
            return;
        }

        mesh.Ornament(PropParts.Rubber).At(0, 0.98f).Box(1.2f, 0.66f, Thickness + 0.06f, 0);
        // Without an At, the sheet keeps the centre of its backing, and being 0.02 deeper it shows
        // on both sides.
        mesh.Ornament(variant == 1 ? MetroProps.Acid : 0xF08868, glow: 0.3f).Box(1.06f, 0.52f, Thickness + 0.08f, 0);
        // Variant 1 rolls the bar by -12 degrees, variant 2 by 12.
        mesh.Ornament(MetroProps.Petrol).At(0, 0.98f, roll: variant * 24 - 36).Box(0.8f, 0.1f, Thickness + 0.1f, 0);
    }

    public override void AddPillar(MeshBuilder mesh, float height) => mesh.AddGirder(height);

    public override void AddBarrier(MeshBuilder mesh)
    {
        mesh.Solid(PropParts.Iron, foot: 0.6f).Pair(0.85f, 0.55f).Box(0.14f, 1.1f, 0.5f, 0.02f, topDepth: 0.3f);
        mesh.AddStripes(MetroProps.Acid, PropParts.Rubber, Piece, 0.95f, -0.1f);
        mesh.AddStripes(MetroProps.Acid, PropParts.Rubber, Piece, 0.5f, -0.16f);
    }
}
