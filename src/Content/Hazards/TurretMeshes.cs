/*
 * Holds the shapes from which a turret is put together: a foot, a head for its weapon, the wreck
 * that replaces both, and the beam and bolt of two of the weapons. The fixed shapes are static
 * meshes, while HeadOf takes a head from a cache keyed by weapon. Forward is +z, so barrels and
 * rays are upright shapes laid down with a pitch of 90. A placement set by At or Pair replaces the
 * one before and holds until the next.
 */
using static Grimhold.Content.Art.PropParts;

namespace Grimhold.Content;

/// <summary>The parts of turrets. A head stands on its own origin and looks forward.</summary>
internal static class TurretMeshes
{
    /// <summary>Metres from the floor to the middle of a head.</summary>
    public const float HeadHeight = 1.1f;

    private static readonly Color Spark = 0x6DF2FF;
    private static readonly Color Ray = 0xFF3FA8;

    /// <summary>
    /// The post ends at 0.85. Heads are centred at HeadHeight and reach down to 0.82 or lower, so
    /// no gap shows between them.
    /// </summary>
    public static readonly Mesh Foot = MeshBuilder.Build(mesh =>
    {
        AddPlinth(mesh, Iron);
        mesh.Solid(Palette.Steel, gloss: 0.5f).At().Cylinder(0.34f, 0.24f, 0.3f, 0.85f);
        mesh.Ornament(Palette.Gold, glow: 0.3f);
        // Steps of 2 give 0, 90, 180 and 270 degrees, which is every second side of the
        // eight-sided plinth.
        for (var stripe = 0; stripe < 8; stripe += 2)
            mesh.Around(stripe * 45, 0.6f, 0.17f, pitch: -22).Box(0.4f, 0.2f, 0.05f, 0);
    });

    public static readonly Mesh Wreck = MeshBuilder.Build(mesh =>
    {
        mesh.Ornament(Rubber).Facets(8, (0.72f, 0), (0.64f, 0.14f), (0.3f, 0.1f), (0, 0.05f));
        mesh.Solid(Iron).At(0.1f, 0.12f, pitch: 70, yaw: 40).Rod(0.12f, 0.6f)
            .At(-0.25f, 0.16f, 0.2f, pitch: 20, yaw: 20, roll: 14).Box(0.42f, 0.2f, 0.36f);
        mesh.Ornament(Palette.Orange, glow: 1).At(0.05f, 0.1f, -0.2f).Ball(0.09f);
    });

    public static readonly Mesh Beam = MeshBuilder.Build(
        mesh =>
        {
            mesh.Ornament(Ray, glow: 1).At(pitch: 90).Rod(0.08f, 1);
            // Raised by 0.06, the white core reaches 0.095 and so shows above the coloured ray,
            // which ends at 0.08.
            mesh.Ornament(Color.White, glow: 1).At(0, 0.06f, pitch: 90).Rod(0.035f, 1);
        },
        throwsShadow: false);

    /// <summary>One metre long. Its kinks keep their width when it is stretched.</summary>
    public static readonly Mesh Bolt = MeshBuilder.Build(
        mesh =>
        {
            // Sideways offsets of the bolt's corners. Both ends are 0, so it starts and ends on
            // its axis.
            float[] kinks = [0, 0.28f, -0.2f, 0.3f, -0.26f, 0.14f, 0];
            for (var i = 1; i < kinks.Length; i++)
            {
                // A piece runs from one corner to the next. For the first, across is 0.28 and
                // along 1/6, which gives a yaw of about 59 degrees and a length of about 0.33.
                var (across, along) = (kinks[i] - kinks[i - 1], 1f / (kinks.Length - 1));
                var yaw = float.RadiansToDegrees(MathF.Atan2(across, along));
                mesh.Ornament(Spark, glow: 1).At(kinks[i - 1], 0, (i - 1) * along, pitch: 90, yaw)
                    .Rod(0.035f, float.Hypot(across, along), sides: 4);
            }
        },
        throwsShadow: false);

