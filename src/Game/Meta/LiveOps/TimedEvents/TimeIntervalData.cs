using Newtonsoft.Json;

namespace Grimhold.Meta;

/// <summary>
/// A date range that repeats every year. Both ends read "dd.MM" or "MM". It is placed on the local calendar and
/// compared with UTC, and the end day is not part of it.
/// </summary>
[JsonObject(MemberSerialization.OptIn)]
[method: JsonConstructor]
public sealed record TimeIntervalData(
    [property: JsonProperty("start_date", NullValueHandling = NullValueHandling.Ignore)] string? StartDate,
    [property: JsonProperty("end_date", NullValueHandling = NullValueHandling.Ignore)] string? EndDate)
{
    private DateTime? _parsedStart;
    private DateTime? _parsedEnd;

    public TimeIntervalData() : this("01.01", "30.12")
    {
    }

    public enum DateState : byte
    {
        IntervalPast,
        IntervalActive,
        IntervalInFuture,
    }

    public DateTime EventStart => _parsedStart ??= Parse(isStart: true, StartDate);

    public DateTime EventEnd => _parsedEnd ??= Parse(isStart: false, EndDate);

    public bool IsEndDateOnNextYear => Window.Wraps;

    internal YearlyWindow Window => new(EventStart, EventEnd);

    /// <summary>A missing part of the date is as early as possible for a start, and as late for an end.</summary>
    public static bool TryParse(bool isStart, string? text, out DateTime date)
    {
        var (month, day) = isStart ? (1, 1) : (12, 31);
        var parts = (text ?? "").Split('.');
        var hasMonth = int.TryParse(parts[parts.Length > 1 ? 1 : 0], out var readMonth);
        if (hasMonth) month = readMonth;
        if (parts.Length > 1 && int.TryParse(parts[0], out var readDay)) day = readDay;

        date = YearlyWindow.DateOf(Time.Device.GetLocalNow().Year, Math.Abs((long)month), Math.Abs((long)day));
        return hasMonth || parts.Length > 1;
    }

    public static bool IsDateValid(string? text) => TryParse(isStart: true, text, out _);

    public DateTime Start(ITimeProvider clock) => Window.Start(clock.Now);

    public DateTime End(ITimeProvider clock) => Window.End(clock.Now);

    public bool IsEventIntervalPassed(ITimeProvider clock) => Window.IsPassed(clock.Now);

    public bool IsInInterval(ITimeProvider clock) => GetDateState(clock) == DateState.IntervalActive;

    public DateState GetDateState(ITimeProvider clock)
    {
        if (Start(clock) > clock.UtcNow) return DateState.IntervalInFuture;

        return End(clock) < clock.UtcNow ? DateState.IntervalPast : DateState.IntervalActive;
    }

    /// <summary>Names the occurrence that begins in a year. Saves hold these names.</summary>
    public string GetIdentifier(int year) => $"{StartDate}.{year}-{EndDate}.{year + (IsEndDateOnNextYear ? 1 : 0)}";

    private static DateTime Parse(bool isStart, string? text)
    {
        TryParse(isStart, text, out var date);
        return date;
    }
}
