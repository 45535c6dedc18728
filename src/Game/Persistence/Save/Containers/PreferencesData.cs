using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace HelperSystems.DataSystem.LocalSave.Containers;

/// <summary>
/// A copy of the preferences that are a part of the game, such as bench levels, gear and claims. It goes to the cloud
/// with every save. On a device whose save is replaced, it replaces them.
/// </summary>
public sealed class PreferencesData : DataContainer
{
    [JsonProperty("preferences")] private JRaw? _copy;

    public override void OnBeforeUpload() => Set(ref _copy, new JRaw(Prefs.Export(IsPartOfGame)));

    public void Unpack()
    {
        if (_copy is not null) Prefs.Import($"{_copy}", IsPartOfGame);
    }

    private static bool IsPartOfGame(string key) => SaveTable.OwnerOfPreference(key) == SaveOwner.Account;
}
