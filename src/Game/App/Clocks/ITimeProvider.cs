namespace Zentar.Utils;

/// <summary>The clock of offers, events, cooldowns and resets. The implementation is chosen at start-up.</summary>
public interface ITimeProvider
{
    DateTime UtcNow { get; }

    /// <summary>
    /// The same moment for whatever is stored, compared or subtracted: local times jump when the clocks change.
    /// </summary>
    DateTimeOffset Instant => DateTime.SpecifyKind(UtcNow, DateTimeKind.Utc);

    DateTime Now => TimeZoneInfo.ConvertTimeFromUtc(
        DateTime.SpecifyKind(UtcNow, DateTimeKind.Utc), Time.Device.LocalTimeZone);
}

/// <summary>The server's time in whole seconds, which moving the device's clock does not change.</summary>
public sealed class TrustedTimeProvider : ITimeProvider
{
    public DateTime UtcNow => TrustedTime.DateTimeFromTimestamp(TrustedTime.Timestamp);
}

/// <summary>The device's clock.</summary>
public sealed class DeviceTimeProvider : ITimeProvider
{
    public DateTime UtcNow => GameYears.Clamp(StringFormats.GetCurrentUtcDateTime());
}

/// <summary>The device's clock moved by a tester's offset.</summary>
public sealed class ManualTimeProvider : ITimeProvider
{
    public DateTime UtcNow =>
        GameYears.Clamp(StringFormats.GetCurrentUtcDateTime()) + SystemTimeDebugUtil.GetManualOffset();
}
