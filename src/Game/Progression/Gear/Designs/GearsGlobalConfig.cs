namespace Grimhold.Progression;

/// <summary>The catalogue of gear with its level tables and looks. A kind is the class of its designs.</summary>
public sealed class GearsGlobalConfig : DataAsset
{
    public List<GearGenericConfig?> _configs = [];

    /// <summary>One for each rarity.</summary>
    public RarityConfig[] RarityConfigs = [];

    /// <summary>The highest level of each rarity, counted from 0. The last must be the largest.</summary>
    public List<int> _maxLevelPerRarity = [];

    /// <summary>What it takes to leave each level. Higher levels keep the last entry.</summary>
    public List<ulong> _levelsCost = [0];

    public List<int> _levelsShards = [1];
    public List<int> _levelsXPGiven = [0];

    /// <summary>How many equal pieces make one of the next rarity.</summary>
    public int MergeItemNeeded = 3;

    public List<GearTypeConfiguration> _gearConfigurations = [];
    public Sprite? GenericRandomShardIcon;

    public enum GearTypeEnum
    {
        /// <summary>In a reward: any of the others.</summary>
        Generic = 0,
        Glasses = 1,
        Boots = 2,
        Watch = 3,
    }

    public Dictionary<string, GearGenericConfig> AllConfigsDic { get; private set; } = [];

    public Dictionary<Type, List<GearGenericConfig>> ConfigsTypeDic { get; private set; } = [];

    public List<int> MaxLevelPerRarity { get; private set; } = [];

    /// <summary>Entry n is the step from level n to the next.</summary>
    public List<LevelConfig> Levels { get; private set; } = [];

    /// <summary>The kinds that have shards and slots.</summary>
    public Dictionary<Type, GearTypeConfiguration> GearConfigurations { get; private set; } = [];

    public static Type? TypeFromEnum(GearTypeEnum type)
    {
        switch (type)
        {
            case GearTypeEnum.Glasses: return typeof(GearGlassesConfig);
            case GearTypeEnum.Boots: return typeof(GearBootsConfig);
            case GearTypeEnum.Watch: return typeof(GearWatchConfig);
            default:
                Log.Error($"enum {type} does not exist in gear configurations");
                return null;
        }
    }

    public static GearTypeEnum EnumFromType(Type kind) =>
        kind == typeof(GearGlassesConfig) ? GearTypeEnum.Glasses
        : kind == typeof(GearBootsConfig) ? GearTypeEnum.Boots
        : kind == typeof(GearWatchConfig) ? GearTypeEnum.Watch
        : GearTypeEnum.Generic;

    public static Type RandomKind(Rng rng) =>
        TypeFromEnum((GearTypeEnum)rng.Int((int)GearTypeEnum.Glasses, (int)GearTypeEnum.Watch + 1))!;

    /// <summary>Builds the tables that the game reads from the authored lists.</summary>
    public void Load()
    {
        LoadDesigns();
        MaxLevelPerRarity = [.. _maxLevelPerRarity];
        Levels =
        [
            .. Enumerable.Range(0, MaxLevelPerRarity[^1]).Select(level => new LevelConfig(
                _levelsCost.AtOrLast(level), _levelsShards.AtOrLast(level), _levelsXPGiven.AtOrLast(level))),
        ];
        LoadKinds();
    }

    public RarityConfig LookOf(Rarity rarity) => RarityConfigs.AtOrLast((int)rarity);

    /// <summary>Where the chain of worlds is shorter, its last one unlocks what later ones would.</summary>
    public List<GearGenericConfig> DesignsUnlockedAt(int level)
    {
        var lastWorld = WorldsController.instance?.GetNumberWorld() ?? int.MaxValue;
        return [.. AllConfigsDic.Values.Where(design => Math.Min(design.LevelRequired, lastWorld) <= level)];
    }

    public Sprite? GetShardIcon(GearTypeEnum type) =>
        type == GearTypeEnum.Generic ? GenericRandomShardIcon : KindOf(type)?.ShardIcon;

    public Sprite? GetSpriteIcon(GearTypeEnum type) => KindOf(type)?.TypeIcon;

    public GearTypeConfiguration? KindOf(GearTypeEnum type) =>
        TypeFromEnum(type) is { } kind ? GearConfigurations.GetValueOrDefault(kind) : null;

    private void LoadDesigns()
    {
        (AllConfigsDic, ConfigsTypeDic) = ([], []);
        foreach (var design in _configs)
        {
            if (design is null)
            {
                Log.Error("Missing or empty gear in GearsGlobalConfig list");
                continue;
            }

            AllConfigsDic[design.ID] = design;
            ConfigsTypeDic.TryAdd(design.GetType(), []);
            ConfigsTypeDic[design.GetType()].Add(design);
        }
    }

    private void LoadKinds()
    {
        GearConfigurations = [];
        foreach (var entry in _gearConfigurations)
        {
            if (entry.GearType == GearTypeEnum.Generic)
            {
                Log.Error("Generic gearType still assigned in GearTypeConfiguration parameters");
            }
            else if (TypeFromEnum(entry.GearType) is { } kind)
            {
                if (GearConfigurations.ContainsKey(kind))
                    Log.Error($"Type {entry.GearType} is declared multiple time in GearsGlobalConfig");
                GearConfigurations[kind] = entry;
            }
        }
    }

    /// <param name="GearSprite">The background of a card, tinted with the colour.</param>
    /// <param name="FXPrefab">Played when a piece is upgraded or merged.</param>
    public sealed record RarityConfig(
        Rarity RarityEnum, Color Color, Sprite? GearSprite, Sprite? InfoPopupSprite, SceneObject? FXPrefab);

    /// <param name="Cost">In <see cref="GearInstance.Currency"/>.</param>
    public readonly record struct LevelConfig(ulong Cost, int ShardsNeeded, int XPGiven);

    /// <param name="AmountEquipped">How many pieces of the kind can be worn at once.</param>
    public sealed record GearTypeConfiguration(
        GearTypeEnum GearType, Sprite? TypeIcon = null, Sprite? ShardIcon = null, int AmountEquipped = 1);
}
