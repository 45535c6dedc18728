using Newtonsoft.Json;

namespace ZentarKitIntegration.Load;

/// <summary>The loot that is paid for a shard for which the player has no use.</summary>
public sealed class ShardCompensationConfiguration
    : DeserializedConfiguration<ShardCompensationConfigurationDeserialized>;

/// <summary>The compensation for each rarity.</summary>
public sealed class ShardCompensationConfigurationDeserialized
{
    [CdnJsonProvider("base_unit_compensation")] public List<ShardCompensationData> BaseUnitsCompensationData = [];

    /// <summary>The first row of the rarity, otherwise the first common one, otherwise the very first.</summary>
    public ShardCompensationData GetBaseCompensationData(ShardRarity rarity) =>
        Find(rarity) ?? Find(ShardRarity.Common) ?? BaseUnitsCompensationData[0];

    private ShardCompensationData? Find(ShardRarity rarity) =>
        BaseUnitsCompensationData.Find(row => row.Rarity == rarity);
}

/// <summary>What one shard of a rarity is exchanged for.</summary>
public sealed class ShardCompensationData
{
    [JsonProperty("rarity")] public ShardRarity Rarity { get; init; }

    [JsonProperty("loot_type")] public LootType LootType { get; init; }

    [JsonProperty("amount")] public uint Amount { get; init; }
}
