namespace Grimhold.Foundation;

/// <summary>The device's calendar day, and instants that the preferences hold as a 64-bit number.</summary>
public static class LocalDay
{
    /// <summary>The two bits above these hold the DateTimeKind.</summary>
    private const long TickBits = (1L << 62) - 1;

    private const long LocalBit = long.MinValue;

    public static DateTimeOffset Now => Time.Device.GetLocalNow();

    public static DateTimeOffset Start => InstantOf(Now.Date);

    public static DateTimeOffset End => InstantOf(Now.Date.AddDays(1));

    /// <summary>
    /// When the device's clocks first reach a date and time. In some zones midnight itself comes twice; an hour that
    /// they skip is reached as they change.
    /// </summary>
    public static DateTimeOffset InstantOf(DateTime local)
    {
        var (zone, time) = (Time.Device.LocalTimeZone, DateTime.SpecifyKind(local, DateTimeKind.Unspecified));
        var offset = zone.IsAmbiguousTime(time) ? zone.GetAmbiguousTimeOffsets(time).Max()
            : zone.GetUtcOffset(zone.IsInvalidTime(time) ? time.AddHours(-3) : time);
        return new(Math.Clamp(local.Ticks - offset.Ticks, 0, DateTime.MaxValue.Ticks), TimeSpan.Zero);
    }

    /// <summary>
    /// A missing or unreadable value is the earliest time. One that only a <see cref="WrongDate"/> explains is put
    /// right.
    /// </summary>
    /// <param name="period">The longest wait for the stored moment; zero for one that was "now".</param>
    public static DateTimeOffset Read(string key, TimeSpan period = default)
    {
        var stored = long.TryParse(Prefs.GetString(key), out var bits) && (bits & TickBits) <= DateTime.MaxValue.Ticks
            ? new DateTimeOffset(bits & TickBits, TimeSpan.Zero)
            : DateTimeOffset.MinValue;
        if (WrongDate.Explains(stored - Now, period)) Write(key, stored = Now + period);
        return stored;
    }

    public static void Write(string key, DateTimeOffset instant) =>
        Prefs.SetString(key, $"{instant.UtcTicks | LocalBit}");
}
