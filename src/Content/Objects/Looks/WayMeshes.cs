/*
 * Draws floor buttons in separate parts, and two kinds of rock. Each property builds its mesh on
 * first read and keeps it. Base, cap and lamp are shaped to fit one another around the same axis,
 * so their radii and heights depend on each other.
 */
namespace Grimhold.Content.Art;

/// <summary>Buttons and rocks.</summary>
internal static class WayMeshes
{
    private static readonly Color Stone = 0x7A7490, Sandstone = 0xC4A890;

    public static Mesh ButtonBase => field ??= MeshBuilder.Build(mesh =>
    {
        // The profile climbs to a rim, then drops to 0.02 inside radius 0.56, leaving a well for
        // the cap of radius 0.53.
        mesh.Solid(PropParts.Iron, foot: 0.8f)
            .Lathe(20, (0.78f, 0), (0.72f, 0.1f), (0.56f, 0.1f), (0.56f, 0.02f), (0, 0.02f));
        for (var stripe = 0; stripe < 8; stripe++)
            mesh.Ornament(Palette.Gold, glow: 0.3f).Around(stripe * 45, 0.645f, 0.095f).Box(0.24f, 0.03f, 0.13f, 0.01f);
    });

    public static Mesh RedCap => field ??= Cap(Palette.Red);

    public static Mesh BlueCap => field ??= Cap(Palette.Sky);

    /// <summary>For the middle of a cap. It is white, to be tinted.</summary>
    public static Mesh CapLamp => field ??= MeshBuilder.Build(mesh =>
        mesh.Ornament(Color.White, glow: 0.9f).Lathe(20, (0.31f, 0.275f), (0.28f, 0.31f), (0, 0.33f)));

    public static Mesh Rock => field ??= MeshBuilder.Build(mesh =>
    {
        mesh.At().AddRock(Stone, 0.62f);
        mesh.At(0.45f, 0, -0.35f, yaw: 25).AddRock(Stone.Towards(Palette.Ink, 0.2f), 0.3f);
    });

    /// <summary>Paler, and in three lumps that barely hold together.</summary>
    public static Mesh CrackedRock => field ??= MeshBuilder.Build(mesh =>
    {
        for (var lump = 0; lump < 3; lump++)
            mesh.Around(lump * 120, 0.3f, 0, pitch: 10).AddRock(Sandstone.Towards(Stone, lump * 0.2f), 0.42f);
        // A fourth, lighter lump covers the middle, where the three around it meet.
        mesh.At(0, 0.36f, yaw: 40).AddRock(0xD8C0A4, 0.38f);
    });

    private static Mesh Cap(Color paint) => MeshBuilder.Build(mesh =>
    {
        mesh.Solid(paint, glow: 0.35f, gloss: 0.6f, foot: 0.7f)
            .Lathe(20, (0.53f, 0), (0.53f, 0.2f), (0.45f, 0.27f), (0, 0.28f));
        // This ring rises to 0.29, just above the cap's top at 0.28. CapLamp, with radius 0.31 and
        // height 0.33, covers it whole.
        mesh.Ornament(Palette.Cream, glow: 0.5f)
            .Lathe(20, (0.3f, 0.275f), (0.29f, 0.29f), (0.21f, 0.29f), (0.2f, 0.275f));
    });
}
