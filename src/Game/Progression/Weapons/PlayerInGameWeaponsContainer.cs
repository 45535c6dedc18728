/*
 * Turns a weapon type and level into the one weapon object that shows in the hero's hand.
 * GetWeaponForLevel lets FindId pick an id that has a template, hides the weapon shown before,
 * then reuses the copy kept in _weapons or makes one. FindId compares with _selectedId, so that
 * field must still hold the old id while it runs. OnGone destroys the copies and releases the
 * templates.
 */
using static Grimhold.Progression.PlayerWeaponPrefabProvider;

namespace Grimhold.Progression;

/// <summary>The hero's hand. It makes each weapon when it is first asked for, and shows one at a time.</summary>
public sealed class PlayerInGameWeaponsContainer : SceneComponent
{
    [Authored] public PlayerWeaponPrefabProvider weaponPrefabProvider = null!;

    private static PlayerInGameWeaponsContainer? _instance;

    private readonly Dictionary<string, Weapon> _weapons = [];
    private string _selectedId = "";

    /// <summary>Found by a search while the hero is still hidden.</summary>
    public static PlayerInGameWeaponsContainer Instance =>
        _instance = _instance.IfAlive() ?? Scenes.Find<PlayerInGameWeaponsContainer>(includeInactive: true)!;

    /// <summary>Shows a weapon. A level without a template of its own gets that of the next lower one.</summary>
    public Weapon? GetWeaponForLevel(WeaponType type, int level)
    {
        // A locked weapon has level 0 and is looked up as level 1, the lowest that FindId tries.
        var id = FindId(type, Math.Max(level, 1));
        if (id != _selectedId) _weapons.GetValueOrDefault(_selectedId)?.SetActive(false);
        _selectedId = id;

        if (!_weapons.TryGetValue(id, out var weapon))
        {
            if (weaponPrefabProvider.GetPrefab(this, id) is not { } template)
            {
                Log.Error($"There are no data registered to {type} weapon!");
                return null;
            }

            _weapons[id] = weapon = template.Copy(Object);
        }

        weapon.SetActive(true);
        return weapon;
    }

    protected override void OnWake()
    {
        _instance = _instance.IfAlive() ?? this;
        if (_instance != this) Log.Error("There are more than one PlayerInGameWeaponsContainer's!");
    }

    protected override void OnGone()
    {
        // The copies go first, before ReleaseAll gives up the templates they were made from.
        foreach (var weapon in _weapons.Values) weapon.Object.Destroy();
        _weapons.Clear();
        weaponPrefabProvider.ReleaseAll();
        if (_instance == this) _instance = null;
    }

    private string FindId(WeaponType type, int level)
    {
        // With templates for levels 1 and 3 only, level 4 tries 4, then 3, and returns the id of
        // level 3.
        for (var found = level; found >= 1; found--)
        {
            var id = IdOf(type, found);
            if (!weaponPrefabProvider.PrefabExist(id)) continue;

            // Quiet while the substitute is already selected, so repeated calls don't log the same
            // message again.
            if (found != level && id != _selectedId)
            {
                Log.Error($"There isn't a dedicated prefab for level {level} {type}, using prefab for level {found} "
                    + "instead!\nMight be intentional, ask art team.");
            }

            return id;
        }

        Log.Error($"There are no possible prefabs for {type}! Using gun instead.");
        return IdOf(WeaponType.Gun, 1);
    }
}
