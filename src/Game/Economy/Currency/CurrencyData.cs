using Newtonsoft.Json;

namespace Grimhold.Economy;

/// <summary>Stand-in for the wallet of keys and tickets. Nothing adds to it or spends from it yet.</summary>
public sealed class CurrencyData : DataContainer
{
    [JsonProperty("currencies")] internal Dictionary<CurrencyType, long> _currencies = [];

    public long GetAmount(CurrencyType type) => _currencies.GetValueOrDefault(type);
}
