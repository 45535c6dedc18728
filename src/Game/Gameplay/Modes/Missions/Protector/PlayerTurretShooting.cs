/*
 * Keeps a target, builds up aim on it and fires when both the aim and the reload are complete.
 * OnUpdate runs these steps each frame, and Shoot then delays Fire by the turret's shotDelay. The
 * settings and the damage come from the PlayerTurret on which this component depends.
 */
namespace Grimhold.Gameplay;

/// <summary>Aims a <see cref="PlayerTurret"/> at the enemy nearest to the hero, and fires its chaining bolts.</summary>
public sealed class PlayerTurretShooting : SceneComponent
{
    private const int HitsPerBolt = 5;

    /// <summary>The share of a full aim that is gained in a second.</summary>
    [Authored] public float aimingTime;

    [Authored] public DetectRadar playerEnemiesRadar = null!;

    /// <summary>The muzzle.</summary>
    [Authored] public Transform shotT = null!;

    [Authored] public readonly WiredEvent onShot = new();
    [Authored] public readonly WiredEvent onBulletThrow = new();

    /// <summary>
    /// Changes together with enemyHitable: both come from the same radar index and are cleared as a
    /// pair.
    /// </summary>
    private Transform? detectedTransform;
    private float shootD;
    private float aimingT;

    public EnemyHitable? enemyHitable { get; private set; }

    public bool hasTarget => enemyHitable is not null;

    private PlayerTurret playerTurret => field ??= Require<PlayerTurret>();

    /// <summary>
    /// The target travels with the delayed call, so the bolt goes to the enemy chosen at the
    /// decision even if the turret has since turned to another.
    /// </summary>
    public void Shoot(EnemyHitable target) => After(
        playerTurret.playerTurretSettings.shotDelay, Tuple.Create(this, target),
        static shot => shot.Item1.Fire(shot.Item2));

    protected override void OnUpdate()
    {
        UpdateTarget();
        // With aimingTime at 0.5, a full aim takes 2 seconds, and it fades at the same rate
        // without a target. Going straight from one enemy to the next keeps the aim gained so far.
        aimingT = Mathf.MoveTowards(aimingT, hasTarget ? 1 : 0, aimingTime * Time.Delta);
        // The reload also runs while there is no target, so a rested turret waits for its aim
        // alone.
        shootD += Time.Delta;
        if (enemyHitable is null || aimingT < 1 || shootD < playerTurret.playerTurretSettings.shoptReloadDelay) return;

        shootD = 0;
        Shoot(enemyHitable);
    }

    protected override void OnDisabled() => (detectedTransform, enemyHitable, shootD, aimingT) = (null, null, 0, 0);

    private void UpdateTarget()
    {
        var seen = playerEnemiesRadar.visibleTargets;
        var isHeroAlive = !PlayerHealth.instance.isDead;
        // A target is kept while the radar sees it, even if another enemy comes nearer to the
        // hero.
        if (isHeroAlive && detectedTransform is not null && seen.Contains(detectedTransform)) return;

        (detectedTransform, enemyHitable) = (null, null);
        if (!isHeroAlive) return;

        var shortest = float.PositiveInfinity;
        for (var i = 0; i < seen.Count; i++)
        {
            var distance = Vector3.DistanceSquared(seen[i].Position, PlayerController.instance.Transform.Position);
            // The radar's two lists must run in parallel, since one index reads both. Squared
            // distances order the same way as real ones.
            if (distance < shortest)
                (shortest, detectedTransform, enemyHitable) = (distance, seen[i], playerEnemiesRadar.enemyHitables[i]);
        }
    }

    private void Fire(EnemyHitable target)
    {
        onShot.Invoke();
        var type = playerTurret.playerTurretSettings.bulletType;
        // Other bullet types raise onShot but spawn no bolt here, and onBulletThrow stays silent
        // for them.
        if (type != BulletType.Turret_Staff_Bullet_1) return;

        BulletsController.instance.SpawnNewBullet(
            type, playerTurret.Damage, fevered: false, HitsPerBolt, target, PlayerController.instance.Transform,
            shotT.Position, (target.hitTransform.Position - shotT.Position).Normalized(), damageDefinition: null);

        onBulletThrow.Invoke();
    }
}
