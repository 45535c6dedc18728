using Newtonsoft.Json;

namespace ZentarKitIntegration.Load;

/// <summary>A unit that defends the base.</summary>
public sealed class UnitBaseConfig
{
    /// <summary>Its id as the target of upgrades and shards.</summary>
    [JsonProperty("unit_type")] public string UnitType { get; init; } = "";

    /// <summary>The group that the upgrade screen lists it under.</summary>
    [JsonProperty("unit_category")] public string UnitCategory { get; init; } = "";

    [JsonProperty("unit_rarity")] public ShardRarity UnitRarity { get; init; }
}

/// <summary>What it takes to bring a target to a level.</summary>
public sealed class BaseUpgradePriceConfig
{
    [JsonProperty("target_id")] public string TargetId { get; init; } = "";

    [JsonProperty("level")] public int Level { get; init; }

    /// <summary>Shards of the target itself.</summary>
    [JsonProperty("shards")] public int Shards { get; init; }

    /// <summary>Counted in <see cref="BaseDefenceConfig.PriceLoot"/>.</summary>
    [JsonProperty("price")] public int Price { get; init; }

    /// <summary>The time in the queue, before the base's multiplier.</summary>
    [JsonProperty("seconds")] public int Seconds { get; init; }

    public static BaseUpgradePriceConfig CreateDefault(string targetId, int level) =>
        new() { TargetId = targetId, Level = level };

    public static BaseUpgradePriceConfig CreateInterpolated(
        int level, BaseUpgradePriceConfig lowerConf, BaseUpgradePriceConfig higherConf, float interpolationFactor) =>
        new()
        {
            TargetId = higherConf.TargetId,
            Level = level,
            Price = GetInterpolatedValue(lowerConf.Price, higherConf.Price, interpolationFactor),
            Shards = GetInterpolatedValue(lowerConf.Shards, higherConf.Shards, interpolationFactor),
            Seconds = GetInterpolatedValue(lowerConf.Seconds, higherConf.Seconds, interpolationFactor),
        };

    /// <summary>Computed in single precision, then rounded down.</summary>
    public static int GetInterpolatedValue(int lowerValue, int higherValue, float factor) =>
        (int)MathF.Floor((higherValue - lowerValue) * factor + lowerValue);
}

/// <summary>One stat of one target, by upgrade level.</summary>
public sealed class BaseUpgradeValuesConfig
{
    [JsonProperty("target_id")] public string TargetId = "";
    [JsonProperty("upgrade_type")] public string UpgradeType = "";
    [JsonProperty("values")] public float[] Values = [];
}

/// <summary>The level that a target has in a new base.</summary>
public sealed class StartUpgradeConfig
{
    [JsonProperty("target_id")] public string TargetId = "";
    [JsonProperty("upgrade_level")] public int UpgradeLevel;
}

/// <summary>The base's multiplier from a rating on. Rows stand in rising order.</summary>
public sealed class MultiplierConfig
{
    [JsonProperty("multiplier_value")] public float MultiplierValue;

    /// <summary>The rating from which the row applies.</summary>
    [JsonProperty("efficient_cells")] public int EfficientCells;
}
