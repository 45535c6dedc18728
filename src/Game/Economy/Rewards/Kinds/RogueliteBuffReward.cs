/*
 * Names a perk by its enum member and uses the inherited amount as the number of levels.
 */
using Newtonsoft.Json;

namespace Grimhold.Economy;

/// <summary>Levels of one perk of the current run.</summary>
public sealed class RogueliteBuffReward() : RewardData
{
    [JsonProperty("buff_type")] public RogueliteBuffType RogueliteBuffType;

    public RogueliteBuffReward(RogueliteBuffType perk, int amount) : this() =>
        (RogueliteBuffType, Amount) = (perk, amount);

    public override RewardIdentifier RewardIdentifier => new(RewardType.RogueliteBuff, RogueliteBuffType.ToString());

    /// <summary>
    /// Throws ArgumentException for an undefined name, so RewardDataConverter drops the whole
    /// reward, including its replacement.
    /// </summary>
    public override void InitializeWithCombinedId(string id) =>
        RogueliteBuffType = ParseName<RogueliteBuffType>(id, nameof(RogueliteBuffType));
}
