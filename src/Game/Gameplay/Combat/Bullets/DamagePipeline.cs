namespace Grimhold.Gameplay;

/// <summary>What a bullet does to an enemy. Each step cuts to a whole number: order counts.</summary>
public static class DamagePipeline
{
    /// <summary>At two digits the share of a fast weapon would be cut to nothing.</summary>
    private const int LifeStealDigits = 4;

    /// <summary>The damage of one bullet of the weapon in the hero's hands, if he holds one.</summary>
    public static BigInteger? WeaponDamage => HeldLevel?.CurrentDamage;

    private static WeaponLevelData? HeldLevel => WeaponsController.instance?.currentWeapon?.weaponLevelData;

    /// <param name="receiver">Null for any ordinary enemy.</param>
    public static BigInteger Apply(BigInteger damage, EnemyHitable? receiver, bool fevered)
    {
        var isSurvival = GameModeController.isInMissionDM;
        var shopBonus = ShopBonusesController.instance.GetShopBonusByType(ShopBonusType.Damage);
        if (!isSurvival) damage = damage.MulByDouble(shopBonus.currBonusValue);

        if (GearsManager.IsActivated) damage = damage.MulByDouble(GearsManager.FactorOn(ShopBonusType.Damage));

        if (receiver is { useCustomHitDamage: true }) damage = receiver.customHitDamage;
        if (BaseAttackController.IsInvasionState) damage = WeaponDamage ?? damage;
        if (isSurvival) damage = fevered ? Mathf.RoundToInt(PlayerFeverController.instance.DamageMul()) : 1;

        if (PowerUpDrinksController.IsEnabled) damage = damage.MulByDouble(PowerUpDrinksStatsHandler.FireDamageFactor);
        if (HeroStats.Perk(RogueliteBuffType.Damage) is { } perk) damage += damage.MulByDouble(perk);

        return damage;
    }

    /// <summary>A hat heals by the time that a shot takes, so that all weapons heal alike.</summary>
    public static void StealLife()
    {
        if (HatsController.instance.currSkinData is not { lifeSteal: > 0 } hat || HeldLevel is not { } level) return;

        var share = level.shootDelay * hat.lifeSteal;
        if (share.Approximately(0)) return;

        var health = PlayerHealth.instance;
        health.LifeSteal(health.totalHealth.MulByDouble(share, LifeStealDigits));
    }
}
