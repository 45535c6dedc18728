using Game.Meta.Shards;

namespace Grimhold.Base;

/// <summary>The tab of the units, in groups that stand in the order of their first unit in the table.</summary>
public sealed class UpgradeUnitsUI : SceneComponent
{
    /// <summary>Further entries are copied from the first one as needed.</summary>
    [Authored] public List<UnitsCategoryUI> _categories = [];

    public UnitsCategoryUI GetFirstCategory => _categories[0];

    public UnitsCategoryUI GetSecondCategory => _categories[1];

    public void Init() => _categories.Fill(
        [.. BaseDefence.Tables.BaseUnits.GroupBy(unit => unit.UnitCategory)],
        (view, units) => view.SetUp(units.Key, [.. units]));

    public void Show() => Object.SetActive(true);
}

/// <summary>The units of one category, under its title.</summary>
public sealed class UnitsCategoryUI : SceneComponent
{
    [Authored] public Label _titleLabel = null!;

    /// <summary>Further entries are copied from the first one as needed.</summary>
    [Authored] public List<UnitUpgradesUI> _units = [];

    public UnitUpgradesUI GetFirstUpgrade => _units[0];

    public void SetUp(string category, IReadOnlyList<UnitBaseConfig> units)
    {
        _titleLabel.Text = BaseUnitUtility.GetCategoryLocalized(category);
        _units.Fill(units, (card, unit) => card.Init(unit));
    }
}

/// <summary>A unit's card with its button. The card lies face down until the player has a shard of it.</summary>
public sealed class UnitUpgradesUI : UpgradeWidget
{
    [Authored] public BaseObjectCardView _cardView = null!;
    [Authored] public Button? _unitInfoButton;
    [Authored] public BaseUpgradeButton _upgradeButton = null!;
    [Authored] public SceneObject _lockedView = null!, _hiddenView = null!;

    [Inject] private readonly UIManager _uiManager = null!;

    private UnitBaseConfig? _unitBase;

    public Rect ButtonUpgradeRect => _upgradeButton.Object.Rect;

    public void Init(UnitBaseConfig unit)
    {
        _unitBase = unit;
        var id = unit.UnitType;
        _cardView.Initialize(id, UpgradeTargets.NameOf(id), UpgradeTargets.IconOf(id, level: 1));
        _upgradeButton.SetTargetId(id);
        SetTargetId(id);
    }

    protected override void OnWake() => _unitInfoButton?.OnClick.Add(OnInfoRequested);

    protected override void Refresh()
    {
        if (_unitBase is null) return;

        var isHidden = Level == 0 && DataManager.Instance.Get<ShardsData>().GetShardBalance(TargetId) < 1;
        _lockedView.SetActive(Level == 0);
        _hiddenView.SetActive(isHidden);
        _cardView.Object.SetActive(!isHidden);
        _unitInfoButton?.Interactable = !isHidden;
    }

    private void OnInfoRequested() =>
        _uiManager.TryOpen<IBaseUnitUpgradeInfoScreen>(new BaseUnitUpgradeInfoScreenProperties(_unitBase!));
}

/// <summary>Marks the part of a screen that belongs to one upgradable thing.</summary>
public sealed class UpgradableUI : SceneComponent;
