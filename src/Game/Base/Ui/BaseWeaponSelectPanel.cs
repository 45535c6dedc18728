namespace Grimhold.Base;

/// <summary>The choice of the weapon that the hero carries at home and on raids.</summary>
public interface IBaseWeaponSelectPanel : IScreen;

/// <summary>The panel needs no inputs.</summary>
public sealed class BaseWeaponSelectPanelProperties : ScreenPropertiesBase;

/// <summary>Shows the current weapon, and folds out into a list of those that are unlocked.</summary>
public sealed class BaseWeaponSelectPanel : UIScreen<BaseWeaponSelectPanelProperties>, IBaseWeaponSelectPanel
{
    /// <summary>The visible content, hidden until there are raids to choose a weapon for.</summary>
    [Authored] public SceneObject content = null!;

    /// <summary>Has the triggers "Open" and "Close".</summary>
    [Authored] public Animator menuAnims = null!;

    [Authored] public ScrollView scrollRect = null!;

    /// <summary>The arrow, mirrored while the list is open.</summary>
    [Authored] public Transform buttonImgTransform = null!;

    /// <summary>Further entries are copied from the first one as needed.</summary>
    [Authored] public List<WeaponSelectorBar> weaponSelectorBars = [];

    [Authored] public Image _currentWeaponImage = null!;
    [Authored] public Label _currentWeaponDpsLabel = null!;

    [Inject] private readonly SignalBus _signalBus = null!;

    private IDisposable? _weaponChanges;

    public bool isOpen { get; private set; }

    public IReadOnlyList<WeaponSelectorBar> WeaponSelectorBars => weaponSelectorBars;

    public void SwitchOpen()
    {
        Fold(open: !isOpen);
        if (!isOpen) return;

        UpdateBars();
        FocusScrollAtCurrentWeapon();
    }

    public void Close()
    {
        if (isOpen) Fold(open: false);
    }

    protected override void OnOpening()
    {
        content.SetActive(BaseDefence.Config.IsActive);
        _weaponChanges = _signalBus.Subscribe<BaseSignals.BaseWeaponChangedSignal>(HandleWeaponUpdate);
        BaseAttackController.OnBaseAttackWeaponChange += HandleWeaponUpdate;
        UpdateCurrent();
    }

    protected override void OnClosing()
    {
        StopListening();
        Close();
    }

    protected override void OnDestroyed() => StopListening();

    private void StopListening()
    {
        _weaponChanges?.Dispose();
        BaseAttackController.OnBaseAttackWeaponChange -= HandleWeaponUpdate;
    }

    private void HandleWeaponUpdate()
    {
        // The panel stays open through a restart, and an upgrade may end between the two scenes.
        if (WeaponsController.instance is null) return;

        if (isOpen) UpdateBars();
        UpdateCurrent();
    }

    private void UpdateCurrent()
    {
        if (BaseWeaponDataHelper.GetCurrentWeaponLevelData() is not { } weapon) return;

        _currentWeaponImage.Sprite = weapon.weaponSprite;
        _currentWeaponDpsLabel.Text = WeaponSelector.DpsText(weapon.GetDPS());
    }

    private void UpdateBars()
    {
        var before = weaponSelectorBars.Count;
        var unlocked = BaseDefence.WeaponUpgrades.Where(weapon => BaseWeaponDataHelper.GetWeaponLevel(weapon) > 0)
            .Select(WeaponsController.instance.GetWeaponDataByType).OfType<WeaponData>();
        weaponSelectorBars.Fill([.. unlocked], (bar, weapon) => bar.UpdateBar(weapon));
        if (weaponSelectorBars.Count > before) FocusScrollAtCurrentWeapon();
    }

    private void Fold(bool open)
    {
        isOpen = open;
        WeaponList.Fold(menuAnims, buttonImgTransform, open);
    }

    private void FocusScrollAtCurrentWeapon()
    {
        StopRoutines();
        Run(Focus());
    }

    private IEnumerator<Wait> Focus()
    {
        yield return Wait.RealSeconds(WeaponList.FocusDelay);
        WeaponList.ScrollTo(BaseWeaponDataHelper.GetCurrentWeaponType(), weaponSelectorBars, scrollRect);
    }
}
