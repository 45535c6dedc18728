using System.Globalization;

namespace Grimhold.Foundation;

/// <summary>The short texts of amounts ("1,23K", "789aa") and the fixed layouts of time spans.</summary>
public static class StringFormats
{
    internal static readonly string[] sufixes = ["K", "M", "B", "t", .. LetterPairs('e')];

    private static readonly string[] Layouts =
    [
        .. LayoutsOf("dd", "hh", "mm", "ss"), .. LayoutsOf("hh", "mm", "ss"), .. LayoutsOf("mm", "ss"),
    ];

    /// <summary>Three digits, truncated and never rounded up, with "," as the decimal mark in every language.</summary>
    public static string FormatBigInt(BigInteger num)
    {
        // Space for every number that has a suffix; longer ones are rare enough to be allowed to allocate.
        Span<char> digits = stackalloc char[408];
        return ShortNumberFormat(num.TryFormat(digits, out var length, provider: CultureInfo.InvariantCulture)
            ? digits[..length]
            : num.ToString(CultureInfo.InvariantCulture));
    }

    public static string FormatInt(int num) => FormatBigInt(num);

    public static string FormatUlong(ulong num) => FormatBigInt(num);

    /// <summary>Below 1000 a fraction shows with one decimal; from there on the short form.</summary>
    public static string FormatDouble(double num)
    {
        if (num >= 1000 && double.IsFinite(num)) return FormatBigInt(AsWritten(num));

        return num.OnScreen(num % 1 == 0 ? "" : "F1");
    }

    /// <summary>The parts of the span, not its totals: a layout without days drops them. No sign is shown.</summary>
    public static string TimeSpanToTimeFormat(TimeSpan timeSpan, TimeFormat timeFormat = TimeFormat.hhmmss) =>
        (uint)timeFormat < Layouts.Length ? timeSpan.ToString(Layouts[(int)timeFormat]) : "";

    public static string TimeSpanToTimeFormat(TimeSpan timeSpan, string format) => string.Format(format, timeSpan);

    public static string SecondsToTimeFormat(double seconds, TimeFormat timeFormat = TimeFormat.hhmmss) =>
        TimeSpanToTimeFormat(ToSpan(seconds), timeFormat);

    public static string SecondsToTimeFormat(double seconds, string format) =>
        TimeSpanToTimeFormat(ToSpan(seconds), format);

    public static void SecondsToMinSec(int sourceSecs, out int mins, out int secs) =>
        (mins, secs) = Math.DivRem(sourceSecs, 60);

    public static string DebugAllTimeFormats(double seconds) => string.Concat(
        Enum.GetValues<TimeFormat>().Select(format => $"{format}: {SecondsToTimeFormat(seconds, format)}\n"));

    public static long GerCurrentUtcUnixTimestamp() => TimeExtensions.UtcNowUnixMilliseconds();

    public static DateTime GetCurrentUtcDateTime() => Time.Device.GetUtcNow().UtcDateTime;

    /// <summary>The span of so many seconds, at the nearest whole millisecond.</summary>
    public static TimeSpan ToSpan(double seconds) =>
        TimeSpan.FromMilliseconds(Math.Round(seconds * 1000, MidpointRounding.AwayFromZero));

    internal static string ShortNumberFormat(ReadOnlySpan<char> stringNumber)
    {
        var digits = stringNumber.TrimStart('-');
        if (digits.Length < 4) return stringNumber.ToString();

        var exponent = digits.Length - 1;
        var hasSuffix = exponent / 3 <= sufixes.Length;
        var whole = hasSuffix ? exponent % 3 + 1 : 1;
        var fraction = digits[whole..3].TrimEnd('0');
        var lead = stringNumber[..(stringNumber.Length - digits.Length + whole)];
        var suffix = hasSuffix ? sufixes[exponent / 3 - 1] : $"e{exponent}";
        return string.Concat(lead, fraction.IsEmpty ? "" : ",", fraction, suffix);
    }

    /// <summary>"aa", "ab" and so on, up to the given first letter with "z".</summary>
    private static IEnumerable<string> LetterPairs(char lastFirstLetter) =>
        Enumerable.Range(0, (lastFirstLetter - 'a' + 1) * 26)
            .Select(i => $"{(char)('a' + i / 26)}{(char)('a' + i % 26)}");

    // The double nearest to 1e23 lies just below it, and truncating its exact digits would show "99,9".
    private static BigInteger AsWritten(double num) => num < 1e15
        ? new BigInteger(num)
        : BigInteger.Parse(
            num.ToString("E14", CultureInfo.InvariantCulture), NumberStyles.Float, CultureInfo.InvariantCulture);

    private static IEnumerable<string> LayoutsOf(params string[] parts) =>
        from separator in new[] { "':'", "' '" }
        from style in new Func<string, string>[]
        {
            part => part, part => $"{part}'{part[0]}'", part => $"{part}'{char.ToUpperInvariant(part[0])}'",
        }
        select string.Join(separator, parts.Select(style));
}
