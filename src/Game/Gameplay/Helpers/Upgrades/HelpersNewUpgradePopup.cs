namespace Grimhold.Progression;

/// <summary>The screen of the helpers' station.</summary>
public interface IHelpersNewUpgradePopup : IScreen;

/// <summary>Sells the helpers' time and the strength of each.</summary>
public sealed class HelpersNewUpgradePopup : BenchScreen, IHelpersNewUpgradePopup
{
    protected override NewUpgradeGroupConfig Group => NewUpgradeController.Instance.HelpersUpgrades;
}
