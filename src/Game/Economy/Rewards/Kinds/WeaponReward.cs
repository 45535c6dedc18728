/*
 * Grants a weapon by its enum type. Reading a combined id sets either the type or the misnamed
 * flag, and RewardManager then asks for validity and ownership before it grants the weapon or its
 * replacement.
 */
using Newtonsoft.Json;

namespace Grimhold.Economy;

/// <summary>A weapon, at a level that fits the current world.</summary>
public sealed class WeaponReward : RewardData
{
    [JsonProperty("weapon_type")] public WeaponType WeaponType;

    /// <summary>Keeps a mistyped name from granting the first weapon.</summary>
    private bool _isMisnamed;

    public WeaponReward(WeaponType weaponType = default) => (WeaponType, Amount) = (weaponType, 1);

    public override RewardIdentifier RewardIdentifier => new(RewardType.Weapon, WeaponType.ToString());

    public override PurchaseProductType ProductType => PurchaseProductType.NonConsumable;

    public override bool IsExclusive => true;

    public override bool IsValid()
    {
        if (_isMisnamed) return false;
        // Without a controller in the scene the weapon's data cannot be looked up, so the type
        // passes as valid.
        if (WeaponsController.instance is not { } weapons || weapons.GetWeaponDataByType(WeaponType) is not null)
            return true;

        Log.Error($"Weapon type {WeaponType} is not initialized on WeaponsController! "
            + "Please create it's data and UI elements on the scene.");
        return false;
    }

    /// <summary>
    /// Without a DataManager the comparison with true is false, so the weapon counts as not owned.
    /// </summary>
    public override bool IsAlreadyRewarded() =>
        DataManager.Instance?.Get<CoreWeaponProgressData>().IsWeaponUnlocked(WeaponType) == true;

    public override void InitializeWithCombinedId(string id)
    {
        // Does not throw, so the object survives with its configured replacement, which can then
        // be given instead. Each call sets the flag anew.
        _isMisnamed = !TryParseName(id, out WeaponType weapon);
        if (_isMisnamed) Log.Error($"Couldn't parse {id} to weapon type!");
        else WeaponType = weapon;
    }

    public override IReadOnlyList<string> GetAllPossibleCombinedIds() => CombinedIdsOf(Enum.GetValues<WeaponType>());
}
