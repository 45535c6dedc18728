/*
 * Draws the exchanger, the parts of a pump line, and a seed bed with its bloom. Each mesh is built
 * when its property is first read and kept in the backing field, so later readers share it. Within
 * a build, paint and place stay in force until they are set again, so the order of the calls
 * matters.
 */
namespace Grimhold.Content.Art;

/// <summary>The exchanger, and the parts of a line of pumps.</summary>
internal static class MachineMeshes
{
    private static readonly Color Water = 0x5FC8FF;

    /// <summary>Seen from the front, its hopper is on the left and its chute on the right.</summary>
    public static Mesh Exchanger => field ??= MeshBuilder.BuildFacingViewer(mesh =>
    {
        mesh.Solid(PropParts.Iron, foot: 0.6f).At(0, 0.1f).Box(2.2f, 0.2f, 1.2f, 0.04f);
        mesh.Solid(Palette.Teal, gloss: 0.3f, foot: 0.7f).At(0, 0.68f).Box(2, 1, 1.05f, 0.12f, smooth: true);
        // The hopper starts at 1.15, just inside the body, whose top is at 0.68 + 0.5 = 1.18, so
        // no gap shows.
        mesh.Solid(Palette.Gold, gloss: 0.5f, foot: 0.75f).At(0.55f, 1.15f)
            .Lathe(12, (0.22f, 0), (0.25f, 0.15f), (0.55f, 0.6f), (0.55f, 0.68f), (0.46f, 0.68f));
        // Still at the hopper's place: the dark inside starts from its inner rim (0.46, 0.68) and
        // sinks to 0.5.
        mesh.Ornament(Palette.Ink).Lathe(12, (0.46f, 0.68f), (0.3f, 0.5f), (0, 0.5f));
        mesh.Solid(Palette.Steel, gloss: 0.5f).At(-0.7f, 1.15f, -0.2f).Cylinder(0.14f, 0.14f, 0, 0.6f);
        mesh.Ornament(Palette.Coral).Cylinder(0.19f, 0.19f, 0.52f, 0.68f);

        // The body's front is at 1.05 / 2 = 0.525, and this panel reaches 0.55, so it stands out
        // by 0.025.
        mesh.Ornament(Palette.Ink).At(-0.55f, 0.68f, 0.52f).Box(0.56f, 0.44f, 0.06f, 0.02f);
        mesh.Solid(Palette.Orange, foot: 0.8f)
            .At(-0.55f, 0.4f, 0.68f, pitch: 22).Box(0.62f, 0.07f, 0.46f, 0.02f)
            .At(-0.55f, 0.94f, 0.56f).Box(0.68f, 0.09f, 0.16f, 0.03f);
        mesh.Ornament(PropParts.Glow, glow: 1).At(-0.15f, 1.18f, 0.25f).Ball(0.09f, 8);
        mesh.Ornament(Palette.Red, glow: 0.8f).At(-0.4f, 1.18f, 0.25f).Ball(0.09f, 8);
    });

    /// <summary>It looks the same after a quarter turn.</summary>
    public static Mesh Wheel => field ??= MeshBuilder.BuildFacingViewer(mesh =>
    {
        mesh.Ornament(Palette.Cream, gloss: 0.5f).Ring(0.27f, 0.06f);
        // Each box runs through the hub, so four of them, 45 degrees apart, make eight arms.
        for (var spoke = 0; spoke < 4; spoke++) mesh.At(roll: spoke * 45).Box(0.11f, 0.8f, 0.07f, 0.02f);
        mesh.Ornament(Palette.Coral).At(0, 0, 0.03f).Dome(0.13f, 0.07f);
    });

    public static Mesh Pump => field ??= MeshBuilder.BuildFacingViewer(mesh =>
    {
        mesh.Solid(PropParts.Iron, foot: 0.6f).Cylinder(0.4f, 0.34f, 0, 0.18f);
        mesh.Solid(0x3E8FD0, gloss: 0.5f, foot: 0.7f).Cylinder(0.22f, 0.2f, 0.18f, 1).At(0, 1).Ball(0.25f);
        mesh.Ornament(Palette.Gold, gloss: 0.6f).At(0, 0.55f).Cylinder(0.25f, 0.25f, 0, 0.1f);
        // The ring and both bars of the cross share this one place in front of the column.
        mesh.Ornament(Palette.Red).At(0, 0.9f, 0.32f).Ring(0.24f, 0.05f).Box(0.46f, 0.06f, 0.06f, 0.01f)
            .Box(0.06f, 0.46f, 0.06f, 0.01f);
    });

    /// <summary>One metre of it, along z.</summary>
    public static Mesh Gutter => field ??= MeshBuilder.Build(mesh =>
    {
        // The walls span 0.13 to 0.21 on each side and the floor reaches 0.15, so they overlap by
        // 0.02.
        mesh.Ornament(Palette.Steel).Pair(0.17f, 0.06f).Box(0.08f, 0.12f, 1, 0);
        mesh.Ornament(Palette.Navy).At(0, 0.02f).Box(0.3f, 0.04f, 1, 0);
    });

    /// <summary>
    /// At height 0.42 the ball is still about 0.275 wide from its axis, so the spike's foot of 0.26
    /// is hidden inside it.
    /// </summary>
    public static Mesh Drop => field ??= MeshBuilder.Build(mesh =>
        mesh.Ornament(Water, glow: 0.7f, gloss: 0.9f).At(0, 0.3f).Ball(0.3f).At(0, 0.42f)
            .Spike(0.26f, 0.45f, sides: 10));

    public static Mesh SeedBed => field ??= MeshBuilder.Build(mesh =>
    {
        mesh.Ornament(0x7A4E34, glow: 0.2f).Lathe(14, (0.85f, 0), (0.6f, 0.16f), (0, 0.22f));
        // Nine stones at 40 degrees close the circle; another count needs another step.
        for (var stone = 0; stone < 9; stone++) mesh.Around(stone * 40, 0.86f, 0).AddRock(0xC8C4D8, 0.16f);
    });

    public static Mesh Bloom => field ??= MeshBuilder.Build(mesh =>
    {
        for (var leaf = 0; leaf < 6; leaf++)
        {
            // The leaves are turned by 30 degrees, half the step of 60, so that they show between
            // the petals.
            mesh.Solid(Palette.Leaf).Around(leaf * 60 + 30, 0.55f, 0.3f, pitch: -15).Box(0.4f, 0.06f, 0.8f, 0.03f);
            mesh.Solid(0xFF8FB8, glow: 0.2f).Around(leaf * 60, 0.45f, 0.52f, pitch: -32).Box(0.44f, 0.08f, 0.6f, 0.04f);
        }

        mesh.Solid(Palette.Gold, glow: 0.4f).At(0, 0.4f, stretch: 0.5f).Ball(0.3f);
    });
}
