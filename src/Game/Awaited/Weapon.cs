/*
 * Exposes its level data for timing; Shoot itself enforces no delay.
 */
namespace Grimhold.Progression;

public sealed class Weapon
{
    public WeaponLevelData weaponLevelData = new();
    public void Shoot(EnemyHitable target) { }
    public void StopShootingEffects() { }
}
