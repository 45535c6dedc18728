namespace Grimhold.Base;

/// <summary>The pictures of the base station, of the raider's stats, and of what an upgrade changes.</summary>
public sealed class UpgradeResourcesContainer(IReadOnlyDictionary<string, Sprite> items) : DataAsset
{
    public Sprite? GetSprite(string id) => items.GetValueOrDefault(id);
}

/// <summary>How the screens name and picture whatever can be upgraded in the base.</summary>
public static class UpgradeTargets
{
    private static GridObjectResourcesContainer Units =>
        Assets.Get<GridObjectResourcesContainer>(GridObjectResourcesContainer.Key);

    public static string LevelText(long level) => LocaHelper.GetText("grid_level", level);

    /// <summary>A target that has no name is called by its id.</summary>
    public static string NameOf(string targetId)
    {
        if (BaseDefence.Tables.IsBaseUnit(targetId)) return BaseUnitUtility.GetUnitIdLocalized(targetId);

        var kind = Enum.TryParse(targetId, out WeaponType _) ? "weapon" : "upgrade";
        var key = $"base_{kind}_{targetId.ToLowerInvariant()}_name";
        return Localization.KeyExist(key) ? LocaHelper.GetText(key) : targetId;
    }

    public static Sprite? IconOf(string targetId, int level) =>
        Units.TryGetObjectAssetData(targetId, out var unit) ? unit.PreviewSprite
        : Enum.TryParse(targetId, out WeaponType weapon)
            ? BaseWeaponDataHelper.GetLevelData(weapon, level)?.weaponSprite
        : Assets.Get<UpgradeResourcesContainer>().GetSprite(targetId);
}
