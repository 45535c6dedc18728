namespace Grimhold.Gameplay;

/// <summary>Flies straight and hits the first thing in its way.</summary>
public class SimpleBullet : Bullet
{
    /// <summary>The minimum distance behind it that is searched each frame, in metres.</summary>
    private const float SweepLength = 0.85f;

    /// <summary>How far a sweep goes into something that it passes before it begins anew, in metres.</summary>
    private const float PassingStep = 0.01f;

    /// <summary>The layers that it can hit.</summary>
    [Authored] public uint castLayers;

    /// <summary>Its thickness for hits, in metres.</summary>
    [Authored] public float checkRadius;

    private readonly List<EnemyHitable> _pierced = [];
    private float _barrelLength;

    public override void Init()
    {
        base.Init();
        _pierced.Clear();

        // At arm's length the muzzle is already inside the enemy, so the first sweep begins back at the shooter.
        _barrelLength = (startPos - shooterTransform.Position).Flat().Length();
    }

    public virtual void OnEnemyBulletHit(
        Vector3 hitPos, EnemyHitable enemyHitable, BigInteger damage, bool fromPlayer) =>
        OnEnemyHit(hitPos, enemyHitable, damage, fromPlayer, playParticle: true);

    protected override void Fly()
    {
        if (CheckPlayerDeath()) return;

        if (TakePointBlankTarget(castLayers) is { } near) Meet(new RayHit(near, 0, startPos, -flyDirection));

        var step = bulletData.speed * Time.Delta;
        var place = Transform.Position += flyDirection * step;
        var length = MathF.Max(SweepLength, step + _barrelLength);
        _barrelLength = 0;

        while (length > 0 && Object.IsActiveSelf)
        {
            var from = place - flyDirection * length;
            if (!Physics.SphereCast(from, checkRadius, flyDirection, length, out var hit, castLayers)) return;

            Meet(hit);
            length -= hit.Distance + PassingStep;
        }
    }

    private void Meet(in RayHit hit)
    {
        if (IsFoe(hit.Object))
        {
            var receiver = hit.Object.FindAbove<EnemyHitable>();
            if (receiver is null || !IsLivingFoe(receiver) || _pierced.Contains(receiver)) return;

            _pierced.Add(receiver);
            OnEnemyBulletHit(hit.Point, receiver, damage, fromPlayer: true);
        }
        else if (hit.Object.Tag == Tags.Player)
        {
            OnPlayerHit(hit.Point);
        }
        else
        {
            if (hit.Object.TryGet<DestructibleProp>(out var prop) && DamagePipeline.WeaponDamage is { } amount)
                prop.OnHit(amount.CastToIntMaxed());
            OnObstacleHit(hit.Point);
        }
    }
}
