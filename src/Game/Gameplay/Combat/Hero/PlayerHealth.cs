namespace Grimhold.Gameplay;

/// <summary>The hero's health: hits, healing, protection and death.</summary>
public sealed partial class PlayerHealth : SceneService<PlayerHealth>
{
    private const float BlinkSeconds = 0.5f;
    private const float HealEffectSeconds = 5;
    private const int FramesUntilBonusesStand = 3;

    private static readonly object Immortality = new();

    /// <summary>His total health where no upgrades count.</summary>
    [Authored] public float startHealth;

    [Authored] public HealthBar healthBar = null!;

    /// <summary>Where no upgrades count: seconds without a hit before health regenerates.</summary>
    [Authored] public float restoreHPDelay;

    /// <summary>Where no upgrades count: seconds from empty to full.</summary>
    [Authored] public float restoreHPSpeed;

    /// <summary>Where numbers about him appear.</summary>
    [Authored] public Transform hitTransform = null!;

    /// <summary>Raised for each hit that costs him health.</summary>
    [Authored] public readonly WiredEvent onHurt = new();

    [Authored] public readonly WiredEvent onDie = new();
    [Authored] public readonly WiredEvent onDieOnDM = new();
    [Authored] public readonly WiredEvent onDieOnBossAttack = new();

    /// <summary>The template of the effect for a health pickup.</summary>
    [Authored] public SceneObject hpVfx = null!;

    /// <summary>Seconds of invulnerability after a bought continue. A pause does not count.</summary>
    [Authored] public float invincibilityDurationAfterRogueliteRevive = 8;

    [Inject] private readonly SignalBus _signalBus = null!;
    [Inject] private readonly UIManager _uiManager = null!;

    private readonly List<object> _protectors = [];
    private PlayerBodyColorController _playerColorController = null!;
    private ProtectiveShield _protectiveShield = null!;
    private PlayerHealthDataContainer? _healthData;
    private GameMode _modeOfScene;
    private bool _isHpInitialized;
    private bool _isDeathPending;

    public BigInteger totalHealth { get; private set; }
    public BigInteger currHealth { get; private set; }
    public bool isDead { get; private set; }
    public bool isFullHP => currHealth >= totalHealth;

    /// <summary>He is dead, or lies there while the player decides whether to go on.</summary>
    public bool IsDown => isDead || _isDeathPending;

    /// <summary>What is left of his health, from 0 to 1.</summary>
    public float Share => isFullHP ? 1 : currHealth.Percent(totalHealth);

    /// <summary>While this is true, hits on the hero do nothing.</summary>
    public bool IsReviveProtectionActive => _protectors.Exists(Lives.IsAlive);

    public static bool ShouldRespawnOnGameMode(GameMode gameMode) => HeroStats.HasLife(gameMode);

    /// <summary>Applies a hit whose damage has already been reduced by armour.</summary>
    public void OnGetHit(BigInteger damage)
    {
        if (!Harms(damage)) return;
        if (HeroStats.Perk(RogueliteBuffType.ProtectiveShield) > 0 && _protectiveShield.TryShieldDamage()) return;

        GetDamage(damage, useHaptic: true);
    }

    public void GetDamage(BigInteger damage, bool useHaptic)
    {
        if (!Harms(damage)) return;

        if (useHaptic) Haptics.Light();
        UpdateHealth(BigInteger.Max(currHealth - damage, 0));
        ResetRegenTimer();
        GameEventController.instance.SendAmount(GameEvent.DamageReceived, damage);
        _playerColorController.Blink(BodyMasks.FullBody, DebuffColors.Burn, BlinkSeconds);
        onHurt.Invoke();
        if (currHealth <= 0) Die(isInitialization: false);
    }

    public void UpdateHealth(BigInteger newValue)
    {
        if (_isHpInitialized) newValue = BigInteger.Min(newValue, totalHealth);
        var hasChanged = newValue != currHealth;
        currHealth = newValue;

        if (isFullHP) healthBar.ResetBar();
        else healthBar.SetNewHealth(Share);

        // On the way out of a world or mission, the level or the mode already names the next one.
        if (hasChanged && !PlayerFinishActions.instance.isOnFinish && GameModeController.currentGameMode == _modeOfScene)
            _healthData?.RegisterHealth(_modeOfScene, currHealth, totalHealth);
    }

