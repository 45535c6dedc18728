namespace Grimhold.Publisher;

/// <summary>An ad that covers the screen. It ends with its countdown, or early by its close button.</summary>
public sealed class AdOverlay : SdkWindow
{
    public const int Seconds = 3;

    [Authored] public Label Countdown = null!;
    [Authored] public Image Progress = null!;

    /// <summary>Warns that closing early forfeits the reward.</summary>
    [Authored] public SceneObject RewardNote = null!;

    private Action? _onClick;
    private Action<bool>? _onEnd;
    private double _endsAt;
    private int _shownSeconds;
    private bool _wasMusicOn;

    public void Play(AdFormat format, Action onClick, Action<bool> onEnd)
    {
        (_onClick, _onEnd, _endsAt) = (onClick, onEnd, Time.Real.Seconds + Seconds);
        (_wasMusicOn, Music.Enabled) = (Music.Enabled, false);
        RewardNote.SetActive(format == AdFormat.RewardedVideo);
        ShowTimeLeft(Seconds);
    }

    /// <summary>The picture leads nowhere, but the first press on it is counted.</summary>
    public void Click()
    {
        _onClick?.Invoke();
        _onClick = null;
    }

    public void CloseEarly() => End(isWatched: false);

    protected override void OnUpdate()
    {
        if (Time.Real.Seconds >= _endsAt) End(isWatched: true);
        else ShowTimeLeft(_endsAt - Time.Real.Seconds);
    }

    private void ShowTimeLeft(double seconds)
    {
        Progress.Fill = 1 - (float)(seconds / Seconds);
        var whole = Math.Min(Seconds, (int)Math.Ceiling(seconds));
        if (whole != _shownSeconds) (_shownSeconds, Countdown.Text) = (whole, $"{whole}");
    }

    private void End(bool isWatched)
    {
        if (!this.IsAlive()) return;

        Music.Enabled = _wasMusicOn;
        Close();
        _onEnd?.Invoke(isWatched);
    }
}
