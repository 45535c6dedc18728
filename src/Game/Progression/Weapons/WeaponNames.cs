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

    /// <summary>A later make is numbered, since it has the same picture as the first.</summary>
    public static string Title(WeaponType weaponType, int make = 1)
    {
        var name = LocaHelper.GetText(KeyOf(weaponType));
        if (make > 1) name = $"{name} {make}";
        return weaponType.ToString().EndsWith(Golden) ? LocaHelper.GetText("weapon_golden", name) : name;
    }

    /// <summary>The line that tells what is special about it.</summary>
    public static string Trait(WeaponType weaponType) => LocaHelper.GetText($"{KeyOf(weaponType)}_trait");

    /// <summary>A golden weapon shares the texts of its plain version.</summary>
    public static string KeyOf(WeaponType weaponType) => $"weapon_{weaponType}".Replace(Golden, "");
}
