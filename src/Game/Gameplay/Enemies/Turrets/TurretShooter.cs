namespace Grimhold.Gameplay;

/// <summary>Fires a turret's shots, clip after clip.</summary>
public sealed class TurretShooter : TurretGun
{
    private const float NotReloading = -1;
    private const float ReloadAlmostOver = 0.01f;

    /// <summary>When off, a shot only raises <see cref="onShoot"/>, whose listener deals the damage.</summary>
    [Authored] public bool throwsBullets = true;

    [Authored] public readonly WiredEvent onShoot = new();

    public int remainingClip { get; private set; }

    /// <summary>Seconds left of the reload; negative while there is none. A new turret begins with one.</summary>
    public float reloadTime { get; private set; }

    public bool IsReloading => reloadTime > ReloadAlmostOver;

    /// <summary>Fills the clip at once, for whoever has changed the settings.</summary>
    public void SetFirstTime() => (remainingClip, reloadTime) = (turretSettings.clipSize, NotReloading);

    protected override void OnUpdate()
    {
        var target = turretRaging.ActiveTarget;
        isAimed = target is not null && (BaseAttackController.IsInvasionState || turretRotator.Faces(target));

        var isLoaded = turretSettings.clipSize == 0 || remainingClip > 0;
        if (TakeShot(isAimed && isLoaded && Get<Health>() is not { isDead: true })) Shoot(target!);
        Reload();
    }

    private void Shoot(EnemyTarget target)
    {
        if (remainingClip > 0 && --remainingClip == 0) reloadTime = turretSettings.reloadTime;
        if (throwsBullets) ThrowBullet(target);
        onShoot.Invoke();
    }

    private void ThrowBullet(EnemyTarget target)
    {
        var muzzle = shootTransform.Position;

        // Seen from the muzzle, somebody who hugs the turret lies behind it.
        var way = (target.Transform.Position - muzzle).Flat().Normalized();
        if (Vector3.Dot(way, target.Transform.Position - Transform.Position) <= 0) way = shootTransform.Forward;

        BulletsController.instance.SpawnNewBullet(
            turretSettings.bulletType, turretSettings.damageValue, fevered: false, shotsCount: 1, enemyHitable: null,
            Transform, muzzle, way, damageDefinition: null);
    }

    private void Reload()
    {
        if (reloadTime < 0) return;

        reloadTime -= Time.Delta;
        if (reloadTime > 0) return;

        shootD = 0;
        SetFirstTime();
    }
}
