namespace Grimhold.Engine;

/// <summary>
/// A clock that the loop moves once a frame. Its timers fire on the main thread, with the task continuations.
/// </summary>
public sealed class LoopClock : TimeProvider
{
    /// <summary>Sums of frame times fall short of round numbers by a hair, which must not cost a frame.</summary>
    private const double Slack = 1e-5;

    internal LoopClock() => Timers = new Timers(this);

    /// <summary>Since the program began.</summary>
    public double Seconds { get; internal set; }

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;

    internal Timers Timers { get; }

    public override long GetTimestamp() => (long)(Seconds * TimeSpan.TicksPerSecond);

    public override DateTimeOffset GetUtcNow() => DateTimeOffset.UnixEpoch.AddTicks(GetTimestamp());

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
    {
        var timer = new Alarm(this, callback, state);
        timer.Change(dueTime, period);
        return timer;
    }

    internal bool HasReached(double moment) => Seconds + Slack >= moment;

    internal void Reset()
    {
        Seconds = 0;
        Timers.Clear();
    }

    private sealed class Alarm(LoopClock clock, TimerCallback callback, object? state) : ITimer
    {
        private Delay _next;
        private double _due;
        private double _period;

        public bool Change(TimeSpan dueTime, TimeSpan period)
        {
            _next.Cancel();
            _period = period.TotalSeconds;
            if (dueTime != Timeout.InfiniteTimeSpan) SetFor(clock.Seconds + dueTime.TotalSeconds);
            return true;
        }

        public void Dispose() => _next.Cancel();

        public ValueTask DisposeAsync()
        {
            Dispose();
            return ValueTask.CompletedTask;
        }

        private void SetFor(double due)
        {
            _due = due;
            _next = clock.Timers.Add(due - clock.Seconds, null, this, static alarm => alarm.Ring());
        }

        private void Ring()
        {
            if (_period > 0) SetFor(Math.Max(_due + _period, clock.Seconds));
            callback(state);
        }
    }
}
