/*
 * Builds plants and rocks from few-sided shapes, to keep the vertex count low. Trees, tufts and
 * pebbles each come from one shared method that takes the colours, so a change there alters two
 * props at once. Scattered pieces are placed by multiples of 137 degrees with a growing distance,
 * which spreads them without random numbers and gives the same mesh each time. Heights matter
 * beyond looks, since Props derives from them what blocks and how wide its collider is.
 */
using static Grimhold.Content.Art.PropParts;

namespace Grimhold.Content.Art;

/// <summary>What grows between the rooms. Much of it is in view at a time, so it has few vertices.</summary>
internal static class NatureProps
{
    private static readonly Color Moss = 0x4FA878;
    private static readonly Color Straw = 0xE0B060;
    private static readonly Color Sandstone = 0xC87850;

    /// <summary>
    /// Grass blades reach well above the step height of 0.25, so both grasses need the flag to be
    /// walked through. Flowers, leaves and pebbles stay below it and need none.
    /// </summary>
    public static Prop[] All =>
    [
        new("maple", Maple),
        new("birch", Birch),
        new("bush", Bush),
        new("grass", Grass) { IsPassable = true },
        new("dry-grass", DryGrass) { IsPassable = true },
        new("flowers", Flowers),
        new("leaves", Leaves),
        new("pebbles", Pebbles),
        new("ice-chips", IceChips),
        new("mesa", Mesa),
        new("agave", Agave),
        new("boulder", Boulder),
        new("glow-caps", GlowCaps),
    ];

    private static void Maple(MeshBuilder mesh) => AddTree(mesh, 0xD8603C, 0xF59440);

    private static void Birch(MeshBuilder mesh) => AddTree(mesh, 0xC89838, 0xF0C850);

    private static void Bush(MeshBuilder mesh)
    {
        mesh.Solid(0x3F9F78, foot: 0.5f).At(-0.4f, 0.25f).Ball(0.45f, 7).At(0.45f, 0.2f, 0.1f).Ball(0.4f, 7);
        mesh.Solid(0x5FC088, foot: 0.5f).At(0, 0.4f).Ball(0.5f, 8);
        mesh.Ornament(0xFF8FB8, glow: 0.3f).Pair(0.25f, 0.78f, 0.15f).Crystal(0.09f, 0.12f, 4);
    }

    private static void Grass(MeshBuilder mesh) => AddTufts(mesh, Moss.Towards(Color.White, 0.15f));

    private static void DryGrass(MeshBuilder mesh) => AddTufts(mesh, Straw);

    private static void Flowers(MeshBuilder mesh)
    {
        Color[] petals = [Color.White, 0xFF9AC4, Color.White, 0xB8A0FF];

        foreach (var (i, color) in petals.Index())
        {
            mesh.Ornament(color, glow: 0.5f).Around(i * 137, 0.15f + i * 0.14f, 0.16f).Lathe(5, (0.13f, 0.03f), (0, 0));
            // Without a new At the gold heart sits in the flower just placed, starting at the
            // height of the petals' rim.
            mesh.Ornament(Palette.Gold, glow: 0.6f).Lathe(4, (0.055f, 0.03f), (0, 0.06f));
        }
    }

    /// <summary>Slim and yellow, so that nobody takes them for loot.</summary>
    private static void Leaves(MeshBuilder mesh)
    {
        for (var leaf = 0; leaf < 7; leaf++)
        {
            // The profile is a spindle, pointed at both ends. The pitch of 90 lays its long axis
            // on the floor.
            mesh.Ornament(leaf % 2 == 0 ? Straw : 0xB8B868, glow: 0.2f)
                .Around(leaf * 137, 0.2f + leaf * 0.1f, 0.01f, pitch: 90).Lathe(4, (0, -0.15f), (0.07f, 0), (0, 0.15f));
        }
    }

    private static void Pebbles(MeshBuilder mesh) => AddPebbles(mesh, 0xDC9C68);

    private static void IceChips(MeshBuilder mesh) => AddPebbles(mesh, Ice);

