/*
 * Builds the museum's walls here and leaves its pillars and barriers to the column and rope posts
 * of MuseumProps, so that props and architecture match.
 */
namespace Grimhold.Content.Art;

/// <summary>Wine-red walls hung with paintings, between marble columns.</summary>
internal sealed class MuseumMasonry : Masonry
{
    public override Color Frame => MuseumProps.Marble;

    public override Color Door => MuseumProps.Wine;

    public override void AddWall(MeshBuilder mesh, float height, int variant)
    {
        AddCourse(mesh, height, MuseumProps.Wine, 0x5C2038, 0xD8CCC8);
        if (!IsHigh(height)) return;

        mesh.Ornament(MuseumProps.Brass, gloss: 0.7f).At(0, 0.32f).Box(Piece, 0.05f, Thickness + 0.06f, 0);
        if (variant == 0)
        {
            mesh.Ornament(0xFFE8A8, glow: 1).At(0, 1).Box(0.18f, 0.3f, Thickness + 0.24f, 0.04f);
            return;
        }

        var width = variant == 1 ? 1.3f : 0.75f;
        // Still in the brass of the rail above: this is the picture frame, and the canvas on the
        // next line keeps its centre.
        mesh.At(0, 0.92f).Box(width, 0.8f, Thickness + 0.08f, 0);
        mesh.Ornament(variant == 1 ? 0x78B8E0u : 0x38605Cu, glow: 0.3f).Box(width - 0.18f, 0.62f, Thickness + 0.1f, 0);
        // The shape narrows upwards, but topDepth 1 keeps it in front of the canvas to its tip. It
        // spans 0.62 to 1.02, inside a canvas that starts at 0.61.
        mesh.Ornament(variant == 1 ? 0x68B070 : Palette.Skin, glow: 0.3f)
            .At(0, 0.82f).Box(width - 0.4f, 0.4f, Thickness + 0.12f, 0, top: 0.4f, topDepth: 1);
    }

    public override void AddPillar(MeshBuilder mesh, float height) => mesh.AddColumn(height);

    public override void AddBarrier(MeshBuilder mesh) => mesh.AddRopePosts();
}
