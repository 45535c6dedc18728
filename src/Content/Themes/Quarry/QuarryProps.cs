/*
 * Models the quarry's rocks, lava and machines, and lists them under the names its theme uses.
 * Each builder sets a colour and a placement on the mesh and adds shapes, and both settings
 * persist until changed. Glowing parts are laid slightly in front of dark ones or set into rims,
 * so their sizes depend on each other. AddRock and AddDrum receive their colours as arguments and
 * use the placement made just before.
 */
using static Grimhold.Content.Art.PropParts;

namespace Grimhold.Content.Art;

/// <summary>Black rock, the fire inside it, and the tools that cut it.</summary>
internal static class QuarryProps
{
    public static readonly Color Charcoal = 0x504858;
    public static readonly Color Ash = 0x988C94;
    public static readonly Color Lava = 0xFF7420;

    /// <summary>
    /// Each read creates the props anew; the theme finds them by these names. Lava-coloured props
    /// pair their glowing surfaces with a light of the same colour.
    /// </summary>
    public static Prop[] All =>
    [
        new("mine-cart", MineCart),
        new("basalt-columns", BasaltColumns),
        new("ember-crystals", EmberCrystals) { Light = (Lava, 3.4f) },
        new("smelter", Smelter) { Light = (Lava, 5), Effect = (Effects.Embers, 2.2f) },
        new("anvil", Anvil),
        new("powder-kegs", PowderKegs),
        new("cut-stone", CutStone),
        new("drill", Drill),
        new("cinder-rock", CinderRock),
        new("lava-pool", LavaPool) { Light = (Lava, 4) },
        new("lava-fall", LavaFall) { Light = (Lava, 5), Effect = (Effects.Embers, 0.4f) },
        new("scorch", Scorch),
        new("lava-crack", LavaCrack),
        new("cinders", Cinders),
    ];

    private static void MineCart(MeshBuilder mesh)
    {
        // The box narrows towards its top, so pitch 180 turns it over to make a tub that is wider
        // above.
        mesh.Solid(Rust, foot: 0.65f).At(0, 0.58f, pitch: 180).Box(1.4f, 0.66f, 0.95f, 0.04f, top: 0.8f);
        // Pitch 90 lays the rods along z: starting at -0.46 with a length of 0.92, they end at
        // 0.46. Their radius equals their height of 0.2, so they touch the ground.
        mesh.Ornament(Rubber).Pair(0.4f, 0.2f, -0.46f, pitch: 90).Rod(0.2f, 0.92f, sides: 10)
            .At(0, 0.9f).Box(1.24f, 0.04f, 0.8f, 0);
        mesh.At(-0.25f, 0.85f).AddRock(Charcoal, 0.34f);
        mesh.Ornament(Lava, glow: 0.9f).At(0.3f, 0.85f, roll: -15).Crystal(0.17f, 0.45f);
    }

    private static void BasaltColumns(MeshBuilder mesh)
    {
        for (var column = 0; column < 4; column++)
        {
            // Heights fall from 1.8 through 1.42 and 1.04 to 0.66. The tallest column has radius 0
            // and stands in the middle; the others surround it.
            var height = 1.8f - column * 0.38f;
            mesh.Solid(Charcoal, foot: 0.55f).Around(column * 110 + 70, column == 0 ? 0 : 0.52f, 0)
                .Facets(6, (0.36f, 0), (0.35f, height)).Rod(0.28f, height - 0.02f, sides: 5);
            // Keeps the column's placement and closes its open top with a cap that rises 0.03 to
            // the centre.
            mesh.Ornament(Ash).Facets(6, (0.35f, height), (0, height + 0.03f));
        }
    }

    private static void EmberCrystals(MeshBuilder mesh)
    {
        mesh.At().AddRock(Charcoal, 0.45f);
        mesh.Solid(Lava, glow: 0.9f, gloss: 0.9f).At(roll: -6).Crystal(0.22f, 1.35f);
        for (var shard = 0; shard < 3; shard++)
        {
            // Shards stand at 30, 150 and 270 degrees, and the pitch tips them outwards from the
            // main crystal.
            mesh.Solid(0xFFB040, glow: 0.9f).Around(shard * 120 + 30, 0.2f, 0.1f, pitch: 28).Crystal(0.14f, 0.75f);
        }
    }

