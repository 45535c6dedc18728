/*
 * Ties the base station's stats, upgrade button and skip button to one target id. Init does this
 * at each opening of the upgrade screen, while Refresh fills in the name and level from the save.
 */
namespace Grimhold.Base;

/// <summary>The tab of the base station.</summary>
public sealed class UpgradeBaseUI : UpgradeWidget
{
    [Authored] public Label _baseNameLabel = null!;
    [Authored] public BaseInfoUI _baseInfo = null!;
    [Authored] public UpgradeStatUI _multiplierStat = null!, _gridCapacityStat = null!, _energyBudgetStat = null!;
    [Authored] public BaseUpgradeButton _upgradeButton = null!;
    [Authored] public BaseSkipUpgradeTimeButton _skipTimeButton = null!;

    public void Init()
    {
        const string station = BaseDefence.BaseStation;
        SetTargetId(station);
        _upgradeButton.SetTargetId(station);
        _skipTimeButton.Init(BaseDefence.GetQueueId(station), station, "");
        _multiplierStat.SetUpgrade(station, BaseDefence.BaseMultiplier);
        _gridCapacityStat.SetUpgrade(station, BaseDefence.GridSize);
        _energyBudgetStat.SetUpgrade(station, BaseDefence.EnergyCapacity);
    }

    public void Show() => Object.SetActive(true);

    protected override void Refresh()
    {
        // The name is the player's own text, stored as he typed it, and goes in through SetPlain
        // instead of Text.
        _baseNameLabel.SetPlain(BaseDefence.Save.BaseName);
        _baseInfo.UpdateBaseLevel(BaseDefence.Save.BaseLevel.CurrentValue);
    }
}
