using System.ComponentModel;
using Newtonsoft.Json;

namespace Grimhold.Store;

/// <summary>A product of the store: what it costs, and the rewards that one purchase grants.</summary>
public sealed record IAPProductConfig() : IIdentifiableData
{
    public IAPProductConfig(string bundleId, List<RewardData> rewards, double usdPrice) : this() =>
        (BundleId, Rewards, UsdPrice) = (bundleId, rewards, usdPrice);

    /// <summary>The id under which the store sells it.</summary>
    [JsonProperty("bundle_id")] public string BundleId { get; init; } = "";

    [JsonProperty("usd_price")] public double UsdPrice { get; init; }

    /// <summary>Carried with the product for reports; nothing depends on it.</summary>
    [JsonProperty("reward_bundle_identifier", DefaultValueHandling = DefaultValueHandling.Ignore), DefaultValue("")]
    public string RewardBundleId { get; init; } = "";

    /// <summary>Empty where a feature decides the goods, and pays them through <see cref="PurchasePayer"/>.</summary>
    [JsonProperty("rewards", NullValueHandling = NullValueHandling.Ignore)]
    public List<RewardData> Rewards { get; init; } = [];

    public string Identifier => BundleId;

    /// <summary>The rewards, without those of a kind that could not be read.</summary>
    public IEnumerable<RewardData> AllRewards => Rewards.OfType<RewardData>();

    public int RewardCount => Rewards.Count;

    public bool HasReward(RewardType type) => GetRewardsByType(type).Any();

    public bool HasReward(RewardIdentifier identifier) => GetRewardsByIdentifier(identifier).Any();

    public IEnumerable<RewardData> GetRewardsByType(RewardType type) =>
        AllRewards.Where(reward => reward.RewardType == type);

    public IEnumerable<RewardData> GetRewardsByIdentifier(RewardIdentifier identifier) =>
        GetRewards<RewardData>(identifier);

    public IEnumerable<T> GetRewards<T>() where T : RewardData => Rewards.OfType<T>();

    public IEnumerable<T> GetRewards<T>(RewardIdentifier identifier) where T : RewardData =>
        GetRewards<T>().Where(reward => reward.IsIdentifiedBy(identifier));

    public IEnumerable<RewardData> NonConsumableRewards() =>
        AllRewards.Where(reward => reward.ProductType == PurchaseProductType.NonConsumable);
}
