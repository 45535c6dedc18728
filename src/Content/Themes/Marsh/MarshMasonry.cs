/*
 * Builds palisade walls, mooring posts and crossed-beam barriers, taking the bank and trim colours
 * from MarshProps. Logs supplies the wood throughout, and fixed indices into it mean it needs at
 * least three colours.
 */
namespace Grimhold.Content.Art;

/// <summary>Palisades of driftwood between mooring posts.</summary>
internal sealed class MarshMasonry : Masonry
{
    private static readonly Color[] Logs = [0x9C7C58, 0x88704C, 0xAC8C64];
    private static readonly Color Rope = 0xF0D0A0;

    public override Color Frame => MarshProps.Peach;

    public override Color Door => 0x9C9C54;

    public override void AddWall(MeshBuilder mesh, float height, int variant)
    {
        mesh.Solid(MarshProps.Olive, foot: 0.6f).At(0, 0.05f).Box(Piece, 0.2f, Thickness + 0.4f, 0, topDepth: 0.7f);
        for (var log = 0; log < 5; log++)
        {
            // Gives each log 0.72, 0.82 or 0.92 of the height, before a tip of 0.16. For variant 0
            // the steps run 0, 2, 1, 0, 2; another variant shifts them and the colours. Variant
            // must not be negative, or the colour index could be too.
            var top = height * (0.72f + (log * 2 + variant) % 3 * 0.1f);
            mesh.Solid(Logs[(log + variant) % Logs.Length], foot: 0.6f)
                .At(log * 0.4f - 0.8f).Lathe(5, (0.2f, 0), (0.19f, top), (0, top + 0.16f));
        }

        if (IsHigh(height)) mesh.Ornament(Rope).At(0, 0.75f).Box(Piece, 0.08f, Thickness + 0.02f, 0);
    }

    public override void AddPillar(MeshBuilder mesh, float height)
    {
        mesh.Solid(Logs[1], foot: 0.55f).Rod(0.33f, height, sides: 8);
        // Lies 0.01 above the post's end so that the two faces do not coincide.
        mesh.Ornament(MarshProps.Peach).Lathe(8, (0.28f, height + 0.01f), (0, height + 0.01f));
        mesh.Ornament(Rope).Cylinder(0.37f, 0.37f, height - 0.42f, height - 0.2f, 0.04f, sides: 8);
    }

    public override void AddBarrier(MeshBuilder mesh)
    {
        mesh.Solid(Logs[1], foot: 0.6f).Pair(0.85f).Rod(0.12f, 1.15f);
        mesh.Solid(Logs[2]).Pair(0, 0.6f, roll: 22).Box(2, 0.18f, 0.1f, 0.02f);
        mesh.Ornament(Palette.Coral).At(0, 0.62f, -0.12f).Ring(0.26f, 0.08f);
    }
}
