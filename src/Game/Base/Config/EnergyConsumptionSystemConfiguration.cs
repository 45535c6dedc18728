using Newtonsoft.Json;

namespace ZentarKitIntegration.Load;

/// <summary>The energy that objects on the base's grid take.</summary>
public sealed class EnergyConsumptionSystemConfiguration
    : DeserializedConfiguration<EnergyConsumptionSystemConfigurationDeserialized>;

/// <summary>The energy costs of each object, and those of all others.</summary>
public sealed class EnergyConsumptionSystemConfigurationDeserialized
{
    [CdnJsonProvider("object_config_data"), CsvConverter(typeof(EnergyConfigurationCsvConverter))]
    public List<ObjectEnergyConfigurationData> ObjectEnergyConfigurationData = [];

    [CdnJsonProvider("default_config_data"), CsvConverter(typeof(EnergyConfigurationCsvConverter))]
    public EnergyConfigurationData DefaultEnergyConfigurationData = new();

    private Dictionary<string, EnergyConfigurationData>? _configDataDict;

    /// <summary>If two rows name the same object, the first is used.</summary>
    public EnergyConfigurationData GetConfigDataOrDefault(string objectId)
    {
        _configDataDict ??= ObjectEnergyConfigurationData
            .DistinctBy(row => row.ObjectId)
            .ToDictionary(row => row.ObjectId, row => row.EnergyConfigurationData);
        return _configDataDict.GetValueOrDefault(objectId, DefaultEnergyConfigurationData);
    }
}

/// <summary>The energy costs of one kind of grid object.</summary>
public sealed record ObjectEnergyConfigurationData(
    [property: JsonProperty("id")] string ObjectId,
    [property: JsonProperty("config")] EnergyConfigurationData EnergyConfigurationData)
{
    /// <summary>The ids that a row may name: those of the grid's catalogue, if there is one.</summary>
    public static List<string> GetObjectIds() =>
        Assets.TryGet<GridObjectResourcesContainer>(GridObjectResourcesContainer.Key, out var resources)
            ? [.. resources.ObjectAssets.Select(asset => asset.Identifier)]
            : [];
}

/// <summary>A list of energy costs.</summary>
public sealed record EnergyConfigurationData
{
    [JsonProperty("costs")] private List<uint> costList = [];

    public IReadOnlyList<uint> Costs => costList;

    public static EnergyConfigurationData Of(params IEnumerable<uint> costs) => new() { costList = [.. costs] };
}
