/*
 * Builds the models of the hazards from simple solids, mostly by repeating a part around the
 * vertical axis in steps that add up to 360 degrees. Each mesh is made once, by its static
 * initializer, and then shared by the pieces that show it. Heights here are tied to numbers
 * elsewhere: HazardPieces sets the flames into the campfire and the beacon, and
 * CountdownDescription hangs the bell in its frame.
 */
using static Grimhold.Content.Art.PropParts;

namespace Grimhold.Content;

/// <summary>The models of fires, vents, alarms and clocks.</summary>
internal static class HazardMeshes
{
    /// <summary>
    /// Static fields are initialised from top to bottom, so these colours have to stay above the
    /// meshes whose builders read them.
    /// </summary>
    private static readonly Color Lava = 0xFF7A1F;
    private static readonly Color Stone = 0x8E8FB8;

    public static readonly Mesh Campfire = MeshBuilder.Build(mesh =>
    {
        mesh.AddPuddle(Rubber, 0.62f);
        for (var stone = 0; stone < 8; stone++)
            mesh.Around(stone * 45, 0.66f, 0).AddRock(Stone, 0.2f + stone % 2 * 0.04f);
        // The woods alternate by even and odd, and with five logs the last (4) and the first (0)
        // are neighbours of the same dark wood.
        for (var log = 0; log < 5; log++)
            mesh.Solid(log % 2 == 0 ? Palette.DarkWood : Palette.Wood)
                .Around(log * 72, 0.42f, 0.04f, pitch: -42).Rod(0.09f, 0.7f);
    });

    public static readonly Mesh Beacon = MeshBuilder.Build(mesh =>
    {
        mesh.Solid(Stone, foot: 0.6f).Lathe(8, (0.8f, 0), (0.74f, 0.3f), (0.42f, 0.36f), (0.32f, 1.2f));
        // The rim lies at 1.6, and the beacon's flames are placed at 1.5, inside the bowl; a
        // change of height here has to be followed in HazardPieces.Fire.
        mesh.Solid(Iron, gloss: 0.5f).Lathe(10, (0.3f, 1.15f), (0.72f, 1.6f), (0.62f, 1.6f), (0, 1.4f));
        mesh.Ornament(Palette.Gold, gloss: 0.6f).Lathe(10, (0.42f, 0.7f), (0.42f, 0.84f), (0.3f, 0.86f));
        for (var log = 0; log < 3; log++)
            mesh.Solid(Palette.Wood).Around(log * 120, 0.4f, 1.52f, pitch: -62).Rod(0.1f, 0.6f);
        for (var prong = 0; prong < 6; prong++)
            mesh.Solid(Iron).Around(prong * 60, 0.66f, 1.55f, pitch: 14).Spike(0.08f, 0.4f);
    });

    public static readonly Mesh Vent = MeshBuilder.Build(mesh =>
    {
        mesh.Ornament(Rubber).Facets(9, (0.85f, 0), (0.62f, 0.16f), (0.5f, 0.04f));
        mesh.Ornament(Lava, glow: 1).Lathe(9, (0.55f, 0.05f), (0, 0.05f));
        // Starts at 0.06, a little above the lava at 0.05, so that the two discs do not share a
        // plane.
        mesh.Ornament(Palette.Gold, glow: 1).Lathe(9, (0.28f, 0.06f), (0, 0.08f));
        for (var crack = 0; crack < 5; crack++)
            mesh.Ornament(Lava, glow: 1).Around(crack * 72 + 20, 1, 0.015f).Box(0.09f, 0.02f, 0.45f, 0);
    });

    /// <summary>Centred on its origin, so that it can roll.</summary>
    public static readonly Mesh Boulder = MeshBuilder.Build(mesh =>
    {
        mesh.Solid(Lava, glow: 1).Ball(0.68f);
        // Even plates sit above the middle and odd ones below it, with pitches of 55 and 125 that
        // mirror each other, so that the glowing ball shows through on all sides.
        for (var plate = 0; plate < 6; plate++)
        {
            mesh.Around(plate * 60, 0.3f, plate % 2 == 0 ? 0.22f : -0.22f, pitch: plate % 2 == 0 ? 55 : 125)
                .AddRock(Rubber, 0.42f);
        }
    });

    public static readonly Mesh AlarmPost = MeshBuilder.Build(mesh =>
    {
        mesh.Solid(Palette.Gold, gloss: 0.7f)
            .Lathe(10, (0.26f, 0), (0.08f, 0.12f), (0.06f, 1), (0.18f, 1.08f), (0, 1.1f));
        mesh.Solid(Palette.Red, glow: 0.3f, gloss: 0.8f).At(0, 1.18f).Capsule(0.15f, 0.15f, 0, 0.12f);
    });

    public static readonly Mesh BellFrame = MeshBuilder.Build(mesh =>
    {
        mesh.Solid(Palette.DarkWood, foot: 0.6f).Pair(0.75f, 1.05f).Box(0.22f, 2.1f, 0.26f);
        mesh.Solid(Stone).Pair(0.75f, 0.15f).Box(0.44f, 0.3f, 0.6f);
        mesh.Solid(Palette.Wood).At(0, 2.1f).Box(2, 0.22f, 0.32f);
    });

    /// <summary>Hangs from its origin.</summary>
    public static readonly Mesh Bell = MeshBuilder.Build(mesh =>
    {
        mesh.Solid(Palette.Gold, gloss: 0.9f)
            .Lathe(14, (0, -0.8f), (0.54f, -0.95f), (0.5f, -0.82f), (0.36f, -0.6f), (0.28f, -0.2f),
                (0.08f, -0.08f), (0, 0));
        mesh.Ornament(Iron).At(0, -1).Ball(0.12f);
    });
}
