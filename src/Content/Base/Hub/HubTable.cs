using Newtonsoft.Json;

namespace Grimhold.Content;

/// <summary>The farms, the base's pack and what enemies drop for the base, as <c>data/hub.json</c> has them.</summary>
public sealed class HubTable
{
    private const string FileName = "hub.json";

    [JsonProperty] public FarmRow[] farms = [];

    /// <summary>The store's id of the base's pack.</summary>
    [JsonProperty] public string pack = "";

    /// <summary>The components that an enemy, a boss and the defender of an invaded base may drop.</summary>
    [JsonProperty] public ComponentDropRow enemyDrop = new(), bossDrop = new(), defenderDrop = new();

    /// <summary>The health of the brain in an invaded base, for each layout.</summary>
    [JsonProperty] public int[] brainHealth = [];

    /// <exception cref="InvalidDataException">The lists of a farm do not fit each other.</exception>
    public static HubTable Read()
    {
        var table = DataFiles.Read<HubTable>(FileName);
        foreach (var farm in table.farms)
        {
            if (farm.Fault is { } fault) throw DataFiles.Fault(FileName, farm.name, fault);
        }

        return table.brainHealth.Length == Assets.Get<BaseLayoutTable>().Layouts.Length
            ? table
            : throw DataFiles.Fault(FileName, nameof(brainHealth), "a number for each layout");
    }
}

/// <summary>One farm of that table.</summary>
public sealed class FarmRow
{
    /// <summary>Names its saved time of harvest.</summary>
    [JsonProperty] public string name = "";

    /// <summary>What it makes.</summary>
    [JsonProperty] public LootType currency;

    /// <summary>The minimum amount of it in the base's pack.</summary>
    [JsonProperty] public int packMinimum;

    /// <summary>Its income an hour and its capacity. Level 0 is a farm that is not built yet.</summary>
    [JsonProperty] public UpgradeRow[] upgrades = [];

    /// <summary>The upgrades that its crop buys in a random draw. These have no prices of their own.</summary>
    [JsonProperty] public UpgradeRow[] prizes = [];

    /// <summary>The price of a draw, by the number of draws so far.</summary>
    [JsonProperty] public BigInteger[] drawPrices = [];

    internal string? Fault =>
        upgrades.Select(row => row.Fault(benchLevels: 0)).FirstOrDefault(fault => fault is not null)
        ?? (upgrades.Length != 2 || upgrades.Any(row => row.values is not [0, > 0, ..])
            ? "an income and a capacity that begin with 0"
            : drawPrices.Length == 0 || prizes.Length == 0 ? "prizes and their prices" : null);

    /// <summary>Fresh groups, which read the levels of the saved game.</summary>
    public FarmGroupConfig ToConfig() =>
        new(currency, GroupOf(name, upgrades), GroupOf(name + "_Random", prizes), new(drawPrices));

    private static NewUpgradeGroupConfig GroupOf(string name, UpgradeRow[] rows) => new(name)
    {
        SourceLoc = "farm_title",
        LevelConfigs =
        [
            new([.. rows.Select(row => new SingleUpgradeLimitations(row.ToConfig(), row.values.Length - 1))]),
        ],
    };
}

/// <summary>A drop of the currency of the base's upgrades.</summary>
public sealed class ComponentDropRow
{
    /// <summary>In per cent.</summary>
    [JsonProperty] public int chance;

    [JsonProperty] public int pieces = 1;

    /// <summary>What each piece is worth.</summary>
    [JsonProperty] public int worth;

    internal DropLootData[] ToRows() =>
    [
        new()
        {
            lootType = LootType.BaseComponent1,
            dropChance = chance,
            dropCountRange = new(pieces, pieces),
            amountRange = new(worth, worth),
        },
    ];
}
