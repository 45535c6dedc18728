using Gameplay.Core.Hats.Data;
using Newtonsoft.Json;

namespace Grimhold.Economy;

/// <summary>A hat, by its number.</summary>
public sealed class HatReward() : RewardData
{
    public HatReward(int rewardHatId, int amount = 1) : this() => (RewardHatId, Amount) = (rewardHatId, amount);

    /// <summary>Negative until a hat is named, so that a mistyped id does not grant the first one.</summary>
    [JsonProperty("reward_hat_id")]
    public int RewardHatId { get; set; } = -1;

    public override RewardIdentifier RewardIdentifier => new(RewardType.Hat, RewardHatId.ToString());

    public override PurchaseProductType ProductType => PurchaseProductType.NonConsumable;

    public override bool IsExclusive => true;

    public override bool IsValid() => RewardHatId >= 0 && RewardStores.HasHat(RewardHatId);

    public override bool IsAlreadyRewarded() =>
        DataManager.Instance?.Get<CoreHatProgressData>().IsHatUnlocked(RewardHatId) == true;

    public override void InitializeWithCombinedId(string id)
    {
        if (int.TryParse(id, out var hat)) RewardHatId = hat;
        else Log.Error($"Hat type {id} not found");
    }

    public override IReadOnlyList<string> GetAllPossibleCombinedIds() => CombinedIdsOf(GetHatOptions());

    /// <summary>The ids of the hats that can be shown as a reward.</summary>
    public static IEnumerable<int> GetHatOptions() =>
        RewardableContainer.Shared.GetAll<HatRewardable>().Select(hat => hat.Identifier);
}
