namespace Gameplay.Loot.Save;

/// <summary>Chooses the wallet that a kind of loot lives in. So far that is always the story wallet.</summary>
public static class LootUtility
{
    public const string StoryModeDataID = "story_mode";

    public static void RemoveAll(LootDataContainer container, LootType type, AnalyticsPlacement placement) { }

    public static BigInteger GetLoot(LootDataContainer container, LootType type) =>
        container.GetLootFrom(StoryModeDataID, type);
}
