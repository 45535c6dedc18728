/*
 * Checks arithmetic on BigInteger and on its wrapper BigInt, which can be filled from a text, a
 * constructor or a written value. The tests settle which source wins, how products and ratios are
 * cut, and what is saved as JSON. They work on values alone and need no stage.
 */
using Newtonsoft.Json;

namespace Grimhold.Tests;

public sealed class BigIntTests
{
    [Fact]
    public void A_huge_amount_is_multiplied_shown_and_saved_without_losing_a_digit()
    {
        // The factor is cut to hundredths first: as a double, 1.15 * 100 is just below 115, so 114
        // / 100 is applied. The fraction .6 of the product is then dropped.
        var amount = new BigInt { str = "123456789012345678901234567890" }.MulByDouble(1.15).BigIntFromInteger();

        Assert.Equal("140740739474074073947407407394", amount.ToString());
        Assert.Equal("140ae", amount.ToShortString());
        Assert.Equal("""{"val":140740739474074073947407407394}""", Json.Write(amount));
        Assert.Equal(amount.Value, Json.Read<BigInt>(Json.Write(amount)).Value);
    }

    /// <summary>
    /// A text that is present but unreadable, such as 1,000 or 1e3, gives 0 and not the
    /// constructor's 7. A blank one leaves the 7 in place.
    /// </summary>
    [Theory]
    [InlineData("  42 ", 42)]
    [InlineData("-42", -42)]
    [InlineData("1,000", 0)]
    [InlineData("1e3", 0)]
    [InlineData(" ", 7)]
    public void The_text_wins_over_the_constructor_unless_it_is_blank(string text, int expected) =>
        Assert.Equal(expected, new BigInt(7) { str = text }.Value);

    /// <summary>
    /// str is assigned last and still loses, so the order of assignment does not decide.
    /// </summary>
    [Fact]
    public void A_written_value_wins_over_the_text() => Assert.Equal(3, new BigInt { Value = 3, str = "9" }.Value);

    [Fact]
    public void A_text_that_was_never_read_is_saved_as_its_number() =>
        Assert.Equal("""{"val":1500}""", JsonConvert.SerializeObject(new BigInt { str = "1500" }));

    [Theory]
    [InlineData(100, 1.15, 114)]
    [InlineData(-7, 0.5, -3)]
    [InlineData(1000000, 0.004, 0)]
    public void Factor_and_result_are_cut_towards_zero(int value, double factor, int expected) =>
        Assert.Equal(expected, new BigInteger(value).MulByDouble(factor));

    [Fact]
    public void A_small_price_grows_by_at_least_one()
    {
        // 14 * 1.14 = 15.96 is cut to 15, where a full 1.15 would give 16. Zero stays zero in
        // spite of the minimum.
        List<BigInteger> prices = [10];
        while (prices.Count < 8) prices.Add(prices[^1].MulByDoubleWithMinimumIncrease(1.15));

        Assert.Equal([10, 11, 12, 13, 14, 15, 17, 19], prices);
        Assert.Equal(0, BigInteger.Zero.MulByDoubleWithMinimumIncrease(2));
    }

    [Fact]
    public void Ratios_are_cut_and_steps_do_not_overshoot()
    {
        // 2 / 3 is cut to 0.66, not rounded to 0.67, and a total of zero answers 0 instead of
        // throwing.
        Assert.Equal(0.66f, new BigInteger(2).Percent(3));
        Assert.Equal(0, BigInteger.One.Percent(0));
        Assert.Equal(100, BigIntExtensions.Lerp(0, 100, 1.5));
        Assert.Equal(7, BigIntExtensions.MoveTowards(10, 0, 3));
        Assert.Equal(2, BigIntExtensions.MoveTowards(0, 2, 3));
    }

    [Fact]
    public void Casts_saturate_at_the_top_only()
    {
        // This exceeds even the range of double, so each cast has to clamp. Its negative is not
        // clamped but throws.
        var huge = BigInteger.Pow(10, 400);

        Assert.Equal(int.MaxValue, huge.CastToIntMaxed());
        Assert.Equal(uint.MaxValue, huge.CastToUIntMaxed());
        Assert.Equal(float.MaxValue, huge.CastToFloatMaxed());
        Assert.Equal(double.MaxValue, huge.CastToDoubleMaxed());
        Assert.Throws<OverflowException>(() => (-huge).CastToIntMaxed());
    }
}
