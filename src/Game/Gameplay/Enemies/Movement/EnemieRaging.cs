using System.Diagnostics.CodeAnalysis;

namespace Grimhold.Gameplay;

/// <summary>Decides whom an enemy goes for, and when it gives up.</summary>
public sealed class EnemieRaging : SceneComponent
{
    /// <summary>Without it the enemy never attacks anybody.</summary>
    [Authored] public bool isAgressive = true;

    /// <summary>The layers that block its view.</summary>
    [Authored] public uint obstacleLayer = Layers.Mask(Layers.Wall);

    /// <summary>Seconds between two searches for a target.</summary>
    [Authored] public float rageUpdateDelay = 0.3f;

    /// <summary>It sees at any distance and never calms down.</summary>
    [Authored] public bool constantRage;

    private Enemie enemie = null!;
    private float rageUpdateTimer;

    public bool isRaged => enemie.IsRaged;

    public EnemyTarget? enemyTarget { get; private set; }

    /// <summary>Whether its target is still there to be attacked.</summary>
    [MemberNotNullWhen(true, nameof(enemyTarget))]
    public bool HasLivingTarget =>
        enemyTarget is { isActive: true } && !(enemyTarget.isPlayer && PlayerHealth.instance.isDead);

    public float GetRageRadius() =>
        constantRage ? float.MaxValue
        : GameModeController.isInMissionProtector ? MProtectorSettingsController.instance.rageRadius
        : enemie.enemieData.rageRadius;

    public uint GetObstacleLayer() =>
        GameModeController.isInMissionProtector
            ? MProtectorSettingsController.instance.rageObstacleLayer
            : obstacleLayer;

    public EnemyTarget? GetEnemyTarget() =>
        TargetChoice.Best(Transform.Position, GetRageRadius(), GetObstacleLayer(), byTurret: false);

    /// <summary>Metres to the surface of a target.</summary>
    public float DistanceTo(EnemyTarget target) => TargetChoice.DistanceTo(target, Transform.Position);

    /// <summary>Sends it after a target, whatever it was doing.</summary>
    public void RageAt(EnemyTarget? target)
    {
        if (target is null) return;

        enemyTarget = target;
        if (!isRaged) enemie.OnBecomeRaged();
    }

    protected override void OnWake()
    {
        enemie = Require<Enemie>();
        Require<EnemyHitable>().onGetHit.Add(OnGetHit);
    }

    // Spreads a crowd's searches for a target over the frames.
    protected override void OnStarted() => rageUpdateTimer = Rng.Shared.Float(0, rageUpdateDelay);

    protected override void OnUpdate()
    {
        if (!isAgressive || enemie.IsAttacking || enemie.IsSpawning || enemie.isDead || TrackCamera.isTracking) return;

        if (PlayerHealth.instance.IsReviveProtectionActive)
        {
            if (isRaged) enemie.OnStopRaged();
            return;
        }

        rageUpdateTimer += Time.Delta;
        if (rageUpdateTimer < rageUpdateDelay) return;

        rageUpdateTimer = rageUpdateDelay > 0 ? rageUpdateTimer % rageUpdateDelay : 0;
        if (!isRaged) RageAt(GetEnemyTarget());
        else if (LosesInterest()) enemie.OnStopRaged();
    }

    private void OnGetHit(bool fromPlayer)
    {
        if (fromPlayer && isAgressive && !isRaged && !TargetChoice.IsPlayerShielded)
            RageAt(EnemyTargetsController.instance.GetPlayerTarget());
    }

    private bool LosesInterest()
    {
        if (constantRage || GameModeController.isInMissionProtector) return false;
        if (enemyTarget is not { isActive: true } target) return true;
        if (target.isPlayer && TargetChoice.IsPlayerOutOfPlay) return true;

        var data = enemie.enemieData;
        return Vector3.Distance(Transform.Position, PlayerController.instance.Transform.Position) > data.relaxRadius
            || enemie.navMeshAgent.GetPathRemainingDistance() - target.myRadius > data.relaxDistance;
    }
}
