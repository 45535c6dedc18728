/*
 * Writes a stat's value at the current level, followed by the coloured change that the next level
 * brings. SetUpgrade picks the stat and target, the base class calls Refresh when something
 * changes, and Refresh passes two results of ValueAt to SetValues.
 */
namespace Grimhold.Base;

/// <summary>One stat of a target, and what its next level changes.</summary>
public sealed class UpgradeStatUI : UpgradeWidget
{
    /// <summary>In hundredths. Without it 1.3 - 1.2, which is a little under 0.1, would show as 0.09.</summary>
    private const float Tolerance = 0.01f;

    [Authored] public Image _icon = null!;
    [Authored] public Label _titleLabel = null!, _valueLabel = null!;
    [Authored] public Color _diffColor;

    private string _upgradeType = "";

    public void SetUpgrade(string targetId, string upgradeType)
    {
        // Set before the target, because SetTargetId refreshes a shown widget at once and would
        // draw the old stat.
        _upgradeType = upgradeType;
        SetTargetId(targetId);
    }

    public void SetValues(float current, float next)
    {
        var isMultiplier = _upgradeType == BaseDefence.BaseMultiplier;
        var text = string.Format(
            ScreenNumbers.Marks, isMultiplier ? BaseDefence.MultiplierStringFormat : "{0}", current);
        // Cuts down to hundredths: a gain of 0.256 becomes 0.25, and one of 0.004 becomes 0 and is
        // not shown. A drop from 2 to 1.5 gives floor(-49.99) / 100, which is -0.5.
        var diff = MathF.Floor((next - current) * 100 + Tolerance) / 100;
        if (diff != 0) text += $" {(diff > 0 ? "+" : "")} {diff.OnScreen()}".ColorString(_diffColor);
        _valueLabel.Text = text;
    }

    protected override void Refresh()
    {
        if (TargetId == "") return;

        _icon.Sprite = Assets.Get<UpgradeResourcesContainer>().GetSprite(_upgradeType);
        _titleLabel.Text = LocaHelper.GetText("base_unit_upgrade_" + _upgradeType.ToLowerInvariant());
        // At the highest level both values are the same, so no change is appended.
        SetValues(ValueAt(Level), ValueAt(BaseUpgradeHandler.IsMaxLevel(TargetId) ? Level : Level + 1));
    }

    private float ValueAt(int level) => _upgradeType switch
    {
        BaseDefence.BaseMultiplier => BaseMultiplierUtil.GetBaseMaxMultiplier((uint)level),
        BaseDefence.GridSize => BaseDefence.GetGridSize((uint)level),
        _ => BaseDefence.Tables.GetUpgradeValue(TargetId, _upgradeType, level, 0),
    };
}
