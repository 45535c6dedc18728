using Newtonsoft.Json;

namespace Grimhold.Economy;

/// <summary>What something costs: a way of paying, and the members that this way needs.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed record PurchaseConfigurationData()
{
    private const DefaultValueHandling SkipZero = DefaultValueHandling.Ignore;

    public PurchaseConfigurationData(PurchaseType type) : this() => PurchaseType = type;

    public PurchaseConfigurationData(PurchaseType type, CurrencyType currencyType, uint cost) : this(type) =>
        (CurrencyType, Cost) = (currencyType, cost);

    public PurchaseConfigurationData(PurchaseType type, string shardId, uint cost) : this(type) =>
        (RequiredShardId, Cost) = (shardId, cost);

    public PurchaseConfigurationData(PurchaseType type, string bundleIdentifier) : this(type) =>
        BundleIdentifier = bundleIdentifier;

    public PurchaseConfigurationData(PurchaseType type, LootType lootType, uint cost) : this(type) =>
        (LootType, Cost) = (lootType, cost);

    // Always written and read: a left-out or mistyped way of paying would come back as free.
    [JsonProperty("purchase_type"), JsonConverter(typeof(SafeStringEnumConverter))]
    public PurchaseType PurchaseType { get; init; } = PurchaseType.Free;

    [JsonProperty("currency_type", DefaultValueHandling = SkipZero), JsonConverter(typeof(SafeStringEnumConverter))]
    public CurrencyType CurrencyType { get; init; }

    [JsonProperty("shard_id", DefaultValueHandling = SkipZero)]
    public string? RequiredShardId { get; init; }

    /// <summary>The product of the store, for a purchase with real money.</summary>
    [JsonProperty("iap_bundle_id", DefaultValueHandling = SkipZero), IapProductSelector]
    public string? BundleIdentifier { get; init; }

    [JsonProperty("loot_type", DefaultValueHandling = SkipZero), JsonConverter(typeof(SafeStringEnumConverter))]
    public LootType LootType { get; init; }

    /// <summary>How much of the currency, the shard or the loot.</summary>
    [JsonProperty("cost", DefaultValueHandling = SkipZero)]
    public uint Cost { get; init; }

    public bool HasCurrency => PurchaseType == PurchaseType.Currency;

    public bool HasShard => PurchaseType == PurchaseType.Shard;

    public bool HasIAP => PurchaseType == PurchaseType.IAP;

    public bool HasLoot => PurchaseType == PurchaseType.Loot;

    public bool HasCost => HasCurrency || HasShard || HasLoot;

    /// <summary>The options of several prices in their order, without those that name no way of paying.</summary>
    public static List<PurchaseOption> OptionsOf(IEnumerable<PurchaseConfigurationData> configurations)
    {
        var options = new List<PurchaseOption>();
        foreach (var configuration in configurations)
        {
            if (configuration.TryGetPurchaseOption(out var option)) options.Add(option);
        }

        return options;
    }

    public bool ShouldEnable(PurchaseType type) => type == PurchaseType;

    /// <summary>A price in a table and the same price in a template are one option.</summary>
    public bool TryGetPurchaseOption(out PurchaseOption option)
    {
        PurchaseOptionData? price = PurchaseType switch
        {
            PurchaseType.Currency => new CurrencyPurchaseOptionData(CurrencyType, Cost),
            PurchaseType.Shard => new ShardPurchaseOptionData(RequiredShardId, Cost),
            PurchaseType.IAP => new IapPurchaseOptionData(BundleIdentifier),
            PurchaseType.Loot => new LootPurchaseOptionData(LootType, Cost),
            PurchaseType.Free => new FreePurchaseOptionData(),
            PurchaseType.RewardedVideo => new RewardedVideoPurchaseOptionData(AdsPlacementType.None),
            _ => null,
        };
        option = price?.GetPurchaseOption() ?? default;
        return price is not null;
    }

    // The serialiser finds these by name, and leaves out the members of the other ways of paying.
    public bool ShouldSerializeCurrencyType() => HasCurrency;

    public bool ShouldSerializeRequiredShardId() => HasShard;

    public bool ShouldSerializeBundleIdentifier() => HasIAP;

    public bool ShouldSerializeLootType() => HasLoot;
}
