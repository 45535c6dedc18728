/*
 * Adds the full amount to the player's loot and shows it as a drop with a limited number of icons.
 */
namespace Grimhold.Base;

/// <summary>How the farms and the base's pack pay.</summary>
internal static class HubLoot
{
    private const int MostIcons = 75;

    public static void Grant(LootType type, BigInteger amount, AnalyticsPlacement placement)
    {
        PlayerLootCollector.instance.lootContainer.AddLoot(type, amount, placement);
        // The limit is applied before the cast, so a huge amount can't overflow the int: 1000 is
        // paid in full but drops 75 icons.
        UILootDropController.instance.DropLoot(type, (int)BigInteger.Min(amount, MostIcons), hasDropCountLimit: false);
    }
}
