namespace Grimhold.Foundation;

/// <summary>Arithmetic on amounts. A factor is truncated to <c>accuracy</c> decimals, and so is every result.</summary>
public static class BigIntExtensions
{
    private static readonly BigInteger LargestDouble = new(double.MaxValue);
    private static readonly BigInteger LargestFloat = new(float.MaxValue);

    /// <summary>The factor is truncated in double precision: 1.15 counts as 1.14, and 0.004 as 0.</summary>
    public static BigInteger MulByDouble(this BigInteger value, double mul, int accuracy = 2)
    {
        var scale = Math.Pow(10, accuracy);
        return value * new BigInteger(scale * mul) / new BigInteger(scale);
    }

    public static BigInteger MulByDouble(this BigInt value, double mul, int accuracy = 2) =>
        value.Value.MulByDouble(mul, accuracy);

    /// <summary>
    /// For what the player has paid for: 5% more of 1 would be nothing, so here it is 1 more in one of twenty cases.
    /// </summary>
    public static BigInteger MulOnAverage(this BigInteger value, double mul)
    {
        const int Scale = 10_000;
        var whole = BigInteger.DivRem(value * new BigInteger(Math.Round(Scale * mul)), Scale, out var rest);
        return !rest.IsZero && Rng.Shared.Int(0, Scale) < rest ? whole + 1 : whole;
    }

    /// <summary>Adds 1 where the factor alone would change nothing, so that small prices still grow.</summary>
    public static BigInteger MulByDoubleWithMinimumIncrease(this BigInteger value, double mul, int accuracy = 2)
    {
        var result = value.MulByDouble(mul, accuracy);
        return result == value && !result.IsZero ? result + 1 : result;
    }

    /// <summary>The ratio as a fraction (1 is the whole); 0 when the divisor is 0.</summary>
    public static float Percent(this BigInteger dividend, BigInteger divisor, int accuracy = 2)
    {
        if (divisor.IsZero) return 0;

        var scale = Math.Pow(10, accuracy);
        return (float)((double)(dividend.MulByDouble(scale) / divisor) / scale);
    }

    public static BigInteger Lerp(BigInteger a, BigInteger b, double t) => a + (b - a).MulByDouble(Math.Clamp(t, 0, 1));

    /// <summary>1 or -1; zero counts as positive.</summary>
    public static BigInteger Sign(BigInteger f) => f.Sign >= 0 ? BigInteger.One : BigInteger.MinusOne;

    public static BigInteger MoveTowards(BigInteger current, BigInteger target, BigInteger maxDelta) =>
        BigInteger.Abs(target - current) <= maxDelta ? target : current + Sign(target - current) * maxDelta;

    /// <summary>A random amount between both ends, in steps of a hundred-thousandth of the range.</summary>
    public static BigInteger Random(BigInteger min, BigInteger max) =>
        min + (max - min).MulByDouble(Rng.Shared.Float(), accuracy: 5);

    public static double CastToDoubleMaxed(this BigInteger v) => v > LargestDouble ? double.MaxValue : (double)v;

    public static float CastToFloatMaxed(this BigInteger v) => v > LargestFloat ? float.MaxValue : (float)v;

    public static int CastToIntMaxed(this BigInteger v) => v >= int.MaxValue ? int.MaxValue : (int)v;

    public static uint CastToUIntMaxed(this BigInteger v) => v >= uint.MaxValue ? uint.MaxValue : (uint)v;

    public static BigInt BigIntFromInteger(this BigInteger v) => new() { Value = v };
}
