namespace Grimhold.Progression;

/// <summary>The names of the weapons, in ids and for the player.</summary>
public static class WeaponNames
{
    private const string Golden = "_Gold";

    /// <summary>The type of that name, ignoring case. A number is not accepted.</summary>
    public static WeaponType? Parse(string name) =>
        Enum.GetNames<WeaponType>().Contains(name, StringComparer.OrdinalIgnoreCase)
            ? Enum.Parse<WeaponType>(name, ignoreCase: true)
            : null;

    public static string Title(WeaponType weaponType) => weaponType.ToString().EndsWith(Golden)
        ? LocaHelper.GetText("weapon_golden", LocaHelper.GetText(KeyOf(weaponType)))
        : LocaHelper.GetText(KeyOf(weaponType));

    /// <summary>Tells a later make from the first, which has the same picture.</summary>
    /// <param name="level">The weapon's own, counted from 1.</param>
    public static string Title(WeaponType weaponType, int level) =>
        level > 1 ? $"{Title(weaponType)} {level}" : Title(weaponType);

    /// <summary>The line that tells what is special about it.</summary>
    public static string Trait(WeaponType weaponType) => LocaHelper.GetText($"{KeyOf(weaponType)}_trait");

    /// <summary>A golden weapon shares the texts of its plain version.</summary>
    public static string KeyOf(WeaponType weaponType) => $"weapon_{weaponType}".Replace(Golden, "");
}
