using Newtonsoft.Json;
using Zentar.Nakama.Storage;

namespace Zentar.Nakama.Server;

/// <summary>The identity of this installation, made once. The folder of the local save is named after it.</summary>
public sealed class NakamaLoginState
{
    public const string PrefsKey = "nakama.login_state";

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

    public void Init()
    {
        if (Json.TryRead<NakamaLoginState>(Prefs.GetString(PrefsKey), out var stored)
            && !string.IsNullOrEmpty(stored._deviceID))
        {
            _deviceID = stored._deviceID;
            NakamaLog.LogInfo("Loaded device id: " + _deviceID);
        }
        else if (NakamaStorage.FindDeviceOfLatestSave() is { } known)
        {
            // The preferences were lost. Under a new id the player would lose his save with them.
            DeviceID = known;
            NakamaLog.LogWarning("Recovered device id: " + _deviceID);
        }
        else
        {
            DeviceID = Guid.NewGuid().ToString();
            NakamaLog.LogInfo("Created new device id: " + _deviceID);
        }
    }

    public void Save()
    {
        Prefs.SetString(PrefsKey, Json.Write(this));
        Prefs.Flush();
    }
}
