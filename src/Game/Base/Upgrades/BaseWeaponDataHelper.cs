namespace Grimhold.Base;

/// <summary>The weapon that the hero carries at home and on raids.</summary>
public static class BaseWeaponDataHelper
{
    public static WeaponType GetCurrentWeaponType() => BaseDefence.Save.CurrentWeapon;

    /// <summary>0 while it is locked.</summary>
    public static int GetWeaponLevel(WeaponType weaponType) => BaseDefence.Save.GetLevel(weaponType.ToString());

    public static WeaponLevelData? GetCurrentWeaponLevelData() =>
        GetLevelData(GetCurrentWeaponType(), GetWeaponLevel(GetCurrentWeaponType()));

    /// <summary>The nearest level that the weapon has. A weapon that is not in the catalogue is logged.</summary>
    public static WeaponLevelData? GetLevelData(WeaponType weaponType, int level)
    {
        if (WeaponsController.instance.GetWeaponDataByType(weaponType) is { } weapon) return weapon.DataOf(level);

        Log.Error($"Can't find weapon data for {weaponType}");
        return null;
    }
}
