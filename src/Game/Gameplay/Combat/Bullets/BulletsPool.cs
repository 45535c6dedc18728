namespace Grimhold.Gameplay;

/// <summary>Keeps spent bullets by type and hands out the one that has been idle longest.</summary>
public sealed class BulletsPool : SceneService<BulletsPool>
{
    private readonly Dictionary<BulletType, Queue<Bullet>> bulletsPoolDatas = [];

    /// <summary>An inactive bullet that is ready to be fired; null for a type that the table lacks.</summary>
    public Bullet? GetBullet(
        BulletType bulletType, BigInteger damage, bool fevered, int shotsCount, Transform shooterTransform)
    {
        if (!bulletsPoolDatas.TryGetValue(bulletType, out var queue) || !queue.TryDequeue(out var bullet))
            return GetNewBullet(bulletType, damage, fevered, shotsCount, shooterTransform);

        bullet.SetBulletData(bullet.bulletData, damage, fevered, shotsCount, shooterTransform);
        return bullet;
    }

    public Bullet? GetNewBullet(
        BulletType bulletType, BigInteger damage, bool fevered, int shotsCount, Transform shooterTransform)
    {
        var row = BulletsController.instance.GetBulletDataByType(bulletType);
        if (row.bullet is null)
        {
            Log.Error($"The bullet table has no row for {bulletType}: the shot is dropped.");
            return null;
        }

        var bullet = row.bullet.Copy(Object);
        bullet.SetBulletData(row, damage, fevered, shotsCount, shooterTransform);
        return bullet;
    }

    public void EnqueueBullet(Bullet bullet)
    {
        var type = bullet.bulletData.bulletType;
        if (!bulletsPoolDatas.TryGetValue(type, out var queue)) bulletsPoolDatas[type] = queue = new Queue<Bullet>();
        if (!queue.Contains(bullet)) queue.Enqueue(bullet);
    }
}
