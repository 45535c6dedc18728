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
