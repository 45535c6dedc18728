/*
 * Builds the large props that set one room apart from another. Props joins All into its dictionary
 * by key and runs a shape method when that prop's mesh is first asked for. Solid or Ornament picks
 * the material, At, Pair or Around the place, and the shape that follows uses both, so the order
 * of calls matters. Width and depth of the collider come from the vertices below 0.9 alone.
 */
using static Grimhold.Content.Art.PropParts;

namespace Grimhold.Content.Art;

/// <summary>The things by which one room is told from the next.</summary>
internal static class LandmarkProps
{
    /// <summary>
    /// A key must be unique across the lists that Props joins, since ToDictionary throws on a
    /// duplicate. Light and bubbles are not in the reactor's mesh: AddLife hangs them on the
    /// created object.
    /// </summary>
    public static Prop[] All =>
    [
        new("hoop", Hoop),
        new("ball-rack", BallRack),
        new("mats", Mats),
        new("dining-table", DiningTable),
        new("counter", Counter),
        new("crane", Crane),
        new("crusher", Crusher),
        new("reactor", Reactor) { Light = (Palette.Green, 6), Effect = (Effects.Bubbles, 0.8f) },
    ];

    /// <summary>
    /// The base alone sets the collider, 0.8 by 0.7, because board and ring hang above 0.9.
    /// </summary>
    private static void Hoop(MeshBuilder mesh)
    {
        mesh.Solid(Palette.Navy, foot: 0.6f).At(0, 0.15f).Box(0.8f, 0.3f, 0.7f, 0.06f)
            .At(0, 0, -0.15f).Rod(0.08f, 2.3f);
        mesh.Solid(Color.White).At(0, 2.3f).Box(1.6f, 1.05f, 0.08f, 0.03f);
        mesh.Ornament(Palette.Coral).At(0, 2.2f, 0.03f).Box(0.66f, 0.5f, 0.06f, 0);
        mesh.Ornament(Color.White).At(0, 2.2f, 0.04f).Box(0.5f, 0.36f, 0.06f, 0);
        mesh.Solid(Palette.Orange).At(0, 1.98f, 0.38f).Ring(0.3f, 0.05f);
    }

    private static void BallRack(MeshBuilder mesh)
    {
        Color[] balls = [Palette.Orange, Palette.Sky, Palette.Orange];

        mesh.AddTable(Palette.Steel, Palette.Navy, 1.6f, 0.6f, 0.45f);
        foreach (var (i, color) in balls.Index()) mesh.Solid(color, gloss: 0.4f).At((i - 1) * 0.5f, 0.68f).Ball(0.23f);
    }

    private static void Mats(MeshBuilder mesh)
    {
        mesh.Solid(Palette.Sky, foot: 0.7f).At(0, 0.12f).Box(1.9f, 0.24f, 1.1f, 0.08f);
        // Lies from 0.24 to 0.48. The lower mat alone would stay under the 0.25 step and be walked
        // over; this one makes the pile block.
        mesh.Solid(Palette.Coral).At(0.05f, 0.36f, yaw: 8).Box(1.7f, 0.24f, 1, 0.08f);
    }

    private static void DiningTable(MeshBuilder mesh)
    {
        mesh.AddTable(Palette.Cream, Palette.Navy, 2.4f, 0.9f, 0.74f);
        // One sign serves twice: it puts the benches at z -0.72 and 0.72, and the trays at x -0.6
        // and 0.6.
        foreach (var side in new[] { -1, 1 })
        {
            mesh.Solid(Palette.Coral, foot: 0.6f).At(0, 0.2f, side * 0.72f).Box(2.2f, 0.4f, 0.34f, 0.05f);
            mesh.Ornament(Palette.Teal).At(side * 0.6f, 0.76f, yaw: side * 9).Box(0.6f, 0.04f, 0.44f, 0.01f);
            mesh.Ornament(side < 0 ? Palette.Red : Palette.Gold).At(side * 0.52f, 0.88f).Ball(0.11f);
        }
    }

