namespace Grimhold.Gameplay;

/// <summary>The health of everything that can be destroyed, the hero excepted.</summary>
public sealed class Health : SceneComponent
{
    [Authored] public HealthBar healthBar = null!;
    [Authored] public BigInt totalHealth = new();
    [Authored] public BigInt currHealth = new();

    /// <summary>Seconds without a hit before health regenerates; with 0 it never does.</summary>
    [Authored] public float restoreHPDelay;

    /// <summary>Seconds from empty to full; with 0 it is full at once.</summary>
    [Authored] public float restoreHPSpeed;

    /// <summary>Keeps an enemy's health from growing with world and prestige.</summary>
    [Authored] public bool useDefaultHealthAlways;

    /// <summary>Restores full health at the start, for owners that never reset it themselves.</summary>
    [Authored] public bool resetHealthOnEnable;

    [Authored] public readonly WiredEvent onDie = new();
    [Authored] public Material? deadMaterial;
    [Authored] public Material? normalMaterial;

    /// <summary>The renderer that gets the two materials; by default the first body among the children.</summary>
    [Authored] public Renderer? renderer;

    [Authored] public List<Renderer> additionalMeshRenderers = [];

    public bool isFullHP;
    public bool isDead;
    public float restoreHPTimer;

    private float _regenProgress;

    public void ResetHealth(BigInteger healthAmount)
    {
        if (!useDefaultHealthAlways && !GameModeController.isInMissionDM && TryGet<Enemie>(out _))
            healthAmount = ScaledForEnemy(healthAmount);

        currHealth.Value = totalHealth.Value = healthAmount;
        (isFullHP, isDead) = (true, false);
        healthBar.ResetBar();
        Wear(normalMaterial);
    }

    public void OnGetDamage(BigInteger damage)
    {
        if (isDead) return;

        SetNewCurrHealth(BigInteger.Max(currHealth.Value - damage, 0));
        isFullHP = false;
        restoreHPTimer = 0;
        if (!currHealth.Value.IsZero) return;

        Wear(deadMaterial);
        healthBar.SetActiveBar(false);
        isDead = true;
        onDie.Invoke();
    }

    /// <param name="perc">The share of the total: 0.01 is one per cent.</param>
    public void RestoreHealth(double perc)
    {
        SetNewCurrHealth(BigInteger.Min(currHealth.Value + totalHealth.MulByDouble(perc), totalHealth.Value));
        isDead = false;
        RestWhenFull();
    }

    public void SetNewTotalHealth(BigInteger healthAmount)
    {
        totalHealth.Value = healthAmount;
        ShowOnBar();
    }

    public void SetNewCurrHealth(BigInteger healthAmount)
    {
        currHealth.Value = healthAmount;
        ShowOnBar();
    }

    public void UpdateRestoreHPTimer()
    {
        if (restoreHPDelay > 0) restoreHPTimer += Time.Delta;
    }

    /// <summary>The health that so many seconds give back, in whole hundredths of the total.</summary>
    internal static BigInteger Regenerated(BigInteger total, double seconds, float secondsToFull) =>
        secondsToFull > 0 ? total.MulByDouble(seconds / secondsToFull) : total;

    protected override void OnEnabled()
    {
        if (normalMaterial is null && deadMaterial is not null)
        {
            Log.Warning(
                $"[Health] Normal material is not assigned on '{Object.Name}'."
                + " This may cause incorrect material resets.");
        }

        if (renderer is null && FindBelow<BodyRenderer>() is { } body)
            (renderer, normalMaterial) = (body, body.Material);
    }

    protected override void OnStarted()
    {
        if (resetHealthOnEnable && !isFullHP) ResetHealth(totalHealth.Value);
    }

    protected override void OnUpdate()
    {
        UpdateRestoreHPTimer();
        UpdateRestoreHP();
    }

    private static BigInteger ScaledForEnemy(BigInteger amount)
    {
        // Summed in single precision: the balance tables depend on its rounding.
        var difficulty = WorldsController.instance.targetWorldComplexitySettings.mobHPMul
            + PrestigeController.instance.currPrestiegeData.mobHPMulAdd;
        var catchUp = HeroStats.UsesUpgrades
            ? 1
            : ShopBonusesController.instance.GetShopBonusByType(ShopBonusType.Damage).lastLevelBonusValue;
        return BigInteger.Max(amount.MulByDouble(difficulty).MulByDouble(catchUp), 1);
    }

    private void UpdateRestoreHP()
    {
        if (restoreHPDelay <= 0 || isFullHP || isDead || restoreHPTimer < restoreHPDelay)
        {
            _regenProgress = 0;
            return;
        }

        _regenProgress += Time.Delta;
        var step = Regenerated(totalHealth.Value, _regenProgress, restoreHPSpeed);
        if (step >= 1)
        {
            currHealth.Value = BigIntExtensions.MoveTowards(currHealth.Value, totalHealth.Value, step);
            _regenProgress = 0;
        }

        ShowOnBar(digits: 3);
        RestWhenFull();
    }

    private void RestWhenFull()
    {
        if (currHealth.Value < totalHealth.Value) return;

        currHealth.Value = totalHealth.Value;
        isFullHP = true;
        healthBar.Hide();
    }

    private void ShowOnBar(int digits = 2) =>
        healthBar.SetNewHealth(totalHealth.Value > 0 ? currHealth.Value.Percent(totalHealth.Value, digits) : 0);

    private void Wear(Material? material)
    {
        renderer?.Material = material;
        foreach (var other in additionalMeshRenderers) other.IfAlive()?.Material = material;
    }
}
