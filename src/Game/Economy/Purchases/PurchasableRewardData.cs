/*
 * Keeps rewards and their prices together for JSON, and derives the purchase options from the
 * prices.
 */
using Newtonsoft.Json;

namespace Grimhold.Economy;

/// <summary>A list of rewards, and the prices at which it is sold.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed record PurchasableRewardData()
{
    /// <summary>
    /// Copies both sequences, so later changes to the caller's lists do not show up here.
    /// </summary>
    public PurchasableRewardData(IEnumerable<PurchaseConfigurationData> configurations, IEnumerable<RewardData> rewards)
        : this() => (PurchaseConfigurationData, RewardData) = ([.. configurations], [.. rewards]);

    [JsonProperty("purchase_data")]
    public List<PurchaseConfigurationData> PurchaseConfigurationData { get; init; } = [];

    [JsonProperty("reward_data")] public List<RewardData> RewardData { get; init; } = [];

    /// <summary>
    /// Recomputed on each read and kept out of the JSON, since opt-in serialisation skips unmarked
    /// members.
    /// </summary>
    public List<PurchaseOption> PurchaseOptions =>
        Economy.PurchaseConfigurationData.OptionsOf(PurchaseConfigurationData);
}
