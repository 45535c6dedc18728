namespace Grimhold.Persistence;

/// <summary>
/// Several free rewards record in the preferences that they have been claimed. A sign-out deletes those records, while
/// the gems stay in the account. So the records are saved in the account too, and signing in again grants nothing
/// twice.
/// </summary>
public sealed class KeptClaims(DataManager dataManager) : IInitializableAfterData
{
    private const string SaveKey = "kept_claims";
    private const string Number = "number", Text = "text";

    /// <summary>
    /// Parts of the keys: login rewards, the shop's free gems, boxes, chests and loot, and the survival.
    /// </summary>
    private static readonly string[] Marks =
    [
        "DAILY_REWARD_", "ShopAdGemsCollectsCount", "_last_free", "_last_rv", "ZT_SHOP_CHEST_",
        "claimedLootTypesToday", "Shop_dtimer", "DM_Timer",
    ];

    private GenericDataContainer Saved => dataManager.Get<GenericDataContainer>();

    /// <summary>Copies the records into the saved game, a line for each.</summary>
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
