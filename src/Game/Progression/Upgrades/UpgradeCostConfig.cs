namespace Grimhold.Progression;

/// <summary>What an upgrade costs in one currency, level by level.</summary>
public sealed record UpgradeCostConfig(LootType Currency, CurvedBigIntArray PriceArray)
{
    public UpgradeCostCalculated At(int level)
    {
        var factor = Currency == LootType.Coin_1 ? RemoteConfigLoader.UpgradeSystemConfig.priceMultiplication : 1;
        return new UpgradeCostCalculated(Currency, PriceArray[level].MulByDouble(factor));
    }
}

/// <summary>One line of the price of a next level.</summary>
public readonly record struct UpgradeCostCalculated(LootType Currency, BigInteger Price)
{
    public bool IsAffordable => Price <= NewUpgradeController.GetCurrency(Currency);
}
