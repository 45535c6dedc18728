namespace Grimhold.Gameplay;

/// <summary>
/// Something that can be shot to pieces. Its object also carries its collider and an <see cref="EnemyHitable"/>.
/// </summary>
public sealed class DestructibleProp : SceneComponent
{
    /// <summary>The health that is left.</summary>
    [Authored] internal int _totalHp = 500;

    [Authored] internal HealthBar? _healthBar;

    /// <summary>Raised with the damage of each hit that it survives.</summary>
    [Authored] public readonly WiredEvent<int> _onHit = new();

    [Authored] public readonly WiredEvent _onDestruction = new();

    public int MaxHP { get; private set; }

    public int Hp => _totalHp;

    public bool IsDestroyed { get; private set; }

    public void SetTotalHp(int health) => _totalHp = MaxHP = health;

    public void OnHit(int dmg)
    {
        if (IsDestroyed) return;

        if (dmg >= _totalHp)
        {
            Break();
            return;
        }

        _totalHp -= dmg;
        _onHit.Invoke(dmg);
        _healthBar?.SetNewHealth(new BigInteger(_totalHp).Percent(MaxHP));
    }

    protected override void OnWake()
    {
        MaxHP = _totalHp;
        Get<EnemyHitable>()?.prop = this;
    }

    protected override void OnStarted() => _healthBar?.ResetBar();

    private void Break()
    {
        IsDestroyed = true;
        _onDestruction.Invoke();
        _healthBar?.Hide();
        if (Get<EnemyHitable>() is not { } hitable) return;

        hitable.Die();
        PlayerController.instance?.detectRadar.Remove(hitable);
    }
}
