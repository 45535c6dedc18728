/*
 * Builds the models of materials and tools out of simple solids, in the colour the caller passes
 * in. The builder carries state from call to call: a material holds until the next one is set, and
 * a placement until the next At or Pair, which replaces it rather than adding to it. The order of
 * calls therefore matters, and a part without a placement of its own sits in that of the part
 * before. Details in a second colour are made a few millimetres larger than the body so that they
 * show on its surface.
 */
namespace Grimhold.Content.Art;

/// <summary>
/// The shapes of loot, showing their best side forward and backward. Here: building materials and tools.
/// </summary>
internal static partial class LootShapes
{
    /// <summary>Loot is slightly emissive, or it would be as dull as everything else near the floor.</summary>
    private const float Gleam = 0.38f;

    public static void Brick(MeshBuilder mesh, Color color)
    {
        mesh.Solid(color, glow: Gleam).At(pitch: -60).Box(0.44f, 0.19f, 0.26f, 0.03f);
        // Shares the brick's tilt. At 0.2 against 0.19 it stands out 0.005 from both large faces.
        mesh.Ornament(color.Towards(Palette.Ink, 0.35f)).Box(0.26f, 0.2f, 0.1f, 0.009f);
    }

    public static void Plank(MeshBuilder mesh, Color color)
    {
        mesh.Solid(color, glow: Gleam).At(roll: 20).Box(0.62f, 0.19f, 0.08f, 0.02f);
        // The roll is repeated because each At starts afresh. The strips are 0.09 deep against the
        // plank's 0.08, so they show in front and behind.
        mesh.Ornament(Palette.DarkWood)
            .At(0, 0.04f, roll: 20).Box(0.44f, 0.018f, 0.09f, 0)
            .At(0.04f, -0.025f, roll: 20).Box(0.36f, 0.018f, 0.09f, 0);
    }

    public static void Pipe(MeshBuilder mesh, Color color, float radius)
    {
        var collar = radius + 0.03f;
        // The second profile starts at (radius, 0.2), where the first ends, so the wall runs on
        // into the upper collar.
        mesh.Solid(color, gloss: 0.8f, glow: Gleam).At(roll: -55)
            .Lathe(8, (0, -0.28f), (collar, -0.28f), (collar, -0.2f), (radius, -0.2f), (radius, 0.2f))
            .Lathe(8, (radius, 0.2f), (collar, 0.2f), (collar, 0.28f), (radius * 0.75f, 0.28f));
        // A dark dish 0.01 deep, fitted to the inner edge of the collar, passes for the bore.
        mesh.Ornament(Palette.Ink).Lathe(8, (radius * 0.75f, 0.28f), (0, 0.27f));
    }

    public static void Tape(MeshBuilder mesh, Color color)
    {
        mesh.Solid(color, gloss: 0.5f, glow: Gleam).At(pitch: 90)
            .Lathe(12, (0.12f, -0.08f), (0.22f, -0.08f), (0.22f, 0.08f), (0.12f, 0.08f));
        // Lines the hole that the roll's profile leaves open, overlapping both edges by 0.005.
        mesh.Ornament(Palette.Cream).Lathe(12, (0.125f, 0.085f), (0.095f, 0), (0.125f, -0.085f));
        // The loose end, from x = 0 to 0.28, passes the roll's rim at 0.22 and is as wide as the
        // tape, 0.16.
        mesh.Ornament(color).At(0.14f, -0.21f).Box(0.28f, 0.02f, 0.16f, 0);
    }

    /// <summary>
    /// The profile goes down the hole, up the outside and back to its first point, which closes the
    /// ring.
    /// </summary>
    public static void Nut(MeshBuilder mesh, Color color) =>
        mesh.Solid(color, gloss: 0.8f, glow: Gleam).At(pitch: 90)
            .Facets(6, (0.09f, 0.07f), (0.09f, -0.07f), (0.22f, -0.06f), (0.22f, 0.06f), (0.09f, 0.07f));

    public static void Canister(MeshBuilder mesh, Color color)
    {
        // The post spans 0.13 to 0.21 in height and so joins the body, which ends at 0.15, to the
        // bar, which begins at 0.195.
        mesh.Solid(color, gloss: 0.5f, glow: Gleam).At(0, -0.04f).Box(0.34f, 0.38f, 0.17f, 0.03f)
            .At(0.05f, 0.22f).Box(0.22f, 0.05f, 0.07f, 0.01f)
            .At(0.135f, 0.17f).Box(0.05f, 0.08f, 0.07f, 0.01f);
        mesh.Ornament(Palette.Gold).At(-0.1f, 0.12f, roll: 25).Rod(0.05f, 0.15f)
            .At(0, -0.04f, roll: 45).Box(0.13f, 0.13f, 0.18f, 0);
    }

