namespace Grimhold.Progression;

/// <summary>A weapon as a screen presents it. Every part is optional.</summary>
public sealed class WeaponPortrait : SceneComponent
{
    [Authored] public Image? Icon;
    [Authored] public Label? Name;

    /// <summary>What is special about it.</summary>
    [Authored] public Label? Trait;

    /// <summary>
    /// The damage stat, which every weapon deals each second. Extra pellets are left out: they only count at point
    /// blank, and would make each weapon that follows a shotgun look like a step back.
    /// </summary>
    [Authored] public Label? Power;

    /// <summary>Shows the weapon in the hero's hand.</summary>
    public void ShowHeld()
    {
        var weapons = WeaponsController.instance;
        if (weapons.currentWeapon?.weaponLevelData is { } held
            && weapons.GetWeaponDataByType(weapons.currWeaponType) is { } weapon)
            Show(weapon, Array.IndexOf(weapon.weaponLevelDatas, held) + 1, HeroStats.Upgrade(NewUpgradeEnum.Damage));
    }

    public void Show(WeaponData weapon, int level, double damageStat)
    {
        Icon?.Sprite = weapon.DataOf(level).weaponSprite;
        Name?.Text = WeaponNames.Title(weapon.weaponType, weapon.MakesUpTo(level));
        Trait?.Text = WeaponNames.Trait(weapon.weaponType);
        Power?.Text = LocaHelper.GetText("bench_dps", StringFormats.FormatBigInt(new BigInteger(damageStat)));
    }
}
