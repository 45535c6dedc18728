namespace Grimhold.Gameplay;

/// <summary>
/// A boss that guards the arena around its start. It spins, chases the hero in a long spin, and summons a ring of
/// minions around him. While he is outside, it walks home and heals.
/// </summary>
public sealed partial class BossBehaviour_SpinAndSummon : SceneComponent
{
    private const float PollSeconds = 1;
    private const float ArmingSeconds = 2;
    private const double HealingPerStep = 0.01;

    /// <summary>The minimum seconds between two decisions to spin.</summary>
    [Authored] public float _playerCheckInterval = 0.25f;

    /// <summary>The arena's radius around the boss's start, in metres.</summary>
    [Authored] public float _arenaRadius = 15;

    /// <summary>Metres within which the hero provokes a normal spin.</summary>
    [Authored] public float _attackRadius = 3;

    /// <summary>Seconds between two special spins.</summary>
    [Authored] public float _specialAttackCooldown = 15;

    /// <summary>Seconds of rest after every spin.</summary>
    [Authored] public float _attackCooldown = 1;

    /// <summary>Seconds between two summons.</summary>
    [Authored] public float _summonCooldown = 20;

    /// <summary>The point that it chases in a special spin and on its way home.</summary>
    [Authored] public EnemyTarget _specialAttackTarget = null!;

    private readonly BossFightRecord _record = new();
    private Enemie _enemie = null!;
    private EnemieRaging _raging = null!;
    private EnemieAnims _anims = null!;
    private Health _health = null!;
    private float _originalFollowSpeed;
    private float _afterAttackCooldown;
    private float _healingSeconds;

    private static EnemyTarget PlayerTarget => PlayerHealth.instance.Require<EnemyTarget>();

    public bool IsPlayerInRange(float radius) => HeroExposure.IsWithin(radius, Transform.Position);

    public bool IsPlayerOnArena() => HeroExposure.IsWithin(_arenaRadius, _enemie.startPos);

    public void HandlePlayerDeath() => _record.CountPlayerDeath();

    public void OnDie()
    {
        StopFighting();
        _record.Report();
    }

    protected override void OnWake()
    {
        (_enemie, _raging, _anims) = (Require<Enemie>(), Require<EnemieRaging>(), Require<EnemieAnims>());
        _health = Require<Health>();
        _health.onDie.Add(OnDie);
        _originalFollowSpeed = _enemie.enemieData.followSpeed;
        HideSpin();
        _specialAttackTarget.Object.SetActive(false);
    }

    protected override void OnEnabled() => Run(BossAttackAI());

    protected override void OnStarted() => _specialAttackTarget.Object.SetParent(Object.Parent);

    protected override void OnDisabled() => StopFighting();

    protected override void OnQuit() => _record.Suspend();

    protected override void OnGone() => _record.Suspend();

    private IEnumerator<Wait> BossAttackAI()
    {
        do yield return Wait.Seconds(PollSeconds);
        while (!IsPlayerOnArena() || !_enemie.navMeshAgent.Enabled);
        yield return Wait.Seconds(ArmingSeconds);

        _record.Begin();
        PlayerHealth.instance.onDie.Add(HandlePlayerDeath);
        var (nextCheck, nextSpecial, nextSummon) =
            (Time.Now + _playerCheckInterval, Time.Now + _specialAttackCooldown, Time.Now + _summonCooldown);

        while (true)
        {
            yield return Wait.NextFrame();
            if (!IsReadyToAttack()) continue;

            if (Time.Now >= nextSummon)
            {
                nextSummon = Time.Now + _summonCooldown;
                yield return Wait.For(DoSummonAttack());
            }
            else if (Time.Now >= nextCheck)
            {
                nextCheck = Time.Now + _playerCheckInterval;
                var isSpecial = Time.Now >= nextSpecial;
                if (isSpecial) nextSpecial = Time.Now + _specialAttackCooldown;
                if (isSpecial || IsPlayerInRange(_attackRadius)) yield return Wait.For(DoSpinAttack(isSpecial));
            }
        }
    }

    /// <summary>Returns false while it rests or walks home; otherwise it turns to the hero and returns true.</summary>
    private bool IsReadyToAttack()
    {
        if (!_enemie.navMeshAgent.Enabled || _enemie.IsAttacking) return false;

        if (_afterAttackCooldown > 0)
        {
            _afterAttackCooldown -= Time.Delta;
            return false;
        }

        var isOnArena = IsPlayerOnArena();
        if (isOnArena) _raging.RageAt(PlayerTarget);
        else GoHome();
        return isOnArena;
    }

    private void GoHome()
    {
        ChasePoint(_enemie.startPos);
        if (_health.isFullHP) return;

        _healingSeconds += Time.Delta;
        for (; _healingSeconds >= Time.FrameLength; _healingSeconds -= Time.FrameLength)
            _health.RestoreHealth(HealingPerStep);
    }

    private void ChasePoint(Vector3 place)
    {
        _specialAttackTarget.Transform.Position = place;
        _raging.RageAt(_specialAttackTarget);
    }

    private void SetPace(float factor) => _enemie.enemieData.followSpeed = _originalFollowSpeed * factor;

    private void StopFighting()
    {
        StopRoutines();
        PlayerHealth.instance?.onDie.Remove(HandlePlayerDeath);
        HideSpin();
        SetPace(1);
        _enemie.navMeshAgent.Turns = true;
    }
}
