using Newtonsoft.Json;

namespace Grimhold.Meta;

/// <summary>A product of the store, and the lines of the battle pass that it unlocks permanently.</summary>
public sealed class BattlePassIAP : DataAsset
{
    [JsonProperty] public string productId = "";
    [JsonProperty] public bool isPremium;
    [JsonProperty] public bool isPremiumVIP;
}
