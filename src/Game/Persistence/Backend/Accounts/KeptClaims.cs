using System.Globalization;

namespace Grimhold.Persistence;

/// <summary>
/// Takes over the preferences that an older version saved in the account when the player signed out, a line for each.
/// <see cref="PreferencesData"/> has taken their place.
/// </summary>
public sealed class KeptClaims(DataManager dataManager) : IInitializableAfterData
{
    private const string SaveKey = "kept_claims";

    public void OnInitFinishedFor(DataManager source)
    {
        var saved = dataManager.Get<GenericDataContainer>();
        if (saved.GetStringValue(SaveKey) is not { } packed) return;

        saved.SetStringValue(SaveKey, null);
        foreach (var line in packed.Split('\n'))
        {
            if (line.Split('\t') is not [var key, var kind, var value]) continue;
            if (!SaveTable.LossesOfPreference(key).HasFlag(SaveLoss.OtherSave)) continue;

            if (kind == "number" && int.TryParse(value, out var number)) Prefs.SetInt(key, number);
            else if (kind == "fraction" && float.TryParse(value, CultureInfo.InvariantCulture, out var total))
                Prefs.SetFloat(key, total);
            else Prefs.SetString(key, value);
        }
    }
}
