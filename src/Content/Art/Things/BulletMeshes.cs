/*
 * Turns a bullet type into a glowing mesh and, on request, into a scene object that shows it. The
 * type picks a recipe, an action not yet run, which the cache's factory hands to the mesh builder.
 * Recipes for streaks, comets and darts close over a colour and sizes, so a similar new bullet
 * takes one more arm in the switch.
 */
namespace Grimhold.Content.Art;

/// <summary>
/// What flies. The hero's shots are warm streaks, the enemies' are fat pink or green balls to step away from.
/// </summary>
public static class BulletMeshes
{
    private static readonly Cache<BulletType, Mesh> Meshes =
        new(type => MeshBuilder.Build(ShapeOf(type), throwsShadow: false));

    /// <summary>Centred on the origin, flying forward.</summary>
    public static Mesh For(BulletType type) => Meshes[type];

    public static SceneObject Create(BulletType type) => Models.Create(type.ToString(), For(type));

    /// <summary>
    /// A type without an arm of its own does not fail but flies as the default streak.
    /// </summary>
    private static Action<MeshBuilder> ShapeOf(BulletType type) => type switch
    {
        BulletType.MicroSMG_Bullte_1 or BulletType.Shotgun_Bullet_1 => Streak(0xFFB82E, 0.08f, 0.3f),
        BulletType.ARifle_Bullet_1 or BulletType.MG_Bullet_1 => Streak(0xFF9A2E, 0.09f, 0.6f),
        BulletType.Laser_Buller_1 => Streak(0xFF5FC8, 0.07f, 1.3f),
        BulletType.Turret_lightning => Streak(0x6DF2FF, 0.07f, 1.1f),
        BulletType.Water_cannon_Bullet => Streak(0x4FC8FF, 0.15f, 0.4f),
        BulletType.Flamethrower_Bullet_1 or BulletType.Turret_Bullet_Flame_1 => Comet(0xFF8A2E, 0.18f),
        BulletType.Flame_Boss_Bullet_1 => Comet(0xFF5A2E, 0.34f),
        BulletType.Staff_Bullet_1 or BulletType.Turret_Staff_Bullet_1 => Comet(0xB87BFF, 0.16f),
        BulletType.Enemy_Ranged_Bullet_1 or BulletType.Enemy_Ranged_Bullet_3 => Comet(0x7FE82E, 0.2f),
        BulletType.Enemy_Ranged_Bullet_Pistol or BulletType.Enemy_Ranged_Bullet_Uzi
            or BulletType.Enemy_Ranged_Bullet_Ak47 => Comet(0xFF3F6A, 0.15f),
        BulletType.Bullet_Snowball => mesh => mesh.Solid(Color.White, glow: 0.4f).Ball(0.2f),
        BulletType.Bullet_Egg => mesh => mesh.Solid(0xFFC8E0, glow: 0.4f).At(pitch: 90, stretch: 1.35f).Ball(0.15f),
        BulletType.Bazooka_Bullet_1 => Dart(Palette.Coral, 0.12f),
        BulletType.Crossbow_Arrow => Dart(Palette.Coral, 0.035f),
        BulletType.Crossbow_Arrow_Gold => Dart(Palette.Gold, 0.035f),
        BulletType.Sword_Slash => AddCrescent,
        _ => Streak(0xFFB82E, 0.1f, 0.42f),
    };

    /// <summary>
    /// The pitch of 90 lays the lathe's axis along the flight. Both profiles meet at (radius, 0),
    /// so tail and head join without a gap: radius 0.08 and length 0.3 reach from -0.3 to 0.12.
    /// </summary>
    private static Action<MeshBuilder> Streak(Color color, float radius, float length) => mesh =>
        mesh.Solid(color, glow: 1).At(pitch: 90)
            .Lathe(6, (0, -length), (radius, 0))
            .Solid(color.Towards(Color.White, 0.3f), glow: 1)
            .Lathe(6, (radius, 0), (radius * 0.7f, radius), (0, radius * 1.5f));

    /// <summary>
    /// The pitch of -90 points the spike backward as a tail. The pale core pokes out on top: at
    /// radius 0.2 its centre is 0.12 up and its own radius 0.11, which ends 0.03 above the ball.
    /// </summary>
    private static Action<MeshBuilder> Comet(Color color, float radius) => mesh =>
        mesh.Solid(color, glow: 0.9f).Ball(radius).At(pitch: -90).Spike(radius * 0.9f, radius * 3, sides: 6)
            .Solid(color.Towards(Color.White, 0.75f), glow: 1).At(0, radius * 0.6f).Ball(radius * 0.55f);

    private static Action<MeshBuilder> Dart(Color tip, float radius) => mesh =>
    {
        // The shaft runs from -0.35 to 0.15, just where the tip begins.
        mesh.Solid(Palette.Cream, glow: 0.3f).At(z: -0.35f, pitch: 90).Rod(radius, 0.5f);
        mesh.Solid(tip, glow: 0.4f).At(z: 0.15f, pitch: 90).Spike(radius + 0.03f, 0.24f, sides: 6)
            .At(z: -0.3f).Box(radius * 2 + 0.16f, 0.03f, 0.16f, 0);
    };

    /// <summary>
    /// Each half lies on its side with its tapering top outward, and the two overlap slightly in
    /// the middle.
    /// </summary>
    private static void AddCrescent(MeshBuilder mesh) =>
        mesh.Solid(0x3FB0FF, glow: 1)
            .Pair(0.3f, 0, 0.1f, yaw: 22, roll: -90).Box(0.04f, 0.72f, 0.26f, 0, topDepth: 0.05f);
}
