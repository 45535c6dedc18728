/*
 * Describes a reward of one unit's shards by its id and the inherited amount. The id starts empty
 * and comes from the constructor, JSON or InitializeWithCombinedId; until then IsValid is false.
 */
using Newtonsoft.Json;

namespace Grimhold.Economy;

/// <summary>Shards of a base unit.</summary>
public sealed class ShardReward() : RewardData
{
    [JsonProperty("identifier")] public string ShardId = "";

    public ShardReward(string shardId, int amount) : this() => (ShardId, Amount) = (shardId, amount);

    public override RewardIdentifier RewardIdentifier => new(RewardType.Shard, ShardId);

    public override PurchaseProductType ProductType => PurchaseProductType.NonConsumable;

    /// <summary>
    /// Checks the id alone; an amount of 0 passes.
    /// </summary>
    public override bool IsValid() => !string.IsNullOrWhiteSpace(ShardId);

    public override void InitializeWithCombinedId(string id) => ShardId = id;

    public override IReadOnlyList<string> GetAllPossibleCombinedIds() =>
        CombinedIdsOf(RewardableContainer.Shared.GetAll<ShardRewardable>().Select(shard => shard.Identifier));
}
