namespace Grimhold.Progression;

/// <summary>The templates of one weapon, for a catalogue in which not every level has its own.</summary>
/// <param name="LevelToWeapon">In rising order of levels.</param>
public sealed record LevelToWeaponData(WeaponType WeaponType, SerializableDictionary<int, Weapon> LevelToWeapon)
{
    public IEnumerable<Weapon> Weapons => LevelToWeapon.Values;

    /// <summary>A level without a template gets that of the next lower one, or failing that the lowest.</summary>
    public Weapon GetWeapon(int level) => LevelToWeapon.TryGetValue(level, out var exact)
        ? exact
        : LevelToWeapon[LevelToWeapon.Keys.TakeWhile(each => each <= level).LastOrDefault(LevelToWeapon.Keys.Min())];
}
