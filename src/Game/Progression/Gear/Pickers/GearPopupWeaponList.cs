namespace Grimhold.Progression;

/// <summary>The weapons that the hero owns, the last of the catalogue first. A press equips one.</summary>
public sealed class GearPopupWeaponList : SceneComponent
{
    /// <summary>Further entries are copied from the first one as needed.</summary>
    [Authored] public List<WeaponSelectorBar> WeaponVisuals = [];

    [Authored] public ScrollView ScrollRect = null!;

    public void Show()
    {
        Object.SetActive(true);
        ScrollRect.HorizontalPosition = 0;
        WeaponVisuals.Fill(
            [.. WeaponsController.instance.weaponDatas.Where(weapon => weapon.isOpen).Reverse()],
            (bar, weapon) => bar.UpdateBar(weapon));
    }

    public void Hide() => Object.SetActive(false);
}

/// <summary>The weapon in hand, with an arrow while the hero owns a stronger one.</summary>
public sealed class GearPopupWeapon : SceneComponent
{
    [Authored] public Image Icon = null!;
    [Authored] public Label Stats = null!;
    [Authored] public SceneObject UpgradeArrow = null!;

    public void Refresh()
    {
        var weapons = WeaponsController.instance;
        if (weapons.currentWeapon?.weaponLevelData is not { } held) return;

        Icon.Sprite = held.weaponSprite;
        Stats.Text = StringFormats.FormatBigInt(held.GetDPS()) + TimeUnits.PerSecond;
        UpgradeArrow.SetActive(weapons.weaponDatas.Any(weapon =>
            weapon.isOpen && weapon.DataOf(weapon.weaponLevel).GetDPS() > held.GetDPS()));
    }

    protected override void OnEnabled() => Refresh();
}
