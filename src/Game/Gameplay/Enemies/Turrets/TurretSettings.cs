namespace Grimhold.Gameplay;

/// <summary>The stats of one turret. In a base, its upgrades overwrite some of them.</summary>
public sealed class TurretSettings : SceneComponent
{
    /// <summary>Metres within which it wakes and stays awake; also the length of a beam.</summary>
    [Authored] public float rageRadius = 7;

    /// <summary>Degrees off its target at which it still fires.</summary>
    [Authored] public float hitAngle = 10;

    /// <summary>Seconds between two shots.</summary>
    [Authored] public float attackSpeed = 1;

    /// <summary>Shots between two reloads; with 0 it never reloads.</summary>
    [Authored] public int clipSize;

    /// <summary>Seconds of a reload.</summary>
    [Authored] public float reloadTime;

    [Authored] public BulletType bulletType = BulletType.Turret_Bullet_1;
    [Authored] public int damageValue;
    [Authored] public int healthAmount = 1;
    [Authored] public DropLootData[] dropLootDatas = [];
}
