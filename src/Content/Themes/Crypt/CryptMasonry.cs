/*
 * Builds the crypt's walls, pillars and barriers into the mesh builder it is given. A wall gets
 * its plain course first and its niches and ornaments just when IsHigh accepts the height.
 * Candles, skulls and the bone colour come from CryptProps.
 */
namespace Grimhold.Content.Art;

/// <summary>Plum stone with niches for skulls and candles.</summary>
internal sealed class CryptMasonry : Masonry
{
    private static readonly Color Stone = 0x6C4484;
    private static readonly Color Hollow = 0x301C48;

    public override Color Frame => CryptProps.Bone;

    public override Color Door => 0x7C5098;

    public override void AddWall(MeshBuilder mesh, float height, int variant)
    {
        AddCourse(mesh, height, Stone, 0x4C2C64, 0x9C7CA8);
        if (!IsHigh(height)) return;

        // The lower box ends at 1.0, where the tapering upper one begins, and together they make a
        // pointed niche. The extra depth of 0.04 lets them show by 0.02 on both faces.
        mesh.Ornament(Hollow).Pair(0.5f, 0.72f).Box(0.6f, 0.56f, Thickness + 0.04f, 0)
            .Pair(0.5f, 1.13f).Box(0.6f, 0.26f, Thickness + 0.04f, 0, top: 0.1f, topDepth: 1);
        if (variant == 1) mesh.At(0.4f, height + 0.1f).AddCandle(0.3f);
        if (variant == 2) mesh.AddSkull(-0.4f, height + 0.24f, 0, 0.18f, facing: -1);
        // Changes sides for variant 1, away from that variant's candle.
        mesh.Ornament(CryptProps.Bone)
            .At(variant == 1 ? -0.5f : 0.5f, 0.55f).Box(0.3f, 0.22f, Thickness + 0.14f, 0);
    }

    public override void AddPillar(MeshBuilder mesh, float height)
    {
        mesh.Solid(0x845C9C, foot: 0.55f).At(0, height / 2).Box(0.66f, height, 0.66f, 0.04f, top: 0.85f);
        mesh.Ornament(CryptProps.Bone).At(0, height + 0.04f).Box(0.72f, 0.12f, 0.72f, 0.03f);
        mesh.At(0, height + 0.1f).AddCandle(0.24f);
    }

    public override void AddBarrier(MeshBuilder mesh)
    {
        mesh.Solid(PropParts.Rubber).At(0, 0.3f).Box(Piece, 0.09f, 0.09f, 0).At(0, 0.9f).Box(Piece, 0.09f, 0.09f, 0);
        // Six bars 0.34 apart run from -0.85 to 0.85, even about the middle.
        for (var bar = 0; bar < 6; bar++)
        {
            mesh.Solid(PropParts.Rubber).At(bar * 0.34f - 0.85f).Rod(0.05f, 1.15f, sides: 4);
            mesh.Ornament(Palette.Gold, gloss: 0.7f).At(bar * 0.34f - 0.85f, 1.12f).Spike(0.1f, 0.24f, sides: 4);
        }
    }
}
