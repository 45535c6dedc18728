/*
 * Draws the containers of loot, what is left of a broken one, and a star-shaped token. Each
 * property builds its mesh on first read and keeps it for later readers. Chest and ChestLid are
 * separate meshes that meet at ChestHinge, so the sizes of the three must change together.
 */
namespace Grimhold.Content.Art;

/// <summary>What holds loot: chests, crates, barricades and pallets.</summary>
internal static class StoreMeshes
{
    /// <summary>
    /// The top of the slats in Pallet: their middle at 0.22 plus half their thickness, 0.04. Change
    /// them together.
    /// </summary>
    public const float PalletHeight = 0.26f;

    /// <summary>Where the lid of a chest turns: its upper edge at the back.</summary>
    public static readonly Vector3 ChestHinge = new(0, 0.56f, 0.4f);

    private static readonly Color Mahogany = 0xB5533C;

    public static Mesh Chest => field ??= MeshBuilder.BuildFacingViewer(mesh =>
    {
        mesh.Solid(Mahogany, foot: 0.6f).At(0, 0.29f).Box(1.14f, 0.54f, 0.78f, 0.04f);
        mesh.Ornament(Palette.Gold, gloss: 0.7f, glow: 0.2f)
            .Pair(0.4f, 0.29f).Box(0.14f, 0.56f, 0.82f, 0.02f)
            .At(0, 0.06f).Box(1.2f, 0.12f, 0.84f, 0.03f)
            .At(0, 0.44f, 0.41f).Box(0.24f, 0.26f, 0.07f, 0.03f);
        mesh.Ornament(Palette.Ink).At(0, 0.42f, 0.445f).Box(0.06f, 0.12f, 0.02f, 0);
        // This glowing slab reaches 0.575, just above the box's top at 0.56, and the closed lid
        // covers it.
        mesh.Ornament(Palette.Gold, glow: 0.9f).At(0, 0.55f).Box(0.98f, 0.05f, 0.62f, 0.02f);
    });

    /// <summary>Its origin is the hinge.</summary>
    public static Mesh ChestLid => field ??= MeshBuilder.BuildFacingViewer(mesh =>
    {
        // Being 0.8 deep and centred 0.4 from the hinge, the lid runs from the hinge to the
        // chest's front. Its underside is 0.01 below the hinge, which leaves no slit.
        mesh.Solid(Mahogany.Towards(Palette.Coral, 0.4f), foot: 0.8f).At(0, 0.17f, 0.4f)
            .Box(1.16f, 0.36f, 0.8f, 0.15f, smooth: true);
        mesh.Ornament(Palette.Gold, gloss: 0.7f, glow: 0.2f)
            .Pair(0.4f, 0.18f, 0.4f).Box(0.15f, 0.38f, 0.84f, 0.06f)
            .At(0, 0.04f, 0.4f).Box(1.2f, 0.09f, 0.84f, 0.03f);
        mesh.Ornament(Palette.Mint, glow: 0.6f).At(0, 0.34f, 0.4f).Crystal(0.11f, 0.13f);
    });

    /// <summary>Red bands and a target tell it from the crates that only stand about.</summary>
    public static Mesh Crate => field ??= MeshBuilder.BuildFacingViewer(mesh =>
    {
        mesh.Solid(Palette.PaleWood, foot: 0.6f).At(0, 0.46f).Box(0.92f, 0.92f, 0.92f, 0.04f);
        mesh.Ornament(Palette.Red, foot: 0.7f).Pair(0.4f, 0.47f).Box(0.16f, 0.96f, 0.97f, 0.03f);
        mesh.Ornament(Palette.Cream).At(0, 0.48f, 0.46f).Dome(0.27f, 0.02f, 14);
        // It lies 0.015 further forward than the cream disc, which would otherwise cover it.
        mesh.Ornament(Palette.Red).At(0, 0.48f, 0.475f).Dome(0.13f, 0.02f, 12);
        mesh.Ornament(Palette.Gold, glow: 0.4f, gloss: 0.6f).At(0, 0.92f).Cylinder(0.24f, 0.22f, 0, 0.04f, sides: 14);
    });

