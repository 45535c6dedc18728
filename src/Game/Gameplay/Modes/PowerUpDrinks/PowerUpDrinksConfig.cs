using Newtonsoft.Json;

namespace ZentarKitIntegration.Load;

/// <summary>The drinks that boost the hero for a while.</summary>
public sealed class PowerUpDrinksConfig : DeserializedConfiguration<PowerUpDrinksConfigDeserialized>
{
    public bool IsEnabled;
}

/// <summary>From which level the drinks are on offer.</summary>
public sealed class PowerUpDrinksLevelConfig
{
    public int StartLevel;
}

/// <summary>The table of the drinks.</summary>
public sealed class PowerUpDrinksConfigDeserialized
{
    /// <summary>Despite its name the CDN key holds the numbers of all three drinks.</summary>
    [CdnJsonProvider("adrenaline_duration")] public PowerUpStatsConfig PowerUpStats = new();
}

/// <summary>
/// The numbers of the three drinks. Durations are seconds: of the effect, of the rewarded offer, and of the wait that
/// stands in for that offer with a VIP. An increase ratio is added to 1 to form a factor.
/// </summary>
public sealed class PowerUpStatsConfig
{
    [JsonProperty("adrenaline_duration")] public float AdrenalineDuration;
    [JsonProperty("adrenaline_price")] public int AdrenalinePrice;
    [JsonProperty("adrenaline_rewarded_duration")] public float AdrenalineRewardedDuration;
    [JsonProperty("adrenaline_free_wait_duration")] public float AdrenalineFreeWaitDuration;
    [JsonProperty("adrenaline_speed_increase_ratio")] public float AdrenalineSpeedIncreaseRatio;

    /// <summary>The share of each hit that is blocked.</summary>
    [JsonProperty("adrenaline_armor_block_ratio")] public float AdrenalineArmorBlockRatio;

    [JsonProperty("magneto_duration")] public float MagnetoDuration;
    [JsonProperty("magneto_price")] public int MagnetoPrice;
    [JsonProperty("magneto_rewarded_duration")] public float MagnetoRewardedDuration;
    [JsonProperty("magneto_free_wait_duration")] public float MagnetoFreeWaitDuration;
    [JsonProperty("magneto_loot_increase_ratio")] public float MagnetoLootIncreaseRatio;
    [JsonProperty("magneto_range_increase_ratio")] public float MagnetoRangeIncreaseRatio;

    [JsonProperty("fire_duration")] public float FireDuration;
    [JsonProperty("fire_price")] public int FirePrice;
    [JsonProperty("fire_rewarded_duration")] public float FireRewardedDuration;
    [JsonProperty("fire_free_wait_duration")] public float FireFreeWaitDuration;
    [JsonProperty("fire_damage_increase_ratio")] public float FireDamageIncreaseRatio;
    [JsonProperty("fire_spawn_increase_ratio")] public float FireSpawnIncreaseRatio;
}
