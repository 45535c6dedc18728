/*
 * Gives each weapon type its mesh and the object the hero holds. One table supplies both: its
 * shape and colour go to the mesh builder, its reach places the child from which shots leave.
 * Shape and reach are separate numbers, so a barrel made longer in the shapes needs its reach
 * changed here as well.
 */
namespace Grimhold.Content.Art;

/// <summary>A model for every weapon. The golden ones are their plain twins in gold.</summary>
public static class WeaponMeshes
{
    /// <summary>Name of the child of a weapon at which shots leave.</summary>
    public const string Muzzle = "Muzzle";

    private static readonly Cache<WeaponType, Mesh> Meshes = new(type =>
    {
        var (shape, color, _) = DesignOf(type);
        return MeshBuilder.Build(mesh => shape(mesh, color), detail: MeshDetail.Full);
    });

    public static Mesh For(WeaponType type) => Meshes[type];

    /// <summary>A weapon for the hero's hand, with its <see cref="Muzzle"/>.</summary>
    public static SceneObject Create(WeaponType type)
    {
        var weapon = Models.Create(type.ToString(), For(type));
        // The height of 0.08 is that of the barrels. The pistol's ends at 0.44 and its reach is
        // 0.46, so shots start just ahead of it.
        weapon.AddChild(Muzzle, new Vector3(0, 0.08f, DesignOf(type).Reach));
        return weapon;
    }

    /// <summary>
    /// A type needs its own arm or a name that matches one once "_Gold" is taken out. Shotgun_Gold
    /// would resolve to Shotgun and keep its shape and reach of 0.74, with gold for steel. Parts
    /// with a fixed colour stay as they are.
    /// </summary>
    private static (Action<MeshBuilder, Color> Shape, Color Color, float Reach) DesignOf(WeaponType type) => type switch
    {
        WeaponType.Gun => (WeaponShapes.Pistol, Palette.Cream, 0.46f),
        WeaponType.MicroSMG => (WeaponShapes.MachinePistol, Palette.Sky, 0.56f),
        WeaponType.ARiffle => (WeaponShapes.Rifle, 0x6B76A8, 0.84f),
        WeaponType.Shotgun => (WeaponShapes.Shotgun, Palette.Steel, 0.74f),
        WeaponType.Minigun => (WeaponShapes.Minigun, Palette.Steel, 0.9f),
        WeaponType.Flamethrower => (WeaponShapes.Flamethrower, Palette.Red, 0.82f),
        WeaponType.Staff => (WeaponShapes.Staff, 0xB87BFF, 0.9f),
        WeaponType.Laser => (WeaponShapes.Laser, Color.White, 0.8f),
        WeaponType.Bazooka => (WeaponShapes.Bazooka, Palette.Leaf, 0.74f),
        WeaponType.CommandoBazooka => (WeaponShapes.Bazooka, 0x8A7A4A, 0.74f),
        WeaponType.Snowball_Shooter => (WeaponShapes.Snowballer, 0x6FC8F5, 0.68f),
        WeaponType.Bunny_Shooter => (WeaponShapes.Bunny, 0xFF9FC8, 0.68f),
        WeaponType.Super_Soaker => (WeaponShapes.Soaker, 0x8FE04A, 0.68f),
        WeaponType.Sword => (WeaponShapes.Sword, 0xDCEBFF, 0.8f),
        WeaponType.Crossbow => (WeaponShapes.Crossbow, Palette.Steel, 0.64f),
        _ => DesignOf(Enum.Parse<WeaponType>(type.ToString().Replace("_Gold", ""))) with { Color = Palette.Gold },
    };
}
