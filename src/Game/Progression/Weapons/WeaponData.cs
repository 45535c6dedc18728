namespace Grimhold.Progression;

/// <summary>One weapon of the catalogue.</summary>
[Shared]
public sealed class WeaponData
{
    public WeaponType weaponType;

    /// <summary>Its level, counted from 1; 0 is locked. The catalogue gives the level that it starts with.</summary>
    public int weaponLevel;

    /// <summary>The rank shown on its bar.</summary>
    public int prestigeLevel;

    /// <summary>It comes from offers and rewards, never from the bench.</summary>
    public bool IsPremium;

    /// <summary>The first entry is level 1.</summary>
    public WeaponLevelData[] weaponLevelDatas = [];

    public bool isOpen => weaponLevel > 0;

    /// <summary>Its object in the hero's hand, which this also shows.</summary>
    public Weapon? Weapon => PlayerInGameWeaponsContainer.Instance
        .GetWeaponForLevel(weaponType, Math.Min(weaponLevel, weaponLevelDatas.Length - 1));

    /// <summary>Clamps a level to those that the weapon has.</summary>
    public int Limit(int level) => Math.Clamp(level, 1, weaponLevelDatas.Length);

    public WeaponLevelData DataOf(int level) => weaponLevelDatas[Limit(level) - 1];

    /// <summary>Its first level that belongs to a bench level; 0 when none does.</summary>
    public int LevelAt(int benchLevel) =>
        Array.FindIndex(weaponLevelDatas, level => level.NewUpgradeLevel == benchLevel) + 1;

    /// <summary>How many makes of it the bench has handed out by that level.</summary>
    public int MakesUpTo(int level) => weaponLevelDatas.Take(level).Count(each => each.NewUpgradeLevel > 0);

    /// <summary>The bench level that owning it at a level implies.</summary>
    public int BenchLevelFor(int level) =>
        weaponLevelDatas.Take(level).Select(each => each.NewUpgradeLevel).DefaultIfEmpty().Max();
}
