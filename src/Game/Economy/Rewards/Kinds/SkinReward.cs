/*
 * Identifies a skin by its string key and answers from the stores and the saved progress whether
 * it exists and is already unlocked, which RewardManager uses to choose between it and its
 * replacement.
 */
using Gameplay.Core.Data.Skins;
using Newtonsoft.Json;

namespace Grimhold.Economy;

/// <summary>A skin of the shop.</summary>
public sealed class SkinReward : RewardData
{
    [JsonProperty("identifier")] public string SkinKey;

    public SkinReward(string skinID = "") => (SkinKey, Amount) = (skinID, 1);

    public override RewardIdentifier RewardIdentifier => new(RewardType.Skin, SkinKey);

    public override PurchaseProductType ProductType => PurchaseProductType.NonConsumable;

    public override bool IsExclusive => true;

    /// <summary>
    /// Looks only at the key, so unlike the inherited check it accepts an amount of 0.
    /// </summary>
    public override bool IsValid() => RewardStores.HasSkin(SkinKey);

    public override bool IsAlreadyRewarded() =>
        DataManager.Instance?.Get<SkinProgressData>().IsSkinUnlocked(SkinKey) == true;

    public override void InitializeWithCombinedId(string id) => SkinKey = id;

    public override IReadOnlyList<string> GetAllPossibleCombinedIds() =>
        CombinedIdsOf(RewardableContainer.Shared.GetAll<SkinRewardable>().Select(skin => skin.Identifier));
}
