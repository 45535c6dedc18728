/*
 * Builds localization keys from unit ids and categories in invariant lower case, so the device's
 * language cannot change a key, and looks them up through LocaHelper.
 */
namespace Grimhold.Base;

/// <summary>The names of units and their categories in the player's language.</summary>
public static class BaseUnitUtility
{
    public const string UnitLocalizationKeyPrefix = "base_object_";
    public const string UnitLocalizationKeySuffix = "_name";

    public static string GetUnitIdLocalized(string unitId) =>
        LocaHelper.GetText(UnitLocalizationKeyPrefix + unitId.ToLowerInvariant() + UnitLocalizationKeySuffix);

    public static string GetUnitIdLocalized(UnitBaseConfig unit) => GetUnitIdLocalized(unit.UnitType);

    public static string GetUnitCategoryLocalized(string unitId)
    {
        var tables = BaseDefence.Config.GetDeserialized();
        // An id that has no unit row counts as "General", which gives the key
        // base_unit_category_general.
        var category = tables.IsBaseUnit(unitId) ? tables.GetBaseUnitStats(unitId).UnitCategory : "General";
        return LocaHelper.GetText("base_unit_category_" + category.ToLowerInvariant());
    }
}
