/*
 * Tells bullets apart, both for finding their table row and for choosing the pool queue in which
 * spent ones wait.
 */
namespace Grimhold.Gameplay;

/// <summary>The kinds of bullet. The names are the keys of the bullet table.</summary>
public enum BulletType
{
    /// <summary>
    /// As the zero value, this is also the type of a row that sets none, such as BulletData.Empty.
    /// </summary>
    Gun_Bullet_1 = 0,
    MicroSMG_Bullte_1 = 1,
    ARifle_Bullet_1 = 2,
    Shotgun_Bullet_1 = 3,
    Turret_Bullet_1 = 4,
    MG_Bullet_1 = 5,
    Flamethrower_Bullet_1 = 6,
    Staff_Bullet_1 = 7,
    Turret_Bullet_Flame_1 = 8,
    Turret_Staff_Bullet_1 = 9,
    /// <summary>
    /// Running out of hits in Bullet.OnEnemyHit doesn't end this one.
    /// </summary>
    Laser_Buller_1 = 10,
    Bazooka_Bullet_1 = 11,
    Enemy_Ranged_Bullet_1 = 12,
    Enemy_Ranged_Bullet_3 = 13,
    Turret_lightning = 14,
    Flame_Boss_Bullet_1 = 15,
    Bullet_Snowball = 16,
    Sword_Slash = 17,
    Bullet_Egg = 18,
    Enemy_Ranged_Bullet_Pistol = 19,
    Enemy_Ranged_Bullet_Uzi = 20,
    Enemy_Ranged_Bullet_Ak47 = 21,
    Water_cannon_Bullet = 22,
    Crossbow_Arrow = 23,
    Crossbow_Arrow_Gold = 24,
}
