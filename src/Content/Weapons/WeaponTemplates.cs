/*
 * Builds the weapon object for one level of a row: the mesh with a flash and fever embers at its
 * muzzle, and a camera kick if the row asks for one. The row decides the model, the flash size and
 * the kick, while the level's bullet decides the kind of flash, through FlashOf.
 */
namespace Grimhold.Content;

/// <summary>A weapon for the hero's hand: its model, its flash and its kick.</summary>
internal static class WeaponTemplates
{
    private const float ShakeSeconds = 0.14f;

    public static Weapon Build(string id, WeaponRow row, WeaponLevelRow level)
    {
        var root = WeaponMeshes.Create(row.type);
        root.Name = id;
        // Each weapon mesh must have this child; shots, flash and embers all start from it.
        var muzzle = root.FindChild(WeaponMeshes.Muzzle)!;
        var flash = muzzle.AddEffect("Flash", FlashOf(level));
        flash.Transform.LocalScale = new Vector3(row.flash);

        var embers = muzzle.AddEffect("Fever", Effects.Fire);
        embers.Transform.LocalScale = new Vector3(0.35f);

        var weapon = root.Add(new Weapon { shootT = muzzle.Transform, shootParticle = flash, feverParticle = embers });
        // With a shake of 0 there is no impulse component at all, so don't count on finding one.
        if (row.shake > 0)
        {
            var kick = root.Add(new CameraImpulse { Strength = row.shake, Duration = ShakeSeconds });
            weapon.onBulletThrow.Wire(kick, impulse => impulse.Generate());
        }

        return weapon;
    }

    /// <summary>
    /// The flame jet lasts 0.05 seconds longer than the delay between shots: with a delay of 0.1 it
    /// burns for 0.15, so steady fire shows no gap. Bullets not named here get the plain muzzle
    /// flash.
    /// </summary>
    private static Emission[] FlashOf(WeaponLevelRow level) => level.bullet switch
    {
        BulletType.Flamethrower_Bullet_1 =>
            [.. Effects.FlameJet.Select(jet => jet with { Duration = level.delay + 0.05f, Speed = (18, 24) })],
        BulletType.Staff_Bullet_1 => Tinted(0xB87BFF),
        BulletType.Laser_Buller_1 => Tinted(0xFF5FC8),
        BulletType.Sword_Slash or BulletType.Water_cannon_Bullet => Tinted(0x4FC8FF),
        _ => Effects.MuzzleFlash,
    };

    private static Emission[] Tinted(Color color) =>
        [.. Effects.MuzzleFlash.Select(layer => layer with { Colors = [color, color.Towards(Color.White, 0.6f)] })];
}
