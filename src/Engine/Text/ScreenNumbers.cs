using System.Globalization;

namespace Grimhold.Engine;

/// <summary>How numbers are written for the player. What a program reads again keeps the invariant culture.</summary>
public static class ScreenNumbers
{
    /// <summary>"1,234.5".</summary>
    public static readonly NumberFormatInfo WithPoint = NumberFormatInfo.InvariantInfo;

    /// <summary>"1 234,5" and "35 %".</summary>
    public static readonly NumberFormatInfo WithComma =
        NumberFormatInfo.ReadOnly(new()
        {
            NumberDecimalSeparator = ",",
            NumberGroupSeparator = "\u00A0",
            PercentSymbol = "\u00A0%",
        });

    static ScreenNumbers() => Statics.OnNewRun(() => Marks = WithPoint);

    /// <summary>The marks of the player's language.</summary>
    public static NumberFormatInfo Marks { get; set; } = WithPoint;

    public static string OnScreen<T>(this T number, string format = "") where T : IFormattable =>
        number.ToString(format, Marks);

    /// <summary>35 becomes "35%", or "35 %" in languages that set a space there.</summary>
    public static string Percent<T>(this T number, string format = "") where T : IFormattable =>
        number.OnScreen(format) + Marks.PercentSymbol;
}