    public static Mesh Barricade => field ??= MeshBuilder.BuildFacingViewer(mesh =>
    {
        // Both pairs share one centre and lean opposite ways, so they cross. Half a beam upright
        // is 0.775 * cos 22° = 0.72, enough to reach the ground from 0.7.
        mesh.Solid(Palette.DarkWood, foot: 0.6f)
            .Pair(0.85f, 0.7f, 0, pitch: 22).Box(0.17f, 1.55f, 0.17f, 0.03f)
            .Pair(0.85f, 0.7f, 0, pitch: -22).Box(0.17f, 1.55f, 0.17f, 0.03f);
        mesh.Solid(Palette.Wood, foot: 0.7f)
            .At(0, 0.45f, 0.26f, roll: 6).Box(2.2f, 0.26f, 0.08f, 0.02f)
            .At(0, 0.8f, 0.2f, roll: -9).Box(2.1f, 0.24f, 0.08f, 0.02f);
        mesh.AddStripes(Palette.Cream, Palette.Red, 2.2f, 1.2f, 0.1f);
        mesh.Solid(0xD9BE93, foot: 0.6f)
            .Pair(0.42f, 0.16f, 0.22f, yaw: 6).Box(0.8f, 0.32f, 0.5f, 0.14f, smooth: true)
            .At(0, 0.16f, -0.25f).Box(0.9f, 0.32f, 0.5f, 0.14f, smooth: true);
        // The outer spikes lean 14 degrees to opposite sides, and the middle one, with factor 0,
        // stands upright.
        for (var spike = -1; spike <= 1; spike++)
            mesh.Ornament(Palette.Steel, gloss: 0.6f).At(spike * 0.45f, 1.3f, 0.1f, roll: spike * -14)
                .Spike(0.08f, 0.38f);
    });

    public static Mesh Wreck => field ??= MeshBuilder.Build(mesh =>
    {
        for (var board = 0; board < 6; board++)
        {
            // The test for 3 comes first: boards 0 and 3 are red, 2 and 4 dark, 1 and 5 plain
            // wood.
            var wood = board % 3 == 0 ? Palette.Red : board % 2 == 0 ? Palette.DarkWood : Palette.Wood;
            // Each board lies 0.015 higher than the last, so that crossing boards do not share a
            // surface.
            mesh.Ornament(wood).Around(board * 67, 0.25f + board % 3 * 0.25f, 0.04f + board * 0.015f, roll: board * 2)
                .Box(0.7f + board % 2 * 0.3f, 0.07f, 0.2f, 0.02f);
        }
    });

    public static Mesh Pallet => field ??= MeshBuilder.Build(mesh =>
    {
        for (var i = -1; i <= 1; i++) mesh.Solid(Palette.DarkWood, foot: 0.6f).At(i * 0.8f, 0.09f)
            .Box(0.22f, 0.18f, 1.36f, 0.02f);
        // Slats of 0.23 at steps of 0.29 leave gaps of 0.06. Testing for 0 also works for negative
        // i, as -1 % 2 is -1 in C#.
        for (var i = -2; i <= 2; i++)
            mesh.Solid(i % 2 == 0 ? Palette.PaleWood : Palette.Wood).At(0, 0.22f, i * 0.29f)
                .Box(1.9f, 0.08f, 0.23f, 0.02f);
    });

    public static Mesh Token => field ??= MeshBuilder.Build(mesh =>
    {
        mesh.Solid(Palette.Gold, glow: 0.6f, gloss: 0.7f).Ball(0.21f);
        // The rays keep the gold of the ball, and five steps of 72 degrees close the star.
        for (var ray = 0; ray < 5; ray++) mesh.At(roll: ray * 72).Spike(0.21f, 0.58f, sides: 4);
    });
}
