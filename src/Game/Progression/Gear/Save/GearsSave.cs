using Newtonsoft.Json;
using static Grimhold.Progression.GearsGlobalConfig;

namespace Grimhold.Progression;

/// <summary>The owned pieces, the slots and the shards. All of it is kept in the preferences.</summary>
public sealed class GearsSave
{
    private const string GlobalKey = "ZT_GearsSave_Global";
    private const string ShardKeyPrefix = "ZT_InvSave_Shard_";

    /// <summary>In the order in which they were collected.</summary>
    public readonly List<SingleGearSave> Gears = [];

    public readonly Dictionary<string, SingleGearSave> GearsDic = [];

    /// <summary>The id in each slot of a kind; null for an empty one.</summary>
    public readonly Dictionary<Type, List<string?>> SelectedElementsDic = [];

    public readonly Dictionary<Type, int> ShardsPerType = [];

    public GearsGlobalSave GlobalSave { get; private set; } = new();

    /// <summary>Leaves out what cannot be read, and writes nothing back.</summary>
    public static GearsSave Load(GearsGlobalConfig config)
    {
        var save = new GearsSave();
        if (Json.TryRead<GearsGlobalSave>(Prefs.GetString(GlobalKey), out var global)) save.GlobalSave = global;

        foreach (var id in (save.GlobalSave.GearIds ?? []).OfType<string>().Distinct())
        {
            if (SingleGearSave.Load(id) is { } gear) save.Add(gear);
        }

        var slots = (save.GlobalSave.SelectionParametersList ?? []).OfType<SelectionParameters>()
            .ToLookup(slot => TypeFromEnum((GearTypeEnum)slot.GearType), slot => slot.ID);
        foreach (var (kind, settings) in config.GearConfigurations)
        {
            save.SelectedElementsDic[kind] = save.SlotsFrom(slots[kind], settings.AmountEquipped);
            save.ShardsPerType[kind] = Math.Max(0, Prefs.GetInt(ShardKeyPrefix + kind.Name));
        }

        return save;
    }

    public void Add(SingleGearSave gear)
    {
        Gears.Add(gear);
        GearsDic[gear.ID] = gear;
    }

    public void Remove(SingleGearSave gear)
    {
        Gears.Remove(gear);
        GearsDic.Remove(gear.ID);
    }

    /// <param name="saveChildren">Also writes every piece.</param>
    public void Save(bool saveChildren = false)
    {
        if (saveChildren) Gears.ForEach(gear => gear.Save());

        GlobalSave.GearIds = [.. Gears.Select(gear => gear.ID)];
        GlobalSave.SelectionParametersList =
        [
            .. SelectedElementsDic.SelectMany(kind => kind.Value.Select(id =>
                new SelectionParameters { ID = id ?? "", GearType = (int)EnumFromType(kind.Key) })),
        ];
        Prefs.SetString(GlobalKey, Json.Write(GlobalSave));
    }

    public void SaveShard(Type kind)
    {
        if (ShardsPerType.TryGetValue(kind, out var amount)) Prefs.SetInt(ShardKeyPrefix + kind.Name, amount);
        else Log.Error($"{kind.Name} is not a shard type");
    }

    private List<string?> SlotsFrom(IEnumerable<string?> saved, int count) =>
    [
        .. Enumerable.Range(0, count).Select(saved.ElementAtOrDefault)
            .Select(id => id is not null && GearsDic.ContainsKey(id) ? id : null),
    ];
}

/// <summary>The slots, kind after kind, and the ids of all owned pieces.</summary>
public sealed class GearsGlobalSave
{
    [JsonProperty] public List<SelectionParameters?>? SelectionParametersList = [];
    [JsonProperty] public List<string?>? GearIds = [];
}

/// <summary>One saved slot.</summary>
public sealed class SelectionParameters
{
    [JsonProperty] public string? ID = "";

    /// <summary>The number of its <see cref="GearTypeEnum"/>.</summary>
    [JsonProperty] public int GearType;
}
