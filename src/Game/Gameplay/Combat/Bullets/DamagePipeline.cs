namespace Grimhold.Gameplay;

/// <summary>Computes a bullet's damage to an enemy. Each step gives a whole number, so order matters.</summary>
public static class DamagePipeline
{
    /// <summary>The damage of one bullet of the weapon in the hero's hands, if he holds one.</summary>
    public static BigInteger? WeaponDamage => HeldLevel?.CurrentDamage;

    private static WeaponLevelData? HeldLevel => WeaponsController.instance?.currentWeapon?.weaponLevelData;

    /// <param name="receiver">Null for any ordinary enemy.</param>
    public static BigInteger Apply(BigInteger damage, EnemyHitable? receiver, bool fevered)
    {
        var isSurvival = GameModeController.isInMissionDM;
        var shopBonus = ShopBonusesController.instance.GetShopBonusByType(ShopBonusType.Damage);
        if (!isSurvival) damage = damage.MulOnAverage(shopBonus.currBonusValue);

        if (GearsManager.IsActivated) damage = damage.MulOnAverage(GearsManager.FactorOn(ShopBonusType.Damage));

        if (receiver is { useCustomHitDamage: true }) damage = receiver.customHitDamage;
        if (BaseAttackController.IsInvasionState) damage = WeaponDamage ?? damage;
        if (isSurvival) damage = fevered ? Mathf.RoundToInt(PlayerFeverController.instance.DamageMul()) : 1;

        if (PowerUpDrinksController.IsEnabled) damage = damage.MulByDouble(PowerUpDrinksStatsHandler.FireDamageFactor);
        if (HeroStats.Perk(RogueliteBuffType.Damage) is { } perk) damage += damage.MulByDouble(perk);

        return damage;
    }

    /// <summary>A hat heals in proportion to the time between shots, so that all weapons heal alike.</summary>
    public static void StealLife()
    {
        if (HatsController.instance.currSkinData is not { lifeSteal: > 0 } hat || HeldLevel is not { } level) return;

        var share = level.shootDelay * hat.lifeSteal;
        if (share.Approximately(0)) return;

        var health = PlayerHealth.instance;
        health.LifeSteal(health.totalHealth.MulOnAverage(share));
    }
}
