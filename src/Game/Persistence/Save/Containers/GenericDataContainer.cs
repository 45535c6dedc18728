using Newtonsoft.Json;

namespace HelperSystems.DataSystem.LocalSave.Containers;

/// <summary>Small values by name, for features that need no container of their own.</summary>
public abstract class KeyValueDataContainer : DataContainer
{
    [JsonProperty("booleans")] private Dictionary<string, bool> _booleans = new(64);
    [JsonProperty("floats")] private Dictionary<string, float> _floats = new(64);
    [JsonProperty("strings")] private Dictionary<string, string?> _strings = new(64);

    public bool GetBoolValue(string key) => _booleans.GetValueOrDefault(key);

    public void SetBoolValue(string key, bool value) => SetIfChanged(_booleans, key, value);

    public float GetFloatValue(string key) => _floats.GetValueOrDefault(key);

    public void SetFloatValue(string key, float value)
    {
        if (_floats.TryGetValue(key, out var stored) && stored.Approximately(value)) return;

        Set(_floats, key, value);
    }

    public string? GetStringValue(string key) => _strings.GetValueOrDefault(key);

    public void SetStringValue(string key, string? value) => SetIfChanged(_strings, key, value);
}

/// <summary>Small values that follow the player to other devices.</summary>
public sealed class GenericDataContainer : KeyValueDataContainer;

/// <summary>Small values that stay on this device.</summary>
public sealed class LocalGenericDataContainer : KeyValueDataContainer
{
    public override bool SyncWithRemote => false;
}
