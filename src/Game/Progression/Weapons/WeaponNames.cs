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

    /// <summary>A level above 1 is named, since a later make has the same picture as the first.</summary>
    /// <param name="level">The weapon's own, counted from 1.</param>
    public static string Title(WeaponType weaponType, int level = 1)
    {
        var name = LocaHelper.GetText(KeyOf(weaponType));
        if (level > 1) name = $"{name} {level}";
        return weaponType.ToString().EndsWith(Golden) ? LocaHelper.GetText("weapon_golden", name) : name;
    }

    /// <summary>The line that tells what is special about it.</summary>
    public static string Trait(WeaponType weaponType) => LocaHelper.GetText($"{KeyOf(weaponType)}_trait");

    /// <summary>A golden weapon shares the texts of its plain version.</summary>
    public static string KeyOf(WeaponType weaponType) => $"weapon_{weaponType}".Replace(Golden, "");
}
