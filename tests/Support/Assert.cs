/*
 * Adds comparisons of tuples with two to seven values to xUnit's assertions, and inherits the
 * rest. The compiler hands each overload the source text of its actual argument, and Compare lets
 * xUnit judge the values first. Only when they differ does NamesOf cut that text into one name for
 * each value, and Show prints the values beside them. Tests in this namespace get this class when
 * they write Assert, as it is nearer than an imported one.
 */
using System.Runtime.CompilerServices;
using Xunit.Sdk;

namespace Grimhold.Tests;

/// <summary>xUnit's assertions. Tuples that differ name their values by the code that they were taken from.</summary>
public sealed class Assert : Xunit.Assert
{
    /// <summary>
    /// Must equal the name of the parameter in each overload. Otherwise the compiler passes no
    /// text, and failures lose their names.
    /// </summary>
    private const string Actual = "actual";

    public static void Equal<A, B>(
        (A, B) expected, (A, B) actual, [CallerArgumentExpression(Actual)] string code = "") =>
        Compare(expected, actual, code);

    public static void Equal<A, B, C>(
        (A, B, C) expected, (A, B, C) actual, [CallerArgumentExpression(Actual)] string code = "") =>
        Compare(expected, actual, code);

    public static void Equal<A, B, C, D>(
        (A, B, C, D) expected, (A, B, C, D) actual, [CallerArgumentExpression(Actual)] string code = "") =>
        Compare(expected, actual, code);

    public static void Equal<A, B, C, D, E>(
        (A, B, C, D, E) expected, (A, B, C, D, E) actual, [CallerArgumentExpression(Actual)] string code = "") =>
        Compare(expected, actual, code);

    public static void Equal<A, B, C, D, E, F>(
        (A, B, C, D, E, F) expected, (A, B, C, D, E, F) actual, [CallerArgumentExpression(Actual)] string code = "") =>
        Compare(expected, actual, code);

    public static void Equal<A, B, C, D, E, F, G>(
        (A, B, C, D, E, F, G) expected, (A, B, C, D, E, F, G) actual, [CallerArgumentExpression(Actual)] string code = "") =>
        Compare(expected, actual, code);

    /// <summary>
    /// ITuple gives the length and the values by index, so one method serves tuples of each size.
    /// </summary>
    private static void Compare<T>(T expected, T actual, string code) where T : struct, ITuple
    {
        // If the text gives a different number of names, as a variable in place of a written tuple
        // does, the filter does not match and xUnit's own exception passes through unchanged.
        try
        {
            Xunit.Assert.Equal(expected, actual);
        }
        catch (EqualException difference) when (NamesOf(code) is var names && names.Count == actual.Length)
        {
            var lines = Enumerable.Range(0, actual.Length).Where(i => !object.Equals(expected[i], actual[i]))
                .Select(i => $"{names[i]}: expected {Show(expected[i])}, but was {Show(actual[i])}");

            // xUnit's message goes last, so its full view of both tuples is kept below the named
            // lines.
            throw new XunitException(string.Join('\n', lines.Append(difference.Message)));
        }
    }

    private static string Show(object? value) => ArgumentFormatter.Format(value);

    /// <summary>Divides "(a, B(c, d))" at the commas between its values. Another expression has no names.</summary>
    private static List<string> NamesOf(string code)
    {
        var names = new List<string>();
        if (!code.StartsWith('(')) return names;

        var (depth, start, isText) = (0, 1, false);
        for (var at = 0; at < code.Length; at++)
        {
            var sign = code[at];
            // Brackets and commas inside quotes are text: ("a, b", c) has two names, not three.
            if (sign == '"') isText = !isText;
            if (isText) continue;

            if (sign is '(' or '[' or '{') depth++;
            if (sign is ')' or ']' or '}') depth--;
            // A value ends at a comma of depth 1 or at the bracket that returns to depth 0. In
            // "(a, B(c, d))" the first comma yields "a", the one at depth 2 is passed over, and
            // the last bracket yields "B(c, d)".
            if (depth > 1 || (depth == 1 && sign != ',')) continue;

            names.Add(code[start..at].Trim());
            start = at + 1;
        }

        return names;
    }
}
