/*
 * Turns an enum value into a text key by using its number as an index into an array, then looks
 * the text up through LocaHelper.
 */
namespace LocalizationUtility;

/// <summary>Names the values of enumerations in the current language.</summary>
public static class GrimholdLocUtil
{
    /// <summary>
    /// The order must follow the enum's numeric values: value 2 gives "l_rare". A value inserted in
    /// the enum needs its key at the same position.
    /// </summary>
    private static readonly string[] RarityKeys =
        ["l_common", "l_magic", "l_rare", "l_epic", "l_legendary", "l_ultimate"];
    private static readonly string[] BonusKeys = ["l_damage", "l_health", "l_resources", "l_speed"];
    private static readonly string[] SortKeys = ["l_perRarity", "l_perType", "l_perLevel"];

    public static string ToLocalizedString(this Rarity rarity) => NameOf(rarity, RarityKeys, nameof(rarity));

    public static string ToLocalizedString(this ShopBonusType bonusType) =>
        NameOf(bonusType, BonusKeys, nameof(bonusType));

    public static string ToLocalizedSortText(this SortType sortType) => NameOf(sortType, SortKeys, nameof(sortType));

    private static string NameOf(Enum value, string[] keys, string kind)
    {
        // A number outside the array gives null, which leads to the logged error and the value's
        // plain name.
        if (keys.ElementAtOrDefault(Convert.ToInt32(value)) is { } key) return LocaHelper.GetText(key);

        Log.Error($"Please add localization key for {kind} {value}");
        return value.ToString();
    }
}
