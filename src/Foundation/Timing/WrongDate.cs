namespace Grimhold.Foundation;

/// <summary>
/// Keeps one start with a wrong date from doing lasting harm. A stored moment that lies more than a week beyond its own
/// period dates from a clock that was ahead: whoever reads it lets it be due one whole period from now, and saves that.
/// After a smaller change of the clock the player waits, so that setting it back pays nothing twice.
/// </summary>
public static class WrongDate
{
    private static readonly TimeSpan Tolerance = TimeSpan.FromDays(7);

    /// <param name="wait">The time from now to the stored moment.</param>
    /// <param name="period">The longest that this wait properly takes; zero for a moment that was "now".</param>
    public static bool Explains(TimeSpan wait, TimeSpan period = default) => wait - period > Tolerance;

    /// <summary>An absence, or a sum of them, in seconds. One that only a wrong date explains counts as none.</summary>
    public static double AbsenceOrNone(double seconds) => seconds < -Tolerance.TotalSeconds ? 0 : seconds;
}
