namespace Grimhold.Progression;

/// <summary>The weapon bench without the upgrade system.</summary>
public interface IWeaponUpgradePanel : IScreen;

/// <summary>The helpers' station without the upgrade system.</summary>
public interface IHelperUpgradePanel : IScreen;

/// <summary>Sells weapons and their levels one by one.</summary>
public sealed class CanvasWeaponsUpgrades : UIScreen, IWeaponUpgradePanel
{
    [Authored] public List<UpgradeButton> upgradeButtons = [];
    [Authored] public ScrollView list = null!;

    protected override void OnOpening()
    {
        var worlds = WorldsController.instance.GetNumberWorld();
        upgradeButtons.ForEach(button => button.Object.SetActive(button.availableOnLevel <= worlds));
        WeaponUpgradesController.instance.OnUpgradeDataUpdated += Refresh;
        Refresh();

        var best = WeaponUpgradesController.instance.upgrades.Where(upgrade => upgrade.IsOnSale)
            .MaxBy(upgrade => (upgrade.canBuy, upgrade.NextLevel.GetDPS()));
        list.ShowCard(upgradeButtons, button => button.weaponType == best?.weaponType);
    }

    protected override void OnClosing() => WeaponUpgradesController.instance?.OnUpgradeDataUpdated -= Refresh;

    private void Refresh() => upgradeButtons.ForEach(button => button.UpdateButtonForWeapon());
}

/// <summary>Sells more time for all helpers.</summary>
public sealed class CanvasHelpersUpgrades : UIScreen, IHelperUpgradePanel
{
    [Authored] public UpgradeButton upgradeButton = null!;

    private static HelperUpgrade? Upgrade => HelpersUpgradeController.instance?.allHelpUpgrades;

    public void SendUpgradeRequest() => HelpersUpgradeController.instance?.TryBuyUpgrade();

    protected override void OnOpening()
    {
        Upgrade?.OnUiUpdateRequested += upgradeButton.UpdateButtonForHelper;
        upgradeButton.UpdateButtonForHelper();
    }

    protected override void OnClosing() => Upgrade?.OnUiUpdateRequested -= upgradeButton.UpdateButtonForHelper;
}

/// <summary>The scrolling grids of those screens.</summary>
public static class CardLists
{
    public const int Columns = 3;

    /// <summary>Scrolls to the row of the first shown card that matches, or to the top.</summary>
    internal static void ShowCard<T>(this ScrollView list, List<T> cards, Predicate<T> match) where T : SceneComponent
    {
        var shown = cards.FindAll(card => card.Object.IsActiveSelf);
        var (row, lastRow) = (Math.Max(shown.FindIndex(match), 0) / Columns, (shown.Count - 1) / Columns);
        list.VerticalPosition = 1 - (float)row / Math.Max(lastRow, 1);
    }
}
