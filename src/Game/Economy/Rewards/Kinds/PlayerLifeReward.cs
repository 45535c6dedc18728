/*
 * Needs nothing but an amount, so its identifier has no string part and any id text is ignored.
 */
namespace Grimhold.Economy;

/// <summary>Lives for the current game mode.</summary>
public sealed class PlayerLifeReward() : RewardData
{
    public PlayerLifeReward(int amount) : this() => Amount = amount;

    public override RewardIdentifier RewardIdentifier => new(RewardType.PlayerLife, null);

    public override void InitializeWithCombinedId(string id) { }

    /// <summary>
    /// The inherited form would end in a bare '-'.
    /// </summary>
    public override string GetCombinedId() => nameof(RewardType.PlayerLife);

    public override IReadOnlyList<string> GetAllPossibleCombinedIds() => [GetCombinedId()];
}
