/*
 * Holds a building recipe for each hat under its key, and makes meshes and icons from them on
 * demand. Has looks only at the recipes; For runs one through MeshBuilder the first time and keeps
 * the mesh; IconOf does the same for a portrait, which gets its mesh through For. The recipes
 * chain the general parts of HatParts with single shapes of the builder. They keep no state of
 * their own, so one may run more than once without harm.
 */
using static Grimhold.Content.Art.HatParts;
using static Grimhold.Content.Art.Palette;

namespace Grimhold.Content.Art;

/// <summary>The hero's hats, in the space of his head's joint.</summary>
public static class HatMeshes
{
    /// <summary>
    /// Colours that only hats use; the others come from Palette. The recipes read them when a mesh
    /// is built, not when the table is filled.
    /// </summary>
    private static readonly Color Felt = 0x453C70, Pink = 0xFF9FC0, Straw = 0xF2CF72, Lemon = 0xFFE04A;

    /// <summary>
    /// Paint and place stay in force until the next call that sets them: the tassel of the
    /// mortarboard is gold because the Bobble before it was. Up, Wreath and Dots add Seat to a
    /// height themselves, but Pair counts from the joint, so Seat is added by hand; the pads of the
    /// headphones leave it out and sit at 0.24, which is 0.11 below the seat. A Band must be wider
    /// than the crown at its height or it sinks in: the top hat measures about 0.304 at height
    /// 0.17, its band 0.315.
    /// </summary>
    private static readonly Dictionary<string, Action<MeshBuilder>> Shapes = new()
    {
        ["hard_hat"] = mesh => mesh.Skullcap(Lemon).Brim(Lemon, 0.35f).Peak(Lemon)
            .Ornament(Gold).Up(0.17f).Box(0.1f, 0.28f, 0.5f, 0.045f, topDepth: 0.6f),
        ["cowboy"] = mesh => mesh.Drum(Wood, 0.3f, top: 0.23f).Brim(Wood, 0.52f, lift: 0.09f)
            .Band(DarkWood, 0.04f, 0.12f).Badge(Gold, 0.09f),
        ["traffic_cone"] = mesh => mesh.Cone(Orange, 0.66f).Solid(Orange).Up(0.02f).Box(0.68f, 0.06f, 0.68f, 0.025f)
            .Turned(Color.White, (0.22f, 0.25f), (0.16f, 0.39f)),
        ["beanie"] = mesh => mesh.Skullcap(Sky, 0.34f).Band(Color.White, -0.01f, 0.11f, 0.32f)
            .Bobble(Color.White, 0.4f, 0.11f),
        ["saucepan"] = mesh => mesh.Drum(Steel, 0.27f).Band(Grey, 0, 0.04f, 0.32f)
            .Solid(Felt).Up(0.08f, x: 0.5f, roll: 10).Box(0.44f, 0.06f, 0.11f, 0.025f),
        ["mortarboard"] = mesh => mesh.Drum(Navy, 0.18f)
            .Solid(Navy).At(0, Seat + 0.2f, yaw: 45).Box(0.66f, 0.05f, 0.66f, 0.015f).Bobble(Gold, 0.23f, 0.045f)
            .Up(0.23f, x: 0.22f).Box(0.44f, 0.025f, 0.03f, 0).Up(0.02f, x: 0.45f).Spike(0.055f, 0.24f, sides: 8),
        ["party"] = mesh => mesh.Cone(Pink, 0.62f).Turned(Mint, (0.245f, 0.18f), (0.2f, 0.28f))
            .Turned(Lemon, (0.148f, 0.38f), (0.108f, 0.47f)).Bobble(Lemon, 0.64f)
            .Wreath(12, 0.29f, 0.03f, puff => puff.Ball(0.06f, sides: 8)),
        ["propeller"] = mesh => mesh.Skullcap(Red).Band(Lemon).Peak(Sky).Ornament(Steel).Up(0.26f).Rod(0.025f, 0.14f)
            .Ornament(Green).Pair(0.18f, Seat + 0.4f, pitch: 20).Box(0.32f, 0.025f, 0.12f, 0.012f)
            .Bobble(Lemon, 0.41f, 0.05f),
        ["jester"] = mesh => mesh.Skullcap(Violet, 0.22f).Band(Lemon)
            .Solid(Teal).Pair(0.1f, Seat + 0.1f, roll: -52).Spike(0.16f, 0.46f, sides: 10)
            .Solid(Red).Up(0.14f).Spike(0.16f, 0.42f, sides: 10)
            .Bobble(Gold, 0.57f, 0.06f).Pair(0.47f, Seat + 0.39f).Ball(0.06f, sides: 10),
        ["straw"] = mesh => mesh.Skullcap(Straw, 0.26f).Brim(Straw, 0.55f, lift: -0.02f).Band(Coral, 0.04f, 0.11f)
            .Badge(Color.White, 0.1f, 0.08f).Ornament(Gold).Up(0.1f, z: 0.33f).Dome(0.035f, 0.03f),
        ["flower_pot"] = FlowerPot,
        ["toadstool"] = mesh => mesh.Brim(Cream, 0.44f)
            .Turned(Red, (0.46f, 0.03f), (0.45f, 0.12f), (0.36f, 0.26f), (0.2f, 0.35f), (0, 0.38f))
            .Ornament(Color.White).Wreath(7, 0.4f, 0.18f, spot => spot.Dome(0.07f, 0.03f), pitch: -33)
            .Wreath(3, 0.2f, 0.34f, spot => spot.Dome(0.07f, 0.03f), pitch: -68),
        ["frog"] = mesh => mesh.Skullcap(Leaf).Brim(Leaf, 0.39f, lift: -0.03f)
            .Pair(0.15f, Seat + 0.27f, 0.1f).Ball(0.11f, sides: 10)
            .Ornament(Color.White).Pair(0.15f, Seat + 0.28f, 0.15f).Ball(0.08f, sides: 10)
            .Dots(Ink, 0.15f, 0.28f, 0.22f).Dots(Pink, 0.17f, 0.11f, 0.225f, 0.045f),
        ["sailor"] = mesh => mesh.Turned(Color.White, (Girth, 0.05f), (0.38f, 0.17f), (0.36f, 0.21f), (0, 0.23f))
            .Band(Navy).Bobble(Red, 0.27f).Badge(Gold, 0.05f, 0.045f),
        ["pirate"] = mesh => mesh.Skullcap(Felt).Band(Red)
            .Solid(Felt).Up(0.2f, z: 0.27f, pitch: -10).Box(0.92f, 0.34f, 0.1f, 0.045f, top: 0.4f)
            .Ornament(Gold).Up(0.05f, z: 0.3f).Box(0.9f, 0.05f, 0.11f, 0.02f)
            .Ornament(Color.White).Up(0.23f, z: 0.32f).Dome(0.085f, 0.04f).Box(0.26f, 0.03f, 0.02f, 0)
            .Dots(Ink, 0.035f, 0.24f, 0.335f, 0.022f),
        ["bowler"] = mesh => mesh.Skullcap(Felt, 0.34f).Brim(Felt, 0.4f, lift: 0.03f).Band(Grey, 0.04f, 0.11f),
        ["fez"] = mesh => mesh.Drum(0xD23A4A, 0.36f, top: 0.21f).Bobble(Gold, 0.37f, 0.035f)
            .Up(0.37f, x: 0.12f).Box(0.26f, 0.025f, 0.03f, 0).Up(0.13f, x: 0.3f, roll: 12).Spike(0.055f, 0.26f, 8),
        ["top_hat"] = mesh => mesh.Drum(Felt, 0.52f, top: 0.32f).Brim(Felt, 0.45f, lift: 0.02f)
            .Band(Red, 0.05f, 0.17f, 0.315f),
        ["witch"] = mesh => mesh.Cone(0x7048C8, 0.72f).Brim(0x7048C8, 0.54f).Band(Felt, 0.04f, 0.13f)
            .Badge(Gold, 0.09f, 0.07f),
        ["pumpkin"] = mesh => mesh.Skullcap(Orange, 0.36f)
            .Wreath(8, 0.16f, 0.17f, rib => rib.Ball(0.2f, sides: 10))
            .Ornament(Leaf).Up(0.34f, roll: -14).Rod(0.05f, 0.16f)
            .Ornament(Lemon, glow: 1).Pair(0.11f, Seat + 0.22f, 0.32f).Dome(0.05f, 0.04f, sides: 3)
            .Up(0.1f, z: 0.34f).Box(0.24f, 0.04f, 0.05f, 0),
        ["candle"] = mesh => mesh.Skullcap(Gold, 0.16f).Brim(Gold, 0.38f, lift: 0.04f)
            .Turned(Cream, (0.12f, 0.12f), (0.12f, 0.44f), (0, 0.45f))
            .Wreath(5, 0.11f, 0.38f, drip => drip.Capsule(0.03f, 0.04f, -0.06f, 0.03f))
            .Ornament(Orange, glow: 1).Up(0.46f).Lathe(8, (0, 0), (0.075f, 0.07f), (0, 0.24f)),
        ["conductor"] = mesh => mesh.Drum(0x2F6F8F, 0.24f, top: 0.34f).Band(Red).Peak(Felt).Badge(Gold, 0.13f, 0.075f),
        ["headphones"] = mesh => mesh.Skullcap(Felt, 0.2f).Solid(Mint).Up(-0.06f).Ring(0.31f, 0.045f)
            .Solid(Pink).Pair(0.25f, 0.24f, roll: -90).Cylinder(0.15f, 0.12f, 0, 0.15f, 0.04f),
        ["chef"] = mesh => mesh.Drum(Color.White, 0.28f).Wreath(6, 0.2f, 0.38f, puff => puff.Ball(0.17f, sides: 10))
            .Bobble(Color.White, 0.45f, 0.18f),
        ["miner"] = mesh => mesh.Skullcap(Coral).Brim(Coral, 0.37f).Band(Felt, 0.07f, 0.12f, 0.3f)
            .Ornament(Steel).Up(0.15f, z: 0.22f, pitch: 90).Cylinder(0.09f, 0.11f, 0, 0.12f)
            .Ornament(Lemon, glow: 1).Up(0.15f, z: 0.34f).Dome(0.085f, 0.04f),
        ["viking"] = mesh => mesh.Skullcap(Steel, 0.3f).Band(Wood).Badge(Gold, 0.04f, 0.045f)
            .Solid(Cream).Pair(0.24f, Seat + 0.12f, roll: -68).Capsule(0.09f, 0.075f, 0, 0.18f)
            .Pair(0.42f, Seat + 0.19f, roll: -8).Spike(0.075f, 0.3f, sides: 8),
        ["volcano"] = mesh => mesh.Solid(0x5E5470).Up(0)
            .Facets(9, (0.38f, 0), (0.27f, 0.16f), (0.15f, 0.4f), (0, 0.38f))
            .Ornament(Orange, glow: 0.9f).Up(0.4f, stretch: 0.5f).Ball(0.15f, sides: 10)
            .Wreath(5, 0.19f, 0.3f, flow => flow.Capsule(0.035f, 0.05f, -0.1f, 0.08f), pitch: -26)
            .Ornament(Lemon, glow: 1).Up(0.56f, x: 0.05f).Ball(0.05f, sides: 8),
        ["antlers"] = mesh => mesh.Skullcap(Wood, 0.22f).Band(Cream).Badge(Red, 0.1f, 0.07f)
            .Solid(Cream).Pair(0.15f, Seat + 0.14f, roll: -28).Capsule(0.045f, 0.035f, 0, 0.42f)
            .Pair(0.22f, Seat + 0.28f, roll: -85).Capsule(0.04f, 0.03f, 0, 0.2f)
            .Pair(0.28f, Seat + 0.38f, roll: 25).Capsule(0.035f, 0.03f, 0, 0.16f),
        ["snowman"] = mesh => mesh.Skullcap(Color.White, 0.26f).Bobble(Color.White, 0.38f, 0.19f)
            .Band(Red, 0.2f, 0.27f, 0.2f).Dots(Ink, 0.07f, 0.44f, 0.15f, 0.028f)
            .Turned(Felt, (0.17f, 0.53f), (0.17f, 0.56f), (0.11f, 0.56f), (0.11f, 0.69f), (0, 0.69f))
            .Ornament(Orange).Up(0.38f, z: 0.17f, pitch: 90).Spike(0.04f, 0.18f, sides: 8),
        ["nightcap"] = mesh => mesh.Turned(Red, (Girth, 0), (0.25f, 0.2f), (0.14f, 0.38f), (0, 0.43f))
            .Up(0.34f, roll: -105).Capsule(0.11f, 0.05f, 0, 0.3f).Band(Color.White, -0.01f, 0.12f, 0.33f)
            .Up(0.22f, x: 0.37f).Ball(0.09f, sides: 10),
        ["piggy"] = mesh => mesh.Skullcap(Pink, 0.36f).Pair(0.17f, Seat + 0.26f, roll: -30).Spike(0.1f, 0.2f, sides: 8)
            .Ornament(0xF2779F).Up(0.1f, z: 0.25f, pitch: 90).Cylinder(0.1f, 0.1f, 0, 0.11f)
            .Dots(Ink, 0.04f, 0.1f, 0.35f, 0.02f).Dots(Ink, 0.12f, 0.22f, 0.215f, 0.03f)
            .Ornament(Gold, gloss: 0.8f).Up(0.42f, pitch: 90).Cylinder(0.11f, 0.11f, -0.02f, 0.02f, 0.01f),
        ["winged"] = WingedHelmet,
        ["crown"] = mesh => mesh.Skullcap(0xD23A4A, 0.26f).Band(Gold, 0, 0.14f, 0.31f)
            .Wreath(7, 0.27f, 0.12f, tip => tip.Spike(0.1f, 0.24f, sides: 4), pitch: 14)
            .Ornament(Color.White).Wreath(7, 0.33f, 0.36f, pearl => pearl.Ball(0.04f, sides: 8))
            .Ornament(Sky, glow: 0.4f).Wreath(7, 0.305f, 0.07f, gem => gem.Dome(0.045f, 0.03f)),
    };

