/*
 * Provides a shared loader whose Init may be repeated without effect.
 */
namespace Grimhold.Gameplay;

public sealed class LootLoader { public static LootLoader instance = new(); public void Init() { } }
