namespace Grimhold.Content.Art;

/// <summary>Arms and legs for everybody. They hang down from their joint and are stretched to each body.</summary>
internal sealed class Limbs(MeshDetail detail, Action<MeshBuilder> shoe)
{
    /// <summary>Length of an upper limb as it is built here, in metres.</summary>
    public const float Length = 0.24f;

    /// <summary>From the hip to the sole, as built here.</summary>
    public const float LegHeight = 0.51f;

    // There are two boots for every enemy, and from above nobody sees whether they are round.
    public static readonly Limbs OfCrowd = new(MeshDetail.Standard, mesh => AddBoot(mesh, bevel: 0.03f));

    public static readonly Limbs OfBoss = new(MeshDetail.Full, mesh => AddBoot(mesh, bevel: 0.065f));

    public static readonly Limbs OfHero = new(MeshDetail.Full, mesh =>
    {
        mesh.Solid(Color.White).At(0, -0.2f, 0.045f).Box(0.23f, 0.14f, 0.36f, 0.06f, top: 0.84f);
        mesh.Solid(Palette.Coral).At(0, -0.262f, 0.045f).Box(0.24f, 0.045f, 0.37f, 0.02f);
    });

    /// <summary>How finely these limbs and the bodies that wear them are built.</summary>
    public MeshDetail Detail => detail;

    public Mesh Arm { get; } = Build(detail, mesh => mesh.Capsule(0.1f, 0.088f, -0.2f, 0));

    public Mesh Hand { get; } = Build(detail, mesh => mesh
        .Capsule(0.092f, 0.078f, -0.17f, 0)
        .Ornament(Color.White, tinted: true)
        .At(0, 0, 0.01f).Lathe(8, (0, -0.345f), (0.075f, -0.325f), (0.102f, -0.25f), (0.07f, -0.165f)));

    public Mesh Leg { get; } = Build(detail, mesh => mesh.Capsule(0.105f, 0.115f, -0.2f, 0));

    public Mesh Foot { get; } = Build(detail, mesh => shoe(mesh.Capsule(0.095f, 0.1f, -0.12f, 0)));

    private static Mesh Build(MeshDetail detail, Action<MeshBuilder> shape) =>
        MeshBuilder.Build(mesh => shape(mesh.Dyed(foot: 1)), detail: detail);

    private static void AddBoot(MeshBuilder mesh, float bevel) =>
        mesh.Ornament(0x50487A).At(0, -0.215f, 0.045f).Box(0.21f, 0.15f, 0.33f, bevel, top: 0.82f);
}
