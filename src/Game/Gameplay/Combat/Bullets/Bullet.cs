namespace Grimhold.Gameplay;

/// <summary>The base of all bullets: their lifetime, their sounds and what a hit does.</summary>
public abstract class Bullet : SceneComponent
{
    /// <summary>The most colliders that one search finds.</summary>
    private const int SearchLimit = 128;

    private static readonly Collider[] Found = new Collider[SearchLimit];

    private float _secondsLeft;
    private bool _isAtMuzzle;

    public BulletData bulletData { get; private set; } = BulletData.Empty;

    /// <summary>The damage of its next hit. It decays while a bullet pierces or jumps.</summary>
    public BigInteger damage { get; private set; }

    public Vector3 startPos { get; private set; }

    public Vector3 flyDirection { get; private set; }

    public bool fevered { get; private set; }

    /// <summary>Hits left before it ends.</summary>
    public int shotsCount { get; private set; }

    public Transform shooterTransform { get; private set; } = null!;

    public EnemyHitable? targetHitable { get; set; }

    public DamageDefinition? damageDefinition { get; set; }

    public bool isEnemyBullet => damageDefinition is not null;

    public void SetBulletData(
        BulletData bulletData, BigInteger damage, bool fevered, int shotsCount, Transform shooterTransform)
    {
        (this.bulletData, this.damage, this.fevered) = (bulletData, damage, fevered);
        (this.shotsCount, this.shooterTransform) = (shotsCount, shooterTransform);
    }

    public void SetBulletDamage(BigInteger damage) => this.damage = damage;

    public void SetPosAndFlyDirection(Vector3 flyDirection, Vector3 startPos) =>
        (this.flyDirection, this.startPos) = (flyDirection, startPos);

    /// <summary>Begins a flight.</summary>
    public virtual void Init() => (_secondsLeft, _isAtMuzzle) = (bulletData.lifeTime, true);

    /// <summary>Called after a hit that leaves it further hits.</summary>
    public virtual void OnChainStaffBullet() { }

    public virtual void OnObstacleHit(Vector3 hitPos)
    {
        PlayHitParticle(hitPos);
        DestroyBullet();
    }

    /// <summary>Ends the flight. It may be called several times.</summary>
    public virtual void DestroyBullet()
    {
        Object.SetActive(false);
        BulletsPool.instance.EnqueueBullet(this);
    }

    public void PlayShootSound() => bulletData.shootAudioSource?.Play();

    public void PlayHitParticle(Vector3 hitPos)
    {
        bulletData.impactAudioSource?.Play();
        if (bulletData.impactParticle is { } impact) SharedEffects.Play(impact, hitPos);
        if (bulletData.firePowerUpParticle is { } fire && PowerUpDrinksVisualHandler.IsFireDrinkActive)
            SharedEffects.Play(fire, hitPos);
    }

    /// <summary>The hero's death removes all bullets. Returns true if that has ended this one.</summary>
    public bool CheckPlayerDeath()
    {
        if (PlayerHealth.instance is not { isDead: true }) return false;

        DestroyBullet();
        return true;
    }

    public void OnPlayerHit(Vector3 hitPos)
    {
        PlayerHealth.instance.FindBelow<EnemyTarget>()
            ?.GetHit(damage, useHpDropUI: true, isEnemy: true, fevered: false, damageDefinition);
        PlayHitParticle(hitPos);
        DestroyBullet();
    }

    public void OnEnemyHit(
        Vector3 hitPos, EnemyHitable enemyHitable, BigInteger damage, bool fromPlayer, bool playParticle)
    {
        if (ReviveController.IsOffering)
        {
            DestroyBullet();
            return;
        }

        damage = DamagePipeline.Apply(damage, enemyHitable, fevered);
        enemyHitable.GetHit(damage, fromPlayer);
        DamageDropController.instance.DropNew(NumberPlace(enemyHitable), damage, isEnemy: false, fevered);
        if (playParticle) PlayHitParticle(hitPos);

        if (--shotsCount >= 1) OnChainStaffBullet();
        else if (bulletData.bulletType != BulletType.Laser_Buller_1) DestroyBullet();

        DamagePipeline.StealLife();
    }

    protected sealed override void OnUpdate()
    {
        if (Time.Delta == 0) return;

        Fly();
        _secondsLeft -= Time.Delta;
        if (_secondsLeft <= 0 && Object.IsActiveSelf) DestroyBullet();
    }

    /// <summary>One frame of its flight.</summary>
    protected abstract void Fly();

    // One collider left over from an earlier world would keep all of that world in memory.
    protected override void OnGone() => Array.Clear(Found);

    /// <summary>The colliders around a point. The next search of any bullet overwrites them.</summary>
    protected static ReadOnlySpan<Collider> Search(Vector3 center, float radius, uint layers) =>
        Found.AsSpan(0, Physics.Overlap(center, radius, Found, layers));

    /// <summary>
    /// Once per flight: the aimed enemy, if it stands between the shooter and his muzzle. The hero walks through
    /// enemies, and no sweep along the path finds one that is this near.
    /// </summary>
    protected Collider? TakePointBlankTarget(uint layers)
    {
        if (!_isAtMuzzle || targetHitable is null) return null;

        _isAtMuzzle = false;
        var shoulder = shooterTransform.Position with { Y = startPos.Y };
        foreach (var collider in Search(shoulder, Vector3.Distance(shoulder, startPos), layers))
            if (collider.FindAbove<EnemyHitable>() == targetHitable) return collider;
        return null;
    }

    protected static bool IsFoe(SceneObject candidate) => candidate.Tag is Tags.Enemy or Tags.Turret;

    protected static bool IsLivingFoe(EnemyHitable receiver) =>
        IsFoe(receiver.Object) && !receiver.isDead && receiver.enemie is not { isDead: true };

    /// <summary>Reduces its damage by a share, but leaves at least 1.</summary>
    protected void Weaken(float share) => damage = BigInteger.Max(damage.MulByDouble(1 - share), 1);

    /// <summary>Damages what the shooter aimed at, if that is a prop.</summary>
    protected bool TryHitAimedProp(BigInteger amount)
    {
        if (targetHitable.IfAlive()?.prop is not { } prop) return false;

        prop.OnHit(amount.CastToIntMaxed());
        if (BaseAttackController.IsInvasionState && prop.TryGet<BrainTubeView>(out _)) DestroyBullet();
        return true;
    }

    /// <summary>Pellets arrive together, so their numbers are scattered.</summary>
    private Vector3 NumberPlace(EnemyHitable receiver)
    {
        var place = receiver.hitTransform.Position;
        if (bulletData.bulletType != BulletType.Shotgun_Bullet_1 || Camera.Main?.Transform is not { } eye) return place;

        return place + eye.Right * Rng.Looks.Spread(1) + eye.Up * Rng.Looks.Spread(0.5f);
    }
}
