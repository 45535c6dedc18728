namespace Grimhold.Progression;

/// <summary>The list of unlocked weapons that folds out at the edge of the screen.</summary>
public sealed class WeaponsSelectorMenuController : SceneService<WeaponsSelectorMenuController>
{
    /// <summary>Has the triggers "Open" and "Close".</summary>
    [Authored] public Animator menuAnims = null!;

    [Authored] public ScrollView scrollRect = null!;

    /// <summary>The arrow on the button, mirrored while the list is open.</summary>
    [Authored] public Transform buttonImgTransform = null!;

    /// <summary>The parent of the bars. It must hold one, from which the others are copied.</summary>
    [Authored] public Transform selectorsTransform = null!;

    private bool needToUpdateOnOpen;

    public List<WeaponSelectorBar> weaponSelectorBars { get; private set; } = [];

    public bool isOpen { get; private set; }

    public void Init()
    {
        weaponSelectorBars = selectorsTransform.Object.FindAllBelow<WeaponSelectorBar>(includeInactive: true);
        needToUpdateOnOpen = true;
    }

    public void SwitchOpen()
    {
        if (isOpen || GameModeController.isInBaseMode)
        {
            Close();
            return;
        }

        Fold(open: true);
        FocusScrollAtCurrentWeapon();
        if (needToUpdateOnOpen) UpdateBars();
    }

    public void Close()
    {
        if (isOpen) Fold(open: false);
    }

    public void OnWeaponsChanged() => UpdateBars();

    /// <summary>A closed list catches up when it opens.</summary>
    public void UpdateBars()
    {
        needToUpdateOnOpen = !isOpen;
        if (!isOpen) return;

        var before = weaponSelectorBars.Count;
        var weapons = Array.FindAll(WeaponsController.instance.weaponDatas, weapon => weapon.isOpen);
        weaponSelectorBars.Fill(weapons, (bar, weapon) => bar.UpdateBar(weapon));
        if (weaponSelectorBars.Count > before) FocusScrollAtCurrentWeapon();
    }

    public void FocusScrollAtCurrentWeapon()
    {
        StopRoutines();
        Run(Focus());
    }

    private void Fold(bool open)
    {
        isOpen = open;
        WeaponList.Fold(menuAnims, buttonImgTransform, open);
    }

    private IEnumerator<Wait> Focus()
    {
        yield return Wait.RealSeconds(WeaponList.FocusDelay);
        WeaponList.ScrollTo(WeaponSelector.instance.weaponType, weaponSelectorBars, scrollRect);
    }
}
