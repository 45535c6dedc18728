/*
 * Lights the milestone icons in one of two ways. A running raid hands over its milestones first
 * and then the collected values to compare with them, while a finished one gives the number of
 * stars directly. The bar, the glow and the count are optional.
 */
namespace Grimhold.Base;

/// <summary>One lit icon for each milestone that was reached, with an optional bar and count.</summary>
public sealed class InvasionRatingUI : SceneComponent
{
    [Authored] public Image? _ratingBar;

    /// <summary>Flashes whenever the bar moves.</summary>
    [Authored] public Image? _glow;

    [Authored] public List<StateItemUI> _milestoneIcons = [];
    [Authored] public Label? _collectedLabel;

    private int[] _ratingMilestones = [];
    private Tween? _flash;

    public void SetRating(int current, int max)
    {
        // The cast keeps the fraction: 30 of 40 fills 0.75, where whole numbers would give 0.
        _ratingBar?.Fill = (float)current / max;
        if (_glow is not null)
        {
            // Stops a flash still running, or two tweens would set the same alpha.
            _flash?.Stop();
            _glow.SetAlpha(0.15f);
            _flash = _glow.TweenAlpha(0, 0.15f).SetDelay(0.05f).InRealTime();
        }

        UpdateCollected(current);
    }

    public void SetRating(int ratingStars)
    {
        for (var i = 0; i < _milestoneIcons.Count; i++) _milestoneIcons[i].SetState(i < ratingStars);
    }

    public void SetMilestones(int[] milestones, int value)
    {
        _ratingMilestones = milestones;
        UpdateCollected(value);
    }

    public void UpdateCollected(int value)
    {
        _collectedLabel?.SetNumber(value);
        // With milestones 10, 20 and 40, a value of 20 lights two icons. Icons without a milestone
        // stay off.
        for (var i = 0; i < _milestoneIcons.Count; i++)
            _milestoneIcons[i].SetState(i < _ratingMilestones.Length && value >= _ratingMilestones[i]);
    }
}

/// <summary>Something that is on or off.</summary>
public sealed class StateItemUI : SceneComponent
{
    /// <summary>Shown while it is on.</summary>
    [Authored] public List<SceneObject> onEnabled = [];

    public void SetState(bool value)
    {
        foreach (var shown in onEnabled) shown.SetActive(value);
    }
}