    /// <summary>
    /// Full detail suits a hat that is seen close up on the hero and in portraits. When two threads
    /// ask for a new key at once, both may build it, but both get the one that was stored.
    /// </summary>
    private static readonly Cache<string, Mesh> Meshes =
        new(key => MeshBuilder.Build(Shapes[key], detail: MeshDetail.Full));

    /// <summary>
    /// The mesh goes in as a function that calls For, so the picture and the worn hat share one
    /// mesh. This cache must not be filled from within a recipe, since a portrait needs the
    /// finished mesh.
    /// </summary>
    private static readonly Cache<string, Sprite> Pictures = new(key => Portraits.Of(() => For(key)));

    /// <summary>
    /// Answers from the table alone and builds nothing. Check a doubtful key here first, because
    /// For throws KeyNotFoundException for a key without a recipe, and a failed attempt isn't kept.
    /// Null throws here as well.
    /// </summary>
    public static bool Has(string key) => Shapes.ContainsKey(key);

    /// <summary>
    /// Hands out the same mesh for a key at every call, so a change made to it would show wherever
    /// that hat is used.
    /// </summary>
    public static Mesh For(string key) => Meshes[key];

    public static Sprite IconOf(string key) => Pictures[key];

    /// <summary>
    /// A pot turned upside down with a flower on top. It has a method to itself because the petals
    /// need a loop.
    /// </summary>
    private static void FlowerPot(MeshBuilder mesh)
    {
        // The drum narrows from Girth at the seat to 0.2 at the top, which makes the pot look
        // upturned. The band of radius 0.32 is its rim, now at the bottom.
        mesh.Drum(0xD9744A, 0.28f, top: 0.2f).Band(0xE88A5E, 0, 0.09f, 0.32f);
        // The stem is set at 0.27, just under the pot's flat top at 0.28, so that no gap shows
        // between them. The pair of leaves keeps the stem's paint.
        mesh.Ornament(Leaf).Up(0.27f).Rod(0.025f, 0.24f).Pair(0.09f, Seat + 0.35f, roll: 25).Box(0.16f, 0.03f, 0.09f);
        // The middle of the flower lies 0.03 in front of the petals. White is set last, for the
        // loop below, which sets no paint.
        mesh.Ornament(Gold).Up(0.56f, z: 0.03f).Ball(0.07f, sides: 10).Ornament(Color.White);
        // Six petals on a circle of 0.11 stand 0.11 apart. With a radius of 0.06 they overlap a
        // little; fewer petals would leave gaps unless they grew.
        for (var petal = 0; petal < 6; petal++)
        {
            // SinCos returns the sine first, hence y before x. Petal 0 lies to the side at (0.11,
            // 0), petal 1 at 60 degrees at about (0.055, 0.095).
            var (y, x) = MathF.SinCos(petal * MathF.Tau / 6);
            // The circle stands upright in x and y, so the flower faces forward. Wreath would lay
            // it flat around the head instead.
            mesh.Up(0.56f + y * 0.11f, x * 0.11f).Ball(0.06f, sides: 8);
        }
    }

    private static void WingedHelmet(MeshBuilder mesh)
    {
        // Badge leaves its own red paint behind, so white for the feathers has to come after it.
        mesh.Skullcap(Gold, 0.3f).Brim(Gold, 0.35f).Badge(Red, 0.12f).Solid(Color.White);
        // Three feathers on each side, since Pair sets two at a time.
        for (var feather = 0; feather < 3; feather++)
        {
            // Each feather leans 24 degrees further and is 0.06 shorter than the one before: -22,
            // -46 and -70 degrees at lengths 0.34, 0.28 and 0.22. A seventh would get a negative
            // length.
            mesh.Pair(0.27f, Seat + 0.12f, -0.03f, roll: -22 - 24 * feather)
                .Capsule(0.04f, 0.06f, 0, 0.34f - 0.06f * feather);
        }
    }
}
