using Newtonsoft.Json;

namespace Grimhold.Economy;

/// <summary>Stands for one draw from a package of the random rewards. Its amount multiplies what is drawn.</summary>
public sealed class RandomReward() : RewardData
{
    [JsonProperty("identifier")] public string RandomDrawId = "";

    public RandomReward(string randomDrawId, int amount) : this() => (RandomDrawId, Amount) = (randomDrawId, amount);

    public override RewardIdentifier RewardIdentifier => new(RewardType.Random, RandomDrawId);

    public override PurchaseProductType ProductType => PurchaseProductType.NonConsumable;

    public override bool IsValid() => !string.IsNullOrWhiteSpace(RandomDrawId);

    public override void InitializeWithCombinedId(string id) => RandomDrawId = id;
}
