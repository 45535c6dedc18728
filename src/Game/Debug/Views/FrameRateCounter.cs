/*
 * Counts updates over windows of at least one real second and turns each window into a rounded
 * rate, which reaches the label only in the normal mode.
 */
namespace Grimhold.Debug;

public enum FrameRateMode
{
    Off,

    /// <summary>Measures without showing anything.</summary>
    Background,
    Normal,
}

/// <summary>Counts the frames of each second.</summary>
public sealed class FrameRateCounter : SceneComponent
{
    [Authored] public Label Label = null!;

    private double _since;
    private int _frames;

    /// <summary>
    /// The initial value goes straight to the backing field without running the setter, so
    /// construction doesn't touch Label.
    /// </summary>
    public FrameRateMode Mode
    {
        get;
        set
        {
            field = value;
            Label.Object.SetActive(value == FrameRateMode.Normal);
            (_since, _frames) = (Time.Real.Seconds, 0);
            Show();
        }
    } = FrameRateMode.Background;

    public int FramesPerSecond { get; private set; }

    protected override void OnUpdate()
    {
        if (Mode == FrameRateMode.Off) return;

        _frames++;
        var seconds = Time.Real.Seconds - _since;
        // A window closes on the first frame past one second, so 61 frames in 1.02 seconds give
        // 59.8, shown as 60.
        if (seconds < 1) return;

        (FramesPerSecond, _since, _frames) = ((int)Math.Round(_frames / seconds), Time.Real.Seconds, 0);
        if (Mode == FrameRateMode.Normal) Show();
    }

    private void Show() => Label.SetNumber(FramesPerSecond, "0 FPS");
}
