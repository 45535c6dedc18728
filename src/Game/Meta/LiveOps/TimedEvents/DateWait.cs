namespace Grimhold.Meta;

/// <summary>Waits for dates that may be months away.</summary>
internal static class DateWait
{
    private static readonly TimeSpan ShortestStep = TimeSpan.FromMinutes(12);

    /// <summary>
    /// Completes once the date has strictly passed, and also when the clock is set back, since it may have been wrong
    /// before. The date is approached in shrinking steps, so that a change of time zone is noticed. Steps are measured
    /// on the clock itself, which unlike frame time runs on while the game is suspended.
    /// </summary>
    /// <param name="calendar">Returns the present moment in the same zone as the date.</param>
    public static async Task WaitForDate(
        DateTime date, Func<DateTime> calendar, ITimeProvider clock, CancellationToken token)
    {
        while (date - calendar() is var remaining && remaining >= TimeSpan.Zero)
        {
            var now = clock.UtcNow;
            var endOfStep = now + NextStep(remaining);
            await Wait.Until(() => clock.UtcNow > endOfStep || clock.UtcNow < now, token);
            if (clock.UtcNow < now) return;
        }
    }

    private static TimeSpan NextStep(TimeSpan remaining) =>
        remaining * 0.75 >= ShortestStep ? remaining * 0.75 : remaining;
}
