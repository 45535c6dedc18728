namespace Grimhold.Progression;

/// <summary>The weapons. Saves hold the numbers; the names are their ids in templates, rewards and analytics.</summary>
public enum WeaponType
{
    Gun = 0,
    MicroSMG = 1,
    ARiffle = 2,
    Shotgun = 3,
    Minigun = 4,
    Flamethrower = 5,
    Gun_Gold = 6,
    MicroSMG_Gold = 7,
    ARiffle_Gold = 8,
    Shotgun_Gold = 9,
    Minigun_Gold = 10,
    Flamethrower_Gold = 11,
    Staff = 12,
    Staff_Gold = 13,
    Laser = 14,
    Laser_Gold = 15,
    Bazooka = 16,
    Bazooka_Gold = 17,
    Snowball_Shooter = 18,
    Sword = 19,
    Bunny_Shooter = 20,
    Super_Soaker = 21,
    CommandoBazooka = 22,
    Crossbow = 23,
    Crossbow_Gold = 24,
}
