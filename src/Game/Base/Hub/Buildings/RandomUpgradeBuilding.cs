namespace Grimhold.Base;

/// <summary>Shows an indicator while the player can pay for a random upgrade.</summary>
public sealed class RandomUpgradeBuilding : IndicatorBuilding
{
    [Inject] private readonly UIManager _uiManager = null!;

    protected override string IndicatorId => "RandomUpgrade";

    protected override Sprite? IndicatorIcon => Farms.FirstOrDefault()?.ResultIcon;

    private static List<FarmGroupConfig> Farms => NewUpgradeController.Instance.FarmConfigs;

    public void ShowMenu() => _uiManager.TryOpen<INewUpgradeRandomPopup>();

    protected override bool IsWaiting() => Farms.Exists(static farm => farm.CanRandomUpgrade(1));
}
