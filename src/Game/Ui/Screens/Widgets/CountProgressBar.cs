namespace UI.HelperComponents;

/// <summary>A bar that says "3/10". With a total of 0 it is empty.</summary>
public sealed class CountProgressBar : SceneComponent
{
    [Authored] public ProgressBar progressBar = null!;
    [Authored] public Label progressText = null!;
    [Authored] public uint currentCount;
    [Authored] public uint totalCount;

    public uint CurrentProgress
    {
        get => currentCount;
        set
        {
            currentCount = value;
            Show();
        }
    }

    /// <summary>A count above the total raises the total.</summary>
    public void Initialize(uint currentCount, uint totalCount)
    {
        this.totalCount = Math.Max(currentCount, totalCount);
        CurrentProgress = currentCount;
    }

    protected override void OnWake() => Show();

    private void Show()
    {
        progressBar.FillRatio = totalCount == 0 ? 0 : currentCount / (float)totalCount;
        progressText.Text = $"{currentCount}/{totalCount}";
    }
}