    private static void Smelter(MeshBuilder mesh)
    {
        mesh.Solid(0x8C5848, foot: 0.55f).Lathe(8, (1.05f, 0), (1, 0.9f), (0.45f, 1.6f), (0.4f, 2.2f), (0.3f, 2.2f));
        mesh.Ornament(Rubber).Lathe(8, (1.04f, 0.8f), (1.02f, 0.95f)).Lathe(8, (0.47f, 1.95f), (0.47f, 2.1f))
            .At(0, 0.4f, 0.92f).Box(0.9f, 0.8f, 0.3f, 0.05f);
        // The fire shares the placement of the dark frame and is 0.03 deeper, so it stands out by
        // 0.015. At() then returns to the axis for the glow inside the chimney, 0.05 below the
        // rim.
        mesh.Ornament(0xFFA830, glow: 1).Box(0.62f, 0.52f, 0.33f, 0.04f).At().Lathe(8, (0.32f, 2.15f), (0, 2.15f));
    }

    private static void Anvil(MeshBuilder mesh)
    {
        mesh.Solid(Palette.DarkWood, foot: 0.6f).Rod(0.42f, 0.35f, sides: 8);
        // Roll -90 turns the spike to point along x as the horn. It starts at 0.38, just inside
        // the block's end at 0.4.
        mesh.Solid(Iron, gloss: 0.7f).At(0, 0.48f).Box(0.55f, 0.28f, 0.4f, 0.02f, top: 0.55f)
            .At(0, 0.73f).Box(0.8f, 0.22f, 0.4f, 0.03f).At(0.38f, 0.73f, roll: -90).Spike(0.12f, 0.38f);
        // The hot bar rests on the anvil: its underside and the top of the block are both at 0.84.
        mesh.Ornament(Lava, glow: 1).At(-0.05f, 0.87f, yaw: 20).Box(0.4f, 0.06f, 0.13f, 0);
    }

    private static void PowderKegs(MeshBuilder mesh)
    {
        mesh.At(-0.36f).AddDrum(0xC84038, Palette.Cream);
        mesh.At(0.42f, 0, 0.15f, stretch: 0.75f).AddDrum(Palette.DarkWood, Rubber);
    }

    private static void CutStone(MeshBuilder mesh)
    {
        mesh.Solid(Ash, foot: 0.6f).Pair(0.44f, 0.28f).Box(0.84f, 0.56f, 0.9f, 0.04f);
        // The upper block's underside is at 0.56, the top of the two below.
        mesh.Solid(0xB4A8A8, foot: 0.8f).At(0.1f, 0.82f, yaw: 12).Box(0.95f, 0.52f, 0.75f, 0.04f);
    }

    private static void Drill(MeshBuilder mesh)
    {
        mesh.Solid(Rubber, foot: 0.7f).At(-0.4f, 0.22f).Box(1.6f, 0.44f, 1.3f, 0.18f);
        mesh.Solid(Palette.Orange, gloss: 0.4f, foot: 0.7f).At(-0.4f, 0.85f).Box(1.4f, 0.85f, 1.05f, 0.1f);
        mesh.Ornament(PropParts.Screen, glow: 0.4f).At(-0.3f, 0.98f).Box(0.6f, 0.3f, 1.08f, 0);
        // Roll -90 makes the profile's heights run along x, from the body's front at 0.3 to the
        // tip at 1.5. The radius steps back out twice, from 0.4 to 0.44 and from 0.22 to 0.26,
        // which forms the ridges of the bit.
        mesh.Solid(Palette.Steel, gloss: 0.9f).At(0.3f, 0.75f, roll: -90)
            .Lathe(8, (0.55f, 0), (0.4f, 0.35f), (0.44f, 0.38f), (0.22f, 0.72f), (0.26f, 0.75f), (0, 1.2f));
        mesh.Ornament(Iron).At(-0.85f, 1.25f).Rod(0.1f, 0.45f);
    }

