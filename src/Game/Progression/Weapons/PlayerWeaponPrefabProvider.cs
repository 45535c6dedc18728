namespace Grimhold.Progression;

/// <summary>The templates of the weapons, under ids such as "Gun_1" or "Minigun_Gold_3".</summary>
public sealed class PlayerWeaponPrefabProvider : ScriptablePrefabReferenceContainer<PlayerWeaponPrefabPair, Weapon>
{
    public static string IdOf(WeaponType weaponType, long level) => $"{weaponType}_{level}";

    /// <summary>The id that a template's name stands for.</summary>
    public static string GetAssetIdentifier(Weapon template)
    {
        var (type, level) = Parse(template.Object.Name);
        return $"{type?.ToString() ?? template.Object.Name}_{level}";
    }

    /// <summary>An id's last part is the level, or 1 if it is not a number; the rest names the weapon.</summary>
    internal static (WeaponType? Type, uint Level) Parse(string id)
    {
        var cut = id.LastIndexOf('_');
        var level = cut >= 0 && uint.TryParse(id.AsSpan(cut + 1), out var number) ? number : 1;
        return (WeaponNames.Parse(cut < 0 ? id : id[..cut]), level);
    }
}

/// <summary>The template of one level of one weapon.</summary>
public sealed class PlayerWeaponPrefabPair : PrefabPair<Weapon>
{
    public WeaponType weaponType;
    public uint level;

    public override string Identifier
    {
        get => PlayerWeaponPrefabProvider.IdOf(weaponType, level);
        set
        {
            (var type, level) = PlayerWeaponPrefabProvider.Parse(value);
            weaponType = type ?? weaponType;
        }
    }
}
