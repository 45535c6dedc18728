namespace Grimhold.Ui;

/// <summary>A bar of how much the player has against how much he needs.</summary>
public sealed class ProgressBarHandler : SceneComponent
{
    [Authored] public Label ProgressText = null!;
    [Authored] public Slider Slider = null!;

    /// <summary>Shown while he has enough.</summary>
    [Authored] public SceneObject? ProgressFull;

    public void Set(int current, int needed) =>
        Show($"{current}/{needed}", needed > 0 ? (float)current / needed : 1, current >= needed);

    public void SetMaxed(string s) => Show(s, 1, isFull: true);

    private void Show(string text, float share, bool isFull)
    {
        (ProgressText.Text, Slider.Value) = (text, share);
        ProgressFull?.SetActive(isFull);
    }
}
