/*
 * Starts without an instance, so callers check for null; SetLootDeathDatas answers false each
 * time.
 */
namespace Grimhold.Gameplay;

public sealed class LootContainerDeathDroper { public static LootContainerDeathDroper? instance; public void ClearAll() { } public bool SetLootDeathDatas() => false; public void SpawnNewDropFromContainer() { } }
