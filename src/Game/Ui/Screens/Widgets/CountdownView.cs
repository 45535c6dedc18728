namespace UI;

/// <summary>A label that counts down to a moment, and goes on when it is shown again.</summary>
public sealed class CountdownView : SceneComponent
{
    private const string ClockFormat = @"hh\:mm\:ss";
    private const double TickSeconds = 0.3;

    [Authored] internal Label _text = null!;

    /// <summary>Without another format it shows the two largest units of what is left at the time: "1m 5s", "59s".</summary>
    [Authored] public bool ShowsUnits;

    [Inject(Optional = true)] private ITimeProvider? _timeProvider;

    private DateTimeOffset? _expireTime;
    private Action? _onFinished;
    private string? _formatOverride;
    private Routine? _ticking;

    private DateTimeOffset Now => (_timeProvider ??= Project.Container.Resolve<ITimeProvider>()).Instant;

    /// <param name="formatOverride">
    /// A format of time spans. Without one, more than a day is shown in whole days.
    /// </param>
    public void StartCountdown(DateTimeOffset expireTime, Action? expireCallback = null, string? formatOverride = null)
    {
        // Showing the object must not resume the countdown that this one replaces.
        StopCountdown();
        Object.SetActive(true);

        _formatOverride = string.IsNullOrWhiteSpace(formatOverride) ? null : formatOverride;
        (_expireTime, _onFinished) = (expireTime, expireCallback);
        Resume(expireTime);
    }

    public void StartCountdown(TimeSpan remainedTime, Action? expireCallback = null, string? formatOverride = null) =>
        StartCountdown(Now + remainedTime, expireCallback, formatOverride);

    public void StopCountdown()
    {
        _ticking?.Stop();
        _expireTime = null;
    }

    public void ShowTime(TimeSpan remainedTime)
    {
        if (IsToldInDays(remainedTime)) _text.SetDays(remainedTime);
        else _text.SetTime(remainedTime, _formatOverride ?? FormatFor(remainedTime));
    }

    protected override void OnEnabled()
    {
        if (_expireTime is { } end) Resume(end);
    }

    protected override void OnDisabled() => _ticking?.Stop();

    private bool IsToldInDays(TimeSpan span) => _formatOverride is null && !ShowsUnits && span.TotalDays > 1;

    // A whole minute still counts as one in seconds, whose format drops minutes: it would read "0s".
    private string FormatFor(TimeSpan span) =>
        ShowsUnits ? TimeFormats.GetAdaptiveFormat(span + TimeSpan.FromTicks(1)) : ClockFormat;

    private void Resume(DateTimeOffset end)
    {
        var left = end - Now;
        ShowTime(left);
        if (!IsToldInDays(left) && IsActiveAndEnabled) _ticking = Run(Tick(end));
    }

    private IEnumerator<Wait> Tick(DateTimeOffset end)
    {
        TimeSpan left;
        do
        {
            yield return Wait.RealSeconds(TickSeconds);
            ShowTime(left = end - Now);
        }
        while (left > TimeSpan.Zero);

        _expireTime = null;
        _onFinished?.Invoke();
    }
}
