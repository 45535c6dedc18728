/*
 * Models the glasshouse plants and garden tools as functions that add shapes to a MeshBuilder, and
 * lists them under the keys by which the theme picks them. The builder remembers its last material
 * and its last place, so a shape without a new At or Around lands where the one before it did.
 * AddPot depends on that and leaves the place to its caller, while AddHedge sets its own;
 * GlasshouseMasonry uses both.
 */
using static Grimhold.Content.Art.PropParts;

namespace Grimhold.Content.Art;

/// <summary>Plants that nobody has pruned for years, and what the gardeners left behind.</summary>
internal static class GlasshouseProps
{
    public static readonly Color Clay = 0xD8784C;
    public static readonly Color Lime = 0x9CD040;

    private static readonly Color Deep = 0x4C9C40;
    private static readonly Color Soil = 0x6C4838;
    private static readonly Color Marble = 0xECF0E4;

    /// <summary>
    /// Each read makes a new array of new props; the theme reads it while building itself and then
    /// keeps the result. Its RoomProps, OutdoorProps and GroundCover name props by these strings,
    /// so a key must be renamed in both places.
    /// </summary>
    public static Prop[] All =>
    [
        new("palm-pot", PalmPot),
        new("flower-bed", FlowerBed),
        new("giant-flower", GiantFlower),
        new("snap-plant", SnapPlant),
        new("watering-can", WateringCan),
        new("wheelbarrow", Wheelbarrow),
        new("fountain", Fountain) { Effect = (Effects.Bubbles, 1.3f) },
        new("hedge", mesh => mesh.AddHedge()),
        new("topiary", Topiary),
        new("pumpkins", Pumpkins),
        new("clay-pots", ClayPots),
        new("beehive", Beehive),
        new("lime-tree", LimeTree),
        new("clover", Clover),
    ];

    /// <summary>A clay pot full of earth, at the place last given.</summary>
    public static void AddPot(this MeshBuilder mesh, float radius)
    {
        // All sizes scale with the radius: 0.42 gives a rim 0.462 wide and 0.546 high, with earth
        // at 0.516. The earth's radius of 0.95 lies between the rim's inner 0.9 and outer 1.1, so
        // no gap shows. Afterwards the builder still holds the earth's material, so callers must
        // choose their own before adding more.
        var (rim, top) = (radius * 1.1f, radius * 1.3f);
        mesh.Solid(Clay, foot: 0.65f).Lathe(
            10, (radius * 0.7f, 0), (radius, radius), (rim, radius), (rim, top), (radius * 0.9f, top));
        mesh.Ornament(Soil).Lathe(10, (radius * 0.95f, top - 0.03f), (0, top - 0.03f));
    }

    /// <summary>As long as a piece of wall.</summary>
    public static void AddHedge(this MeshBuilder mesh)
    {
        // Sets its own place, so any position given before the call is lost.
        mesh.Solid(Deep, foot: 0.5f).At(0, 0.5f).Box(Masonry.Piece, 1, 0.7f, 0.06f);
        mesh.Ornament(0x6CB844, foot: 0.7f).Pair(0.62f, 0.9f, stretch: 0.6f).Ball(0.38f, 6)
            .At(0, 0.92f, stretch: 0.6f).Ball(0.4f, 6);
    }

    private static void PalmPot(MeshBuilder mesh)
    {
        mesh.At().AddPot(0.42f);
        mesh.Solid(Palette.Wood).Rod(0.1f, 1.5f);
        AddLeaves(mesh, count: 7, y: 1.45f, length: 1, pitch: 72);
    }

    private static void FlowerBed(MeshBuilder mesh)
    {
        Color[] blooms = [0xFF6F98, Color.White, Palette.Violet];

        mesh.Solid(Marble, foot: 0.65f).At(0, 0.2f).Box(2, 0.4f, 0.9f, 0.04f);
        mesh.Ornament(Soil).At(0, 0.4f).Box(1.8f, 0.04f, 0.7f, 0);
        for (var i = 0; i < 8; i++)
        {
            // Whole-number division pairs the plants into four columns of two rows, the back and
            // front shifted by 0.1. Plant 5 is in column 2, at x = 0.92 - 0.74 + 0.1 = 0.28 and z
            // = 0.17.
            var (x, z) = (i / 2 * 0.46f - 0.74f + i % 2 * 0.1f, i % 2 * 0.34f - 0.17f);
            mesh.Ornament(Deep).At(x, 0.45f, z).Ball(0.17f, 6);
            mesh.Ornament(blooms[i % 3], glow: 0.3f).At(x, 0.58f, z).Facets(5, (0.04f, 0), (0.14f, 0.14f), (0, 0.1f));
        }
    }

