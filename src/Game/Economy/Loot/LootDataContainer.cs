using Newtonsoft.Json;

namespace Gameplay.Loot.Save;

/// <summary>The saved wallets of loot, by wallet id.</summary>
public sealed class LootDataContainer : DataContainer
{
    [JsonProperty("loot_save_data")] private Dictionary<string, LootSaveData> _lootDictionary = [];

    public BigInteger GetLootFrom(string id, LootType type) => _lootDictionary.GetValueOrDefault(id)?.Get(type) ?? 0;

    public void AddLootTo(string id, LootType type, BigInteger amount, AnalyticsPlacement placement)
    {
        GetOrCreate(_lootDictionary, id).Add(type, amount);
        SetDirty();
    }
}

/// <summary>One wallet.</summary>
public sealed record LootSaveData
{
    [JsonProperty("loot_data")] private Dictionary<LootType, BigInt> _lootDictionary = [];

    public BigInteger Get(LootType type) => _lootDictionary.GetValueOrDefault(type)?.Value ?? 0;

    public void Add(LootType type, BigInteger amount) => _lootDictionary[type] = new BigInt(Get(type) + amount);
}
