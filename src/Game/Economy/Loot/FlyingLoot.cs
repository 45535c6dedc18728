namespace Grimhold.Economy;

/// <summary>Pays loot at once, and lets icons fly to its counter.</summary>
internal static class FlyingLoot
{
    private const int MostIcons = 75;

    public static void Grant(LootType type, BigInteger amount, AnalyticsPlacement placement)
    {
        PlayerLootCollector.instance.lootContainer.AddLoot(type, amount, placement);
        UILootDropController.instance.DropLoot(type, (int)BigInteger.Min(amount, MostIcons), hasDropCountLimit: false);
    }
}