    private static void GiantFlower(MeshBuilder mesh)
    {
        mesh.Solid(Deep).Rod(0.11f, 1.6f);
        AddLeaves(mesh, count: 3, y: 0.9f, length: 0.7f, pitch: 70);
        for (var petal = 0; petal < 7; petal++)
        {
            // Seven steps of 51.4 degrees close the circle. The u suffixes matter: a choice
            // between two plain int literals is no longer a constant, and such an int does not
            // convert implicitly to uint.
            mesh.Solid(petal % 2 == 0 ? 0xFF88B0u : 0xFFA8C4u, glow: 0.2f)
                .Around(petal * 51.4f, 0.48f, 1.66f, pitch: -14).Box(0.36f, 0.07f, 0.62f, 0.03f);
        }

        mesh.Ornament(Palette.Gold, glow: 0.3f).At(0, 1.66f, stretch: 0.6f).Ball(0.28f, 8);
    }

    private static void SnapPlant(MeshBuilder mesh)
    {
        mesh.At().AddPot(0.45f);
        mesh.Solid(Deep).Rod(0.08f, 1.2f);
        AddLeaves(mesh, count: 4, y: 0.6f, length: 0.6f, pitch: 60);
        mesh.Solid(0xD84868, gloss: 0.5f).At(0, 1.4f).Ball(0.42f);
        mesh.Ornament(Palette.Ink).At(0, 1.5f, 0.33f, pitch: -20, stretch: 0.6f).Dome(0.32f, 0.13f);
        // A pitch of 160 turns the upper teeth almost upside down. Their tips come to about 1.52,
        // just above the lower tooth's tip at 1.5.
        mesh.Ornament(Color.White).Pair(0.14f, 1.66f, 0.4f, pitch: 160).Spike(0.06f, 0.15f)
            .At(0, 1.35f, 0.46f).Spike(0.06f, 0.15f).Pair(0.2f, 1.76f, -0.05f).Ball(0.07f, 6);
    }

    private static void WateringCan(MeshBuilder mesh)
    {
        // The spout's wide end starts at 0.7, the length of the rod before it, and shares its
        // place and tilt, so the two stay joined.
        mesh.Solid(Palette.Sky, gloss: 0.6f, foot: 0.65f).Cylinder(0.38f, 0.32f, 0, 0.7f, 0.04f)
            .At(0.25f, 0.2f, roll: -48).Rod(0.06f, 0.7f).Cylinder(0.06f, 0.15f, 0.7f, 0.82f, sides: 8)
            .At(-0.36f, 0.42f).Ring(0.22f, 0.04f);
        mesh.Ornament(Palette.Navy).At(0, 0.7f).Rod(0.22f, 0.01f, sides: 10);
    }

    private static void Wheelbarrow(MeshBuilder mesh)
    {
        // Turned over by the pitch of 180, so that the face narrowed to 0.7 is underneath.
        mesh.Solid(Palette.Teal, foot: 0.7f).At(0, 0.55f, pitch: 180).Box(1.15f, 0.4f, 0.8f, 0.03f, top: 0.7f);
        mesh.Ornament(Soil).At(0, 0.74f, stretch: 0.4f).Ball(0.38f, 8);
        mesh.Solid(Rubber).At(0.62f, 0.24f, -0.07f, pitch: 90).Cylinder(0.24f, 0.24f, 0, 0.14f);
        foreach (var z in new[] { -0.27f, 0.27f })
        {
            // The roll lowers the shafts towards the wheel, where they end at about x 0.58 and y
            // 0.27, close to its axle at 0.24.
            mesh.Solid(Palette.Wood).At(-0.25f, 0.45f, z, roll: -12).Box(1.7f, 0.07f, 0.07f, 0)
                .At(-0.4f, 0, z).Rod(0.04f, 0.45f);
        }
    }

    private static void Fountain(MeshBuilder mesh)
    {
        // The basin's outline stops on the inner wall at 0.3 and has no floor; the water disc, of
        // the same radius 1, closes it at 0.34.
        mesh.Solid(Marble, foot: 0.65f).Lathe(14, (1.15f, 0), (1.2f, 0.45f), (1, 0.45f), (1, 0.3f))
            .Lathe(10, (0.25f, 0.3f), (0.14f, 0.9f), (0.55f, 1.12f), (0.46f, 1.14f));
        mesh.Ornament(0x68D0E0, glow: 0.4f, gloss: 0.9f).Lathe(14, (1, 0.34f), (0, 0.34f))
            .Lathe(10, (0.48f, 1.13f), (0.08f, 1.13f), (0.1f, 1.45f), (0, 1.55f));
    }

