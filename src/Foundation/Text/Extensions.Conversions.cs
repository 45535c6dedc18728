using System.Diagnostics.CodeAnalysis;

namespace ExtensionsLibrary;

/// <summary>General helpers: conversions, colours and searches in a tree of objects.</summary>
public static partial class Extensions
{
    private static readonly string[] UnitDictionary =
        ["K", "M", "B", "T", "Qdt", "Qnt", "Sxt", "Spt", "Oct", "Nt", "Dc", "Und"];

    /// <summary>A number with a named unit ("2.5Qdt"), where <c>x.ReturnWithUnit()</c> uses letter pairs.</summary>
    public static string ReturnWithUnit(double target, int digits = 1) =>
        StringExtensions.WithUnit(target, digits, UnitDictionary);

    /// <summary>The member that the text names, otherwise the member 0.</summary>
    public static T Parse<T>(this string? value, bool ignoreCase = false) where T : struct, Enum =>
        value.TryParse(out T parsed, ignoreCase) ? parsed : default;

    public static bool TryParse<T>(this string? str, out T parsedEnum, bool ignoreCase = false)
        where T : struct, Enum => Enum.TryParse(str, ignoreCase, out parsedEnum);

    /// <summary>The object as a T, otherwise the default and an error in the log.</summary>
    public static T? UnsafeCast<T>(object? value, bool suppressMessage = false)
    {
        if (value is T cast) return cast;

        if (!suppressMessage && value is not null)
            Log.Error($"{value.GetType().Name} is not convertible to {typeof(T).Name}!");
        return default;
    }

    /// <summary>Always true for value types, whose default is never null.</summary>
    public static bool TryCast<T>(object? value, [NotNullWhen(true)] out T? castObject) =>
        (castObject = UnsafeCast<T>(value, suppressMessage: true)) is not null;

    public static TOut SafeCast<TIn, TOut>(TIn input) => (TOut)(object?)input!;

    /// <summary>Maps a value from one range to another, without clamping.</summary>
    public static float Remap(this float from, float fromMin, float fromMax, float toMin, float toMax) =>
        (from - fromMin) / (fromMax - fromMin) * (toMax - toMin) + toMin;

    public static bool IsLatinLetter(this char c) => char.IsAsciiLetter(c);

    public static bool IsLatinLetterOrDigit(this char c) => char.IsAsciiLetter(c) || char.IsDigit(c);
}
