using Newtonsoft.Json;

namespace Grimhold.Content;

/// <summary>The helpers' times, prices and upgrades, as <c>data/helpers.json</c> has them.</summary>
public sealed class HelperTable
{
    private const string FileName = "helpers.json";

    /// <summary>Seconds from the use of a recruit spot to the next one.</summary>
    [JsonProperty] public float spotDelay;

    /// <summary>The share of the full time that a helper stays for free.</summary>
    [JsonProperty] public float freeShare;

    /// <summary>Gems for the full time.</summary>
    [JsonProperty] public uint gemPrice;

    /// <summary>What the station sells. Nothing in it waits for a main level, so each row has one limit.</summary>
    [JsonProperty] public UpgradeRow[] upgrades = [];

    [JsonProperty] public SingleUpgradeRow single = new();

    /// <exception cref="InvalidDataException">A number or a list does not fit.</exception>
    public static HelperTable Read()
    {
        var table = DataFiles.Read<HelperTable>(FileName);
        if (table is not { spotDelay: > 0, freeShare: > 0 and <= 1, single: { seconds: > 0, secondsPerLevel: > 0 } })
            throw DataFiles.Fault(FileName, null, "times above 0, and a freeShare of at most 1");

        foreach (var row in table.upgrades)
        {
            if (row.Fault(benchLevels: 1) is { } fault) throw DataFiles.Fault(FileName, row.name, fault);
        }

        return table;
    }

    /// <summary>A fresh group, which reads the levels of the saved game.</summary>
    public NewUpgradeGroupConfig ToGroup() => new(nameof(NewUpgradeController.HelpersUpgrades))
    {
        SourceLoc = "helpers_station",
        LevelConfigs = [new([.. upgrades.Select(row => new SingleUpgradeLimitations(ToConfig(row), row.limits[0]))])],
    };

    private static NewUpgradeConfig ToConfig(UpgradeRow row)
    {
        var config = row.ToConfig();
        foreach (var type in Enum.GetValues<HelperType>())
        {
            if (HelpersUpgradeController.PowerOf(type) == row.stat) config.Icon = [HelperIcons.Of(type)];
        }

        return config;
    }
}

/// <summary>The helpers without the upgrade system: their strength is fixed, and one upgrade buys time.</summary>
public sealed class SingleUpgradeRow
{
    /// <summary>The full time at level 1.</summary>
    [JsonProperty] public int seconds;

    [JsonProperty] public int secondsPerLevel;

    /// <summary>Medals for the first upgrade.</summary>
    [JsonProperty] public int price;

    /// <summary>Factor on the price from one level to the next.</summary>
    [JsonProperty] public float priceFactor = 1;

    /// <summary>Each helper's factor on what it improves.</summary>
    [JsonProperty] public Dictionary<HelperType, float> bonuses = [];
}
