using Newtonsoft.Json;

namespace Gameplay.GridSystemAdapter.Save.Data.Player;

/// <summary>Stand-in for the save of the player's own base: he holds the gun there, and nothing is upgraded.</summary>
public sealed class PlayerBaseDataContainer : DataContainer
{
    public readonly Dictionary<string, int> UpgradeLevels = [];

    [JsonProperty("current_weapon")] public WeaponType CurrentWeapon { get; set; }

    public uint Score => 0;

    public int GetUpgradeLevel(string targetId) => UpgradeLevels.GetValueOrDefault(targetId);

    public int GetWeaponLevel(WeaponType weaponType) => Math.Max(GetUpgradeLevel(weaponType.ToString()), 1);
}
