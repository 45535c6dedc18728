namespace Grimhold.Gameplay;

/// <summary>While the hero is near, the enemy spins, slows down and hurts him again and again.</summary>
public sealed class WhirlwindDamage : SceneComponent
{
    internal static readonly DamageDefinition Reason =
        new(nameof(EnemieType.Enemy_Base_BossWhirlwind), IsRanged: false);

    /// <summary>Metres within which the whirlwind hurts.</summary>
    [Authored] public float _hitRadius = 2;

    /// <summary>Metres within which the hero sets it off.</summary>
    [Authored] public float _whirlwindRadius = 4;

    /// <summary>Seconds between two hits.</summary>
    [Authored] public float _interval = 0.5f;

    [Authored] public BigInt _damage = new();

    /// <summary>Seconds between two checks of the hero's distance.</summary>
    [Authored] public float _playerCheckInterval = 0.5f;

    /// <summary>The share of its speed that it loses while it spins.</summary>
    [Authored] public float _slowRatio = 0.5f;

    [Authored] public SceneObject _whirlwindVfx = null!;

    /// <summary>Raised after a hit, with the hero's position.</summary>
    [Authored] public readonly WiredEvent<Vector3> OnDamagePosition = new();

    [Authored] public readonly WiredEvent OnDamage = new();

    private Enemie _enemie = null!;
    private EnemieAnims _enemieAnims = null!;
    private float _originalFollowSpeed;
    private float _sinceCheck;
    private float _sinceHit;

    public bool IsWhirlwind { get; private set; }

    /// <summary>Sets the damage of a hit.</summary>
    public void ApplyDamage(int damage) => _damage.Value = damage;

    protected override void OnWake()
    {
        (_enemie, _enemieAnims) = (Require<Enemie>(), Require<EnemieAnims>());
        _enemie.onDie.Add(() => SetWhirlwind(false));
    }

    protected override void OnEnabled()
    {
        _sinceCheck = 0;
        _whirlwindVfx.SetActive(false);
    }

    protected override void OnUpdate()
    {
        if (_enemie.isDead || _enemie.IsSpawning || Time.Delta == 0) return;

        if (IsDue(ref _sinceCheck, _playerCheckInterval)) SetWhirlwind(Reaches(_whirlwindRadius));
        if (!IsWhirlwind || !IsDue(ref _sinceHit, _interval) || !Reaches(_hitRadius)) return;

        HeroExposure.Hurt(_damage.Value, Reason);
        OnDamage.Invoke();
        OnDamagePosition.Invoke(HeroExposure.Position);
    }

    protected override void OnDisabled() => SetWhirlwind(false);

    private static bool IsDue(ref float seconds, float interval)
    {
        seconds += Time.Delta;
        if (seconds < interval) return false;

        seconds = 0;
        return true;
    }

    private bool Reaches(float radius) => HeroExposure.CanBeHurt && HeroExposure.IsWithin(radius, Transform.Position);

    private void SetWhirlwind(bool isOn)
    {
        if (isOn == IsWhirlwind) return;

        (IsWhirlwind, _sinceHit) = (isOn, 0);
        var data = _enemie.enemieData;
        if (isOn) _originalFollowSpeed = data.followSpeed;
        data.followSpeed = _originalFollowSpeed * (isOn ? 1 - _slowRatio : 1);

        _enemieAnims.SetBool(EnemieAnims.UltimateFlag, isOn);
        if (!isOn) _enemieAnims.StopAttackAnim();
        _whirlwindVfx.SetActive(isOn);
    }
}
