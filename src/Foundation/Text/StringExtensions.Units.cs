using System.Globalization;

namespace Util.Extensions;

public static partial class StringExtensions
{
    private const int LargestPower = 12;

    private static string[] GhUnits => StringFormats.sufixes;

    /// <summary>
    /// A number with its unit, rounded to the nearest: 1999999 is "2M". Integers use this overload too.
    /// </summary>
    public static string ReturnWithUnit(this double target, int digits = 1) => WithUnit(target, digits, GhUnits);

    public static string ReturnWithUnit(this float target, int digits = 1) => ((double)target).ReturnWithUnit(digits);

    public static string ReturnWithUnit(this long target, int digits = 1) => ((double)target).ReturnWithUnit(digits);

    public static string ReturnWithUnit(this int target, int digits = 1) => ((double)target).ReturnWithUnit(digits);

    public static string ReturnWithUnit(this uint target, int digits = 1) => ((double)target).ReturnWithUnit(digits);

    /// <summary>
    /// An amount with its unit, truncated and with trailing zeros: 1999999 is "1.9M", 1000 is "1.0K".
    /// </summary>
    public static string ReturnWithUnit(this BigInteger target, int digits = 1)
    {
        if (target.Sign < 0) return "-" + (-target).ReturnWithUnit(digits);

        var text = target.ToString(CultureInfo.InvariantCulture);
        if (text.Length < 4) return text;

        var power = Math.Min((text.Length - 1) / 3, GhUnits.Length);
        var whole = text.Length - 3 * power;
        var mark = digits > 0 ? ScreenNumbers.Marks.NumberDecimalSeparator : "";
        var fraction = text.AsSpan(whole, Math.Clamp(digits, 0, 3 * power));
        return string.Concat(text.AsSpan(0, whole), mark, fraction, GhUnits[power - 1]);
    }

    internal static string WithUnit(double target, int digits, string[] units)
    {
        for (var power = LargestPower; power > 0; power--)
        {
            // The divisor is in single precision, so from 1000^4 on the steps are slightly off the round numbers.
            var quotient = target / MathF.Pow(1000, power);
            if (quotient >= 1) return Math.Round(quotient, digits).OnScreen() + units[power - 1];
        }

        // Adding zero turns a negative zero into a plain one.
        return (Math.Round(target, digits) + 0.0).OnScreen();
    }
}
