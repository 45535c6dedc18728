/*
 * Shapes the walls, the turrets' slab, the traps and the spawners' pit, each method writing into
 * the builder it is given. Solid and Ornament set the look of the shapes that follow, and At, Pair
 * and Around set where they go, so the order within a chain matters. A unit takes each tile that
 * its models touch, so sizes here keep within 1 m or TwoTiles.
 */
using static Grimhold.Content.Art.PropParts;

namespace Grimhold.Content;

/// <summary>The defence units, each centred on its origin. The turrets are those of the story, on a slab.</summary>
internal static class UnitMeshes
{
    /// <summary>Metres that two tiles cover.</summary>
    public const float TwoTiles = 2;

    private static readonly Color Stone = 0xB9BFDC, DarkStone = 0x8890BC, Slime = 0x8EDB3A;

    public static void Barricade(MeshBuilder mesh)
    {
        mesh.Solid(Palette.DarkWood, foot: 0.6f).Pair(0.36f, 0.52f).Box(0.2f, 1.04f, 0.3f);
        mesh.Solid(0xC9743A).At(0, 0.82f).Box(0.98f, 0.24f, 0.4f);
        mesh.Solid(Palette.Wood, foot: 0.7f).At(0, 0.52f).Box(0.98f, 0.24f, 0.4f);
        mesh.Ornament(Palette.Navy, gloss: 0.5f).Pair(0.36f, 1.06f).Box(0.24f, 0.07f, 0.34f, 0.02f);
        // A row in front and one behind. Both reach 0.485 from the middle, in width and in depth,
        // and so stay inside the tile's 0.5.
        foreach (var z in new[] { -0.3f, 0.3f })
            mesh.Solid(0x8FA36B, foot: 0.65f).Pair(0.245f, 0.16f, z).Box(0.48f, 0.32f, 0.37f, 0.12f);
    }

    /// <summary>
    /// The courses stack from the ground: 0 to 0.48, then 0.48 to 0.96. The four corner blocks
    /// start at 0.95, sunk by 0.01 so that no gap shows.
    /// </summary>
    public static void StoneWall(MeshBuilder mesh)
    {
        mesh.Solid(DarkStone, foot: 0.6f).At(0, 0.24f).Box(0.99f, 0.48f, 0.99f, 0.07f);
        mesh.Solid(Stone).At(0, 0.72f).Box(0.94f, 0.48f, 0.94f, 0.07f);
        mesh.Pair(0.3f, 1.08f, 0.3f).Box(0.3f, 0.26f, 0.3f).Pair(0.3f, 1.08f, -0.3f).Box(0.3f, 0.26f, 0.3f);
    }

    public static void Slab(MeshBuilder mesh)
    {
        mesh.Ornament(DarkStone).At(0, 0.04f).Box(TwoTiles, 0.08f, TwoTiles, 0.04f);
        mesh.Ornament(Palette.Steel, gloss: 0.6f).Pair(0.8f, 0.08f, 0.8f).Ball(0.08f, sides: 6)
            .Pair(0.8f, 0.08f, -0.8f).Ball(0.08f, sides: 6);
    }

    public static void SpikeBed(MeshBuilder mesh)
    {
        mesh.Ornament(Palette.Coral).At(0, 0.05f).Box(TwoTiles, 0.1f, TwoTiles, 0.04f);
        // Its top is at 0.12, just above the coral plate's 0.1, and leaves a rim of 0.12 on each
        // side.
        mesh.Ornament(Rubber).At(0, 0.07f).Box(1.76f, 0.1f, 1.76f, 0.02f);
    }

    /// <summary>They rest with their tips out, and shoot up from there.</summary>
    public static void Spikes(MeshBuilder mesh)
    {
        mesh.Solid(Palette.Steel, gloss: 0.8f);
        // Integer division gives the column and the remainder the row of a 4 by 4 grid, from -0.66
        // to 0.66. Spike 6 is in column 1, row 2, at x = -0.22 and z = 0.22.
        for (var i = 0; i < 16; i++) mesh.At(i / 4 * 0.44f - 0.66f, 0, i % 4 * 0.44f - 0.66f).Spike(0.15f, 0.85f);
    }

    public static void GooBasin(MeshBuilder mesh)
    {
        mesh.Ornament(Iron).At(0, 0.04f).Box(TwoTiles, 0.08f, TwoTiles, 0.04f);
        mesh.Ornament(Slime, glow: 0.4f, gloss: 0.8f).At(0, 0.07f).Box(1.76f, 0.08f, 1.76f, 0.04f);
    }

    public static void GooBubbles(MeshBuilder mesh) => mesh
        .Ornament(Slime.Towards(Color.White, 0.3f), glow: 0.4f, gloss: 1)
        .At(-0.4f, 0, 0.3f).Ball(0.3f).At(0.42f, 0, -0.3f).Ball(0.24f).At(0.3f, 0.04f, 0.5f).Ball(0.15f)
        .At(-0.35f, 0.04f, -0.5f).Ball(0.16f);

    public static void Mine(MeshBuilder mesh)
    {
        mesh.Solid(0x6E7F52, gloss: 0.4f).Cylinder(0.42f, 0.36f, 0, 0.16f);
        mesh.Ornament(Palette.Gold).Cylinder(0.24f, 0.22f, 0.16f, 0.19f);
        mesh.Ornament(Palette.Red, glow: 1).At(0, 0.2f).Ball(0.12f, sides: 8);
    }

    public static void Crater(MeshBuilder mesh) =>
        mesh.Ornament(Rubber).Lathe(9, (0.46f, 0), (0.36f, 0.06f), (0, 0.02f));

    public static void Pit(MeshBuilder mesh, Color glow)
    {
        mesh.Ornament(DarkStone).Lathe(12, (0.98f, 0), (0.92f, 0.14f), (0.74f, 0.14f), (0.7f, 0.04f));
        mesh.Ornament(Palette.Ink).Lathe(12, (0.72f, 0.05f), (0, 0.05f));
        mesh.Ornament(glow, glow: 0.9f).At(0, 0.08f, pitch: 90).Ring(0.66f, 0.05f);
        // Starting at 45 degrees puts the crystals in the corners, about 0.78 along each axis. At
        // 0 degrees they would stand 1.1 out, beyond the two tiles.
        for (var angle = 45; angle < 360; angle += 90) mesh.Around(angle, 1.1f, 0).Crystal(0.13f, 0.5f);
    }
}
