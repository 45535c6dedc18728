namespace Grimhold.Foundation;

/// <summary>The device's calendar day, and instants that the preferences hold as a 64-bit number.</summary>
public static class LocalDay
{
    /// <summary>The two bits above these hold the DateTimeKind.</summary>
    private const long TickBits = (1L << 62) - 1;

    private const long LocalBit = long.MinValue;

    public static DateTimeOffset Now => Time.Device.GetLocalNow();

    public static DateTimeOffset Start => MidnightOf(Now.Date);

    public static DateTimeOffset End => MidnightOf(Now.Date.AddDays(1));

    /// <summary>A missing or unreadable value is the earliest time.</summary>
    public static DateTimeOffset Read(string key) =>
        long.TryParse(Prefs.GetString(key), out var bits) && (bits & TickBits) <= DateTime.MaxValue.Ticks
            ? new DateTimeOffset(bits & TickBits, TimeSpan.Zero)
            : DateTimeOffset.MinValue;

    public static void Write(string key, DateTimeOffset instant) =>
        Prefs.SetString(key, $"{instant.UtcTicks | LocalBit}");

    private static DateTimeOffset MidnightOf(DateTime date) => new(date, Time.Device.LocalTimeZone.GetUtcOffset(date));
}
