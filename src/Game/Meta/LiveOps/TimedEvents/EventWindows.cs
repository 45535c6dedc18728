namespace Grimhold.Meta;

/// <summary>The saved windows of events, as seen from the game's clock.</summary>
internal static class EventWindows
{
    public static EventDurationSaveData WindowFromNow(this ITimeProvider clock, TimeSpan duration)
    {
        var start = clock.UtcNow.ToUnixTimeSeconds();
        return new(start, start + (long)duration.TotalSeconds);
    }

    /// <summary>The start on the local calendar, on which the days of events are placed too.</summary>
    public static DateTime LocalStart(this EventDurationSaveData window) =>
        TimeZoneInfo.ConvertTime(window.Start, Time.Device.LocalTimeZone).DateTime;

    /// <summary>Zero without a window, or while its flag is not set.</summary>
    public static TimeSpan RemainingIf(this EventDurationSaveData? window, bool flag, ITimeProvider clock) =>
        flag && window is not null ? window.RemainingDuration(clock) : TimeSpan.Zero;
}
