namespace Grimhold.Ui;

/// <summary>Shows the start-up progress. The last two per cent stand for building the world.</summary>
public sealed class LoadingScreen : SceneComponent
{
    private const float ShareOfTheBar = 0.98f;

    [Authored] internal Slider _loadingBar = null!;
    [Authored] internal Label _percentageTMP = null!;
    [Authored] internal LoadingController _controller = null!;

    private int _shownPercent = -1;

    protected override void OnUpdate()
    {
        var shown = _loadingBar.Value = Mathf.Clamp01(_controller.LoadingProgress) * ShareOfTheBar;
        var percent = (int)MathF.Round(shown * 100);
        if (percent == _shownPercent) return;

        _shownPercent = percent;
        _percentageTMP.Text = percent.Percent();
    }
}
