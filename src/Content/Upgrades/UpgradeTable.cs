using Newtonsoft.Json;

namespace Grimhold.Content;

/// <summary>What the benches sell, as <c>data/upgrades.json</c> has it.</summary>
public sealed class UpgradeTable
{
    private const string FileName = "upgrades.json";

    /// <summary>What the stats begin with, beside the values of level 0.</summary>
    [JsonProperty] public Dictionary<NewUpgradeEnum, double> defaults = [];

    /// <summary>Its level is the bench level, which decides the weapon.</summary>
    [JsonProperty] public UpgradeRow main = new();

    [JsonProperty] public UpgradeRow[] subs = [];

    /// <exception cref="InvalidDataException">The lists of a row don't fit each other or the bench levels.</exception>
    public static UpgradeTable Read()
    {
        var table = DataFiles.Read<UpgradeTable>(FileName);
        foreach (var row in table.subs.Prepend(table.main))
        {
            if (row.Fault(row == table.main ? 0 : table.main.values.Length) is { } fault)
                throw DataFiles.Fault(FileName, row.name, fault);
        }

        return table;
    }

    /// <summary>A fresh group, which reads the levels of the saved game.</summary>
    public NewUpgradeGroupConfig ToGroup()
    {
        var configs = Array.ConvertAll(subs, row => row.ToConfig());
        return new NewUpgradeGroupConfig(nameof(NewUpgradeController.BenchUpgrades))
        {
            SourceLoc = "bench_weapons",
            MainConfig = main.ToConfig(),
            LevelConfigs = [.. main.values.Select((_, level) => LimitsAt(level))],
        };

        LevelConfig LimitsAt(int level) =>
            new([.. subs.Zip(configs, (row, config) => new SingleUpgradeLimitations(config, row.limits[level]))]);
    }
}

/// <summary>One upgrade of that table.</summary>
public sealed class UpgradeRow
{
    /// <summary>Names its saved level and its texts.</summary>
    [JsonProperty] public string name = "";

    [JsonProperty] public NewUpgradeEnum stat;
    [JsonProperty] public NewUpgradeController.UpgradeType type;

    /// <summary>The next weapon does not wait for it.</summary>
    [JsonProperty] public bool optional;

    /// <summary>Its highest level at each bench level; -1 is locked.</summary>
    [JsonProperty] public int[] limits = [];

    /// <summary>What it gives at each of its levels, from 0.</summary>
    [JsonProperty] public double[] values = [];

    /// <summary>The cost of upgrading from each level.</summary>
    [JsonProperty] public Dictionary<LootType, BigInteger[]> prices = [];

    internal string? Fault(int benchLevels) =>
        prices.Count == 0 || prices.Values.Any(list => list.Length != values.Length - 1)
            ? "one price less than there are values"
        : limits.Length != benchLevels ? $"{benchLevels} limits"
        : !limits.SequenceEqual(limits.Order()) || limits.Any(limit => limit < -1 || limit >= values.Length)
            ? $"rising limits from -1 to {values.Length - 1}"
        : null;

    internal NewUpgradeConfig ToConfig() => new(name)
    {
        Icon = [Icons.Of(stat)],
        LocTitle = $"upgrade_{name}",
        LocDesc = $"upgrade_{name}_desc",
        UpgradeEnum = stat,
        UpgradeType = type,
        IgnoreForParentUpgrade = optional,
        ShowInitialLevelInStats = values[0] != 0,
        StatsArray = new(values),
        Prices = [.. prices.Select(line => new UpgradeCostConfig(line.Key, new(line.Value)))],
    };
}
