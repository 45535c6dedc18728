/*
 * Describes one loot entry, with separate ranges for drop count and amount.
 */
namespace Grimhold.Gameplay;

public sealed class DropLootData
{
    public LootType lootType;
    public float dropChance;
    public MinMaxSliderInt dropCountRange = new();
    public MinMaxSliderInt amountRange = new();
}
