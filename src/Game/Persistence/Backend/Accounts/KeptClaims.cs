namespace Grimhold.Persistence;

/// <summary>
/// Several free rewards note in the preferences that they have been taken. A sign-out deletes those notes, while the
/// gems stay in the account. So the notes go into the account too, and signing in again brings nothing a second time.
/// </summary>
public sealed class KeptClaims(DataManager dataManager) : IInitializableAfterData
{
    private const string SaveKey = "kept_claims";
    private const string Number = "number", Text = "text";

    /// <summary>Parts of the keys: login rewards, the shop's free gems, boxes and chests, and the survival.</summary>
    private static readonly string[] Marks =
        ["DAILY_REWARD_", "ShopAdGemsCollectsCount", "_last_free", "_last_rv", "ZT_SHOP_CHEST_", "DM_Timer"];

    private GenericDataContainer Saved => dataManager.Get<GenericDataContainer>();

    /// <summary>Copies the notes into the saved game, a line for each.</summary>
    public void Pack() => Saved.SetStringValue(SaveKey, string.Join('\n',
        from key in Prefs.Keys
        where IsNote(key)
        select Prefs.GetString(key) is { Length: > 0 } text
            ? $"{key}\t{Text}\t{text}"
            : $"{key}\t{Number}\t{Prefs.GetInt(key)}"));

    /// <summary>A copy that stayed would undo, at the next start, whatever is claimed until then.</summary>
    public void Discard() => Saved.SetStringValue(SaveKey, null);

    public void OnInitFinishedFor(DataManager source)
    {
        if (Saved.GetStringValue(SaveKey) is not { } packed) return;

        Discard();
        foreach (var line in packed.Split('\n'))
        {
            if (line.Split('\t') is not [var key, var kind, var value] || !IsNote(key)) continue;

            if (kind == Number && int.TryParse(value, out var number)) Prefs.SetInt(key, number);
            else Prefs.SetString(key, value);
        }
    }

    private static bool IsNote(string key) => Marks.Any(key.Contains);
}
