/*
 * Describes a queue of steps, where each step is a bundle of rewards with its ways to pay. Missing
 * lists become empty ones, so readers need no null checks. A step merges its rewards once, when it
 * is built, and its list properties all read from the resulting Goods.
 */
using Newtonsoft.Json;

namespace Grimhold.Meta;

/// <summary>Steps that are bought in their order.</summary>
[JsonObject(MemberSerialization.OptIn)]
[method: JsonConstructor]
public sealed record InfiniteOfferQueueData(
    [property: JsonProperty("id")] string Identifier, List<InfiniteOfferStepData>? StepData) : IIdentifiableData
{
    private const int SampleSteps = 50;
    private const int SampleRewards = 3;

    /// <summary>
    /// Draws a random id, so that queues made without one are unlikely to share it.
    /// </summary>
    public InfiniteOfferQueueData() : this($"Queue_{Rng.Shared.Int(0, int.MaxValue)}", null)
    {
    }

    /// <summary>
    /// Stands in for the property that the record would generate from its parameter, turning null
    /// into an empty list. Only this record can replace the list.
    /// </summary>
    [JsonProperty("step_data")] public List<InfiniteOfferStepData> StepData { get; private set; } = StepData ?? [];

    public IReadOnlyList<InfiniteOfferStepData> Steps => StepData;

    /// <summary>For trying out a screen: replaces the steps with many free ones.</summary>
    public void FillInRandomRewards() => StepData =
    [
        .. Enumerable.Range(0, SampleSteps).Select(step => new InfiniteOfferStepData(
            [.. Enumerable.Range(0, SampleRewards).Select(_ => SampleReward(step))], [new()])),
    ];

    private static RewardData SampleReward(int step)
    {
        // The first step gets this fixed reward, so the start of a sample queue is predictable.
        if (step == 0) return RewardUtil.GetInstanceWith("LootBox-base_shards_legendary", 1);

        var (currencies, loot) = (Enum.GetValues<CurrencyType>(), Enum.GetValues<LootType>());
        // An even chance of currency or loot. The first currency value is left out, while loot
        // starts at index 0. The upper bounds must be exclusive, since Length itself would overrun
        // the array.
        return Rng.Shared.Float() < 0.5f
            ? new CurrencyReward(currencies[Rng.Shared.Int(1, currencies.Length)], (uint)Rng.Shared.Int(1, 4))
            : new LootReward(loot[Rng.Shared.Int(0, loot.Length)], Rng.Shared.Int(1000, 4000));
    }
}

/// <summary>A bundle of rewards, and the ways to pay for it.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed record InfiniteOfferStepData(
    List<RewardData>? RewardData, List<PurchaseConfigurationData>? PurchaseConfigurationData)
{
    /// <summary>Rewards of the same thing are merged.</summary>
    public PurchasableRewardData Goods { get; } =
        new(PurchaseConfigurationData ?? [], RewardData?.AggregateRewards() ?? []);

    /// <summary>
    /// Reads from Goods, so the merged rewards are written to JSON and not the list that was passed
    /// in.
    /// </summary>
    [JsonProperty("reward_data")] public List<RewardData> RewardData => Goods.RewardData;

    [JsonProperty("purchase_options")]
    public List<PurchaseConfigurationData> PurchaseConfigurationData => Goods.PurchaseConfigurationData;

    public IReadOnlyList<RewardData> Rewards => RewardData;

    public IReadOnlyList<PurchaseConfigurationData> PurchaseOptions => PurchaseConfigurationData;

    /// <summary>
    /// One free option is enough, even beside paid ones.
    /// </summary>
    internal bool IsFree => PurchaseConfigurationData.Exists(option => option.PurchaseType == PurchaseType.Free);
}
