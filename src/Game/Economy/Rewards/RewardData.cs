using System.Diagnostics.CodeAnalysis;
using Newtonsoft.Json;

namespace Grimhold.Economy;

/// <summary>
/// An amount of something that the game hands out. In data files it is written as
/// <c>{ "combined_id": "Loot-Gem_1", "amount": 50 }</c>. Reward objects are shared: do not change a configured one.
/// </summary>
[Shared, JsonObject(MemberSerialization.OptIn), JsonConverter(typeof(RewardDataConverter))]
public abstract class RewardData
{
    public const string RewardTypeJsonKey = "reward_type";
    public const string CombinedIdJsonKey = "combined_id";

    /// <summary>Given instead when this one is invalid or already owned.</summary>
    [JsonProperty("replacement_reward", NullValueHandling = NullValueHandling.Ignore)]
    private RewardData? replacementReward;

    [JsonProperty("amount", DefaultValueHandling = DefaultValueHandling.Ignore)]
    public int Amount { get; set; }

    [JsonProperty(RewardTypeJsonKey)] public RewardType RewardType => RewardIdentifier.RewardType;

    public abstract RewardIdentifier RewardIdentifier { get; }

    /// <summary>Used when no valid replacement is configured.</summary>
    public virtual RewardData? DefaultReplacementReward => null;

    /// <summary>A non-consumable reward is recorded once in the purchase records when it is granted.</summary>
    public virtual PurchaseProductType ProductType => PurchaseProductType.Consumable;

    /// <summary>Whether a shelf that shows it carries the "exclusive" tag.</summary>
    public virtual bool IsExclusive => false;

    /// <summary>Rewards with equal keys can be added up.</summary>
    internal virtual RewardIdentifier MergeKey => RewardIdentifier;

    public virtual bool IsValid() => Amount > 0;

    public virtual bool IsAlreadyRewarded() => false;

    /// <param name="id">What follows the kind's name and the first '-' in a combined id.</param>
    public abstract void InitializeWithCombinedId(string id);

    public virtual string GetCombinedId() => $"{RewardType}-{RewardIdentifier.StringIdentifier}";

    /// <summary>The names that data may use for this kind, where they can be listed. For tools and checks.</summary>
    public virtual IReadOnlyList<string> GetAllPossibleCombinedIds() => [];

    public bool TryGetReplacementReward([NotNullWhen(true)] out RewardData? reward)
    {
        reward = replacementReward?.IsValid() == true ? replacementReward : DefaultReplacementReward;
        return reward is not null;
    }

    public void SetReplacementReward(RewardData? reward) => replacementReward = reward;

    public bool IsIdentifiedBy(RewardIdentifier identifier) => RewardIdentifier == identifier;

    public bool IsSameType(RewardData other) => IsIdentifiedBy(other.RewardIdentifier);

    public override string ToString() => $"{GetCombinedId()} x{Amount}";

    /// <summary>Takes the amount that was given with a combined id.</summary>
    internal virtual void SetAmount(double amount) => Amount = int.CreateSaturating(amount);

    internal virtual void Merge(RewardData other) => Amount = ((long)Amount + other.Amount).ToIntSafe();

    internal RewardData Copy() => (RewardData)MemberwiseClone();

    protected IReadOnlyList<string> CombinedIdsOf<T>(IEnumerable<T> ids) =>
        [.. ids.Select(id => $"{RewardType}-{id}")];

    protected static bool TryParseName<T>(string id, out T value, bool ignoreCase = true) where T : struct, Enum =>
        Enum.TryParse(id, ignoreCase, out value) && Enum.IsDefined(value);

    /// <exception cref="ArgumentException">The id names no member.</exception>
    protected static T ParseName<T>(string id, string kind) where T : struct, Enum =>
        TryParseName(id, out T value) ? value : throw new ArgumentException($"{kind} type {id} not found");
}
