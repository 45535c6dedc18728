namespace Grimhold.Base;

/// <summary>The names of the defence units, and their levels in an invaded base.</summary>
public static class BaseUnitUtility
{
    public const string UnitLocalizationKeyPrefix = "base_object_";
    public const string UnitLocalizationKeySuffix = "_name";

    private const string GeneralCategory = "General";

    public static string GetNameKey(string unitId) =>
        UnitLocalizationKeyPrefix + unitId.ToLowerInvariant() + UnitLocalizationKeySuffix;

    public static string GetUnitIdLocalized(string unitId) => LocaHelper.GetText(GetNameKey(unitId));

    public static string GetUnitIdLocalized(UnitBaseConfig unit) => GetUnitIdLocalized(unit.UnitType);

    public static string GetUnitCategoryLocalized(string unitId) => GetCategoryLocalized(
        BaseDefence.Tables.IsBaseUnit(unitId)
            ? BaseDefence.Tables.GetBaseUnitStats(unitId).UnitCategory
            : GeneralCategory);

    public static string GetCategoryLocalized(string category) =>
        LocaHelper.GetText("base_unit_category_" + category.ToLowerInvariant());

    /// <summary>
    /// The level in the base that is being invaded; null if it lists none. Of duplicate entries the last is used.
    /// </summary>
    internal static int? GetDefenderLevel(string unitId)
    {
        int? level = null;
        foreach (var unit in BaseInvasionHandler.instance.Current?.UserBase.UnitData ?? [])
        {
            // The number comes from another player's device, and will index a table.
            if (unit.UnitType == unitId) level = Math.Max(unit.UpgradeLevel, 0);
        }

        return level;
    }
}
