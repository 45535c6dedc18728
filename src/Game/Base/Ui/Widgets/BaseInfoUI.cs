/*
 * Draws the base's level, brain power and multipliers from the level it is given and the saved
 * score. Nothing here listens for changes, so the figures stay as they are until UpdateBaseLevel
 * is called again.
 */
namespace Grimhold.Base;

/// <summary>The base's level, its brain power, and the progress to its next multiplier.</summary>
public sealed class BaseInfoUI : SceneComponent
{
    public const string BrainOrbTag = "<sprite name=\"BrainOrb\">";

    private const float MultiplierStep = 0.1f;

    [Authored] public Label _baseLevelLabel = null!;
    [Authored] public Image _multiplierFillBar = null!;
    [Authored] public MultiplierUI _multiplierNext = null!;
    [Authored] public List<MultiplierUI> _multiplierMaxCurrent = [], _multiplierCurrent = [];
    [Authored] public Label _efficentPowerLabel = null!;

    /// <summary>The brain power of the next multiplier.</summary>
    [Authored] public Label? _maxEfficentPowerLabel;

    /// <summary>The player's brain power, and how much of it counts at this level.</summary>
    public static string PowerText(uint level) =>
        $"{BrainOrbTag}{BaseDefence.Save.Score}/{BaseMultiplierUtil.GetCapacity(level)}";

    public void UpdateBaseLevel(uint level)
    {
        var current = BaseMultiplierUtil.GetBaseCurrentMultiplier(level);
        var highest = BaseMultiplierUtil.GetBaseMaxMultiplier(level);
        // Rounding drops the drift of adding 0.1 in floats. The cap stops at the level's highest:
        // with both at 1.5, next stays 1.5 and not 1.6.
        var next = MathF.Min(MathF.Round(current + MultiplierStep, 4), highest);
        var from = BaseMultiplierUtil.GetScoreForMultiplier(current);
        var to = BaseMultiplierUtil.GetScoreForMultiplier(next);

        // Level 0 is shown as 1, though the lookups above take it as it is.
        _baseLevelLabel.Text = UpgradeTargets.LevelText(Math.Max(level, 1));
        _efficentPowerLabel.Text = PowerText(level);
        _multiplierCurrent.ForEach(label => label.SetValue(current));
        _multiplierMaxCurrent.ForEach(label => label.SetValue(highest));
        _multiplierNext.SetValue(next);
        // Equal scores mean no further step, so the bar is full and nothing is divided by zero.
        // From 100 to 300, a score of 150 fills 0.25.
        _multiplierFillBar.Fill = from == to ? 1 : Mathf.Clamp01((float)(BaseDefence.Save.Score - from) / (to - from));
        _maxEfficentPowerLabel?.Text = to < 1 ? "" : BrainOrbTag + to;
    }
}
