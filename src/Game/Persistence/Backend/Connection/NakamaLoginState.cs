using Newtonsoft.Json;
using Zentar.Nakama.Storage;

namespace Zentar.Nakama.Server;

/// <summary>
/// The identity of this installation, made once. It names the folder of the local save and opens the anonymous
/// account on the server, so it is never logged in full.
/// </summary>
public sealed class NakamaLoginState
{
    public const string PrefsKey = NakamaServer.PlayerPrefsLoginStateKey;

    private const int LoggedCharacters = 8;

    [JsonProperty("_deviceID")] private string _deviceID = "";

    public string DeviceID
    {
        get => _deviceID;
        set
        {
            _deviceID = value;
            Save();
        }
    }

    public static string Shorten(string deviceId) =>
        deviceId.Length > LoggedCharacters ? deviceId[..LoggedCharacters] + "..." : deviceId;

    public void Init()
    {
        var stored = Json.TryRead<NakamaLoginState>(Prefs.GetString(PrefsKey), out var state) ? state._deviceID : null;
        var withSaves = LocalSaveFolder.FindDevices().FindAll(IsValid);
        if (IsValid(stored) && (withSaves.Count == 0 || withSaves.Contains(stored!)))
        {
            _deviceID = stored!;
            NakamaLog.LogInfo("Loaded device id: " + Shorten(_deviceID));
        }
        else if (withSaves is [var latest, ..])
        {
            // The id was lost or garbled. Under a new one the player would lose his save with it.
            DeviceID = latest;
            NakamaLog.LogWarning("Recovered device id: " + Shorten(_deviceID));
        }
        else
        {
            DeviceID = Guid.NewGuid().ToString();
            NakamaLog.LogInfo("Created new device id: " + Shorten(_deviceID));
        }
    }

    public void Save()
    {
        Prefs.SetString(PrefsKey, Json.Write(this));
        Prefs.Flush();
    }

    // It becomes part of a path.
    private static bool IsValid(string? id) =>
        id is { Length: > 0 and <= 64 } && id.All(c => char.IsAsciiLetterOrDigit(c) || c == '-');
}