    private static void CinderRock(MeshBuilder mesh)
    {
        mesh.At().AddRock(Charcoal, 0.8f);
        mesh.At(0.8f, 0, 0.35f, yaw: 30).AddRock(0x6C6070, 0.4f);
    }

    private static void LavaPool(MeshBuilder mesh)
    {
        mesh.Solid(Charcoal).Facets(8, (1.05f, 0), (0.9f, 0.3f), (0.75f, 0.15f));
        // At height 0.18 the basin's inner slope has a radius of 0.78, so a disc of 0.8 tucks into
        // the rock and leaves no gap. Both have eight sides, so their corners agree.
        mesh.Ornament(Lava, glow: 1).Lathe(8, (0.8f, 0.18f), (0, 0.18f));
        mesh.Ornament(0xFFD050, glow: 1).At(0.2f, 0.16f, 0.1f).Ball(0.16f, 6).At(-0.3f, 0.16f, -0.2f).Ball(0.1f, 6);
    }

    private static void LavaFall(MeshBuilder mesh)
    {
        mesh.Solid(Charcoal, foot: 0.55f).Pair(0.95f, 1, -0.1f).Box(0.6f, 2, 0.7f, 0.08f, top: 0.8f)
            .At(0, 2.05f, -0.15f).Box(2, 0.4f, 0.7f, 0.08f, top: 0.85f)
            .At(0, 0, 0.5f).Facets(8, (1.05f, 0), (0.9f, 0.24f), (0.8f, 0.12f));
        // The pool at the foot works like LavaPool: a disc of 0.82 meets a slope of about 0.817 at
        // that height.
        mesh.Ornament(Lava, glow: 1).At(0, 0.95f).Box(1.35f, 1.9f, 0.3f, 0.1f)
            .At(0, 0, 0.5f).Lathe(8, (0.82f, 0.14f), (0, 0.14f));
        // The bright streaks come forward to z = 0.18 and 0.19, past the front of the sheet at
        // 0.15.
        mesh.Ornament(0xFFC848, glow: 1).Pair(0.32f, 1, 0.05f).Box(0.14f, 1.75f, 0.26f, 0.04f)
            .At(0.02f, 0.75f, 0.06f).Box(0.1f, 1.2f, 0.26f, 0.04f).At(0, 0.12f, 0.5f).Ball(0.2f, 6);
    }

    private static void Scorch(MeshBuilder mesh)
    {
        mesh.Paint(0x706468).At(0, 0.006f).Lathe(9, (0.55f, 0), (0, 0));
        for (var ray = 0; ray < 7; ray++)
        {
            // The rays lie flat and narrow outwards from radius 0.4 to 1, starting under the edge
            // of the disc, which ends at 0.55.
            mesh.Around(ray * 51, 0.7f, 0, pitch: 90).Box(0.34f, 0.6f, 0.012f, 0, top: 0.02f, topDepth: 1);
        }
    }

    private static void LavaCrack(MeshBuilder mesh)
    {
        mesh.Ornament(Lava, glow: 1);
        // The yaw alternates between -35 and 35 degrees for a zigzag. A piece of 0.48 then covers
        // about 0.39 along x, more than the step of 0.36, so the crack stays unbroken.
        for (var i = 0; i < 4; i++) mesh.At(i * 0.36f - 0.54f, yaw: i % 2 * 70 - 35).Box(0.48f, 0.012f, 0.06f, 0);
    }

    private static void Cinders(MeshBuilder mesh)
    {
        for (var stone = 0; stone < 3; stone++)
        {
            // Stones shrink from 0.2 to 0.1 as they move outwards, and the last and smallest is
            // the one that still glows.
            mesh.Ornament(stone == 2 ? Lava : Ash, glow: stone == 2 ? 1 : 0)
                .Around(stone * 137, 0.1f + stone * 0.2f, 0).Facets(5, (0.2f - stone * 0.05f, 0), (0, 0.18f));
        }
    }
}
