/*
 * Owns the player's loot container, which RemoveAllQuestLoot leaves as it is.
 */
namespace Grimhold.Gameplay;

public sealed class PlayerLootCollector
{
    public static PlayerLootCollector instance = new();
    public LootContainer lootContainer = new();
    public void RemoveAllQuestLoot() { }
}
