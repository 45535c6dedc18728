namespace Grimhold.Gameplay;

/// <summary>The perk that absorbs whole hits. Used charges come back one after the other.</summary>
public sealed class ProtectiveShield : SceneComponent
{
    /// <summary>Seconds of game time that one charge takes to come back.</summary>
    [Authored] public float _protectiveShieldCooldown = 15;

    private float _shieldTimer;

    static ProtectiveShield() => Statics.OnNewRun(() => (OnShieldCountUpdate, OnShieldCooldownUpdate) = (null, null));

    /// <summary>Carries the charges that are ready, and the most that there can be.</summary>
    public static event Action<int, int>? OnShieldCountUpdate;

    /// <summary>Carries how far the next charge is, from 0 to 1.</summary>
    public static event Action<float>? OnShieldCooldownUpdate;

    public static ProtectiveShield? Instance { get => field.IfAlive(); private set; }

    public int ActiveShieldCount { get; private set; }

    public int MaxShieldCount { get; private set; }

    /// <summary>Uses up a charge, if there is one.</summary>
    public bool TryShieldDamage()
    {
        if (ActiveShieldCount <= 0) return false;

        SetActiveCount(ActiveShieldCount - 1);
        Sound.Play(SoundKeys.Zap);
        return true;
    }

    /// <summary>Fills all the charges that the perk's level gives.</summary>
    public void SetMaxShieldCount()
    {
        var isKnown = RogueliteUtils.Config.TryGetCurrentBuffValue(RogueliteBuffType.ProtectiveShield, out int charges);
        if (isKnown) MaxShieldCount = charges;
        SetActiveCount(isKnown ? charges : ActiveShieldCount);
    }

    protected override void OnEnabled()
    {
        Instance = this;
        RogueliteData.OnBuffLevelChanged += OnBuffLevelChanged;
        RogueliteData.OnBuffsReset += SetMaxShieldCount;
    }

    protected override void OnStarted()
    {
        if (RogueliteUtils.Config.IsConfigActive) SetMaxShieldCount();
        else Enabled = false;
    }

    protected override void OnUpdate()
    {
        if (ActiveShieldCount == MaxShieldCount)
        {
            _shieldTimer = 0;
            return;
        }

        _shieldTimer += Time.Delta;
        OnShieldCooldownUpdate?.Invoke(_shieldTimer / _protectiveShieldCooldown);
        if (_shieldTimer < _protectiveShieldCooldown) return;

        _shieldTimer = 0;
        SetActiveCount(ActiveShieldCount + 1);
    }

    protected override void OnDisabled()
    {
        RogueliteData.OnBuffLevelChanged -= OnBuffLevelChanged;
        RogueliteData.OnBuffsReset -= SetMaxShieldCount;
    }

    private void OnBuffLevelChanged(RogueliteBuffType perk, int increaseAmount)
    {
        if (perk == RogueliteBuffType.ProtectiveShield) SetMaxShieldCount();
    }

    private void SetActiveCount(int count)
    {
        ActiveShieldCount = count;
        PlayerReviveController.instance?.ShowBubble(count > 0, this);
        OnShieldCountUpdate?.Invoke(count, MaxShieldCount);
    }
}
