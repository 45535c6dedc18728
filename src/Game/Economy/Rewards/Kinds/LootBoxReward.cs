/*
 * Carries a loot box's identifier and a count, which RewardPresenter.OpenLootBox uses to open the
 * boxes one after another.
 */
using Newtonsoft.Json;

namespace Grimhold.Economy;

/// <summary>A loot box. Granting it opens the box's screen, which grants what is inside.</summary>
public sealed class LootBoxReward() : RewardData
{
    [JsonProperty("identifier")] private string _identifier = "";

    public LootBoxReward(string identifier, int amount) : this() => (_identifier, Amount) = (identifier, amount);

    /// <exception cref="ArgumentException">The identifier names no loot box.</exception>
    public LootBoxReward(RewardIdentifier identifier, int amount) : this(identifier.StringIdentifier ?? "", amount)
    {
        // Runs after the chained constructor has turned a null string into an empty one, so null,
        // empty and blank identifiers all end here. The string constructor makes no such check.
        if (identifier.RewardType != RewardType.LootBox || string.IsNullOrWhiteSpace(Identifier))
            throw new ArgumentException("Trying to create LootboxReward with invalid identifier");
    }

    public string Identifier => _identifier;

    public override RewardIdentifier RewardIdentifier => new(RewardType.LootBox, Identifier);

    /// <summary>
    /// Takes any text as it is, so an unknown box name is not noticed here.
    /// </summary>
    public override void InitializeWithCombinedId(string id) => _identifier = id;

    public override IReadOnlyList<string> GetAllPossibleCombinedIds() =>
        CombinedIdsOf(RewardableContainer.Shared.GetAll<LootBoxRewardable>().Select(box => box.Identifier));
}
