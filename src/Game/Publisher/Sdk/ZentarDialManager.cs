using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Grimhold.Publisher;

using Settings = Dictionary<string, JObject?>;

/// <summary>
/// The SDK's remote configuration, read from files. An item has its code defaults, over them the values of the shipped
/// settings file and of the chosen profile, and for developers over those the values of a file of the same name in the
/// user's folder. Players could set prices and rewards there.
/// </summary>
public static class ZentarDialManager
{
    /// <summary>Holds class name → field name → value.</summary>
    public const string SettingsFile = "remote-settings.json";

    private static readonly Dictionary<Type, object> Items = [];
    private static (string File, Settings Values)[]? _layers;
    private static Func<(string, Settings)[]> _readShipped = () => [ReadData(SettingsFile)];

    static ZentarDialManager() => Statics.OnNewRun(() =>
    {
        UseShippedSettings();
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

    /// <summary>Forgets all items, and reads them from the shipped file with these data files over it.</summary>
    public static void UseShippedSettings(params string[] overlays) =>
        Use(() => [ReadData(SettingsFile), .. overlays.Select(ReadData)]);

    /// <summary>Forgets all items, and reads them from a text instead of the shipped file.</summary>
    public static void UseSettings(string name, string json) => Use(() => [(name, Json.Read<Settings>(json))]);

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

    private static void Use(Func<(string, Settings)[]> readShipped)
    {
        Items.Clear();
        (_layers, _readShipped) = (null, readShipped);
    }

    private static (string, Settings)[] ReadLayers() => App.IsDevelopment
        ? [.. _readShipped(), (SettingsFile, Files.ReadJson<Settings>(SettingsFile).Value ?? [])]
        : _readShipped();

    private static (string, Settings) ReadData(string file)
    {
        Settings values = [];
        Log.Guard(() => values = DataFiles.Read<Settings>(file));
        return ("data/" + file, values);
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
