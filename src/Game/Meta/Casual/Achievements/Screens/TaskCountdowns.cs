namespace Grimhold.Meta;

/// <summary>The countdowns of the task pages, which are written in every frame and make no garbage.</summary>
internal static class TaskCountdowns
{
    private const int MaxLength = 160;

    /// <summary>Shows "1D 3H", "02H 05M 09S" or "04M 30S".</summary>
    /// <param name="pattern">The time takes the place of its {0}, or follows it if there is none.</param>
    public static void SetUnitsLeft(this Label label, TimeSpan left, string pattern)
    {
        if (left < TimeSpan.Zero) left = TimeSpan.Zero;

        Span<char> time = stackalloc char[MaxLength];
        int length;
        if (left.Days > 0) time.TryWrite($"{left.Days}D {left.Hours}H", out length);
        else left.TryFormat(time, out length, left.Hours > 0 ? "hh'H 'mm'M 'ss'S'" : "mm'M 'ss'S'");
        ReadOnlySpan<char> units = time[..length];

        Span<char> text = stackalloc char[MaxLength];
        var hole = pattern.AsSpan().IndexOf("{0}");
        var fits = hole < 0
            ? text.TryWrite($"{pattern} {units}", out length)
            : text.TryWrite($"{pattern.AsSpan(0, hole)}{units}{pattern.AsSpan(hole + 3)}", out length);
        label.SetText(fits ? text[..length] : units);
    }
}