    private static void Counter(MeshBuilder mesh)
    {
        Color[] meals = [Palette.Orange, Palette.Leaf, Palette.Gold];

        mesh.Solid(Palette.Teal, foot: 0.6f).At(0, 0.42f).Box(2, 0.84f, 0.85f, 0.03f);
        mesh.Solid(Palette.Steel, gloss: 0.6f).At(0, 0.88f).Box(2, 0.1f, 0.95f, 0.03f);
        foreach (var (i, color) in meals.Index())
        {
            mesh.Ornament(Iron).At((i - 1) * 0.62f, 0.93f).Rod(0.26f, 0.16f, sides: 10);
            // Without a new At this stands in the same pot, narrower and 0.02 taller, so the meal
            // shows inside a rim.
            mesh.Ornament(color).Rod(0.21f, 0.18f, sides: 10);
        }
    }

    private static void Crane(MeshBuilder mesh)
    {
        mesh.Solid(Rubber, foot: 0.7f).Pair(0.75f, 0.25f).Box(0.5f, 0.5f, 2, 0.18f);
        mesh.Solid(Palette.Gold, foot: 0.7f).At(0, 0.95f).Box(1.6f, 1, 1.6f, 0.1f);
        mesh.Ornament(PropParts.Screen, glow: 0.3f).At(-0.3f, 1.1f, 0.79f).Box(0.7f, 0.45f, 0.06f, 0.02f);
        // Half of 2.6 at 40 degrees reaches 1.0 out and 0.84 up, to about (2.2, 3.04), so the
        // cable at x 2.1, which rises from 2 to 3, ends inside the jib.
        mesh.Solid(Palette.Orange).At(1.2f, 2.2f, 0.2f, roll: 40).Box(2.6f, 0.26f, 0.3f, 0.04f);
        mesh.Ornament(Iron).At(2.1f, 2, 0.2f).Rod(0.04f, 1);
        mesh.Solid(Palette.Red).At(2.1f, 1.8f, 0.2f).Rod(0.45f, 0.22f, sides: 12);
    }

    private static void Crusher(MeshBuilder mesh)
    {
        mesh.Solid(Iron, foot: 0.6f).At(0, 0.15f).Box(3, 0.3f, 1.5f, 0.05f).Pair(1.3f, 1).Box(0.4f, 2, 0.9f, 0.05f);
        mesh.Solid(Turquoise).At(0, 0.5f, 0.1f, roll: 3).Box(2, 0.4f, 1.2f, 0.1f);
        mesh.Solid(Rust).At(0, 1.2f).Box(2.2f, 0.35f, 1, 0.04f).At(0, 2).Box(3, 0.35f, 0.6f, 0.05f);
        // The pistons run from 1.3 to 1.9, with their ends hidden in the plate and the top beam.
        mesh.Ornament(Palette.Steel, gloss: 0.8f).Pair(0.6f, 1.3f).Rod(0.13f, 0.6f);
        mesh.AddStripes(Palette.Gold, Rubber, 2.2f, 1.2f, 0.52f);
    }

    private static void Reactor(MeshBuilder mesh)
    {
        mesh.Solid(Iron, foot: 0.6f).Cylinder(1.3f, 1.15f, 0, 0.45f, 0.06f, sides: 12);
        mesh.Ornament(Glow, glow: 0.9f).At(0, 0.46f).Ring(0.8f, 0.08f).At(0, 0.4f).Crystal(0.42f, 1.5f);
        // Four passes, at 45, 135, 225 and 315 degrees.
        for (var angle = 45; angle < 360; angle += 90)
        {
            mesh.Solid(Palette.Violet).Around(angle, 1, 0.4f).Rod(0.14f, 0.8f);
            mesh.Ornament(PropParts.Screen, glow: 0.8f).Around(angle, 1, 1.3f).Ball(0.18f);
        }
    }
}
