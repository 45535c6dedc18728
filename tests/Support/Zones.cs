namespace Grimhold.Tests;

/// <summary>Time zones that every machine has.</summary>
internal static class Zones
{
    /// <summary>One hour ahead of UTC in winter.</summary>
    public static readonly TimeZoneInfo WithSummerTime = SummerTimeAt(1);

    /// <summary>
    /// The clocks go forward at 01:00 UTC on the last Sunday of March, and back at that hour on the last one of
    /// October.
    /// </summary>
    /// <param name="offset">Hours ahead of UTC in winter. At -1 the autumn's Sunday has two midnights.</param>
    public static TimeZoneInfo SummerTimeAt(int offset) => TimeZoneInfo.CreateCustomTimeZone(
        "Summer", TimeSpan.FromHours(offset), null, null, null,
        [
            TimeZoneInfo.AdjustmentRule.CreateAdjustmentRule(
                new DateTime(2000, 1, 1), new DateTime(2099, 1, 1), TimeSpan.FromHours(1),
                LastSunday(3, hour: 1 + offset), LastSunday(10, hour: 2 + offset)),
        ]);

    /// <summary>UTC with summer time, described as in some countries: as one hour ahead, and one less in winter.</summary>
    public static readonly TimeZoneInfo WithWinterTime = TimeZoneInfo.CreateCustomTimeZone(
        "Winter", TimeSpan.FromHours(1), null, null, null,
        [
            TimeZoneInfo.AdjustmentRule.CreateAdjustmentRule(
                new DateTime(2000, 1, 1), new DateTime(2099, 1, 1), TimeSpan.FromHours(-1),
                LastSunday(10, hour: 2), LastSunday(3, hour: 1)),
        ]);

    private static TimeZoneInfo.TransitionTime LastSunday(int month, int hour) =>
        TimeZoneInfo.TransitionTime.CreateFloatingDateRule(new(1, 1, 1, hour, 0, 0), month, 5, DayOfWeek.Sunday);
}
