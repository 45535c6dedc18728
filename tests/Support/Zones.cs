namespace Grimhold.Tests;

/// <summary>Time zones that every machine has.</summary>
internal static class Zones
{
    /// <summary>
    /// One hour ahead of UTC. The clocks go forward at 01:00 UTC on the last Sunday of March, and back at that hour on
    /// the last one of October.
    /// </summary>
    public static readonly TimeZoneInfo WithSummerTime = TimeZoneInfo.CreateCustomTimeZone(
        "Summer", TimeSpan.FromHours(1), null, null, null,
        [
            TimeZoneInfo.AdjustmentRule.CreateAdjustmentRule(
                new DateTime(2000, 1, 1), new DateTime(2099, 1, 1), TimeSpan.FromHours(1), LastSunday(3, hour: 2),
                LastSunday(10, hour: 3)),
        ]);

    private static TimeZoneInfo.TransitionTime LastSunday(int month, int hour) =>
        TimeZoneInfo.TransitionTime.CreateFloatingDateRule(new(1, 1, 1, hour, 0, 0), month, 5, DayOfWeek.Sunday);
}
