/*
 * Ties a reward to one CurrencyType, which gives its identifier, is parsed from the combined id
 * and must not be None for the reward to be valid.
 */
using Newtonsoft.Json;

namespace Grimhold.Economy;

/// <summary>Keys or tickets for the currency wallet.</summary>
public sealed class CurrencyReward() : RewardData
{
    [JsonProperty("currency_type")] public CurrencyType CurrencyType;

    /// <summary>
    /// An amount above int.MaxValue is capped there; wrapped to a negative number, it would fail
    /// IsValid.
    /// </summary>
    public CurrencyReward(CurrencyType currencyType, uint amount) : this() =>
        (CurrencyType, Amount) = (currencyType, int.CreateSaturating(amount));

    public override RewardIdentifier RewardIdentifier => RewardIdentifier.Of(CurrencyType);

    public override bool IsValid() => Amount > 0 && CurrencyType != CurrencyType.None;

    public override void InitializeWithCombinedId(string id) => CurrencyType = ParseName<CurrencyType>(id, "Currency");

    public override IReadOnlyList<string> GetAllPossibleCombinedIds() =>
        CombinedIdsOf(Enum.GetValues<CurrencyType>().Except([CurrencyType.None]));
}
