namespace Grimhold.Gameplay;

/// <summary>Something that enemies attack. Every hit on it comes in here.</summary>
public sealed class EnemyTarget : SceneComponent
{
    /// <summary>With two decimals every third small gain in armour would change nothing.</summary>
    private const int ArmourDigits = 4;

    /// <summary>Enemies prefer the target with the higher value.</summary>
    [Authored] public int importance;

    /// <summary>This is the hero's target: his armour reduces each hit.</summary>
    [Authored] public bool isPlayer;

    /// <summary>Only turrets choose it, enemies never.</summary>
    [Authored] public bool forTurrets;

    /// <summary>Metres from its middle to its surface, to which distances are measured.</summary>
    [Authored] public float myRadius;

    /// <summary>Blows, ground attacks and turrets deal <see cref="customDamage"/> instead of their own.</summary>
    [Authored] public bool useCustomDamage;

    [Authored] public int customDamage;

    /// <summary>Its object stays visible when it is deactivated.</summary>
    [Authored] public bool alwaysActive;

    /// <summary>Where the damage numbers appear.</summary>
    [Authored] public Transform hitTransform = null!;

    /// <summary>Raised with the final damage of every hit, also with 0.</summary>
    [Authored] public readonly WiredEvent<BigInteger> onGetDamage = new();

    [Authored] public readonly WiredEvent onDeactivated = new();

    /// <summary>Raised with the share of health to give back.</summary>
    [Authored] public readonly WiredEvent<float> onRevive = new();

    /// <summary>It is alive and can be attacked.</summary>
    public bool isActive { get; private set; }

    /// <param name="useHpDropUI">Shows the damage as a number.</param>
    /// <param name="isEnemy">The number has the look of damage dealt by an enemy.</param>
    public void GetHit(
        BigInteger damage, bool useHpDropUI, bool isEnemy, bool fevered, DamageDefinition? damageDefinition)
    {
        if (isPlayer)
        {
            damage = ApplyPlayerEffects(damage);
            if (damage > 0) ZKAnalytics.SetLastDamageDefinition(damageDefinition);
        }

        var place = hitTransform.Position;
        onGetDamage.Invoke(damage);
        if (useHpDropUI && damage > 0) DamageDropController.instance.DropNew(place, damage, isEnemy, fevered);
    }

    /// <summary>
    /// What is left of a hit on the hero. The order matters, since each step truncates to a whole number.
    /// </summary>
    public static BigInteger ApplyPlayerEffects(BigInteger damage)
    {
        if (PlayerHealth.instance.IsReviveProtectionActive || PlayerHealth.instance.IsDown) return 0;
        if (TrackCamera.isTracking || PlayerFinishActions.instance.isOnFinish) return damage;

        if (HeroStats.UsesUpgradesOutsideSurvival || GameModeController.isInBaseMode)
            damage = damage.Times(1 / HeroStats.Upgrade(NewUpgradeEnum.Armor), ArmourDigits);

        if (PowerUpDrinksController.IsEnabled)
            damage = damage.MulByDouble(1 - PowerUpDrinksStatsHandler.AdrenalineArmorFactor);

        var mitigation = HeroStats.Switches.PlayerDamageMitigationRatio;
        if (mitigation >= 1) damage = 0;
        else if (mitigation > 0) damage = BigInteger.Max(damage.MulByDouble(1 - mitigation), 1);

        if (HeroStats.Perk(RogueliteBuffType.Armor) is { } armour)
            damage = BigInteger.Max(damage.MulByDouble(1 - Mathf.Clamp01(armour)), 1);

        return damage;
    }

    /// <summary>A target that is deactivated this way stays on the list, to be revived.</summary>
    public void SetActiveTarget(bool state)
    {
        isActive = state;
        if (state || !alwaysActive) Object.SetActive(state);
        if (!state) onDeactivated.Invoke();
    }

    public void Revive(float hpRestorePerc)
    {
        onRevive.Invoke(hpRestorePerc);
        SetActiveTarget(true);
    }

    public void AddTarget() => EnemyTargetsController.instance.AddTarget(this);

    public void RemoveTarget() => EnemyTargetsController.instance?.RemoveTarget(this);

    protected override void OnStarted() => Enlist();

    protected override void OnEnabled()
    {
        if (HasStarted) Enlist();
    }

    protected override void OnDisabled()
    {
        if (!isActive) return;

        SetActiveTarget(false);
        RemoveTarget();
    }

    protected override void OnGone() => RemoveTarget();

    private void Enlist()
    {
        isActive = true;
        AddTarget();
    }
}
