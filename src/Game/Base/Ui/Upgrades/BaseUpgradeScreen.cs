/*
 * Switches between three tabs of upgrades, of which one is visible at a time. Each opening sets up
 * all three again and starts on the base station. A tab is shown in two steps: SetSection hides
 * them all and marks the button, then the caller shows the chosen one.
 */
namespace Grimhold.Base;

/// <summary>The screen of the base's upgrades. The rectangles are what the tutorial points at.</summary>
public interface IBaseUpgradeScreen : IScreen
{
    Rect BaseUpgradeButtonRect { get; }

    Rect UnitsButtonRect { get; }

    Rect ObstacleUpgradeButtonRect { get; }

    void ShowUnits();
}

/// <summary>Sells the timed upgrades on three tabs: the base station, the units, and the raider.</summary>
public sealed class BaseUpgradeScreen : UIScreen, IBaseUpgradeScreen
{
    [Authored] public UpgradeBaseUI _upgradeBase = null!;
    [Authored] public UpgradeUnitsUI _upgradeUnits = null!;
    [Authored] public UpgradePlayerUI _upgradePlayer = null!;
    [Authored] public Button _baseButton = null!, _unitsButton = null!, _playerButton = null!;
    [Authored] public BaseUpgradeTopPanel _topPanel = null!;

    public override ScreenType ScreenType => ScreenType.Popup;

    public Rect BaseUpgradeButtonRect => _upgradeBase._upgradeButton.Object.Rect;

    public Rect UnitsButtonRect => _unitsButton.Rect;

    /// <summary>
    /// Follows the order of the lists: it is the first upgrade of the second category, so
    /// reordering them moves what the tutorial points at.
    /// </summary>
    public Rect ObstacleUpgradeButtonRect => _upgradeUnits.GetSecondCategory.GetFirstUpgrade.ButtonUpgradeRect;

    public void ShowBase()
    {
        SetSection(_baseButton);
        _upgradeBase.Show();
    }

    public void ShowUnits()
    {
        SetSection(_unitsButton);
        _upgradeUnits.Show();
    }

    public void ShowPlayer()
    {
        SetSection(_playerButton);
        _upgradePlayer.Show();
    }

    protected override void OnOpening()
    {
        _upgradeBase.Init();
        _upgradeUnits.Init();
        _upgradePlayer.Init();
        _topPanel.Init(BaseDefence.DefenceUpgradesQueue);
        // Comes last, so that the tab is set up before it is shown.
        ShowBase();
    }

    private void SetSection(Button chosen)
    {
        // The chosen tab's button is locked, and the other two can be clicked.
        foreach (var tab in new[] { _baseButton, _unitsButton, _playerButton }) tab.Interactable = tab != chosen;
        _upgradeBase.Object.SetActive(false);
        _upgradeUnits.Object.SetActive(false);
        _upgradePlayer.Object.SetActive(false);
    }
}
