namespace Grimhold.Content;

/// <summary>
/// Parts a boss's fight into phases. After each third of its health it recovers behind a shield: nothing can hurt it,
/// and the hero can only dodge. It comes out quicker, and with longer runs of special attacks.
/// </summary>
public sealed class SecondWind : SceneComponent
{
    private const int Phases = 3;

    /// <summary>Seconds behind the shield.</summary>
    private const float Pause = 6;

    /// <summary>The share of its first speed that it gains in each phase.</summary>
    private const float Haste = 0.08f;

    [Authored] public SceneObject Shield = null!;

    private Enemie _boss = null!;
    private Health _health = null!;
    private float _firstSpeed;
    private int _phase;
    private Delay _end;

    public bool IsShielded => Shield.IsActiveSelf;

    public void OnHit()
    {
        if (_health.isDead) return;

        var lost = _health.totalHealth.Value - _health.currHealth.Value;
        var phase = (int)(lost * Phases / _health.totalHealth.Value);
        var isWeaker = phase > _phase;
        if (phase != _phase) Enter(phase);
        if (!isWeaker) return;

        Shut(true);
        _end = After(Pause, this, static self => self.Open());
        Sound.Play(SoundKeys.BossRoar);
        Camera.Main?.Shake(0.18f, 0.6f);
    }

    /// <summary>Also called at its death.</summary>
    public void Open() => Shut(false);

    protected override void OnWake()
    {
        (_boss, _health) = (Require<Enemie>(), Require<Health>());
        _firstSpeed = _boss.enemieData.followSpeed;
    }

    protected override void OnDisabled()
    {
        // The next boss of its kind takes its body from the pool.
        _end.Cancel();
        Open();
        Enter(0);
    }

    private void Enter(int phase)
    {
        _phase = phase;
        _boss.enemieData.followSpeed = _firstSpeed * (1 + Haste * phase);
        Get<EnemyBossAttack>()?.specialAttacksRange = new(1, 1 + phase);
    }

    /// <summary>Like one that is asleep, a shielded boss has no hull: nobody aims at it, and all shots pass.</summary>
    private void Shut(bool isShut)
    {
        Shield.SetActive(isShut);
        if (!_boss.isDead) _boss.colliderTransform.Object.SetActive(!isShut);
    }
}
