/*
 * Pairs a loot type with the amount inherited from RewardData.
 */
using Newtonsoft.Json;

namespace Grimhold.Economy;

/// <summary>Loot for the loot wallet.</summary>
public sealed class LootReward() : RewardData
{
    [JsonProperty("loot_type")] public LootType LootType;

    public LootReward(LootType lootType, int amount) : this() => (LootType, Amount) = (lootType, amount);

    public override RewardIdentifier RewardIdentifier => RewardIdentifier.Of(LootType);

    /// <summary>
    /// Case is ignored, so "gem_1" gives Gem_1. An undefined name throws ArgumentException, which
    /// RewardDataConverter logs and reads as null.
    /// </summary>
    public override void InitializeWithCombinedId(string id) => LootType = ParseName<LootType>(id, "Loot");

    public override IReadOnlyList<string> GetAllPossibleCombinedIds() => CombinedIdsOf(LootUtility.LootTypes);
}
