/*
 * Shows one weapon's picture, damage per second and selection frame, and equips the weapon when
 * pressed. UpdateBar must hand over the weapon first, since all the other methods read weaponData
 * or compare with it. _isBase decides whether levels and the current weapon come from the base's
 * saved data or from WeaponsController.
 */
using Gameplay.GridSystemAdapter.Save.Data.Player;

namespace Grimhold.Progression;

/// <summary>One unlocked weapon in a list. Pressing it equips the weapon.</summary>
public sealed class WeaponSelectorBar : SceneComponent
{
    /// <summary>It belongs to the base's panel, and reads the base's own levels.</summary>
    [Authored] internal bool _isBase;

    /// <summary>Its first sprite marks a weapon that is stronger than the one in use.</summary>
    [Authored] public Label dpsText = null!;

    [Authored] public Image weaponImage = null!;
    [Authored] public SceneObject selectedObj = null!;
    [Authored] public PrestigeRankIcon? PrestigeRankIcon;

    public WeaponData weaponData { get; private set; } = null!;

    private static WeaponsController Weapons => WeaponsController.instance;

    private static PlayerBaseDataContainer Home => DataManager.Instance.Get<PlayerBaseDataContainer>();

    public void UpdateBar(WeaponData weaponData)
    {
        this.weaponData = weaponData;
        UpdateUI();
    }

    public void UpdateUI()
    {
        var level = weaponData.DataOf(GetWeaponLevel());
        // Without a current weapon the comparison with null is false, so the bar shows no mark.
        // The weapon in use never marks itself, because equal damage isn't stronger.
        var isStronger = level.GetDPS() > GetCurrentWeaponLevelData()?.GetDPS();
        dpsText.Text = WeaponSelector.DpsText(level.GetDPS()) + (isStronger ? "<sprite=0>" : "");
        weaponImage.Sprite = level.weaponSprite;
        selectedObj.SetActive(weaponData.weaponType == GetCurrentWeaponType());
        PrestigeRankIcon?.Refresh(weaponData.prestigeLevel);
    }

    public void OnSelect()
    {
        if (_isBase)
        {
            // Stored before the calls below, so that whatever they read from the base's data is
            // already the new weapon.
            Home.CurrentWeapon = weaponData.weaponType;
            BaseAttackController.UpdateBaseAttackWeapon();
        }

        WeaponSelector.instance.OnWeaponChanged(weaponData.weaponType, GetWeaponLevel(), forceChange: true);
    }

    public int GetWeaponLevel() => _isBase ? Home.GetWeaponLevel(weaponData.weaponType) : weaponData.weaponLevel;

    public WeaponType GetCurrentWeaponType() => _isBase ? Home.CurrentWeapon : Weapons.currWeaponType;

    /// <summary>
    /// Null when the current type isn't in the catalogue or nothing is held. DataOf clamps the
    /// level, so a base level of 0 reads the data of level 1.
    /// </summary>
    public WeaponLevelData? GetCurrentWeaponLevelData() => _isBase
        ? Weapons.GetWeaponDataByType(Home.CurrentWeapon)?.DataOf(Home.GetWeaponLevel(Home.CurrentWeapon))
        : Weapons.currentWeapon?.weaponLevelData;
}
