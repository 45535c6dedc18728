/*
 * Builds the models of a toy train set and a skittle lane out of simple solids. A property builds
 * its mesh on first use and keeps it in its backing field, so later readers get the same instance
 * and must not alter it for one object alone. Track is a method because its shape depends on a
 * radius, and it builds a new mesh at each call. TrainDescription places the train's parts by
 * offsets that match the sizes here, so the two must change together.
 */
namespace Grimhold.Content;

/// <summary>The models of the toy train and of the skittle lane.</summary>
internal static class ToyMeshes
{
    public const float LaneLength = 6;
    public const float BallRadius = 0.3f;

    public static Mesh Engine => field ??= MeshBuilder.Build(mesh =>
    {
        mesh.Solid(Palette.Coral).At(0, 0.48f, -0.3f).Box(0.5f, 0.55f, 0.4f);
        // The pitch lays the boiler along z, from -0.1 to 0.5.
        mesh.Solid(Palette.Teal).At(0, 0.4f, -0.1f, pitch: 90).Cylinder(0.22f, 0.22f, 0, 0.6f);
        // The funnel ends at 0.55 + 0.25 = 0.8 above the origin, at z 0.3, and TrainDescription
        // puts the smoke at that point.
        mesh.Solid(Palette.Gold).At(0, 0.55f, 0.3f).Cylinder(0.07f, 0.12f, 0, 0.25f);
        foreach (var z in new[] { -0.3f, 0.25f })
            mesh.Solid(Palette.Navy).At(0, 0.2f, z, roll: 90).Cylinder(0.16f, 0.16f, -0.3f, 0.3f);
    });

    public static Mesh Flag => field ??= MeshBuilder.Build(mesh =>
    {
        mesh.Solid(Palette.Cream).Cylinder(0.03f, 0.03f, 0, 0.5f, sides: 6);
        mesh.Solid(Palette.Gold).At(0.18f, 0.4f).Box(0.32f, 0.2f, 0.05f, bevel: 0.02f);
    });

    public static Mesh Windmill => field ??= MeshBuilder.Build(mesh =>
    {
        mesh.Solid(Palette.Cream, foot: 0.7f).Cylinder(0.42f, 0.3f, 0, 1.2f);
        mesh.Solid(Palette.Coral).At(0, 1.2f).Spike(0.38f, 0.45f, sides: 10);
    });

    public static Mesh Sails => field ??= MeshBuilder.Build(mesh =>
    {
        mesh.Solid(Palette.PaleWood).Box(1.5f, 0.2f, 0.05f, bevel: 0.02f);
        mesh.Box(0.2f, 1.5f, 0.05f, bevel: 0.02f);
        mesh.Solid(Palette.Navy).Ball(0.12f, sides: 8);
    });

    /// <summary>Its face is at its back, the side that <see cref="LookAtTransform"/> turns to the target.</summary>
    public static Mesh Watcher => field ??= MeshBuilder.Build(mesh =>
    {
        // The body starts 0.25 below the origin, so the model must be placed 0.25 above the
        // ground.
        mesh.Solid(Palette.Sky).Cylinder(0.2f, 0.12f, -0.25f, 0.15f);
        mesh.Solid(Palette.Skin).At(0, 0.28f).Ball(0.17f, sides: 10);
        mesh.Solid(Palette.Navy).At(0, 0.42f, -0.06f).Box(0.28f, 0.08f, 0.42f);
        mesh.Ornament(Palette.Ink).Pair(0.06f, 0.3f, -0.15f).Ball(0.035f, sides: 6);
    });

    public static Mesh Signal => field ??= MeshBuilder.Build(mesh =>
        mesh.Solid(Palette.Steel).Lathe(8, (0.18f, 0), (0.18f, 0.1f), (0.05f, 0.15f), (0.05f, 1.2f), (0, 1.2f)));

    public static Mesh Bell => field ??= MeshBuilder.Build(mesh =>
        mesh.Solid(Palette.Gold, gloss: 0.6f).Lathe(10, (0, 0), (0.22f, 0), (0.14f, 0.1f), (0.11f, 0.26f), (0, 0.32f)));

    public static Mesh Lane => field ??= MeshBuilder.Build(mesh =>
    {
        mesh.Solid(Palette.PaleWood).Box(LaneLength, 0.06f, 1, bevel: 0.02f);
        foreach (var z in new[] { -0.55f, 0.55f })
            mesh.Solid(Palette.DarkWood).At(0, 0.06f, z).Box(LaneLength, 0.14f, 0.12f);
    });

    public static Mesh Skittle => field ??= MeshBuilder.Build(mesh =>
    {
        mesh.Solid(Palette.Cream).Lathe(10, (0, 0), (0.13f, 0), (0.22f, 0.3f), (0.08f, 0.68f), (0, 0.7f));
        mesh.Solid(Palette.Red).At(0, 0.78f).Ball(0.14f, sides: 10);
    });

    public static Mesh Ball => field ??= MeshBuilder.Build(mesh =>
    {
        mesh.Solid(Palette.Cream, gloss: 0.6f).Ball(BallRadius);
        // The ring's centre line lies 0.02 inside the ball's surface, so its thickness shows as a
        // raised band.
        mesh.Ornament(Palette.Violet).At(yaw: 90).Ring(BallRadius - 0.02f, 0.05f);
    });

    public static Mesh Track(float radius) => MeshBuilder.Build(mesh =>
    {
        // Steps of 15 degrees give 24 sleepers at any radius, so a larger track spaces them wider:
        // about 0.52 m apart at radius 2.
        for (var angle = 0; angle < 360; angle += 15)
            mesh.Solid(Palette.DarkWood).Around(angle, radius, 0.02f).Box(0.16f, 0.05f, 0.75f, bevel: 0.01f);

        mesh.Solid(Palette.Steel).At(0, 0.06f, pitch: 90).Ring(radius - 0.24f, 0.035f)
            .Ring(radius + 0.24f, 0.035f);
    });
}
