namespace Grimhold.Foundation;

/// <summary>Counts down to an hour of the day by the device's clock, and then on to the next one.</summary>
public sealed class DailyCDTimer : SceneComponent
{
    /// <summary>The key in the preferences.</summary>
    [Authored] public string key = "";

    /// <summary>The hour of the local day, from 0 to 23.</summary>
    [Authored] public int targetHour;

    /// <summary>Whole days on top of the wait for that hour.</summary>
    [Authored] public int additionalDays;

    [Authored] public List<Label> texts = [];
    [Authored] public readonly WiredEvent onComplete = new();

    /// <summary>The stored deadline as it was last read, since reading it makes garbage.</summary>
    private DateTimeOffset _deadline;

    public event Action? onUpdateTimeString;

    public double remainSeconds => Math.Max(Remaining.TotalSeconds, 0);

    public string timeString { get; private set; } = "";

    private string DeadlineKey => key + "_dtimer";

    private TimeSpan Period => TimeSpan.FromDays(additionalDays + 1);

    private TimeSpan Remaining => _deadline - Time.Device.GetUtcNow();

    public void AddText(Label label)
    {
        texts.Add(label);
        Show();
    }

    public void RemoveText(Label label) => texts.Remove(label);

    public void ResetTimer()
    {
        Schedule();
        Refresh();
    }

    /// <summary>Checks the stored deadline, since before the first refresh no time seems to be left.</summary>
    public void CheckComplete()
    {
        if (TimeLeft() == TimeSpan.Zero) OnComplete();
    }

    public TimeSpan TimeLeft()
    {
        EnsureDeadline();
        return TimerToolTimeSpan.GetRemainTime(DeadlineKey);
    }

    public void OnComplete()
    {
        onComplete.Invoke();
        ResetTimer();
    }

    protected override void OnEnabled() => Run(Count());

    protected override void OnStarted() => EnsureDeadline();

    protected override void OnUpdate()
    {
        if (Remaining <= TimeSpan.Zero || WrongDate.Explains(Remaining, Period)) Refresh();
    }

    protected override void OnDisabled() => StopRoutines();

    private IEnumerator<Wait> Count()
    {
        // Spreads the work of many timers over several frames.
        yield return Wait.RealSeconds(Rng.Looks.Float());
        while (true)
        {
            yield return Wait.RealSeconds(1);
            if (texts.Count > 0 || onUpdateTimeString is not null) Refresh();
        }
    }

    /// <summary>A missing deadline would read as one that has passed, and hand out the day's gift.</summary>
    private void EnsureDeadline()
    {
        if (StoredInstant.Read(DeadlineKey) is not { } deadline
            || WrongDate.Explains(deadline - StoredInstant.Now, Period))
            Schedule();
    }

    private void Schedule()
    {
        var now = LocalDay.Now;
        var today = now.Date.AddHours(targetHour);
        var target = today.AddDays(additionalDays + (now >= LocalDay.InstantOf(today) ? 1 : 0));
        TimerToolTimeSpan.ResetTime(DeadlineKey, LocalDay.InstantOf(target) - now);
    }

    private void Refresh()
    {
        Show();
        onUpdateTimeString?.Invoke();
        CheckComplete();
    }

    private void Show()
    {
        var left = TimeLeft();
        (_deadline, timeString) = (Time.Device.GetUtcNow() + left, TimeFormats.Countdown(left));
        foreach (var label in texts) label.Text = timeString;
    }
}
