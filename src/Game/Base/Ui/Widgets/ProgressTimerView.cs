namespace Grimhold.Base;

/// <summary>A countdown in hours, minutes and seconds, with an optional bar. It makes no garbage.</summary>
public sealed class ProgressTimerView : SceneComponent
{
    [Authored] public Label _timerLabel = null!;
    [Authored] public Image? _fillBar;

    /// <summary>The time goes into a text at "{0}": the custom one, or the one that the label had at first.</summary>
    [Authored] public bool _useLabelFormat;

    [Inject] private readonly ITimeProvider _timeProvider = null!;

    private Mode _mode;
    private DateTimeOffset _startTime, _endTime;
    private Action? _callback;
    private string? _labelFormat;
    private long _shownSeconds = -1;

    public enum Mode
    {
        StopReset = 0,
        Countdown = 1,
    }

    /// <summary>Replaces a running countdown without calling its callback.</summary>
    public void SetCountdown(DateTimeOffset start, DateTimeOffset end, Action? callback) =>
        (_startTime, _endTime, _callback, _mode, _shownSeconds) = (start, end, callback, Mode.Countdown, -1);

    /// <summary>Counts down the upgrade that runs in a queue.</summary>
    public void FollowQueue(string queueId)
    {
        var queue = BaseDefence.Save.GetUpgradeQueue(queueId);
        SetCountdown(queue.UpgradeStartTime, queue.UpgradeStartTime.AddSeconds(queue.UpgradeDuration), null);
    }

    /// <summary>The label keeps its last text.</summary>
    public void Stop() => _mode = Mode.StopReset;

    public void SetCustomLabelFormat(string format) => (_labelFormat, _shownSeconds) = (format, -1);

    public float GetProgress01() => _endTime <= _startTime
        ? 1
        : Mathf.Clamp01((float)(1 - (_endTime - _timeProvider.Instant) / (_endTime - _startTime)));

    public void SetLabel(ReadOnlySpan<char> value)
    {
        if (_useLabelFormat && string.IsNullOrEmpty(_labelFormat)) _labelFormat = _timerLabel.Text;

        _timerLabel.SetInPattern(_useLabelFormat ? _labelFormat : null, value);
    }

    // Late, so that a countdown that was set in this frame is drawn with its time.
    protected override void OnLateUpdate()
    {
        if (_mode != Mode.Countdown) return;

        var left = _endTime - _timeProvider.Instant;
        ShowSeconds(Math.Max((long)left.TotalSeconds, 0));
        _fillBar?.Fill = GetProgress01();
        if (left > TimeSpan.Zero) return;

        Stop();
        _callback?.Invoke();
    }

    private void ShowSeconds(long seconds)
    {
        if (seconds == _shownSeconds) return;

        _shownSeconds = seconds;
        Span<char> time = stackalloc char[32];

        // Avoids string interpolation, which boxes the numbers until the method has been optimised.
        var length = 0;
        foreach (var part in (ReadOnlySpan<long>)[seconds / 3600, seconds / 60 % 60, seconds % 60])
        {
            if (length > 0) time[length++] = ':';
            part.TryFormat(time[length..], out var digits, "D2");
            length += digits;
        }

        SetLabel(time[..length]);
    }
}
