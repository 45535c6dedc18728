using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

namespace Grimhold.GameServer;

/// <summary>Checks on what a client has sent. Each returns the value, or refuses the request as invalid.</summary>
public static class Require
{
    public static T Present<T>([NotNull] T? value, [CallerArgumentExpression(nameof(value))] string name = "")
        where T : class =>
        value ?? throw Bad(name, "is missing");

    /// <summary>One line of text that is not blank.</summary>
    public static string Text(
        [NotNull] string? value, int longest = 128, [CallerArgumentExpression(nameof(value))] string name = "") =>
        !string.IsNullOrWhiteSpace(value) && value.Length <= longest && !value.Any(char.IsControl)
            ? value
            : throw Bad(name, $"must have 1 to {longest} characters in one line");

    public static T InRange<T>(T value, T least, T most, [CallerArgumentExpression(nameof(value))] string name = "")
        where T : INumber<T> =>
        value >= least && value <= most ? value : throw Bad(name, $"must be from {least} to {most}");

    /// <summary>A list without nulls. A missing one counts as empty.</summary>
    public static List<T> List<T>(
        List<T>? value, int most, [CallerArgumentExpression(nameof(value))] string name = "") =>
        value is null ? []
        : value.Count <= most && value.TrueForAll(item => item is not null) ? value
        : throw Bad(name, $"must have at most {most} entries, none of them null");

    private static Refusal Bad(string expression, string problem) =>
        Refusal.Invalid($"{expression.Split('.')[^1]} {problem}.");
}
