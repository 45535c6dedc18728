namespace Util.Helpers;

/// <summary>Chooses the layout of a time span by its size.</summary>
public static class TimeFormats
{
    /// <summary>The two largest units, as a format for <see cref="TimeSpan.ToString(string)"/>: "2d 5h".</summary>
    public static string GetAdaptiveFormat(TimeSpan timeSpan) => timeSpan switch
    {
        { TotalDays: > 1 } => @"d\d\ h\h",
        { TotalHours: > 1 } => @"h\h\ m\m",
        { TotalMinutes: > 1 } => @"m\m\ s\s",
        _ => @"s\s",
    };

    /// <summary>The span as a countdown shows it, with days and hours only while there are some.</summary>
    public static string Countdown(TimeSpan left) => StringFormats.TimeSpanToTimeFormat(left, left switch
    {
        { Days: > 0 } => TimeFormat.ddhhmmss,
        { Hours: > 0 } => TimeFormat.hhmmss,
        _ => TimeFormat.mmss,
    });
}
