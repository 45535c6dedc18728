using System.Text.RegularExpressions;

namespace Grimhold.Tests;

/// <summary>Finds the texts that a player must not see: keys in place of words, and words outside their box.</summary>
public static partial class TextCheck
{
    /// <summary>One line for each faulty label that is shown below an object.</summary>
    public static IEnumerable<string> FaultsBelow(SceneObject root) =>
        root.FindAllBelow<Label>().Select(FaultOf).OfType<string>();

    public static string? FaultOf(Label label) =>
        ProblemOf(label) is { } problem ? $"{Localization.LanguageCode}, {label.Object.Path}: {problem}." : null;

    private static string? ProblemOf(Label label)
    {
        if (label.Get<Translator>() is { key: var key } && !Localization.KeyExist(key))
            return $"there is no text with the key \"{key}\"";
        if (!label.IsPlain && RawKey().IsMatch(label.Text)) return $"\"{label.Text}\" shows a key";

        if (!label.IsPlain && ScreenNumbers.Marks == ScreenNumbers.WithComma && DecimalPoint().IsMatch(label.Text))
            return $"\"{label.Text}\" has a decimal point";

        return label.Overflows ? $"\"{label.Text}\" does not fit into {label.Rect.Width} x {label.Rect.Height}" : null;
    }

    /// <summary>A word with an underscore, outside of any tag.</summary>
    [GeneratedRegex(@"(?<!<[^>]*)\b[A-Za-z]+_\w+")]
    private static partial Regex RawKey();

    /// <summary>A number outside of any tag that is neither a price in dollars nor a version.</summary>
    [GeneratedRegex(@"(?<!<[^>]*|[$.\d])\d+\.\d+(?![.\d])")]
    private static partial Regex DecimalPoint();
}
