using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Grimhold.ConfigTool;

/// <summary>Which spreadsheet holds each configuration, and where the service account's key lies.</summary>
public sealed class ConfigEditorWindowSettings
{
    [JsonProperty] private readonly List<ConfigToSpreadSheetMap> _configToSpreadSheet = [];
    [JsonProperty] private string _googleCredentialsFile = "";
    [JsonProperty] private string _serviceAccount = "";

    /// <summary>Only the path is kept: the key itself stays outside the project.</summary>
    public string GoogleCredentialsFile
    {
        get => _googleCredentialsFile;
        set => (_googleCredentialsFile, _serviceAccount) = (value, AccountOf(value));
    }

    /// <summary>The address with which the spreadsheets must be shared.</summary>
    public string ServiceAccount => _serviceAccount;

    /// <summary>Every configuration gets a map, and every map the fields that its record has today.</summary>
    public static ConfigEditorWindowSettings Load(string path)
    {
        var settings = File.Exists(path) ? Json.Read<ConfigEditorWindowSettings>(File.ReadAllText(path)) : new();
        foreach (var type in ShippedConfig.All) settings.GetOrAddMap(type).PopulateFields();
        return settings;
    }

    public void Save(string path) => ShippedConfig.WriteWhole(path, Json.Write(this, indented: true) + "\n");

    public ConfigToSpreadSheetMap? GetMap(Type type) => _configToSpreadSheet.Find(map => map.IsForType(type));

    public ConfigToSpreadSheetMap GetOrAddMap(Type type)
    {
        if (GetMap(type) is { } known) return known;

        var map = new ConfigToSpreadSheetMap(type);
        _configToSpreadSheet.Add(map);
        _configToSpreadSheet.Sort((a, b) => string.CompareOrdinal(a.Name, b.Name));
        return map;
    }

    private static string AccountOf(string keyFile) =>
        File.Exists(keyFile) && Json.TryRead<JObject>(File.ReadAllText(keyFile), out var key)
            ? key["client_email"]?.ToString() ?? ""
            : "";
}

/// <summary>The spreadsheet of one configuration, and the sheet of each of its fields.</summary>
public sealed class ConfigToSpreadSheetMap
{
    [JsonProperty] private string _typeFullName = "";
    [JsonProperty] private List<FieldToSheetMap> _fieldToSheetMaps = [];

    public ConfigToSpreadSheetMap(Type type)
    {
        (_typeFullName, Name) = (type.FullName!, type.Name);
        PopulateFields();
    }

    [JsonConstructor]
    private ConfigToSpreadSheetMap() { }

    [JsonProperty] public string Name { get; private set; } = "";

    [JsonProperty] public string SpreadSheetId { get; set; } = "";

    public IReadOnlyList<FieldToSheetMap> Fields => _fieldToSheetMaps;

    public bool IsForType(Type type) => _typeFullName == type.FullName;

    public FieldToSheetMap? GetFieldMap(string fieldName) => _fieldToSheetMaps.Find(map => map.FieldName == fieldName);

    /// <summary>Fields that stay keep their sheets.</summary>
    public void PopulateFields()
    {
        if (Array.Find(ShippedConfig.All, IsForType) is not { } type) return;

        _fieldToSheetMaps =
        [
            .. ShippedConfig.FieldsOf(type)
                .Select(field => GetFieldMap(field.Name) ?? new() { FieldName = field.Name }),
        ];
    }
}

public sealed class FieldToSheetMap
{
    [JsonProperty] public string FieldName = "";

    /// <summary>Null until one is chosen.</summary>
    [JsonProperty] public string? SheetTitle;
}
