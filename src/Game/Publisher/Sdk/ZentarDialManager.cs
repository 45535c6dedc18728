using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Grimhold.Publisher;

using Settings = Dictionary<string, JObject?>;

/// <summary>
/// The SDK's remote configuration, read from files. An item has its code defaults, over them the values of the shipped
/// settings file, and over those the values of a file of the same name in the user's folder.
/// </summary>
public static class ZentarDialManager
{
    /// <summary>Holds class name → field name → value.</summary>
    public const string SettingsFile = "remote-settings.json";

    private static readonly Dictionary<Type, object> Items = [];
    private static (string File, Settings Values)[]? _layers;

    static ZentarDialManager() => Statics.OnNewRun(() =>
    {
        Items.Clear();
        _layers = null;
        IsTimeout = false;
    });

    /// <summary>Whether fetching the settings ran out of time, which reading files never does.</summary>
    public static bool IsTimeout { get; internal set; }

    /// <summary>Names the loaded configuration. Features that need one stay off while it is blank.</summary>
    public static string GetConfigurationId() => "local";

    /// <summary>The debug panel has no entry code by default, so this is all that keeps players out of it.</summary>
    public static bool GetDebuggerAuthorization() => App.IsDevelopment;

    /// <summary>The one object of that class, whoever asks.</summary>
    public static T GetItemOrDefault<T>() where T : class, new() => (T)GetItemOrDefault(typeof(T));

    internal static object GetItemOrDefault(Type type)
    {
        if (Items.TryGetValue(type, out var item)) return item;

        item = Activator.CreateInstance(type)!;
        foreach (var (file, settings) in _layers ??= ReadLayers())
        {
            if (settings.GetValueOrDefault(type.Name) is { } values) Apply(values, item, file);
        }

        return Items[type] = item;
    }

    private static (string, Settings)[] ReadLayers()
    {
        Settings shipped = [];
        Log.Guard(() => shipped = DataFiles.Read<Settings>(SettingsFile));
        return [("data/" + SettingsFile, shipped), (SettingsFile, Files.ReadJson<Settings>(SettingsFile).Value ?? [])];
    }

    private static void Apply(JObject values, object item, string file)
    {
        var type = item.GetType();
        foreach (var value in values.Properties().Where(value => type.GetField(value.Name) is null))
            Log.Warning($"{file}, {type.Name}: expected the name of a field but found '{value.Name}'.");

        try
        {
            Json.Fill(item, values.ToString(Formatting.None), JsonLists.Replace);
        }
        catch (JsonException error)
        {
            Log.Error($"{file}, {type.Name}: {error.Message}");
        }
    }
}
