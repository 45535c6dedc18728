using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace HelperSystems.DataSystem.LocalSave.Containers;

/// <summary>
/// A copy of the preferences that are a part of the game, such as bench levels, gear and claims. It goes to the cloud
/// with every save. On a device whose save is replaced, it replaces them; where they were damaged, it brings them back.
/// </summary>
public sealed class PreferencesData : DataContainer
{
    [JsonProperty("preferences")] private JRaw? _copy;

    public override void OnBeforeUpload() => Set(ref _copy, new JRaw(Prefs.Export(IsPartOfGame)));

    /// <summary>
    /// Older versions left all this on the device, so a save of theirs goes on with what is here. Only what is named
    /// after a world goes: a boss killed in the replaced game would be missing, and the way out stay shut.
    /// </summary>
    public void Unpack()
    {
        if (!TryRestore()) Prefs.Import(Prefs.Export(static _ => false), IsPartOfWorld);
    }

    /// <summary>Returns false, and changes nothing, if there is no copy.</summary>
    public bool TryRestore()
    {
        if (_copy is null) return false;

        Prefs.Import($"{_copy}", IsPartOfGame);
        return true;
    }

    private static bool IsPartOfGame(string key) => IsTakenBy(SaveLoss.OtherSave, key);

    private static bool IsPartOfWorld(string key) => IsTakenBy(SaveLoss.NextWorld, key);

    private static bool IsTakenBy(SaveLoss loss, string key) => SaveTable.LossesOfPreference(key).HasFlag(loss);
}
