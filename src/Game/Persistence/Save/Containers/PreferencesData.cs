using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace HelperSystems.DataSystem.LocalSave.Containers;

/// <summary>
/// A copy of the preferences that are a part of the game, such as bench levels, gear and claims. It goes to the cloud
/// with every save. On a device whose save is replaced, it replaces them; where they were damaged, it brings them back.
/// </summary>
public sealed class PreferencesData : DataContainer
{
    private Lazy<string>? _copy;

    [JsonProperty("preferences")]
    private JRaw? Text
    {
        get => _copy is null ? null : new JRaw(_copy.Value);
        set => _copy = value is null ? null : new Lazy<string>($"{value}");
    }

    public override void OnBeforeUpload() => Set(ref _copy, Prefs.Export(IsPartOfGame));

    /// <summary>There are hundreds of preferences, so no frame waits for their text.</summary>
    public override Lazy<string> ToDocument()
    {
        var upload = new PreferencesData { _copy = _copy };
        return new(() => Json.Write(upload));
    }

    /// <summary>
    /// Older versions left all this on the device, so a save of theirs goes on with what is here. Only what is named
    /// after a world goes: a boss killed in the replaced game would be missing, and the way out stay shut.
    /// </summary>
    public void Unpack()
    {
        if (!TryRestore()) Prefs.Import(Prefs.Export(static _ => false).Value, IsPartOfWorld);
    }

    /// <summary>Returns false, and changes nothing, if there is no copy.</summary>
    public bool TryRestore()
    {
        if (_copy is null) return false;

        Prefs.Import(_copy.Value, IsPartOfGame);
        return true;
    }

    private static bool IsPartOfGame(string key) => IsTakenBy(SaveLoss.OtherSave, key);

    private static bool IsPartOfWorld(string key) => IsTakenBy(SaveLoss.NextWorld, key);

    private static bool IsTakenBy(SaveLoss loss, string key) => SaveTable.LossesOfPreference(key).HasFlag(loss);
}
