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

    /// <summary>The game of a save that has no copy begins with no such preferences.</summary>
    public void Unpack() => Prefs.Import(_copy is null ? Prefs.Export(static _ => false) : $"{_copy}", IsPartOfGame);

    private static bool IsPartOfGame(string key) => SaveTable.OwnerOfPreference(key) == SaveOwner.Account;
}
