using Newtonsoft.Json;

namespace Grimhold.Economy;

/// <summary>Removes forced ads for as many days as its amount, or permanently when that is 0 or it is VIP.</summary>
public sealed class NoAdsReward : RewardData
{
    private const int GemsInsteadOfVip = 4200;

    [JsonProperty("is_vip")] public bool IsVip;

    public bool IsLimitedTime => !IsVip && Amount > 0;

    public override RewardIdentifier RewardIdentifier => new(RewardType.NoAds, IsLimitedTime.ToString());

    public override RewardData? DefaultReplacementReward =>
        IsVip ? new LootReward(LootType.Gem_1, GemsInsteadOfVip) : null;

    public override PurchaseProductType ProductType =>
        IsLimitedTime ? PurchaseProductType.Consumable : PurchaseProductType.NonConsumable;

    /// <summary>The identifier does not tell VIP from permanent.</summary>
    internal override RewardIdentifier MergeKey => IsVip ? new(RewardType, nameof(IsVip)) : RewardIdentifier;

    public override bool IsValid() => true;

    /// <summary>A limited period does not count as owning it: it can still be extended or made permanent.</summary>
    public override bool IsAlreadyRewarded() => DataManager.Instance is not null
        && (IsVip ? AdsController.instance.isVIP : AdsController.instance.HasNoAdsForGood);

    public override void InitializeWithCombinedId(string id) =>
        IsVip |= id.Equals("vip", StringComparison.OrdinalIgnoreCase);

    public override string GetCombinedId() => nameof(RewardType.NoAds);

    public override IReadOnlyList<string> GetAllPossibleCombinedIds() => [GetCombinedId(), $"{RewardType}-Vip"];
}
