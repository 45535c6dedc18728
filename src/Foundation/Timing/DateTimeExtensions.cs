namespace Corvane.Utility.Extensions;

/// <summary>Converts dates to and from Unix seconds.</summary>
public static class DateTimeExtensions
{
    public static readonly DateTime Jan1St1970 = DateTime.UnixEpoch;

    /// <summary>Whole seconds. A moment that is not marked as UTC is taken as local time.</summary>
    public static long ToTimestamp(this DateTime d) => (long)(d.ToUniversalTime() - Jan1St1970).TotalSeconds;

    public static DateTime TimestampToDateTime(double unixTimestamp) => Jan1St1970.AddSeconds(unixTimestamp);
}