    private static void Mesa(MeshBuilder mesh)
    {
        // The rod is a hidden core: faceted shapes cast no shadow by themselves. At radius 0.7 and
        // height 1.7 it stays inside the rock, which ends at 1.8.
        mesh.Solid(Sandstone).Facets(6, (1.15f, 0), (0.95f, 0.7f), (0, 0.7f)).Rod(0.7f, 1.7f, sides: 5);
        mesh.Solid(0xE8B07C).At(yaw: 8).Facets(6, (0.85f, 0.7f), (0.82f, 1.1f));
        // Keeps the turn of 8 degrees from the band below, and starts wider than the band ends,
        // 0.9 against 0.82, so it overhangs.
        mesh.Solid(Sandstone).Facets(6, (0.9f, 1.1f), (0.92f, 1.6f), (0.7f, 1.8f), (0, 1.8f));
        mesh.At(1, 0, 0.6f).AddRock(0xDC9C68, 0.4f);
    }

    private static void Agave(MeshBuilder mesh)
    {
        for (var leaf = 0; leaf < 7; leaf++)
        {
            // Leaves lean 30 and 55 degrees in turn, which makes a steep and a flat set out of one
            // loop.
            mesh.Ornament(leaf % 2 == 0 ? Palette.Mint : Palette.Teal, glow: 0.2f)
                .Around(leaf * 51, 0.05f, 0, pitch: 30 + leaf % 2 * 25).Spike(0.11f, 0.65f, sides: 3);
        }
    }

    private static void Boulder(MeshBuilder mesh)
    {
        mesh.At().AddRock(0x6A62B0, 0.75f);
        // The cap uses the rock's place, so it must come before the next At. It starts at 0.62,
        // where the rock is about 0.55 wide, and ends at 0.96 over the rock's 0.9, so no rock
        // pokes through.
        mesh.Ornament(0xB0C0E8).Facets(6, (0.62f, 0.68f), (0.46f, 0.88f), (0, 0.96f));
        mesh.At(0.7f, 0, 0.4f, yaw: 30).AddRock(0x8078C8, 0.36f);
    }

    private static void GlowCaps(MeshBuilder mesh)
    {
        for (var cap = 0; cap < 3; cap++)
        {
            // Size is the stem's radiusless measure: its height, the cap's radius, and the height
            // at which the cap begins, so the parts stay joined at 0.22, 0.17 and 0.12.
            var size = 0.22f - cap * 0.05f;
            mesh.Ornament(Snow).Around(cap * 137, 0.1f + cap * 0.14f, 0).Rod(0.04f, size, sides: 4);
            mesh.Ornament(0xFF7AD0, glow: 1).Lathe(7, (size, size), (size * 0.7f, size * 1.5f), (0, size * 1.7f));
        }
    }

    /// <summary>
    /// The crown's lowest point is 1.6 - 0.64 = 0.96. It has to stay above 0.9, or Props counts it
    /// in the footprint and the collider grows from the trunk to the whole crown.
    /// </summary>
    private static void AddTree(MeshBuilder mesh, Color shaded, Color lit)
    {
        mesh.Solid(Palette.DarkWood, foot: 0.6f).Lathe(6, (0.3f, 0), (0.17f, 0.3f), (0.15f, 1.3f));
        mesh.Solid(shaded, foot: 0.5f).At(0.45f, 1.6f, 0.15f).Ball(0.64f, 10).At(-0.45f, 1.65f, 0.1f).Ball(0.66f, 10);
        mesh.Solid(lit, foot: 0.5f).At(0, 2.1f, -0.1f).Ball(0.76f, 10);
    }

    private static void AddTufts(MeshBuilder mesh, Color color)
    {
        mesh.Ornament(color, glow: 0.3f);
        foreach (var (x, z) in new[] { (0f, 0f), (0.55f, 0.3f), (-0.3f, 0.55f) })
        {
            for (var blade = -1; blade <= 1; blade++)
            {
                // Three blades fan out at -32, 0 and 32 degrees. Height depends on x so that tufts
                // differ: 0.4 at 0, 0.29 at 0.55 and 0.46 at -0.3.
                mesh.At(x, 0, z, pitch: -25, roll: blade * 32).Lathe(3, (0.07f, 0), (0, 0.4f - x * 0.2f));
            }
        }
    }

    private static void AddPebbles(MeshBuilder mesh, Color color)
    {
        for (var stone = 0; stone < 3; stone++)
        {
            // Sizes are 0.2, 0.16 and 0.12. A stone is as high as its size, so the largest still
            // lies under the step height.
            var size = 0.2f - stone * 0.04f;
            mesh.Ornament(color, glow: 0.3f)
                .Around(stone * 137, 0.1f + stone * 0.2f, 0)
                .Facets(5, (size, 0), (size * 0.7f, size * 0.7f), (0, size));
        }
    }
}
