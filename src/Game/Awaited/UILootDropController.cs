/*
 * Needs its static instance assigned before use; DropLoot returns without invoking onComplete, so
 * don't wait on it.
 */
namespace Grimhold.Gameplay;

public sealed class UILootDropController
{
    public static UILootDropController instance = null!;
    public void DropLoot(LootType lootType, int amount, Action? onComplete, bool hasDropCountLimit) { }
}
