using R3;

namespace Util.Helpers;

/// <summary>Counts a duration down frame by frame, and reports its progress and its end.</summary>
public sealed class Timer
{
    /// <summary>Called with the seconds that are left, after every change of them.</summary>
    public Action<double>? OnUpdate;

    public Action<Timer>? OnFinished;

    /// <summary>Called when a running timer is stopped, or started anew.</summary>
    public Action<Timer>? OnAborted;

    public Action<Timer>? OnPaused;

    private IDisposable? _timerUpdateHandle;
    private bool _shouldTriggerFinishEvent;
    private bool _isTimeScaled;
    private int _startFrame;

    public bool IsTimerActive { get; private set; }

    public double RemainingTime { get; private set; }

    public double TotalTime { get; private set; }

    /// <summary>The share that has passed, from 0 to 1; 1 while idle.</summary>
    public double Percentage => TotalTime > 0 ? Math.Clamp(1 - RemainingTime / TotalTime, 0, 1) : 1;

    public double Elapsed => TotalTime > 0 ? TotalTime - RemainingTime : 0;

    public void RunTimer(float seconds, bool isTimeScaled = false) =>
        RunTimer(StringFormats.ToSpan(seconds), isTimeScaled);

    /// <summary>Runs until an instant, which is local time unless it is marked as UTC.</summary>
    public void RunTimer(DateTime targetTime, ITimeProvider? timeProvider = null, bool isTimeScaled = false)
    {
        var end = targetTime.Kind == DateTimeKind.Utc ? targetTime : LocalDay.InstantOf(targetTime);
        RunTimer(end - (timeProvider?.Instant ?? Time.Device.GetUtcNow()), isTimeScaled);
    }

    /// <summary>Counts from the next frame on. With no time to count it stays idle and calls no callback.</summary>
    public void RunTimer(TimeSpan timeSpan, bool isTimeScaled = false)
    {
        StopTimer();
        ResetTimer();
        if (timeSpan <= TimeSpan.Zero) return;

        UpdateTotalTime(timeSpan.TotalSeconds);
        RemainingTime = TotalTime;
        IsTimerActive = true;
        _isTimeScaled = isTimeScaled;
        _startFrame = Time.Frame;
        _timerUpdateHandle = Observable.EveryUpdate().Subscribe(this, static (_, timer) => timer.Step());
    }

    /// <summary>Aborts a running timer. A paused one stays as it is.</summary>
    public void StopTimer()
    {
        if (!IsTimerActive) return;

        ResetTimer();
        OnAborted?.Invoke(this);
    }

    public void PauseTimer()
    {
        if (!IsTimerActive) return;

        IsTimerActive = false;
        OnPaused?.Invoke(this);
    }

    public void ResumeTimer() => IsTimerActive = true;

    /// <summary>Makes the timer idle without calling any callback.</summary>
    public void ResetTimer()
    {
        Halt();
        TotalTime = 0;
    }

    /// <summary>Changes the duration and keeps the time that has passed, which may finish the timer.</summary>
    public void UpdateTotalTime(double totalTime)
    {
        if (totalTime < 0) return;

        var change = totalTime - TotalTime;
        _shouldTriggerFinishEvent = true;
        TotalTime = totalTime;
        if (IsTimerActive) UpdateRemainingTime(RemainingTime + change);
    }

    public void UpdateRemainingTime(double remainingTime)
    {
        RemainingTime = Math.Clamp(remainingTime, 0, TotalTime);
        OnUpdate?.Invoke(RemainingTime);
        if (RemainingTime > 0 || !_shouldTriggerFinishEvent) return;

        Halt();
        OnFinished?.Invoke(this);
    }

    private void Step()
    {
        if (IsTimerActive && Time.Frame != _startFrame)
            UpdateRemainingTime(RemainingTime - (_isTimeScaled ? Time.Delta : Time.RealDelta));
    }

    private void Halt()
    {
        _timerUpdateHandle?.Dispose();
        _timerUpdateHandle = null;
        _shouldTriggerFinishEvent = false;
        IsTimerActive = false;
        RemainingTime = 0;
    }
}
