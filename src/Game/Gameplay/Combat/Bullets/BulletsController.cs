namespace Grimhold.Gameplay;

/// <summary>Fires every projectile of the scene, the hero's and the enemies' alike.</summary>
public sealed class BulletsController : SceneService<BulletsController>
{
    private const float FeveredScale = 1.5f;

    [Authored] public BulletData[] bulletDatas = [];

    /// <param name="shotsCount">How many hits it makes before it ends.</param>
    /// <param name="enemyHitable">What the shooter aims at.</param>
    /// <param name="damageDefinition">Set by enemies only: what the hero was hurt by.</param>
    public void SpawnNewBullet(
        BulletType bulletType,
        BigInteger damage,
        bool fevered,
        int shotsCount,
        EnemyHitable? enemyHitable,
        Transform shooterTransform,
        Vector3 position,
        Vector3 direction,
        DamageDefinition? damageDefinition)
    {
        var bullet = BulletsPool.instance.GetBullet(bulletType, damage, fevered, shotsCount, shooterTransform);
        if (bullet is null) return;

        bullet.Transform.SetPose(position, Quaternion.LookAlong(direction));
        bullet.Transform.LocalScale = new Vector3(fevered ? FeveredScale : 1);
        bullet.SetPosAndFlyDirection(direction, position);
        bullet.targetHitable = enemyHitable;

        bullet.Object.SetActive(true);
        bullet.PlayShootSound();
        bullet.Init();
        bullet.damageDefinition = damageDefinition;
    }

    public BulletData GetBulletDataByType(BulletType bulletType)
    {
        foreach (var row in bulletDatas)
        {
            if (row.bulletType == bulletType) return row;
        }

        return BulletData.Empty;
    }

    /// <summary>Switches the templates off, so that a copy stays inactive until it is fired.</summary>
    public void DisableAllBullets()
    {
        foreach (var row in bulletDatas) row.bullet?.Object.SetActive(false);
    }

    protected override void OnWake()
    {
        base.OnWake();
        DisableAllBullets();
    }
}
