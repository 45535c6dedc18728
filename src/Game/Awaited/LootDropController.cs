/*
 * Keeps separate base loot tables for enemies, bosses and invasions, all empty until assigned.
 */
namespace Grimhold.Gameplay;

public sealed class LootDropController : SceneComponent
{
    public static LootDropController instance { get; } = new();
    public DropLootData[] BaseEnemiesLoots = [], BaseBossLoots = [], BaseInvasionLoots = [];
}
