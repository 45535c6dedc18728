/*
 * Binds an item's id to its price entries for JSON, and turns those entries into purchase options
 * on request.
 */
using Newtonsoft.Json;

namespace Grimhold.Economy;

/// <summary>The ways to pay for one item, such as a loot box.</summary>
public sealed record ItemPurchaseConfigurationData : IIdentifiableData
{
    public ItemPurchaseConfigurationData(
        string identifier, IEnumerable<PurchaseConfigurationData> purchaseConfigurationData)
    {
        Identifier = identifier;
        PurchaseConfigurationData = [.. purchaseConfigurationData];
    }

    [JsonProperty("id")] public string Identifier { get; }

    [JsonProperty("purchase_type")] public IReadOnlyList<PurchaseConfigurationData> PurchaseConfigurationData { get; }

    /// <summary>
    /// Built anew on each read. Entries whose type has no option, such as None, drop out, so
    /// indexes may not match the price entries.
    /// </summary>
    public List<PurchaseOption> PurchaseOptions =>
        Economy.PurchaseConfigurationData.OptionsOf(PurchaseConfigurationData);
}
