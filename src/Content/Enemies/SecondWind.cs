namespace Grimhold.Content;

/// <summary>
/// Keeps a boss's fight from being over too soon or lasting too long. After each quarter of its health it recovers
/// behind a shield: nothing can hurt it, and the hero can only dodge. The sooner he has brought it there, the longer it
/// stays. It comes out quicker, and with longer runs of special attacks. After a long fight it is dazed: it slows down,
/// raises no shield any more, and is hurt more by each hit.
/// </summary>
public sealed class SecondWind : SceneComponent
{
    private const int Phases = 4;

    /// <summary>Seconds of fighting that the first phase takes at least, and the first two together twice.</summary>
    private const float PhaseTime = 10;

    /// <summary>The least seconds behind the shield.</summary>
    private const float ShortestPause = 3;

    /// <summary>Seconds of fighting after which it is dazed. Each further one adds a hit's damage once more.</summary>
    private const float Endurance = 40;

    /// <summary>The share of its first speed that it gains in each phase, and that it loses when it is dazed.</summary>
    private const float Haste = 0.05f, Fatigue = 0.3f;

    /// <summary>Metres within which the hero counts as fighting it.</summary>
    private const float Reach = 12;

    [Authored] public SceneObject Shield = null!;

    /// <summary>Circles its head while it is dazed.</summary>
    [Authored] public SceneObject Stars = null!;

    private Enemie _boss = null!;
    private Health _health = null!;
    private float _firstSpeed;
    private int _phase;
    private float _secondsFought;
    private float _opensAt;

    public bool IsShielded => Shield.IsActiveSelf;

    public bool IsDazed => Stars.IsActiveSelf;

    private bool IsFighting =>
        _boss is { IsRaged: true, IsSpawning: false } && HeroExposure.IsWithin(Reach, Transform.Position);

    /// <summary>Called after its health has taken the hit.</summary>
    public void OnHit(BigInteger damage)
    {
        if (IsDazed) _health.OnGetDamage(damage.MulByDouble(_secondsFought - Endurance));
        if (_health.isDead || IsDazed) return;

        var lost = _health.totalHealth.Value - _health.currHealth.Value;
        var phase = (int)(lost * Phases / _health.totalHealth.Value);
        var isWeaker = phase > _phase;
        if (phase != _phase) Enter(phase);
        if (!isWeaker) return;

        _opensAt = MathF.Max(_secondsFought + ShortestPause, phase * PhaseTime);
        Shut(true);
        Sound.Play(SoundKeys.BossRoar);
        Camera.Main?.Shake(0.18f, 0.6f);
    }

    /// <summary>Also called at its death.</summary>
    public void Relax()
    {
        Shut(false);
        Stars.SetActive(false);
    }

    protected override void OnWake()
    {
        (_boss, _health) = (Require<Enemie>(), Require<Health>());
        _firstSpeed = _boss.enemieData.followSpeed;
    }

    protected override void OnUpdate()
    {
        if (_boss.isDead || !IsFighting) return;

        _secondsFought += Time.Delta;
        if (IsShielded && _secondsFought >= _opensAt) Shut(false);

        // The bosses of the boss attack are made to outlast several attempts.
        var canTire = !IsShielded && !IsDazed && !GameModeController.isInMissionBossAttack;
        if (canTire && _secondsFought >= Endurance) Daze();
    }

    protected override void OnDisabled()
    {
        // The next boss of its kind takes its body from the pool.
        _secondsFought = 0;
        Relax();
        Enter(0);
    }

    private void Enter(int phase)
    {
        _phase = phase;
        _boss.enemieData.followSpeed = _firstSpeed * (1 + Haste * phase);
        Get<EnemyBossAttack>()?.specialAttacksRange = new(1, Math.Max(1, phase));
    }

    private void Daze()
    {
        Enter(0);
        _boss.enemieData.followSpeed = _firstSpeed * (1 - Fatigue);
        Stars.SetActive(true);
    }

    /// <summary>Like one that is asleep, a shielded boss has no hull: nobody aims at it, and all shots pass.</summary>
    private void Shut(bool isShut)
    {
        Shield.SetActive(isShut);
        if (!_boss.isDead) _boss.colliderTransform.Object.SetActive(!isShut);
    }
}
