namespace Grimhold.Progression;

/// <summary>The names of the weapons, in ids and for the player.</summary>
public static class WeaponNames
{
    /// <summary>The type of that name, in any case. A number names none.</summary>
    public static WeaponType? Parse(string name) =>
        Enum.GetNames<WeaponType>().Contains(name, StringComparer.OrdinalIgnoreCase)
            ? Enum.Parse<WeaponType>(name, ignoreCase: true)
            : null;

    public static string TitleKey(WeaponType weaponType) => $"weapon_{weaponType}";

    /// <summary>Text key of the line that tells what is special about it.</summary>
    public static string TraitKey(WeaponType weaponType) => $"weapon_{weaponType}_trait";
}
