namespace Grimhold.Gameplay;

/// <summary>Sweeps a turret's beam after its target, and burns whoever stands in it.</summary>
public sealed class TurrenLaserShooter : TurretGun
{
    [Authored] public TurretLaser turretLaser = null!;

    /// <summary>The layers at which the beam ends.</summary>
    [Authored] public uint rayLayer = Layers.Mask(Layers.Player, Layers.Wall);

    [Authored] public readonly WiredEvent onBurn = new();

    /// <summary>Who stands in the beam.</summary>
    public EnemyTarget? enemyTarget { get; private set; }

    public bool aimedTarget => enemyTarget is not null;

    protected override void OnUpdate()
    {
        turretLaser.SetActive(turretRaging.isRaged);
        enemyTarget = turretRaging.isRaged ? CastBeam() : null;
        isAimed = aimedTarget && turretRaging.ActiveTarget is { } target && turretRotator.Faces(target);
        if (!TakeShot(isAimed)) return;

        var damage = enemyTarget!.useCustomDamage ? enemyTarget.customDamage : turretSettings.damageValue;
        enemyTarget.GetHit(damage, useHpDropUI: true, isEnemy: false, fevered: false, damageDefinition: null);
        onBurn.Invoke();
    }

    private EnemyTarget? CastBeam()
    {
        var (muzzle, way) = (shootTransform.Position, shootTransform.Forward);

        // The ray begins inside the turret, since it would not hit somebody who stands in front of the muzzle.
        var from = Transform.Position with { Y = muzzle.Y };
        var length = turretSettings.rageRadius;
        var isHit = Physics.Ray(from, way, length, out var hit, rayLayer, triggers: false);

        turretLaser.SetData(muzzle, isHit ? hit.Point : from + way * length);
        return isHit ? hit.Object.FindAbove<EnemyTarget>() : null;
    }
}
