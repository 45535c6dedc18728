namespace Grimhold.Meta;

/// <summary>The number of a level on a track, and the progress from it to the next.</summary>
public sealed class TrackLevelMarker : SceneComponent
{
    [Authored] public Label _levelText = null!;
    [Authored] public SceneObject _levelUnlockedIcon = null!, _levelLockedIcon = null!;

    /// <summary>Fills its parent, the groove, from the top.</summary>
    [Authored] public Rect _experienceSlider = null!;

    /// <param name="advancement">The progress from the current level to the next, from 0 to 1.</param>
    public void Show(int level, int current, float advancement, int maxLevel)
    {
        _levelText.Text = $"{level}";
        _levelUnlockedIcon.SetActive(current >= level);
        _levelLockedIcon.SetActive(current < level);

        var way = level < current ? 1 : level == current ? advancement : 0;
        _experienceSlider.Between(new Vector2(0, 1 - way), Vector2.One);
        _experienceSlider.Object.Parent!.SetActive(level < maxLevel);
    }
}
