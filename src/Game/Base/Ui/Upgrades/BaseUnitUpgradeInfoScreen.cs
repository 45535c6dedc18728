namespace Grimhold.Base;

/// <summary>The screen with the details of one unit.</summary>
public interface IBaseUnitUpgradeInfoScreen : IScreen;

/// <summary>The unit to show.</summary>
public sealed class BaseUnitUpgradeInfoScreenProperties(UnitBaseConfig data) : ScreenPropertiesBase
{
    public UnitBaseConfig Data => data;
}

/// <summary>A unit's description and stats, with the button for its next level.</summary>
public sealed class BaseUnitUpgradeInfoScreen
    : UIScreen<BaseUnitUpgradeInfoScreenProperties>, IBaseUnitUpgradeInfoScreen
{
    [Authored] public BaseUpgradeTopPanel _topPanel = null!;
    [Authored] public Label _descriptionLabel = null!;
    [Authored] public UnitInfoUI _info = null!;

    /// <summary>Further entries are copied from the first one as needed.</summary>
    [Authored] public List<UpgradeStatUI> _stats = [];

    [Authored] public BaseUpgradeButton _upgradeButton = null!;
    [Authored] public BaseSkipUpgradeTimeButton _skipTimeButton = null!;

    public override ScreenType ScreenType => ScreenType.Popup;

    protected override void OnOpening()
    {
        var id = Properties.Data.UnitType;
        _topPanel.Init(BaseDefence.DefenceUpgradesQueue);
        _info.SetUnitType(id, Properties.Data.UnitRarity);
        _descriptionLabel.Text = LocaHelper.GetText($"base_object_{id.ToLowerInvariant()}_desc");
        _upgradeButton.SetTargetId(id);
        _skipTimeButton.Init(BaseDefence.DefenceUpgradesQueue, "", BaseDefence.BaseStation);

        var stats = BaseDefence.Tables.UpgradeValuesConfigs
            .FindAll(row => row.TargetId == id && row.UpgradeType != BaseDefence.DefencePower);
        _stats.Fill(stats, (view, row) => view.SetUpgrade(id, row.UpgradeType));
    }
}