    private static void Topiary(MeshBuilder mesh)
    {
        mesh.At().AddPot(0.38f);
        mesh.Solid(Deep, foot: 0.55f).At(0, 0.92f).Ball(0.48f, 8);
        mesh.Solid(Lime, foot: 0.6f).At(0, 1.58f).Ball(0.33f, 8);
    }

    private static void Pumpkins(MeshBuilder mesh)
    {
        foreach (var (x, z, radius) in new[] { (-0.2f, 0f, 0.48f), (0.5f, 0.25f, 0.3f) })
        {
            // Flattened to 0.75 of its radius but centred at 0.7, each fruit sinks a little into
            // the ground. The larger tops out near 0.7, so its stalk, starting at 0.648, is rooted
            // inside.
            mesh.Solid(Palette.Orange, foot: 0.6f).At(x, radius * 0.7f, z, stretch: 0.75f).Ball(radius, 8);
            mesh.Ornament(Deep).At(x, radius * 1.35f, z, roll: 15).Rod(0.05f, 0.2f);
        }
    }

    private static void ClayPots(MeshBuilder mesh)
    {
        mesh.At(-0.25f).AddPot(0.38f);
        mesh.At(0.42f, 0, 0.2f).AddPot(0.26f);
        mesh.Ornament(Lime).At(-0.25f, 0.58f).Ball(0.2f, 6).At(0.42f, 0.3f, 0.2f).Spike(0.1f, 0.35f);
    }

    private static void Beehive(MeshBuilder mesh)
    {
        mesh.AddTable(Marble, Marble, 0.95f, 0.95f, 0.35f);
        for (var coil = 0; coil < 4; coil++)
        {
            // Squaring the index rounds the hive like a dome: 0.44, 0.412, 0.328, 0.188. A fifth
            // coil would get a negative radius, so the factor must shrink if coils are added.
            var radius = 0.44f - coil * coil * 0.028f;
            mesh.Solid(0xF0C058).At(0, 0.35f + coil * 0.2f).Cylinder(radius, radius - 0.02f, 0, 0.2f, 0.06f, sides: 10);
        }

        mesh.Ornament(Soil).At(0, 0.5f, 0.42f).Dome(0.1f, 0.03f);
    }

    private static void LimeTree(MeshBuilder mesh)
    {
        mesh.Solid(Palette.DarkWood, foot: 0.6f).Lathe(6, (0.26f, 0), (0.14f, 0.3f), (0.13f, 1.3f));
        mesh.Solid(0x78B83C, foot: 0.5f).At(0, 1.8f).Ball(0.88f, 10);
        mesh.Solid(Lime, foot: 0.6f).At(0.2f, 2.35f, 0.1f).Ball(0.55f, 8);
        mesh.Ornament(0xFFE858, glow: 0.3f).Pair(0.55f, 2.1f, 0.58f).Ball(0.11f, 6).At(0, 1.7f, 0.85f).Ball(0.11f, 6);
    }

    private static void Clover(MeshBuilder mesh)
    {
        for (var leaf = 0; leaf < 5; leaf++)
        {
            // Turning by 137 degrees while moving outwards scatters the leaves without random
            // numbers. Each lies 0.01 higher than the last, so overlapping leaves do not share a
            // plane.
            mesh.Paint(leaf % 2 == 0 ? Lime : Deep)
                .Around(leaf * 137, 0.12f + leaf * 0.09f, 0.04f + leaf * 0.01f).Lathe(6, (0.15f, 0.02f), (0, 0));
        }
    }

    private static void AddLeaves(MeshBuilder mesh, int count, float y, float length, float pitch)
    {
        for (var leaf = 0; leaf < count; leaf++)
        {
            // Spreads the leaves evenly from 30 degrees on and tips every second one 16 degrees
            // further, so neighbours differ in both colour and droop. The outline is widest at
            // 0.55 of the length and ends in a point.
            mesh.Solid(leaf % 2 == 0 ? Lime : Deep).Around(leaf * 360f / count + 30, 0.04f, y, pitch + leaf % 2 * 16)
                .Lathe(4, (0.03f, 0), (length * 0.2f, length * 0.55f), (0, length));
        }
    }
}
