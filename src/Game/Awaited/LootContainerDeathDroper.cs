namespace Grimhold.Gameplay;

public sealed class LootContainerDeathDroper { public static LootContainerDeathDroper? instance; public void ClearAll() { } }
