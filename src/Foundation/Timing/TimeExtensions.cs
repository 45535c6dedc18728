namespace ExtensionsLibrary;

/// <summary>Converts between dates and Unix time. "Now" is the device's clock.</summary>
public static class TimeExtensions
{
    public static long UtcNowUnixMilliseconds() => Time.Device.GetUtcNow().ToUnixTimeMilliseconds();

    public static long UtcNowUnixSeconds() => Time.Device.GetUtcNow().ToUnixTimeSeconds();

    public static long UtcSecondsPassedSince(long from) => UtcNowUnixSeconds() - from;

    public static DateTimeOffset FromUtcSeconds(this long secs) => DateTimeOffset.FromUnixTimeSeconds(secs);

    public static DateTimeOffset FromUnixTimeSeconds(this long unixSeconds) => FromUtcSeconds(unixSeconds);

    /// <summary>The UTC date and time, with an unspecified kind.</summary>
    public static DateTime DateFromUnixTimeSeconds(this long unixSeconds) => FromUtcSeconds(unixSeconds).DateTime;

    /// <summary>A date that is not marked as UTC is taken as local time.</summary>
    public static long ToUnixTimeSeconds(this DateTime dateTime) =>
        new DateTimeOffset(dateTime.ToUniversalTime()).ToUnixTimeSeconds();
}
