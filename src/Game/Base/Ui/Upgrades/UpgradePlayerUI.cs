namespace Grimhold.Base;

/// <summary>The stats and weapons with which the hero goes on raids.</summary>
public sealed class UpgradePlayerUI : SceneComponent
{
    /// <summary>Further entries are copied from the first one as needed.</summary>
    [Authored] public List<BasePlayerUpgradeUI> _stats = [];

    /// <summary>Further entries are copied from the first one as needed.</summary>
    [Authored] public List<BaseWeaponUpgradeUI> _weapons = [];

    public Rect GetFirstWeaponUpgradeRect => _weapons[0].UpgradeButtonRect;

    /// <summary>It may be called at every opening.</summary>
    public void Init()
    {
        _stats.Fill(BaseDefence.PlayerUpgrades, (row, stat) => row.Init(stat));
        _weapons.Fill(BaseDefence.WeaponUpgrades, (card, weapon) => card.Init(weapon));
    }

    public void Show() => Object.SetActive(true);
}

/// <summary>One of the raider's stats, now and at its next level.</summary>
public sealed class BasePlayerUpgradeUI : UpgradeWidget
{
    [Authored] public BaseUpgradeButton _upgradeButton = null!;
    [Authored] public Label _titleLabel = null!, _valueLabel = null!;
    [Authored] public Image _illustration = null!;

    public void Init(NewUpgradeEnum stat)
    {
        _upgradeButton.SetTargetId(stat.ToString());
        SetTargetId(stat.ToString());
    }

    protected override void Refresh()
    {
        if (TargetId == "") return;

        _illustration.Sprite = UpgradeTargets.IconOf(TargetId, Level);
        _titleLabel.Text = UpgradeTargets.NameOf(TargetId);
        _valueLabel.Text = $"{ValueAt(Level).OnScreen()} > <color=#46FF8A>{ValueAt(Level + 1).OnScreen()}</color>";
    }

    private float ValueAt(int level) => BaseDefence.Tables.GetUpgradeValue(TargetId, "Player" + TargetId, level, 0);
}

/// <summary>One of the raider's weapons, with its level.</summary>
public sealed class BaseWeaponUpgradeUI : UpgradeWidget
{
    [Authored] public BaseUpgradeButton _upgradeButton = null!;
    [Authored] public Label _titleLabel = null!, _levelLabel = null!;
    [Authored] public Image? _art;
    [Authored] public SceneObject _lockedView = null!;

    public Rect UpgradeButtonRect => _upgradeButton.Object.Rect;

    public void Init(WeaponType weapon)
    {
        _upgradeButton.SetTargetId(weapon.ToString());
        SetTargetId(weapon.ToString());
    }

    protected override void Refresh()
    {
        if (TargetId == "") return;

        _titleLabel.Text = UpgradeTargets.NameOf(TargetId);
        _levelLabel.Text = UpgradeTargets.LevelText(Math.Max(Level, 1));
        _lockedView.SetActive(Level == 0);
        _art?.Sprite = UpgradeTargets.IconOf(TargetId, Level) ?? _art.Sprite;
    }
}
