namespace Grimhold.Ui;

/// <summary>Writes times into labels without garbage, so that a countdown may do it in every frame.</summary>
public static class TimeLabels
{
    private const int MaxLength = 64;

    /// <summary>Shows "04:07", from an hour "3:04:07", and beyond a day whole days. Seconds are rounded up.</summary>
    public static void SetTimeLeft(this Label label, TimeSpan left)
    {
        left = TimeSpan.FromSeconds(Math.Ceiling(Math.Max(0, left.TotalSeconds)));
        if (left.TotalDays >= 1) label.SetDays(left);
        else label.SetTime(left, left.TotalHours >= 1 ? @"h\:mm\:ss" : @"mm\:ss");
    }

    /// <param name="format">A format of time spans. A negative time is shown as zero.</param>
    public static void SetTime(this Label label, TimeSpan time, string format) =>
        label.SetNumber(time > TimeSpan.Zero ? time : TimeSpan.Zero, format);

    /// <summary>Shows the nearest number of whole days.</summary>
    public static void SetDays(this Label label, TimeSpan time)
    {
        var pattern = LocaHelper.GetText("countdown_remaining_days").AsSpan();
        var hole = pattern.IndexOf("{0}");
        var days = (int)MathF.Round((float)time.TotalDays);

        Span<char> text = stackalloc char[MaxLength];
        var length = 0;
        var fits = hole >= 0
            && text.TryWrite($"{pattern[..hole]}{days}{pattern[(hole + 3)..]}", out length);
        if (fits) label.SetText(text[..length]);
        else label.SetNumber(days);
    }
}
