using Newtonsoft.Json;

namespace Grimhold.Foundation;

/// <summary>Keeps any value in the preferences, as JSON.</summary>
internal static class UsefulExtensions
{
    public static T? GetClass<T>(string key, T? defaultReturn = default) =>
        Prefs.GetString(key) is { Length: > 0 } text ? JsonConvert.DeserializeObject<T>(text) : defaultReturn;

    public static void SaveClass<T>(string key, T classToSave)
    {
        Prefs.SetString(key, JsonConvert.SerializeObject(classToSave));
        Prefs.Flush();
    }
}