    /// <summary>
    /// Lightning, like a weapon without an arm of its own, gets the coil.
    /// </summary>
    private static readonly Cache<TurretWeapon, Mesh> Heads = new(weapon => MeshBuilder.Build(weapon switch
    {
        TurretWeapon.Gun => Gun,
        TurretWeapon.Flame => Flame,
        TurretWeapon.Laser => Laser,
        _ => Coil,
    }));

    public static Mesh HeadOf(TurretWeapon weapon) => Heads[weapon];

    private static void AddPlinth(MeshBuilder mesh, Color color) =>
        mesh.Solid(color, foot: 0.6f).Lathe(8, (0.72f, 0), (0.56f, 0.34f), (0, 0.36f));

    private static void Gun(MeshBuilder mesh)
    {
        mesh.Solid(Palette.Red, gloss: 0.4f).Box(0.86f, 0.56f, 0.86f, 0.14f, top: 0.8f);
        mesh.Solid(Rubber, gloss: 0.6f).Pair(0.17f, 0, 0.35f, pitch: 90).Rod(0.1f, 0.62f, sides: 8);
        // Still in the placement of the barrels, so both get a gold band near the muzzle, 0.46 to
        // 0.6 along their 0.62.
        mesh.Ornament(Palette.Gold, gloss: 0.6f).Cylinder(0.125f, 0.125f, 0.46f, 0.6f);
        mesh.Solid(Palette.Cream).Pair(0.43f, 0, -0.08f, roll: -90).Cylinder(0.24f, 0.2f, 0, 0.14f);
        mesh.Ornament(Palette.Gold, glow: 1).At(0, 0.3f, 0.1f).Ball(0.13f);
    }

    private static void Flame(MeshBuilder mesh)
    {
        mesh.Solid(Palette.Orange, gloss: 0.5f).Ball(0.42f);
        mesh.Solid(Rubber, gloss: 0.5f).At(0, 0, 0.3f, pitch: 90).Lathe(10, (0.13f, 0), (0.13f, 0.3f), (0.26f, 0.6f));
        mesh.Ornament(Palette.Gold, glow: 1).At(0, 0, 0.86f).Dome(0.23f, 0.06f);
        mesh.Solid(Palette.Red, gloss: 0.6f).Pair(0.3f, -0.1f, -0.36f).Capsule(0.18f, 0.18f, 0, 0.42f);
    }

    private static void Laser(MeshBuilder mesh)
    {
        mesh.Solid(Palette.Cream, gloss: 0.6f).At(0, 0, -0.08f).Ball(0.44f);
        // The cone starts at 0.2 and is 0.62 long, so it ends at 0.82, just inside the glowing
        // ball at 0.86.
        mesh.Solid(Palette.Violet, gloss: 0.5f).At(0, 0, 0.2f, pitch: 90)
            .Lathe(10, (0.28f, 0), (0.1f, 0.62f), (0, 0.62f))
            .Pair(0.4f, 0.12f, -0.25f, roll: -25).Box(0.08f, 0.6f, 0.5f, 0.03f, top: 0.4f);
        mesh.Ornament(Ray, glow: 1).At(0, 0, 0.42f).Ring(0.24f, 0.045f).At(0, 0, 0.62f).Ring(0.18f, 0.04f)
            .At(0, 0, 0.86f).Ball(0.11f);
    }

    private static void Coil(MeshBuilder mesh)
    {
        mesh.Solid(Palette.Navy).At(0, -0.3f).Cylinder(0.2f, 0.12f, 0, 0.9f);
        // The rings lie flat at -0.16, 0.08 and 0.32 and shrink from 0.42 to 0.35 and 0.28.
        for (var ring = 0; ring < 3; ring++)
            mesh.Solid(Rust, gloss: 0.7f).At(0, ring * 0.24f - 0.16f, pitch: 90).Ring(0.42f - ring * 0.07f, 0.075f);
        mesh.Solid(Spark, glow: 0.8f, gloss: 0.9f).At(0, 0.75f).Ball(0.3f);
    }
}
