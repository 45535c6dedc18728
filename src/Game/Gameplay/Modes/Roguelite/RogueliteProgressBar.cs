namespace Grimhold.Gameplay;

/// <summary>Shows the level of the run, and how far off the next perk is. Outside a run it hides itself.</summary>
public sealed class RogueliteProgressBar : Element
{
    /// <summary>Experience comes many times a second in a fight; the bar sparkles no more often than this.</summary>
    private const double SparklePause = 0.4;

    [Authored] public Image _fillImage = null!;
    [Authored] public Label _expText = null!;

    /// <summary>Plays at the end of the fill.</summary>
    [Authored] public Effect _expGrowVFX = null!;

    /// <summary>Plays on the perk at the end of the bar.</summary>
    [Authored] public Effect _progressBarGlowVFX = null!;

    private double _nextSparkle;

    protected override void OnEnabled()
    {
        RogueliteData.OnExpGained += OnExpGained;
        RogueliteData.OnLevelUpComplete += OnLevelUpComplete;
        if (RogueliteUtils.Config.IsConfigActive) SetExp();
        else Object.SetActive(false);
    }

    protected override void OnDisabled()
    {
        RogueliteData.OnExpGained -= OnExpGained;
        RogueliteData.OnLevelUpComplete -= OnLevelUpComplete;
    }

    private void OnLevelUpComplete(int level) => SetExp();

    private void OnExpGained(int amount)
    {
        SetExp();
        if (amount == 0 || Time.Real.Seconds < _nextSparkle) return;

        _nextSparkle = Time.Real.Seconds + SparklePause;
        _expGrowVFX.Object.Rect.Position = new Vector2(_fillImage.Rect.Width * _fillImage.Fill, 0);
        _expGrowVFX.Play();
        _progressBarGlowVFX.Play();
    }

    private void SetExp()
    {
        var run = RogueliteUtils.Data;
        _fillImage.Fill = run.IsMaxLevel() || run.IsLevelUpDue ? 1 : (float)run.CurrentExp / run.GetMaxExp();
        if (run.IsMaxLevel()) _expText.Text = "";
        else _expText.SetNumber(run.CurrentLevel + 1);
    }
}
