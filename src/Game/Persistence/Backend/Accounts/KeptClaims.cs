using System.Globalization;
using static System.FormattableString;

namespace Grimhold.Persistence;

/// <summary>
/// Only the preferences record what the player has claimed, what he has achieved, and some of what he has bought. A
/// sign-out deletes those records, while the wallet stays in the account. So the records are saved in the account too,
/// and signing in again neither grants nor charges anything twice.
/// </summary>
public sealed class KeptClaims(DataManager dataManager) : IInitializableAfterData
{
    private const string SaveKey = "kept_claims";
    private const string Number = "number", Fraction = "fraction", Text = "text";

    /// <summary>Parts of the keys.</summary>
    private static readonly string[] Marks =
    [
        // Login rewards, the shop's free gems, boxes, chests and loot, and the survival.
        "DAILY_REWARD_", "ShopAdGemsCollectsCount", "_last_free", "_last_rv", "ZT_SHOP_CHEST_",
        "claimedLootTypesToday", "Shop_dtimer", "DM_Timer",

        // Achievements and the totals that they count, the player level, the boss attack, buildings, premium weapons.
        "AchievementData_", "GameEvent_", "PlayerLevel_", "BossAttack", "_Building_", "IAP_GUN_PURCHASED",
    ];

    private GenericDataContainer Saved => dataManager.Get<GenericDataContainer>();

    /// <summary>Copies the records into the saved game, a line for each.</summary>
    public void Pack() => Saved.SetStringValue(SaveKey, string.Join('\n',
        from key in Prefs.Keys
        where IsNote(key)
        select Prefs.GetString(key) is { Length: > 0 } text ? $"{key}\t{Text}\t{text}"
            : Prefs.GetFloat(key) is not 0 and var total ? Invariant($"{key}\t{Fraction}\t{total}")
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
            else if (kind == Fraction && float.TryParse(value, CultureInfo.InvariantCulture, out var total))
                Prefs.SetFloat(key, total);
            else Prefs.SetString(key, value);
        }
    }

    private static bool IsNote(string key) => Marks.Any(key.Contains);
}