    public static void AirTank(MeshBuilder mesh, Color color)
    {
        mesh.Solid(color, gloss: 0.8f, glow: Gleam).At(roll: -20).Capsule(0.14f, 0.14f, -0.16f, 0.1f);
        mesh.Ornament(Color.White).Rod(0.146f, 0.07f);
        mesh.Ornament(Palette.Coral).Lathe(6, (0.04f, 0.18f), (0.04f, 0.26f), (0.09f, 0.27f), (0, 0.31f));
    }

    public static void Battery(MeshBuilder mesh, Color color)
    {
        mesh.Solid(color, gloss: 0.6f, glow: 0.3f)
            .At(roll: -20).Lathe(10, (0, -0.23f), (0.13f, -0.23f), (0.13f, 0.07f));
        mesh.Ornament(Palette.Navy).Lathe(10, (0.13f, 0.07f), (0.13f, 0.2f), (0, 0.2f));
        // Starts inside the body, so just the 0.06 above the top at 0.2 is seen.
        mesh.Ornament(Palette.Cream).Rod(0.055f, 0.26f);
    }

    public static void Bomb(MeshBuilder mesh, Color color)
    {
        mesh.Solid(color, gloss: 0.8f).Ball(0.2f);
        mesh.Ornament(Palette.Steel).At(roll: -30).Rod(0.07f, 0.25f);
        // The new placement drops the neck's roll, so the spark stands upright. Its offset is
        // still on the neck's 30 degree line, 0.32 from the centre, where the neck ends at 0.25.
        mesh.Ornament(0xFFC93C, glow: 1).At(0.16f, 0.28f).Facets(4, (0, -0.07f), (0.07f, 0), (0, 0.09f));
    }

    public static void Saw(MeshBuilder mesh, Color color)
    {
        mesh.Solid(color, gloss: 0.9f, glow: 0.15f).At(0.08f, 0.05f, roll: -60).Box(0.22f, 0.46f, 0.03f, 0, top: 0.45f);
        mesh.Ornament(Palette.Coral).At(-0.18f, -0.1f).Ring(0.09f, 0.04f);
    }

    public static void Hammer(MeshBuilder mesh, Color color)
    {
        AddHandle(mesh, Palette.Wood, 0.5f);
        mesh.Solid(color, gloss: 0.8f, glow: Gleam).At(0.1f, 0.15f, roll: -35).Box(0.34f, 0.15f, 0.15f, 0.02f);
    }

    public static void Chisel(MeshBuilder mesh, Color color)
    {
        AddHandle(mesh, color, 0.28f);
        // The blade starts inside the handle's end, then widens to 1.8 times its width while
        // thinning to a fifth of its depth.
        mesh.Solid(Palette.Steel, gloss: 0.8f)
            .At(0.07f, 0.1f, roll: -35).Box(0.07f, 0.3f, 0.05f, 0, top: 1.8f, topDepth: 0.2f);
    }

    public static void Crowbar(MeshBuilder mesh, Color color)
    {
        AddHandle(mesh, color, 0.52f);
        // Sets no material and so keeps the handle's. It bends back from the handle's end near
        // (0.15, 0.2) to about (0.01, 0.27), where the steel claw takes over.
        mesh.At(0.15f, 0.19f, roll: 60).Rod(0.05f, 0.16f);
        mesh.Ornament(Palette.Steel, gloss: 0.8f).At(0.02f, 0.27f, roll: 125).Spike(0.055f, 0.16f, sides: 4);
    }

    public static void Wrench(MeshBuilder mesh, Color color)
    {
        AddHandle(mesh, color, 0.36f);
        mesh.At(0.06f, 0.08f, roll: -35).Box(0.26f, 0.1f, 0.08f, 0.02f, bottom: 0.5f)
            .At(0.05f, 0.23f, roll: -35).Box(0.08f, 0.16f, 0.08f, 0.02f)
            .At(0.2f, 0.13f, roll: -35).Box(0.08f, 0.16f, 0.08f, 0.02f);
    }

    /// <summary>
    /// The far end lies at about (-0.15 + 0.57 * length, -0.22 + 0.82 * length), which is (0.14,
    /// 0.19) for 0.5. The tools place their heads by it, so a change of base or roll means moving
    /// them too. Crowbar and Wrench go on in the material set here.
    /// </summary>
    private static void AddHandle(MeshBuilder mesh, Color color, float length) =>
        mesh.Solid(color, gloss: 0.5f, glow: Gleam).At(-0.15f, -0.22f, roll: -35).Rod(0.05f, length);
}
