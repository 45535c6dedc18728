namespace Grimhold.Content.Art;

/// <summary>Arms and legs for everybody. They hang down from their joint and are stretched to each body.</summary>
internal static class Limbs
{
    /// <summary>Length of an upper limb as it is built here, in metres.</summary>
    public const float Length = 0.24f;

    /// <summary>From the hip to the sole, as built here.</summary>
    public const float LegHeight = 0.51f;

    public static readonly Mesh Arm = MeshBuilder.Build(mesh =>
        mesh.Solid(Color.White, tinted: true).Capsule(0.1f, 0.088f, -0.2f, 0, sides: 7));

    public static readonly Mesh Hand = MeshBuilder.Build(mesh =>
    {
        mesh.Solid(Color.White, tinted: true).Capsule(0.092f, 0.078f, -0.17f, 0, sides: 7);
        mesh.Ornament(Color.White, tinted: true)
            .At(0, 0, 0.01f).Lathe(8, (0, -0.345f), (0.075f, -0.325f), (0.102f, -0.25f), (0.07f, -0.165f));
    });

    public static readonly Mesh Leg = MeshBuilder.Build(mesh =>
        mesh.Solid(Color.White, tinted: true).Capsule(0.105f, 0.115f, -0.2f, 0, sides: 7));

    // There are two boots for every enemy, and from above nobody sees whether they are round.
    public static readonly Mesh Boot = MeshBuilder.Build(mesh =>
    {
        mesh.Solid(0xE8E4F4, tinted: true).Capsule(0.095f, 0.1f, -0.12f, 0, sides: 7);
        mesh.Ornament(0x3A3358).At(0, -0.215f, 0.045f).Box(0.21f, 0.15f, 0.33f, 0.03f, top: 0.82f);
    });

    public static readonly Mesh Sneaker = MeshBuilder.Build(
        mesh =>
        {
            mesh.Solid(Color.White, tinted: true).Capsule(0.095f, 0.1f, -0.12f, 0, sides: 7);
            mesh.Solid(Color.White).At(0, -0.2f, 0.045f).Box(0.23f, 0.14f, 0.36f, 0.06f, top: 0.84f);
            mesh.Solid(Palette.Coral).At(0, -0.262f, 0.045f).Box(0.24f, 0.045f, 0.37f, 0.02f);
        },
        detail: MeshDetail.Full);
}
