namespace Grimhold.Content.Art;

/// <summary>Rafts, lifts and booms. A deck is one metre square, and is stretched to its size.</summary>
internal static class FerryMeshes
{
    /// <summary>How far a deck is drawn above the height at which one walks on it, in metres.</summary>
    public const float DeckHeight = 0.04f;

    private const int Boards = 8;

    public static Mesh Raft => field ??= MeshBuilder.Build(mesh =>
    {
        for (var board = 0; board < Boards; board++)
        {
            mesh.Ornament(board % 2 == 0 ? Palette.PaleWood : Palette.Wood, glow: 0.35f)
                .At(0, DeckHeight - 0.06f, (board + 0.5f) / Boards - 0.5f)
                .Box(board % 3 == 0 ? 1.02f : 1, 0.12f, 0.115f, 0.005f);
        }

        mesh.Ornament(Palette.DarkWood).At(0, DeckHeight - 0.08f).Box(0.98f, 0.12f, 0.98f, 0);
    });

    /// <summary>Both sides of a ferry, at its real size.</summary>
    public static Mesh Rails => field ??= MeshBuilder.Build(mesh =>
    {
        const float side = FerryDescription.Side / 2 - 0.08f;
        for (var post = -1; post <= 1; post++)
            mesh.Solid(Palette.DarkWood, foot: 0.7f).Pair(side, 0, post * 1.45f)
                .Cylinder(0.1f, 0.09f, 0, 0.8f, sides: 8);
        mesh.Solid(Palette.Cream).Pair(side, 0.66f).Box(0.08f, 0.08f, 2.9f, 0.03f);
        for (var end = -1; end <= 1; end += 2)
            mesh.Solid(Palette.Coral, gloss: 0.4f).Pair(side + 0.3f, 0.05f, end * 0.85f, pitch: 90)
                .Capsule(0.24f, 0.24f, -0.35f, 0.35f);
    });

    public static Mesh BoomPost => field ??= MeshBuilder.Build(mesh =>
    {
        mesh.Solid(PropParts.Iron, foot: 0.6f).At(0, 0.45f).Box(0.3f, 0.9f, 0.34f, 0.05f);
        mesh.Ornament(Palette.Gold, glow: 0.8f).At(0, 0.98f).Ball(0.12f, 8);
    });

    /// <summary>Its origin is the hinge.</summary>
    public static Mesh BoomArm => field ??= MeshBuilder.Build(mesh =>
    {
        for (var band = 0; band < 6; band++)
            mesh.Solid(band % 2 == 0 ? Palette.Red : Palette.Cream).At(0.25f + band * 0.5f)
                .Box(0.5f, 0.14f, 0.14f, 0.02f);
    });

    public static Mesh LiftPlate => field ??= MeshBuilder.Build(mesh =>
    {
        mesh.Ornament(Palette.Gold, glow: 0.3f).At(0, DeckHeight - 0.11f).Box(1, 0.2f, 1, 0.005f);
        mesh.Ornament(Palette.Steel, glow: 0.3f).At(0, DeckHeight - 0.1f).Box(0.86f, 0.2f, 0.86f, 0.005f);
        mesh.Ornament(Palette.Navy).At(0, DeckHeight, pitch: 90).Arrow(0.5f, 0.02f);
    });

    /// <summary>It hangs one metre down from the plate.</summary>
    public static Mesh LiftShaft => field ??= MeshBuilder.Build(mesh =>
        mesh.Solid(PropParts.Iron, foot: 0.6f).At(0, -0.55f).Box(0.94f, 1, 0.94f, 0.005f));
}
