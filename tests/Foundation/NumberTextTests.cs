/*
 * Fixes the exact text that the formatters give for large amounts, floating numbers and time
 * spans. Each case pairs a value with its expected string, so a change of separator, suffix,
 * rounding or layout fails here. The formatters differ on purpose in these respects, and the tests
 * keep them apart.
 */
namespace Grimhold.Tests;

public sealed class NumberTextTests
{
    /// <summary>
    /// After t the suffixes are letter pairs in steps of a thousand from aa at 10^15, so ai is
    /// 10^39 and 10^40 shows as 10ai. Past ez, at 10^402, an exponent takes over.
    /// </summary>
    [Theory]
    [InlineData(999, 0, "999")]
    [InlineData(1000, 0, "1K")]
    [InlineData(1050, 0, "1,05K")]
    [InlineData(10500, 0, "10,5K")]
    [InlineData(100000, 0, "100K")]
    [InlineData(1, 12, "1t")]
    [InlineData(1, 40, "10ai")]
    [InlineData(1, 402, "1ez")]
    [InlineData(1, 405, "1e405")]
    [InlineData(1234, 500, "1,23e503")]
    [InlineData(-150, 0, "-150")]
    [InlineData(-1500, 0, "-1,5K")]
    public void An_amount_shows_three_digits_and_a_suffix(int digits, int zeros, string expected) =>
        Assert.Equal(expected, StringFormats.FormatBigInt(digits * BigInteger.Pow(10, zeros)));

    [Fact]
    public void The_three_formatters_cut_and_round_each_in_its_own_way()
    {
        // The same amount is cut to three digits, rounded up to 2M, or cut to one decimal.
        Assert.Equal("1,99M", StringFormats.FormatBigInt(1999999));
        Assert.Equal("2M", 1999999.ReturnWithUnit());
        Assert.Equal("1.9M", new BigInteger(1999999).ReturnWithUnit());
    }

    [Theory]
    [InlineData(7, "7")]
    [InlineData(999.96, "1000.0")]
    [InlineData(1234.9, "1,23K")]
    [InlineData(1e23, "100ac")]
    public void A_floating_number_shows_a_decimal_only_below_a_thousand(double value, string expected) =>
        Assert.Equal(expected, StringFormats.FormatDouble(value));

    /// <summary>
    /// The unit is chosen before rounding, so 999.96 becomes 1000 and not 1K. Negative values get
    /// no unit.
    /// </summary>
    [Theory]
    [InlineData(0.04, "0", "0")]
    [InlineData(999.96, "1000", "1000")]
    [InlineData(1250, "1.2K", "1.2K")]
    [InlineData(1e12, "1t", "1T")]
    [InlineData(2.5e15, "2.5aa", "2.5Qdt")]
    [InlineData(-5000, "-5000", "-5000")]
    public void Units_are_letters_or_names(double value, string lettered, string named) =>
        Assert.Equal((lettered, named), (value.ReturnWithUnit(), Extensions.ReturnWithUnit(value)));

    [Fact]
    public void Small_kinds_of_numbers_have_units_too() =>
        Assert.Equal(["1.5K", "4.29B"], [1500f.ReturnWithUnit(), uint.MaxValue.ReturnWithUnit(digits: 2)]);

    /// <summary>
    /// 93784 seconds are 1 day, 2 hours, 3 minutes and 4 seconds. Layouts without days drop the day
    /// rather than showing 26 hours, a minus sign is lost, and 59.9996 rounds up to a full minute.
    /// </summary>
    [Theory]
    [InlineData(93784, TimeFormat.ddhhmmss, "01:02:03:04")]
    [InlineData(93784, TimeFormat.ddhhmmss_l, "01d:02h:03m:04s")]
    [InlineData(93784, TimeFormat.hhmmss_L_space, "02H 03M 04S")]
    [InlineData(-184, TimeFormat.mmss_space, "03 04")]
    [InlineData(59.9996, TimeFormat.hhmmss, "00:01:00")]
    [InlineData(1, (TimeFormat)18, "")]
    public void A_time_shows_the_parts_of_its_layout(double seconds, TimeFormat format, string expected) =>
        Assert.Equal(expected, StringFormats.SecondsToTimeFormat(seconds, format));

    [Fact]
    public void A_layout_of_ones_own_and_a_list_of_all_of_them_are_at_hand()
    {
        // A lone h needs the percent sign to count as a custom TimeSpan format.
        Assert.Equal("2h left", StringFormats.SecondsToTimeFormat(7200, "{0:%h}h left"));
        Assert.Contains("hhmmss: 00:01:05\n", StringFormats.DebugAllTimeFormats(65));
    }

    [Theory]
    [InlineData(60, "0s", "01:00")]
    [InlineData(61, "1m 1s", "01:01")]
    [InlineData(3660, "1h 1m", "01:01:00")]
    [InlineData(90000, "1d 1h", "01:01:00:00")]
    public void The_layout_of_a_countdown_follows_its_size(int seconds, string adaptive, string countdown)
    {
        var span = TimeSpan.FromSeconds(seconds);

        Assert.Equal(adaptive, span.ToString(TimeFormats.GetAdaptiveFormat(span)));
        Assert.Equal(countdown, TimeFormats.Countdown(span));
    }
}
