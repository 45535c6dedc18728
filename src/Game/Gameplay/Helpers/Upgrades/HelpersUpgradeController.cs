namespace Grimhold.Gameplay;

/// <summary>
/// Keeps the helpers' duration and strength up to date: from their upgrade group, or without the upgrade system from
/// the single <see cref="HelperUpgrade"/>.
/// </summary>
public sealed class HelpersUpgradeController : SceneService<HelpersUpgradeController>
{
    [Authored] public HelperUpgrade allHelpUpgrades = null!;

    private static World? World => WorldsController.instance?.currentWorld;

    public static NewUpgradeEnum PowerOf(HelperType type) => type switch
    {
        HelperType.Speed => NewUpgradeEnum.Helper1Power,
        HelperType.Damage => NewUpgradeEnum.Helper2Power,
        HelperType.Loot => NewUpgradeEnum.Helper3Power,
        _ => NewUpgradeEnum.Helper4Power,
    };

    public void Init()
    {
        if (HeroStats.UsesUpgrades)
        {
            CarryOverLevel();
            UpdateHelperData();
            return;
        }

        // With the upgrade system, the stations' arrows have their indicators from there.
        World?.helpersUpgradeArrows?.AddIndicators(IndicatorType.HelpersUpgrade);
        allHelpUpgrades.Init();
        UpdateHelpArrows();
    }

    public void TryBuyUpgrade() => allHelpUpgrades.BuyUpgrade();

    public void UpdateButtonsOnUIOpen(UpgradeUIType type)
    {
        if (type == UpgradeUIType.Helpers) allHelpUpgrades.OnUIOpen();
    }

    public void UpdateHelpArrows()
    {
        if (HeroStats.UsesUpgrades)
        {
            UIIndicatorsController.instance?.AskForRefresh(instant: true);
            return;
        }

        World?.SetActiveHelpersUpgradeHelpArrows(allHelpUpgrades.canBuy);
    }

    protected override void OnEnabled() => NewUpgradeController.OnUpgradeChanged += OnUpgradeChanged;

    protected override void OnDisabled() => NewUpgradeController.OnUpgradeChanged -= OnUpgradeChanged;

    private static void OnUpgradeChanged(NewUpgradeEnum stat)
    {
        if (stat is >= NewUpgradeEnum.HelperTime and <= NewUpgradeEnum.Helper4Power) UpdateHelperData();
    }

    private static void UpdateHelperData()
    {
        foreach (var data in HelpersController.instance.helperDatas)
        {
            data.duration = (int)HeroStats.Upgrade(NewUpgradeEnum.HelperTime);
            data.bonusMul = (float)HeroStats.Upgrade(PowerOf(data.helperType));
        }
    }

    /// <summary>Time that was bought while the upgrade system was off is not lost with it.</summary>
    private static void CarryOverLevel()
    {
        if (NewUpgradeController.Instance.HelpersUpgrades.SubsAt(0) is not [{ Config: var first }, ..]) return;

        var bought = Math.Min(HelpersController.SaveData.DurationUpgradeLevel, first.MaxLevel);
        if (first.CurrentLevel >= bought - 1) return;

        first.CurrentLevel = bought;
        NewUpgradeController.Instance.ProcessUpgrades();
    }
}
