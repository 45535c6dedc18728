/*
 * Copies old amounts from the preferences into new wallets. LootDataContainer asks for those of
 * the game modes when it is loaded, while a deposit zone's wallet is handed to the container here,
 * which then marks it as migrated.
 */
namespace Gameplay.Loot.Save;

/// <summary>Builds wallets from the preferences in which older versions kept the loot.</summary>
public static class LootMigrationDataHelper
{
    public const string SaveKeyStoryMode = "PLC";
    public const string SaveKeyHardcoreMode = "PLC_Hardcore";

    public static LootSaveData GetMigratedData(GameMode mode)
    {
        var prefix = mode == GameMode.Hardcore ? SaveKeyHardcoreMode : SaveKeyStoryMode;
        var wallet = new LootSaveData();
        foreach (var type in LootUtility.LootTypes)
        {
            // For hardcore gems the key is PLC_Hardcore_Gem_1_LA; a missing, unreadable or
            // negative amount leaves the kind out.
            if (BigInteger.TryParse(Prefs.GetString($"{prefix}_{type}_LA", "0"), out var amount) && amount > 0)
                wallet.Add(type, amount);
        }

        return wallet;
    }

    public static void TryMigrateDropArea(LootDataContainer container, LootDropArea area)
    {
        var id = LootUtility.GetSaveDataIDForDropArea(area);
        if (container.IsMigrated(id)) return;

        var wallet = new LootSaveData();
        // A kind listed twice shares one key, so without Distinct a stored 30 would be added up to
        // 60.
        foreach (var type in area.GetReqLootData().Select(requirement => requirement.lootType).Distinct())
            wallet.Add(type, Prefs.GetInt($"{area.key}_currAmount_{LootUtility.CurrentWorldName}{type}"));

        container.Migrate(id, wallet);
    }
}
