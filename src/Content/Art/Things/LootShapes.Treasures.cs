/*
 * Builds the models of valuables and rarer pickups in the same way as the tools: a body in the
 * given colour, then details that rely on the placement and material the builder still holds. Flat
 * details are either thicker than the body, so that they show on both sides, or placed on the side
 * that faces backward. Sizes and offsets are tuned to each other, so enlarging a body can swallow
 * its details.
 */
namespace Grimhold.Content.Art;

/// <summary>Money, keys and rare finds.</summary>
internal static partial class LootShapes
{
    public static void Coin(MeshBuilder mesh, Color color)
    {
        mesh.Solid(color, gloss: 0.8f, glow: Gleam).At(pitch: 90)
            .Lathe(14, (0, -0.05f), (0.24f, -0.05f), (0.24f, 0.05f), (0, 0.05f));
        // The domes start 0.002 outside the faces at 0.05 and -0.05. The second is turned by 180
        // degrees to bulge backward.
        mesh.Ornament(color.Towards(Color.White, 0.45f), gloss: 0.6f, glow: Gleam)
            .At(z: 0.052f).Dome(0.16f, 0.012f)
            .At(z: -0.052f, yaw: 180).Dome(0.16f, 0.012f);
    }

    public static void Medal(MeshBuilder mesh, Color color)
    {
        Coin(mesh, color);
        // The ribbons are 0.04 deep against the coin's 0.1, so their lower ends vanish inside it.
        mesh.Ornament(Palette.Coral).Pair(0.09f, 0.28f, roll: -20).Box(0.13f, 0.24f, 0.04f, 0);
    }

    public static void Gem(MeshBuilder mesh, Color color) =>
        mesh.Solid(color, gloss: 0.9f, glow: Gleam).Facets(6, (0, -0.23f), (0.22f, 0.06f), (0.15f, 0.17f), (0, 0.17f));

    /// <summary>
    /// The shank ends at 0.06, inside the lower edge of the ring. The lower tooth reaches 0.145 to
    /// the side, the upper one 0.12.
    /// </summary>
    public static void Key(MeshBuilder mesh, Color color) =>
        mesh.Solid(color, gloss: 0.7f, glow: Gleam)
            .At(0, 0.16f).Ring(0.115f, 0.05f)
            .At(0, -0.12f).Box(0.08f, 0.36f, 0.07f, 0.02f)
            .At(0.08f, -0.25f).Box(0.13f, 0.065f, 0.06f, 0.015f)
            .At(0.07f, -0.14f).Box(0.1f, 0.065f, 0.06f, 0.015f);

    public static void Crystals(MeshBuilder mesh, Color color) =>
        mesh.Solid(color, gloss: 0.9f, glow: Gleam)
            .At(0, -0.22f).Crystal(0.13f, 0.52f)
            .Pair(0.05f, -0.22f, roll: -35).Crystal(0.08f, 0.32f);

    public static void BandedRing(MeshBuilder mesh, Color color)
    {
        mesh.Solid(color, gloss: 0.5f, glow: Gleam).Ring(0.18f, 0.075f);
        // An offset of 0.125 both ways is 0.177 from the centre, almost the ring's radius of 0.18.
        // The roll changes sign below the middle to keep each band square to the ring.
        mesh.Ornament(Color.White)
            .Pair(0.125f, 0.125f, roll: 45).Box(0.15f, 0.07f, 0.15f, 0)
            .Pair(0.125f, -0.125f, roll: -45).Box(0.15f, 0.07f, 0.15f, 0);
    }

    public static void Brain(MeshBuilder mesh, Color color) =>
        mesh.Solid(color.Towards(Color.White, 0.2f), gloss: 0.5f, glow: Gleam)
            .Pair(0.09f, 0.08f).Ball(0.14f)
            .Pair(0.11f, -0.07f).Ball(0.14f);

    public static void Skull(MeshBuilder mesh, Color color)
    {
        mesh.Solid(color, glow: Gleam).At(0, 0.05f).Ball(0.2f).At(0, -0.15f).Box(0.2f, 0.14f, 0.22f, 0.02f);
        // The eyes lie about 0.205 from the centre of a ball of radius 0.2, just outside it. A yaw
        // of 165 instead of 180 lets them follow its curve.
        mesh.Ornament(Palette.Ink).Pair(0.075f, 0.03f, -0.19f, yaw: 165).Dome(0.06f, 0.015f, sides: 6);
    }

    public static void Flame(MeshBuilder mesh, Color color)
    {
        mesh.Solid(color, glow: 0.9f)
            .Lathe(8, (0, -0.22f), (0.16f, -0.15f), (0.18f, -0.02f), (0.08f, 0.14f), (0, 0.32f));
        mesh.Ornament(Palette.Cream, glow: 1).At(0, -0.07f, -0.16f, yaw: 180, stretch: 1.4f).Dome(0.08f, 0.04f);
    }

    public static void Cube(MeshBuilder mesh, Color color)
    {
        mesh.Solid(color, gloss: 0.9f, glow: Gleam).At(pitch: 100, yaw: 30, roll: 30).Box(0.3f, 0.3f, 0.3f, 0.02f);
        // Three bars through the tilted cube, each 0.31 long against its 0.3, leave a glowing
        // square on all six faces.
        mesh.Ornament(Color.White, glow: 1).Box(0.31f, 0.15f, 0.15f, 0).Box(0.15f, 0.31f, 0.15f, 0)
            .Box(0.15f, 0.15f, 0.31f, 0);
    }

    public static void Chip(MeshBuilder mesh, Color color)
    {
        mesh.Solid(color, gloss: 0.5f, glow: Gleam).Box(0.34f, 0.34f, 0.07f, 0.02f);
        mesh.Ornament(Palette.Navy).Box(0.17f, 0.17f, 0.09f, 0);
        // The strips are thinner than the body, so only their ends show, as pins 0.06 long. The
        // sideways ones run from -0.07 to 0.23 and overlap their mirrored twins.
        mesh.Ornament(Palette.Gold).Pair(0.08f).Box(0.05f, 0.46f, 0.03f, 0)
            .Pair(0.08f, 0.08f).Box(0.3f, 0.05f, 0.03f, 0)
            .Pair(0.08f, -0.08f).Box(0.3f, 0.05f, 0.03f, 0);
    }

    public static void Card(MeshBuilder mesh, Color color)
    {
        mesh.Solid(color, gloss: 0.4f, glow: Gleam).At(roll: 12).Box(0.5f, 0.32f, 0.05f, 0.02f);
        mesh.Ornament(Palette.Cream, glow: Gleam).At(0.08f, 0.02f, roll: 12).Box(0.22f, 0.06f, 0.06f, 0);
        mesh.Ornament(Palette.Gold, glow: Gleam).At(-0.13f, -0.03f, roll: 12).Box(0.11f, 0.14f, 0.06f, 0);
    }
}
