namespace Grimhold.Meta;

/// <summary>
/// Places two days of the year in the calendar, both at 00:00. The years of the two dates do not matter. A window that
/// runs over New Year ends on 1 January in effect, since its next occurrence is computed from then on.
/// </summary>
internal readonly record struct YearlyWindow(DateTime FirstDay, DateTime EndDay)
{
    public bool Wraps => (FirstDay.Month, FirstDay.Day).CompareTo((EndDay.Month, EndDay.Day)) > 0;

    /// <summary>The nearest date that exists.</summary>
    public static DateTime DateOf(int year, long month, long day)
    {
        var validMonth = (int)Math.Clamp(month, 1, 12);
        return new(year, validMonth, (int)Math.Clamp(day, 1, DateTime.DaysInMonth(year, validMonth)));
    }

    public bool IsPassed(DateTime now) => StartIn(now.Year) <= now && EndIn(now.Year + (Wraps ? 1 : 0)) <= now;

    /// <summary>The start of the current occurrence, or of the next one once this year's has passed.</summary>
    public DateTime Start(DateTime now) => StartIn(now.Year + (IsPassed(now) ? 1 : 0));

    /// <inheritdoc cref="Start"/>
    public DateTime End(DateTime now) => EndIn(now.Year + (Wraps || IsPassed(now) ? 1 : 0));

    /// <summary>The first start that does not lie before a moment.</summary>
    public DateTime NextStart(DateTime from) => StartIn(from.Year + (StartIn(from.Year) < from ? 1 : 0));

    public DateTime StartIn(int year) => DateOf(year, FirstDay.Month, FirstDay.Day);

    private DateTime EndIn(int year) => DateOf(year, EndDay.Month, EndDay.Day);
}
