namespace Grimhold.Gameplay;

/// <summary>Explodes where it lands, and damages everything nearby that is not behind a wall.</summary>
public sealed class BazookaBullet : SimpleBullet
{
    /// <summary>A blast on a wall begins this many metres before it, so that the wall still shields.</summary>
    private const float WallClearance = 0.1f;

    /// <summary>The layers that the blast searches.</summary>
    [Authored] public uint enemiesLayers;

    /// <summary>The layers that shield from it.</summary>
    [Authored] public uint obstacleLayer;

    /// <summary>Its reach in metres.</summary>
    [Authored] public float hitRadius;

    /// <summary>Factor on the damage, from the centre (0) to the edge (1).</summary>
    [Authored] public Curve damageByRadiusCurve = Curve.Constant(1);

    public override void OnObstacleHit(Vector3 hitPos) => Blast(hitPos - flyDirection * WallClearance);

    public override void OnEnemyBulletHit(
        Vector3 hitPos, EnemyHitable enemyHitable, BigInteger damage, bool fromPlayer) => Blast(hitPos);

    private void Blast(Vector3 center)
    {
        PlayHitParticle(center);
        DestroyBullet();

        var colliders = Search(center, hitRadius, enemiesLayers);
        if (Object.Tag == Tags.Player)
        {
            if (!colliders.IsEmpty) OnPlayerHit(center);
            return;
        }

        foreach (var collider in colliders)
        {
            if (collider.FindAbove<EnemyHitable>() is not { } receiver || !IsLivingFoe(receiver)) continue;

            var place = receiver.hitTransform.Position;
            if (Physics.IsBlocked(center, place, obstacleLayer)) continue;

            var factor = damageByRadiusCurve.Evaluate(Mathf.Clamp01(Vector3.Distance(center, place) / hitRadius));
            var amount = BigInteger.Max(damage.MulByDouble(factor), 1);
            OnEnemyHit(place, receiver, amount, fromPlayer: true, playParticle: false);
        }
    }
}
