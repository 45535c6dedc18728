using Newtonsoft.Json;

namespace Grimhold.Gameplay;

/// <summary>One round through the chain of worlds: its name, and how much harder it is than the first.</summary>
public sealed class PrestiegeData
{
    /// <summary>The round's name in reports, and the key of its text in the prestige menu.</summary>
    [JsonProperty] public string modeName = "";

    /// <summary>The level whose gems the end of this round pays, from 1.</summary>
    [JsonProperty] public int prestigeLevel = 1;

    /// <summary>Added to the world's factor on the enemies' health.</summary>
    [JsonProperty] public float mobHPMulAdd;

    /// <summary>
    /// Added to the world's loot divisor: more coins, fewer materials. Any at all cuts a piece of 2 to 1.
    /// </summary>
    [JsonProperty] public float lootDropDivAdd;

    /// <summary>Seconds between two gems dropped by enemies.</summary>
    [JsonProperty] public float delayForCrystallDrop;

    /// <summary>The key of the picture at the top of the prestige menu.</summary>
    [JsonProperty] public string uiTopIcoSprite = "";

    public ulong crystalsRewardAmount => RemoteConfigLoader.PrestigeGemsConfig.GetPrestigeGemsReward(prestigeLevel);
}
