/*
 * Builds a damage snapshot from one weapon level, the shop's damage bonus and the target world's
 * health multiplier; WeaponsController returns it for the weapon in hand.
 */
namespace Grimhold.Progression;

/// <summary>A weapon's damage per second, set against the shop's bonus and the toughness of the world.</summary>
public readonly record struct WeaponReadDPS(
    BigInteger weaponBaseDPS,
    float bonusMultiplier,
    float malusMultiplier,
    float bonusMalusEffect,
    BigInteger weaponActualDPS,
    BigInteger effectiveDPS)
{
    public static WeaponReadDPS Of(WeaponLevelData level)
    {
        var shop = ShopBonusesController.instance.GetShopBonusByType(ShopBonusType.Damage);
        var toughness = WorldsController.instance.targetWorldComplexitySettings.mobHPMul
            + PrestigeController.instance.currPrestiegeData.mobHPMulAdd;

        var (dps, bonus, malus) = (level.GetDPS(), shop.currBonusValue, toughness * shop.lastLevelBonusValue);
        // With a bonus of 3, toughness 2 and a last-level bonus of 2, malus is 4, so a base of 100
        // gives 300 actual and 75 effective.
        return new(dps, bonus, malus, bonus / malus, dps.MulByDouble(bonus), dps.MulByDouble(bonus / malus));
    }
}
