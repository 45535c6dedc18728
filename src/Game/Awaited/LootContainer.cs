/*
 * Takes loot without storing it, so there is no total to read back.
 */
namespace Grimhold.Gameplay;

public sealed class LootContainer
{
    public void AddLoot(LootType lootType, BigInteger amount, AnalyticsPlacement placement) { }
    public void ResetData() { }
}