    /// <param name="isInitialization">In the story he starts as hurt as he left.</param>
    public void ResetHP(bool isInitialization)
    {
        if (!isInitialization)
        {
            if (_isHpInitialized) UpdateHealth(totalHealth);
            return;
        }

        var mode = GameModeController.currentGameMode;
        BigInteger saved = 0;
        var isReturning = mode == GameMode.Story
            && _healthData?.TryGetHealthSaveData(mode, out saved, totalHealth) == true;
        UpdateHealth(isReturning ? BigInteger.Min(BigInteger.Max(saved, 1), totalHealth) : totalHealth);
        _isHpInitialized = true;
        if (!ShouldRespawnOnGameMode(mode)) Die(isInitialization: true);
    }

    public void LifeSteal(BigInteger addedAmount)
    {
        if (!IsDown) UpdateHealth(currHealth + addedAmount);
    }

    public void RestoreHpSingular(BigInteger health)
    {
        if (isFullHP || IsDown) return;

        UpdateHealth(currHealth + health);
        hpVfx.Copy(Object).DestroyAfter(HealEffectSeconds);
    }

    public void SetHealth(int health)
    {
        totalHealth = health;
        UpdateHealth(health);
    }

    /// <summary>No hit reaches him while any owner protects him. A destroyed owner protects no longer.</summary>
    public void Protect(object owner)
    {
        if (!_protectors.Contains(owner)) _protectors.Add(owner);
    }

    public void Unprotect(object owner) => _protectors.Remove(owner);

    public void ToggleReviveLoot(bool state, object owner)
    {
        if (state) Protect(owner);
        else Unprotect(owner);
    }

    /// <summary>Makes the hero invulnerable for the rest of the scene.</summary>
    public void MakeImmortal() => Protect(Immortality);

    /// <summary>In a run with perks the player is asked first whether to go on.</summary>
    public void Die(bool isInitialization)
    {
        if (IsDown) return;

        // Set first, since losing a perk that adds health would otherwise heal him.
        _isDeathPending = true;
        if (HeroStats.Run is not null)
        {
            var run = RogueliteUtils.Data;
            run.SetBuffRewards(RogueliteUtils.GetBuffsAsRewardsOnDeath());
            if (run.HasBuffRewards)
            {
                OfferRevive(run.GetRunStats() with { WorldNum = LevelController.instance.worldNum }).Forget();
                return;
            }

            run.ResetExp();
            run.ResetRunStats();
        }

        HandleDie(isInitialization);
    }

    public void HandleDie(bool isInitialization)
    {
        if (isDead) return;

        (isDead, _isDeathPending) = (true, false);
        if (!isInitialization) AnnounceDeath();

        if (GameModeController.isInMissionDM) onDieOnDM.Invoke();
        else if (GameModeController.isInMissionBossAttack) onDieOnBossAttack.Invoke();
        else onDie.Invoke();
    }

    public void Resque() => isDead = false;

    public async Task ResetHealthAfterRogueliteRevive()
    {
        var thisRevive = new object();
        _isDeathPending = false;
        PlayerReviveController.instance.Shelter(true, thisRevive);
        UpdateHealth(totalHealth);

        await Wait.Seconds(invincibilityDurationAfterRogueliteRevive, LifeToken);
        PlayerReviveController.instance.Shelter(false, thisRevive);
    }

    protected override void OnWake()
    {
        base.OnWake();
        _protectiveShield = Require<ProtectiveShield>();
        _playerColorController = Require<PlayerBodyColorController>();
    }

    protected override void OnStarted()
    {
        _modeOfScene = GameModeController.currentGameMode;
        if (DataManager.Instance is { InitFinished: true } data) _healthData = data.Get<PlayerHealthDataContainer>();
        Run(Initialize());
    }

    private IEnumerator<Wait> Initialize()
    {
        OnBonusesReady();
        yield return Wait.Frames(FramesUntilBonusesStand);
        ResetHP(isInitialization: true);
    }

    private async Task OfferRevive(RogueliteRunStats stats)
    {
        DataManager.Instance.SaveNextFrame(localOnly: true);
        await RogueliteUtils.WaitForTurn(LifeToken);
        Sound.Play(SoundKeys.Death);
        _uiManager.Open<IRogueliteLosePanel>(new RogueliteLosePanelProperties(stats));
    }

    private bool Harms(BigInteger damage) => damage > 0 && _isHpInitialized && !IsDown;

    private void AnnounceDeath()
    {
        var events = GameEventController.instance;
        events.SendEvent(GameEvent.PlayerDeath, 1);
        if (ZKAnalytics.IsLastDamageRangedEnemyDamage()) events.SendEvent(GameEvent.Death_By_Ranged_Unit, 1);
        _signalBus.Fire(new GameplaySignals.PlayerDiedSignal());
    }
}
