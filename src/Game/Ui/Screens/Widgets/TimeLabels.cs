namespace Grimhold.Ui;

/// <summary>Writes times into labels without garbage, so that a countdown may do it in every frame.</summary>
public static class TimeLabels
{
    private const string Placeholder = "{0}";
    private const int LongestTime = 32, LongestText = 256;

    /// <summary>Shows "04:07", from an hour "3:04:07", and beyond a day whole days. Seconds are rounded up.</summary>
    public static void SetTimeLeft(this Label label, TimeSpan left)
    {
        left = TimeSpan.FromSeconds(Math.Ceiling(Math.Max(0, left.TotalSeconds)));
        if (left.TotalDays >= 1) label.SetDays(left);
        else label.SetTime(left, left.TotalHours >= 1 ? @"h\:mm\:ss" : @"mm\:ss");
    }

    /// <param name="format">A format of time spans. A negative time is shown as zero.</param>
    public static void SetTime(this Label label, TimeSpan time, string format) =>
        label.SetText(Write(time, format, stackalloc char[LongestTime]));

    /// <summary>Shows the nearest number of whole days.</summary>
    public static void SetDays(this Label label, TimeSpan time)
    {
        Span<char> days = stackalloc char[LongestTime];
        ((int)MathF.Round((float)time.TotalDays)).TryFormat(days, out var length);
        label.SetInPattern(LocaHelper.GetText("countdown_remaining_days"), days[..length]);
    }

    /// <summary>Shows the text of a key, whose {0} becomes "03:04:05" or "2d 03:04:05".</summary>
    public static void SetWait(this Label label, string key, TimeSpan wait)
    {
        var format = wait.Days > 0 ? @"d\d\ hh\:mm\:ss" : @"hh\:mm\:ss";
        label.SetInPattern(LocaHelper.GetText(key), Write(wait, format, stackalloc char[LongestTime]));
    }

    /// <summary>Shows "1D 3H", "02H 05M 09S" or "04M 30S".</summary>
    /// <param name="pattern">The time takes the place of its {0}, or follows it if there is none.</param>
    public static void SetUnitsLeft(this Label label, TimeSpan left, string pattern)
    {
        var format = left.Days > 0 ? "d'D 'h'H'" : left.Hours > 0 ? "hh'H 'mm'M 'ss'S'" : "mm'M 'ss'S'";
        var time = Write(left, format, stackalloc char[LongestTime]);

        if (pattern.Contains(Placeholder)) label.SetInPattern(pattern, time);
        else label.SetJoined(pattern, " ", time, fallback: time);
    }

    /// <summary>Puts a time in the place of a text's {0}. Without one, the time is shown alone.</summary>
    public static void SetInPattern(this Label label, ReadOnlySpan<char> pattern, ReadOnlySpan<char> time)
    {
        var hole = pattern.IndexOf(Placeholder);
        if (hole < 0) label.SetText(time);
        else label.SetJoined(pattern[..hole], time, pattern[(hole + Placeholder.Length)..], fallback: time);
    }

    /// <summary>Returns the part of the buffer that holds the time, with its units in the player's language.</summary>
    private static ReadOnlySpan<char> Write(TimeSpan time, string format, Span<char> buffer)
    {
        Span<char> english = stackalloc char[LongestTime];
        (time > TimeSpan.Zero ? time : TimeSpan.Zero).TryFormat(english, out var length, format);
        return buffer[..TimeUnits.Translate(english[..length], buffer)];
    }

    /// <param name="fallback">Shown if the whole text is too long.</param>
    private static void SetJoined(
        this Label label, ReadOnlySpan<char> first, ReadOnlySpan<char> second, ReadOnlySpan<char> third,
        ReadOnlySpan<char> fallback)
    {
        Span<char> text = stackalloc char[LongestText];
        label.SetText(text.TryWrite($"{first}{second}{third}", out var length) ? text[..length] : fallback);
    }
}
