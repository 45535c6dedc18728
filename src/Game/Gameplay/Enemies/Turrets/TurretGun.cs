namespace Grimhold.Gameplay;

/// <summary>What the weapons of turrets share: a muzzle, and the time between two shots.</summary>
public abstract class TurretGun : SceneComponent
{
    [Authored] public Transform shootTransform = null!;

    public bool isAimed { get; protected set; }

    /// <summary>Seconds accumulated towards the next shot.</summary>
    public float shootD { get; protected set; }

    protected TurretRaging turretRaging => field ??= Require<TurretRaging>();

    protected TurretRotator turretRotator => field ??= Require<TurretRotator>();

    protected TurretSettings turretSettings => turretRaging.turret.turretSettings;

    /// <summary>Counts one frame, and returns whether a shot is due in it.</summary>
    protected bool TakeShot(bool canShoot)
    {
        var interval = turretSettings.attackSpeed;
        shootD = turretRaging.isRaged ? shootD + Time.Delta : 0;

        // Shots that it could not fire are not saved up, or they would all be fired at once when it is aimed again.
        if (!canShoot) shootD = MathF.Min(shootD, interval);
        if (!canShoot || shootD < interval || Time.Delta == 0) return false;

        shootD -= interval;
        return true;
    }
}
