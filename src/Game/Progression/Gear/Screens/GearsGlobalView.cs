/*
 * Redraws the slots, spare pieces, shards and totals together through Refresh. Opening the screen
 * calls it once, and while the screen is enabled the gear events call it after each change. Slots
 * and cards below find this screen and call Inspect to open a piece's details.
 */
namespace Grimhold.Progression;

/// <summary>The main gear screen: the slots, what they add up to, and the spare pieces.</summary>
public sealed class GearsGlobalView : PausingScreen, IGearsGlobalView
{
    [Authored] public ShardsListView ShardsListView = null!;
    [Authored] public GearTypeView GearTypeView = null!;
    [Authored] public List<GearSelectionElement> GearSelectionElements = [];
    [Authored] public Label SortText = null!, AttackText = null!, HealthText = null!, SpeedText = null!;
    [Authored] public Label ResourcesText = null!;
    [Authored] public SceneObject MergeNotif = null!;
    [Authored] public Sprite? DefaultSkin;
    [Authored] public Image SkinImage = null!;

    /// <summary>Takes the hero's place where the player picks his weapon, and opens the list of them.</summary>
    [Authored] public GearPopupWeapon Weapon = null!;

    [Authored] public GearPopupWeaponList WeaponList = null!;

    [Inject] private readonly UIManager _uiManager = null!;

    public void Refresh()
    {
        GearSelectionElements.ForEach(slot => slot.Refresh());
        GearTypeView.Refresh();
        ShardsListView.Refresh();
        MergeNotif.SetActive(GearsManager.Instance.HasStuffToMerge());
        SortText.Text = GearTypeView.GetSortText();
        RefreshFinalStats();
    }

    /// <summary>
    /// When the popup does not open, TryOpen yields null and the press has no effect.
    /// </summary>
    public void Inspect(GearInstance gear) => _uiManager.TryOpen<IGearInfoPopup>()?.Show(gear);

    public void OnMergeClicked() => _uiManager.TryOpen<IGearsMergeView>();

    public void OnWeaponClicked()
    {
        if (WeaponList.Object.IsActiveSelf) WeaponList.Hide();
        else WeaponList.Show();
        // Redrawn on every press, so a weapon equipped from the list shows here at the latest when
        // the list is closed.
        Weapon.Refresh();
    }

    public void OnSortClicked()
    {
        GearTypeView.OnSortClicked();
        // The list has already sorted and redrawn itself; only the label, which belongs to this
        // screen, is left.
        SortText.Text = GearTypeView.GetSortText();
    }

    protected override void OnOpening()
    {
        base.OnOpening();
        Refresh();
        GearTypeView.Grid.ScrollToTop();
        SkinImage.Sprite = ShopSkinsController.instance?.currShopSkin?.icoSprite ?? DefaultSkin;
        // Starts with the list closed, however the screen was left.
        WeaponList.Hide();

        // At home he carries one of the base's own weapons, which have a panel there.
        Weapon.Object.SetActive(!GameModeController.isInBaseMode);
    }

    protected override void OnEnabled()
    {
        // Named methods rather than lambdas, so that OnDisabled can remove the same handlers.
        // Without that, a disabled screen would go on refreshing, and enabling it again would
        // subscribe twice.
        GearEvents.OnSelectionChanged += RefreshOnSelection;
        GearEvents.OnGearUpgraded += RefreshOnUpgrade;
        GearEvents.OnGearCollected += Refresh;
    }

    protected override void OnDisabled()
    {
        GearEvents.OnSelectionChanged -= RefreshOnSelection;
        GearEvents.OnGearUpgraded -= RefreshOnUpgrade;
        GearEvents.OnGearCollected -= Refresh;
    }

    /// <summary>
    /// Turns a fraction into whole percent: 0.256 becomes 26. Exact halves go to the even number,
    /// so 0.125 gives 12.
    /// </summary>
    private static string Total(ShopBonusType stat) =>
        MathF.Round(GearsManager.Instance.GetStatImprovement(stat) * 100).Percent();

    private void RefreshFinalStats()
    {
        (AttackText.Text, HealthText.Text) = (Total(ShopBonusType.Damage), Total(ShopBonusType.Health));
        (SpeedText.Text, ResourcesText.Text) = (Total(ShopBonusType.Speed), Total(ShopBonusType.Resources));
    }

    private void RefreshOnUpgrade(GearInstance gear) => Refresh();

    private void RefreshOnSelection(Type kind, int slot)
    {
        // Has to come first, because OnSelect compares against the Gear that Refresh stores in
        // each slot.
        Refresh();
        GearSelectionElements.ForEach(element => element.OnSelect(kind, slot));
    }
}
