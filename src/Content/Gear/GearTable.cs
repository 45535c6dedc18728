using Newtonsoft.Json;
using static Grimhold.Progression.GearsGlobalConfig;

namespace Grimhold.Content;

/// <summary>The designs of gear and their levels, as <c>data/gear.json</c> has them.</summary>
public sealed class GearTable
{
    private const string FileName = "gear.json";

    /// <summary>From common to ultimate.</summary>
    [JsonProperty] public RarityRow[] rarities = [];

    /// <summary>The cost of upgrading from each level. Higher levels keep the last entry.</summary>
    [JsonProperty] public int[] levelShards = [];

    [JsonProperty] public ulong[] levelCash = [];
    [JsonProperty] public GearRow[] designs = [];

    /// <exception cref="InvalidDataException">A list is too short, or a design has no picture or no stat.</exception>
    public static GearTable Read()
    {
        var table = DataFiles.Read<GearTable>(FileName);
        var levels = table.rarities.Select(row => row.levels).ToList();
        if (levels.Count != Enum.GetValues<Rarity>().Length || levels[0] < 2 || !levels.SequenceEqual(levels.Order()))
            throw DataFiles.Fault(FileName, nameof(rarities), "six rows with rising levels, from 2");
        if (table.levelShards is [] || table.levelCash is [])
            throw DataFiles.Fault(FileName, null, "the shards and the cash of a level");

        foreach (var row in table.designs)
        {
            if (row.kind == GearTypeEnum.Generic || row.stats.Count == 0 || GearIcons.Of(row.id) is null
                || table.designs.Count(other => other.id == row.id) > 1)
                throw DataFiles.Fault(FileName, row.id, "a kind, a stat, and an id of its own that has a picture");
        }

        return table;
    }

    public GearsGlobalConfig ToConfig() => new()
    {
        _configs = [.. designs.Select(row => row.ToConfig(rarities))],
        RarityConfigs = [.. Enum.GetValues<Rarity>().Select(RarityLooks.Of)],
        _maxLevelPerRarity = [.. rarities.Select(row => row.levels - 1)],
        _levelsCost = [.. levelCash],
        _levelsShards = [.. levelShards],
        _gearConfigurations =
        [
            new(GearTypeEnum.Glasses, GearIcons.Glasses, GearIcons.GlassesShard),
            new(GearTypeEnum.Boots, GearIcons.Boots, GearIcons.BootsShard),
            new(GearTypeEnum.Watch, GearIcons.Watch, GearIcons.WatchShard),
        ],
        GenericRandomShardIcon = Icons.Of(LootType.GearRandomShard),
    };
}

/// <summary>How strong the pieces of one rarity are, for a stat of weight 1.</summary>
public sealed class RarityRow
{
    /// <summary>The per cent at the first level.</summary>
    [JsonProperty] public float percent;

    /// <summary>The per cent that each further level adds.</summary>
    [JsonProperty] public float perLevel;

    [JsonProperty] public int levels;

    /// <summary>In whole tenths of a per cent, as the screens show them.</summary>
    internal Curve ToCurve(float weight) => Curve.Lines(
    [
        .. Enumerable.Range(0, levels + 1)
            .Select(level => ((float)level, MathF.Round((percent + perLevel * level) * weight * 10) / 1000)),
    ]);
}

/// <summary>One design.</summary>
public sealed class GearRow
{
    /// <summary>Names its picture and texts, and is part of the saved game.</summary>
    [JsonProperty] public string id = "";

    [JsonProperty] public GearTypeEnum kind;

    /// <summary>The world from which chests and deals offer it.</summary>
    [JsonProperty] public int world = 1;

    /// <summary>The weight of each stat: a factor on the per cent of the rarity.</summary>
    [JsonProperty] public Dictionary<ShopBonusType, float> stats = [];

    internal GearGenericConfig ToConfig(RarityRow[] rarities)
    {
        GearGenericConfig design = kind switch
        {
            GearTypeEnum.Glasses => new GearGlassesConfig(),
            GearTypeEnum.Boots => new GearBootsConfig(),
            _ => new GearWatchConfig(),
        };
        (design.ID, design.MinLevelRequired, design.IconPerRarity) = (id, world, [GearIcons.Of(id)!]);
        (design._LocalizedNameKey, design.Description) = ($"gear_{id}", $"gear_{id}_desc");
        foreach (var (stat, weight) in stats)
            design.Stats.Add(new StatConfig(stat, Array.ConvertAll(rarities, row => row.ToCurve(weight))));
        return design;
    }
}
