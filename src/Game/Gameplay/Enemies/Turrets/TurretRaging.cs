namespace Grimhold.Gameplay;

/// <summary>Wakes a turret when a target comes into range and sight, and calms it when that target is gone.</summary>
public sealed class TurretRaging : SceneComponent
{
    /// <summary>The layers that block its view.</summary>
    [Authored] public uint obstacleLayer = Layers.Mask(Layers.Wall);

    /// <summary>Seconds between two searches for a target.</summary>
    [Authored] public float rageUpdateDelay = 0.2f;

    private float rageUpdateTimer;

    public Turret turret => field ??= Require<Turret>();

    public bool isRaged => turret.rageState == Turret.RageState.Raged;

    /// <summary>The last target that it chose; it stays after the turret has calmed down.</summary>
    public EnemyTarget? turretTarget { get; private set; }

    /// <summary>The target that it is fighting now, if any.</summary>
    public EnemyTarget? ActiveTarget => isRaged && turretTarget is { isActive: true } target ? target : null;

    public void BecomeRaged() => turret.OnBecomeRaged();

    public EnemyTarget? GetEnemyTarget() =>
        TargetChoice.Best(Transform.Position, turret.turretSettings.rageRadius, obstacleLayer, byTurret: true);

    protected override void OnUpdate()
    {
        if (turret.isKilled || turret.attackState == Turret.AttackState.Active || TrackCamera.isTracking) return;

        rageUpdateTimer += Time.Delta;
        if (rageUpdateTimer < rageUpdateDelay) return;

        rageUpdateTimer = rageUpdateDelay > 0 ? rageUpdateTimer % rageUpdateDelay : 0;
        if (!isRaged) RageAt(GetEnemyTarget());
        else if (LosesInterest()) turret.OnStopRaged();
    }

    private void RageAt(EnemyTarget? target)
    {
        if (target is null) return;

        turretTarget = target;
        BecomeRaged();
    }

    private bool LosesInterest()
    {
        if (GameModeController.isInMissionProtector || turretTarget is not { } target) return false;
        if (!target.isActive || (target.isPlayer && TargetChoice.IsPlayerOutOfPlay)) return true;

        // Measured as for the choice, or it would wake and calm down by turns at the edge of its reach.
        var distance = TargetChoice.DistanceTo(target, Transform.Position);
        return distance > turret.turretSettings.rageRadius
            || Sight.IsBlocked(Transform.Position, target.Transform.Position, distance, obstacleLayer);
    }
}
