namespace Grimhold.Gameplay;

/// <summary>The player's factors on one kind of loot.</summary>
internal readonly record struct LootBonuses(double Upgrade, float Shop, float Gear, float Helper)
{
    public static readonly LootBonuses None = new(1, 1, 1, 1);

    public static LootBonuses For(LootType type)
    {
        var shop = ShopBonusesController.instance.GetShopBonusByType(ShopBonusType.Resources);
        var helpers = HelpersController.instance;
        var (hasHelper, helper) = type == LootType.Coin_1
            ? (helpers.isCoinsActive, HelperType.Coins)
            : (helpers.isLootActive, HelperType.Loot);

        return new LootBonuses(
            HeroStats.UsesUpgradesOrIsInBase ? HeroStats.Upgrade(NewUpgradeEnum.Resources) : 1,
            shop.currBonusValue / shop.lastLevelBonusValue,
            GearsManager.FactorOn(ShopBonusType.Resources),
            hasHelper ? helpers.GetHelperDataOfType(helper).bonusMul : 1);
    }
}

/// <summary>What a dropped pickup is worth.</summary>
internal static class LootAmounts
{
    /// <summary>How much richer in coins, and poorer in all else, the world and the prestige make the loot.</summary>
    public static float WorldDivisor =>
        (WorldsController.instance.currentWorld?.worldGlobalSettings.worldComplexitySettings.lootDropDiv ?? 1)
        + PrestigeController.instance.currPrestiegeData.lootDropDivAdd;

    /// <summary>Each factor is applied by itself and gives a whole number, so the order matters.</summary>
    /// <param name="worldDivisor">Null for loot that the world does not scale.</param>
    public static BigInteger Of(
        LootType type, bool isQuestLoot, BigInteger amount, in LootBonuses bonuses, float? worldDivisor)
    {
        var isCoin = type == LootType.Coin_1;
        var worth = amount;

        if (isCoin || (type != LootType.Gem_1 && !isQuestLoot))
        {
            worth = worth.TimesOnAverage(bonuses.Upgrade).TimesOnAverage(bonuses.Shop)
                .TimesOnAverage(bonuses.Gear).TimesOnAverage(bonuses.Helper);
            if (worldDivisor is { } divisor) worth = BigInteger.Max(1, worth.Times(isCoin ? divisor : 1 / divisor));
        }

        return BigInteger.Max(worth, amount > 0 ? 1 : 0);
    }

    /// <summary>A factor that came from a division by 0 counts as 1.</summary>
    public static BigInteger Times(this BigInteger amount, double factor, int accuracy = 2) =>
        double.IsFinite(factor) ? amount.MulByDouble(factor, accuracy) : amount;

    public static BigInteger TimesOnAverage(this BigInteger amount, double factor) =>
        double.IsFinite(factor) ? amount.MulOnAverage(factor) : amount;
}
