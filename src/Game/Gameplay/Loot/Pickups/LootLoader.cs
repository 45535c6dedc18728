namespace Grimhold.Gameplay;

/// <summary>Keeps the pickups that must not get lost, and lays them out again when their world starts.</summary>
public sealed class LootLoader : SceneService<LootLoader>
{
    public bool inited { get; private set; }

    public CoreGameplayDataContainer SaveData => DataManager.Instance.Get<CoreGameplayDataContainer>();

    /// <summary>Kept from its first use: a pickup can still reach the hero after a restart took the world.</summary>
    public string SaveKey => field ??= $"SavedLootData {LootUtility.CurrentWorldName}";

    public IReadOnlyList<SavedLootData> savedLootDatas => SaveData.GetLootSaveData(SaveKey);

    public void Init()
    {
        LoadLoot();
        SpawnLoadedLoot();
        inited = true;
    }

    public void SaveLoot(LootType lootType, Vector3 position, out int savedID)
    {
        SaveData.AddLootSaveData(SaveKey, lootType, position, out savedID);
        DataManager.Instance.SaveNextFrame(localOnly: true);
    }

    public void RemoveLootWithID(int id) => SaveData.RemoveLootSaveData(SaveKey, id);

    /// <summary>Older versions kept the pickups in a preference: "id kind x y z", joined by bars.</summary>
    private void LoadLoot()
    {
        PlayerPrefsHelper.TryMigratePrefsStringOut(SaveKey, out var text);
        foreach (var entry in (text ?? "").Split('|', StringSplitOptions.RemoveEmptyEntries))
        {
            if (TryRead(entry, out var type, out var position)) SaveLoot(type, position, out _);
            else Log.Warning($"[LootLoader] Skipped the unreadable pickup \"{entry}\"");
        }

        DataManager.Instance.SaveNextFrame(localOnly: true);
    }

    private void SpawnLoadedLoot()
    {
        foreach (var saved in savedLootDatas)
        {
            var loot = LootDropController.instance.SpawnLoot(saved.LootType, LootContainer.WorldPlacement);
            loot.SingleSpawn(saved.Position, onCollected: null, randomRotY: true);
            (loot.isFromSaved, loot.savedID, loot.amount) = (true, saved.ID, 1);
        }
    }

    // The numbers were written in the format of the device, which may have a decimal comma.
    private static bool TryRead(string entry, out LootType type, out Vector3 position)
    {
        (type, position) = (default, default);
        return entry.Replace(',', '.').Split(' ') is [_, var kind, var x, var y, var z, ..]
            && Enum.TryParse(kind, out type) && Enum.IsDefined(type)
            && float.TryParse(x, out position.X)
            && float.TryParse(y, out position.Y)
            && float.TryParse(z, out position.Z);
    }
}
