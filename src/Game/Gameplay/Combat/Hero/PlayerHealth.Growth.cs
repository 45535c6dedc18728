namespace Grimhold.Gameplay;

// What adds to the hero's health: the bonuses that make up the total, and regeneration.
public sealed partial class PlayerHealth
{
    /// <summary>With two decimals many a level of a worn piece would add nothing.</summary>
    private const int BonusDigits = 4;

    private ShopUpgrade? _shopUpgrade;
    private BattlePassManager? _battlePass;
    private double _regenProgress;
    private int _regenHeldUntilFrame;

    /// <summary>Seconds since the last hit, up to <see cref="restoreHPDelay"/>.</summary>
    public float restoreHPTimer { get; private set; }

    private static bool ShouldRegen =>
        !HeroStats.CountsLives
        || HeroStats.Switches.IsHealthRegenEnabled
        || (HeroStats.Run is not null
            && DataManager.Instance.Get<RogueliteData>().GetBuffLevel(RogueliteBuffType.Regen) != 0);

    /// <param name="isUpgrade">The current health changes by as much as the total.</param>
    public void UpdateTotalHP(bool isUpgrade, bool resetToFull)
    {
        var before = totalHealth;
        totalHealth = SumUp();
        if (!_isHpInitialized) return;

        if (isFullHP || resetToFull) ResetHP(isInitialization: false);
        else if (isUpgrade && totalHealth != before && !IsDown)
            UpdateHealth(BigInteger.Max(currHealth + totalHealth - before, 1));
    }

    public void ResetRegenTimer() => restoreHPTimer = 0;

    /// <summary>No health comes back, not even the steady kind, for as long as this is called in every frame.</summary>
    public void HoldRegen() => (restoreHPTimer, _regenHeldUntilFrame) = (0, Time.Frame + 1);

    protected override void OnEnabled()
    {
        _shopUpgrade = ShopUpgradesController.instance?.healthShopUpgrade;
        _shopUpgrade?.onInit += OnBonusesReady;
        _shopUpgrade?.onBonusUpdate += OnBonusChanged;
        _battlePass = BattlePassManager.instance;
        _battlePass?.onInit.Add(OnBonusesReady);
        _battlePass?.onBonusUpdate.Add(OnBonusChanged);
        NewUpgradeController.OnUpgradeChanged += OnUpgradeChanged;
        RogueliteData.OnBuffsReset += OnBonusChanged;
        RogueliteData.OnBuffLevelChanged += OnBuffLevelChanged;
    }

    protected override void OnDisabled()
    {
        _shopUpgrade?.onInit -= OnBonusesReady;
        _shopUpgrade?.onBonusUpdate -= OnBonusChanged;
        _battlePass?.onInit.Remove(OnBonusesReady);
        _battlePass?.onBonusUpdate.Remove(OnBonusChanged);
        NewUpgradeController.OnUpgradeChanged -= OnUpgradeChanged;
        RogueliteData.OnBuffsReset -= OnBonusChanged;
        RogueliteData.OnBuffLevelChanged -= OnBuffLevelChanged;
    }

    protected override void OnUpdate()
    {
        if (restoreHPTimer < restoreHPDelay) restoreHPTimer += Time.Delta;
        if (!_isHpInitialized || isFullHP || IsDown || !ShouldRegen || Time.Frame <= _regenHeldUntilFrame) return;

        if (HeroStats.UsesUpgradesOutsideSurvival || BaseAttackController.IsInvasionState) RegenerateSteadily();
        else RegenerateWhenQuiet();
    }

    private static BigInteger WithShopAndGear(BigInteger total)
    {
        var shop = ShopBonusesController.instance.GetShopBonusByType(ShopBonusType.Health).currBonusValue;
        if (shop > 0) total = total.MulByDouble(shop, BonusDigits);
        return total.MulByDouble(GearsManager.FactorOn(ShopBonusType.Health), BonusDigits);
    }

    private BigInteger SumUp() =>
        GameModeController.isInMissionDM ? (BigInteger)startHealth : WithShopAndGear(BaseTotal());

    private BigInteger BaseTotal()
    {
        if (HeroStats.UsesUpgradesOrIsInBase)
            return (BigInteger)HeroStats.Upgrade(NewUpgradeEnum.Health);

        var perk = HeroStats.Perk(RogueliteBuffType.MaxHp) ?? 0;
        return (BigInteger)startHealth + HatsController.instance.totalHPBonus + Mathf.RoundToInt(startHealth * perk);
    }

    private void RegenerateSteadily()
    {
        _regenProgress += HeroStats.Upgrade(NewUpgradeEnum.Regen) * Time.Delta;
        var points = Math.Floor(_regenProgress);
        if (points >= 1)
        {
            _regenProgress -= points;
            UpdateHealth(currHealth + (BigInteger)points);
        }

        ShowRegeneration(_regenProgress / totalHealth.CastToDoubleMaxed());
    }

    private void RegenerateWhenQuiet()
    {
        if (restoreHPTimer < restoreHPDelay)
        {
            _regenProgress = 0;
            return;
        }

        // A step has few points, so a factor on the time would be lost in its rounding.
        _regenProgress += Time.Delta;
        var step = Health.Regenerated(totalHealth, _regenProgress, restoreHPSpeed)
            .MulOnAverage(HeroStats.Perk(RogueliteBuffType.Regen) ?? 1);
        if (step >= 1)
        {
            _regenProgress = 0;
            UpdateHealth(currHealth + step);
        }

        ShowRegeneration(_regenProgress > 0 ? _regenProgress / restoreHPSpeed : 0);
    }

    /// <summary>The fraction of a point that is still pending lets the bar rise smoothly.</summary>
    private void ShowRegeneration(double pendingShare)
    {
        // Right after a hit the bar is left alone, or its trailing layer would be gone before it is seen.
        if (!isFullHP && healthBar.lastFill > healthBar.currFill) return;

        healthBar.SetNewHealth(Share + (float)pendingShare);
        if (isFullHP) healthBar.Hide();
    }

    private void OnBonusesReady() => UpdateTotalHP(isUpgrade: false, resetToFull: false);

    internal void OnBonusChanged() => UpdateTotalHP(isUpgrade: true, resetToFull: false);

    /// <summary>The hero keeps his share of health, or taking gear off and on would heal him.</summary>
    internal void OnGearChanged()
    {
        var before = totalHealth;
        totalHealth = SumUp();
        if (_isHpInitialized && !IsDown && totalHealth != before)
            UpdateHealth(BigInteger.Max(currHealth * totalHealth / before, 1));
    }

    private void OnUpgradeChanged(NewUpgradeEnum upgrade)
    {
        if (upgrade == NewUpgradeEnum.Health) OnBonusChanged();
    }

    private void OnBuffLevelChanged(RogueliteBuffType buffType, int increaseAmount)
    {
        if (buffType == RogueliteBuffType.MaxHp) UpdateTotalHP(isUpgrade: true, resetToFull: true);
    }
}
