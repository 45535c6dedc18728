/*
 * Offers two ways to drop loot through one shared instance: from a table of DropLootData entries,
 * or as an exact type, count and amount. Neither returns a result, so a caller can't tell what was
 * dropped.
 */
namespace Grimhold.Gameplay;

public sealed class GeneralLootDropController : SceneComponent
{
    public static GeneralLootDropController instance { get; } = new();
    public DropLootSettings dropLootSettings = new();
    public void DropLoot(DropLootData[] dropLootDatas, AnalyticsPlacement analyticsPlacement, bool hasTimer, bool userBonuses, bool useWorldMul, bool bisSize, Vector3 startPos, float modifier, int lootExp) { }
    public void DropExactLoot(bool saveDropped, DropLootSettings dropLootSettings, LootType lootType, int count, BigInteger amount, Vector3 startPos, AnalyticsPlacement analyticsPlacement, bool hasTimer, bool userBonuses, bool useWorldMul, bool bigSize, int lootExp) { }
}
