namespace Zentar.Utils;

/// <summary>
/// The years between which the game's clocks stay. Where a span is added to a date from the year 9999, it overflows, and
/// would do so again at every start once it was saved.
/// </summary>
public static class GameYears
{
    private static readonly long First = new DateTimeOffset(2025, 1, 1, 0, 0, 0, TimeSpan.Zero).ToUnixTimeSeconds();
    private static readonly long Last = new DateTimeOffset(2100, 12, 31, 23, 59, 59, TimeSpan.Zero).ToUnixTimeSeconds();

    public static bool Include(long unixSeconds) => Clamp(unixSeconds) == unixSeconds;

    public static long Clamp(long unixSeconds) => Math.Clamp(unixSeconds, First, Last);

    public static DateTime Clamp(DateTime utc)
    {
        var seconds = utc.ToUnixTimeSeconds();
        return Include(seconds) ? utc : TrustedTime.DateTimeFromTimestamp(Clamp(seconds));
    }
}
