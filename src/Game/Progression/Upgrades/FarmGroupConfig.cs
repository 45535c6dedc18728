namespace Grimhold.Progression;

/// <summary>The two upgrade groups of a farm in the base.</summary>
/// <param name="Currency">What the farm makes, and what its random upgrades cost.</param>
/// <param name="FarmConfig">Its capacity and income.</param>
/// <param name="UpgradeConfig">The upgrades that are drawn at random.</param>
/// <param name="Prices">Of one draw, by the number of draws so far.</param>
public sealed record FarmGroupConfig(
    LootType Currency, NewUpgradeGroupConfig FarmConfig, NewUpgradeGroupConfig UpgradeConfig, CurvedBigIntArray Prices)
{
    public Sprite ResultIcon => Currency.Icon();

    /// <summary>Of the random upgrades together. The last one is never sold.</summary>
    public int LevelsLeft => Sum(static sub => sub.MaxLevel) - Bought;

    private int Bought => Sum(static sub => sub.Config.CurrentLevel);

    public BigInteger CurrentRandomPrice() => Prices[Bought];

    public bool CanRandomUpgrade(int quantity) =>
        CurrentRandomPrice() * quantity <= NewUpgradeController.GetCurrency(Currency)
        && quantity < LevelsLeft;

    /// <summary>Without LINQ, since the hub's indicators poll it.</summary>
    private int Sum(Func<SingleUpgradeLimitations, int> of)
    {
        var sum = 0;
        foreach (var sub in UpgradeConfig.SubsAt(0)) sum += of(sub);
        return sum;
    }
}
