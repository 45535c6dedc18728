using Newtonsoft.Json;

namespace Meta.LootBox;

/// <summary>What each loot box holds, costs, and how often it is given away.</summary>
public sealed class LootBoxConfiguration : DeserializedConfiguration<LootBoxConfigDeserialized>
{
    /// <summary>An unknown id gets the first box; null only if there is none.</summary>
    public LootBoxConfigData? GetConfigFor(string identifier) =>
        GetDeserialized().LootBoxConfigDatas.FirstOrDefault(identifier);

    /// <inheritdoc cref="GetConfigFor"/>
    public ItemPurchaseConfigurationData? GetPurchaseConfigFor(string identifier) =>
        GetDeserialized().LootboxPurchaseConfiguration.FirstOrDefault(identifier);
}

/// <summary>The two tables of the boxes.</summary>
public sealed class LootBoxConfigDeserialized
{
    [CdnJsonProvider("lootbox_config")] public DataDictionary<LootBoxConfigData> LootBoxConfigDatas = new();

    [CdnJsonProvider("lootbox_purchase_config"), CsvConverter(typeof(PurchaseConfigurationCsvConverter))]
    public DataDictionary<ItemPurchaseConfigurationData> LootboxPurchaseConfiguration = new();
}

/// <summary>The cooldowns and the draws of one box.</summary>
public sealed class LootBoxConfigData : IIdentifiableData
{
    /// <summary>Hours between two free boxes; 0 or less gives none.</summary>
    [JsonProperty("free_cooldown_hrs")] public float FreeCooldownHrs;

    /// <summary>Hours between two boxes for a video; below 0 gives none, and 0 sets no limit.</summary>
    [JsonProperty("rv_cooldown_hrs")] public float RvCooldownHrs;

    [JsonProperty("random_rewards")] internal RandomDrawRewardConfig[] _randomRewards = [];

    [JsonProperty("identifier")] public string Identifier { get; init; } = "";

    public bool CanGetFree => FreeCooldownHrs > 0;

    public bool CanGetWithRv => RvCooldownHrs >= 0;

    /// <summary>Rolls each draw by itself, so a box may give anything from none to all of them.</summary>
    public List<RandomReward> GetRandomRewards() =>
    [
        .. _randomRewards.Where(draw => Rng.Shared.Float() <= draw.Probability)
            .Select(draw => new RandomReward(draw.RandomDrawId, Rng.Shared.Int(draw.AmountMin, draw.AmountMax + 1))),
    ];

    /// <summary>The mean amount that one box draws from each package.</summary>
    public Dictionary<string, float> GetDrawsWithWeights() => _randomRewards
        .GroupBy(draw => draw.RandomDrawId, draw => draw.Probability * (draw.AmountMin + draw.AmountMax) / 2f)
        .ToDictionary(weights => weights.Key, weights => weights.Sum());

    /// <summary>One card that a box may hold.</summary>
    /// <param name="RandomDrawId">The package of the random rewards that it is drawn from.</param>
    /// <param name="AmountMin">The least factor on what is drawn.</param>
    /// <param name="AmountMax">The largest.</param>
    /// <param name="Probability">From 0 to 1.</param>
    public sealed record RandomDrawRewardConfig(
        [property: JsonProperty("random_draw_id")] string RandomDrawId,
        [property: JsonProperty("amount_min")] int AmountMin,
        [property: JsonProperty("amount_max")] int AmountMax,
        [property: JsonProperty("probability")] float Probability);
}
