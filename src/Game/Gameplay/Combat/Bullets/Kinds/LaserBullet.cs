namespace Grimhold.Gameplay;

/// <summary>Passes through everybody in its way and loses some strength in each.</summary>
public sealed class LaserBullet : Bullet
{
    private const float GrowthSeconds = 0.2f;

    /// <summary>The value of the spread upgrade at which it has its template's size.</summary>
    private const float FullSpread = 3;

    /// <summary>The layers that it can hit.</summary>
    [Authored] public uint castLayers;

    /// <summary>The layers that stop it.</summary>
    [Authored] public uint obstacleLayer;

    /// <summary>The reach of its head at full spread, in metres.</summary>
    [Authored] public float checkRadius;

    /// <summary>The share of its damage that each hit takes.</summary>
    [Authored] public float damagePercLoose;

    private readonly List<Collider> hitCols = [];
    private Vector3 _fullScale;
    private float _spreadFactor;
    private float _age;

    public override void Init()
    {
        base.Init();
        hitCols.Clear();
        _spreadFactor = HeroStats.UsesUpgrades ? (float)HeroStats.Upgrade(NewUpgradeEnum.Spread) / FullSpread : 1;
        (_fullScale, _age) = (Transform.LocalScale * _spreadFactor, 0);
        Transform.LocalScale = Vector3.Zero;
        if (GameModeController.isInBaseMode) SetBulletDamage(DamagePipeline.WeaponDamage ?? damage);
    }

    protected override void Fly()
    {
        if (CheckPlayerDeath()) return;

        if (TakePointBlankTarget(castLayers) is { } near) Meet(near);

        _age += Time.Delta;
        Transform.LocalScale = _fullScale * Mathf.Clamp01(_age / GrowthSeconds);

        // It searches in short steps, so that a slow frame doesn't carry it through anything.
        var wallReach = checkRadius / 3;
        for (var way = bulletData.speed * Time.Delta; way > 0 && Object.IsActiveSelf; way -= wallReach)
        {
            var place = Transform.Position += flyDirection * MathF.Min(way, wallReach);
            foreach (var collider in Search(place, checkRadius * _spreadFactor, castLayers)) Meet(collider);
            if (Physics.Touches(place, wallReach, obstacleLayer)) OnObstacleHit(place);
        }
    }

    private void Meet(Collider collider)
    {
        if (hitCols.Contains(collider)) return;

        hitCols.Add(collider);
        if (!IsFoe(collider.Object))
        {
            if (TryHitAimedProp(damage)) Weaken(damagePercLoose);
        }
        else if (collider.FindAbove<EnemyHitable>() is { } receiver && IsLivingFoe(receiver))
        {
            OnEnemyHit(Transform.Position, receiver, damage, fromPlayer: true, playParticle: true);
            Weaken(damagePercLoose);
        }
    }
}
