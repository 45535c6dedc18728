using System.Text;

namespace Util.Extensions;

/// <summary>Small functions on text, and numbers with a unit.</summary>
public static partial class StringExtensions
{
    /// <summary>"PlayerLevelUp" becomes "Player Level Up".</summary>
    public static string AddSpaces(this string target) => SpaceCapitals(target, i => !char.IsWhiteSpace(target[i - 1]));

    /// <summary>Keeps runs of capitals together; "HTMLParser" is split only when acronyms are preserved.</summary>
    public static string AddSpacesToSentence(this string? text, bool preserveAcronyms) =>
        string.IsNullOrWhiteSpace(text) ? "" : SpaceCapitals(text, i => char.IsUpper(text[i - 1])
            ? preserveAcronyms && i < text.Length - 1 && !char.IsUpper(text[i + 1])
            : text[i - 1] != ' ');

    public static string RemoveSpaces(this string text) => string.Concat(text.Where(c => !char.IsWhiteSpace(c)));

    /// <summary>Capitalises the first letter of each word, if it is from a to z.</summary>
    public static string Capitalize(this string target) => string.IsNullOrWhiteSpace(target)
        ? target
        : string.Concat(target.Select((c, i) =>
            char.IsAsciiLetterLower(c) && (i == 0 || target[i - 1] == ' ') ? char.ToUpperInvariant(c) : c));

    public static string Format(this string target, params object?[] args) => string.Format(target, args);

    public static string ToLowerUs(this string target) => target.ToLowerInvariant();

    public static string ToUpperUs(this string target) => target.ToUpperInvariant();

    /// <summary>Replaces repeatedly until no placeholder is left, and stops early if that would never end.</summary>
    public static string ReplaceWith(this string mainText, string placeHolder, string replacement)
    {
        const int mostGrowth = 1024;

        var once = mainText.Replace(placeHolder, replacement);
        if (replacement.Contains(placeHolder)) return once;

        var result = once;
        while (result.Contains(placeHolder))
        {
            // A longer replacement can form new placeholders with its neighbours for ever.
            if (result.Length > once.Length + mostGrowth) return once;

            result = result.Replace(placeHolder, replacement);
        }

        return result;
    }

    public static string ReplaceWith(
        this string mainText, IReadOnlyList<string> placeHolders, IReadOnlyList<string> replacements)
    {
        if (placeHolders.Count != replacements.Count)
            Log.Error(
                $"Placeholder count isn't same with replacement count! {placeHolders.Count}/{replacements.Count}");

        foreach (var (placeHolder, replacement) in placeHolders.Zip(replacements))
            mainText = mainText.ReplaceWith(placeHolder, replacement);
        return mainText;
    }

    /// <summary>From one index to a later one, both included; empty where they don't fit.</summary>
    public static string GetSubstring(this string? target, int startIndex, int endIndex) =>
        startIndex >= 0 && startIndex < endIndex && endIndex < target?.Length ? target[startIndex..(endIndex + 1)] : "";

    public static int GetWordCount(this string target) =>
        target.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries).Length;

    public static string ReturnRepeatingString(int length, char character) => new(character, Math.Max(length, 0));

    /// <summary>Random letters, 70% of them lower case.</summary>
    public static string GetRandomText(int length) => string.Concat(Enumerable.Range(0, Math.Max(length, 0))
        .Select(_ => (char)((Rng.Shared.Float() < 0.7f ? 'a' : 'A') + Rng.Shared.Int(0, 26))));

    /// <summary>The share of positions at which both texts agree, relative to the longer one's length.</summary>
    public static float MatchPercentage(this string target, string other) =>
        (float)target.Zip(other).Count(pair => pair.First == pair.Second) / Math.Max(target.Length, other.Length);

    /// <summary>Replaces one of the letters, wherever it occurs, by a random one.</summary>
    public static string ChangeRandomLetter(this string? target) => string.IsNullOrEmpty(target)
        ? ""
        : target.Replace(target[Rng.Shared.Int(0, Math.Max(target.Length - 1, 1))], (char)Rng.Shared.Int('a', 'z'));

    /// <summary>-1, 0 or 1. A missing part counts as lower: "1.0" comes before "1.0.0".</summary>
    public static int CompareAsVersion(this string s1, string s2) =>
        Math.Sign(Version.Parse(s1).CompareTo(Version.Parse(s2)));

    public static bool ContainsOrEquals(
        this string str, string search, StringComparison stringComparison = StringComparison.CurrentCulture) =>
        str.Contains(search, stringComparison);

    private static string SpaceCapitals(string text, Func<int, bool> beginsWord)
    {
        var spaced = new StringBuilder(text.Length);
        for (var i = 0; i < text.Length; i++)
        {
            if (i > 0 && char.IsUpper(text[i]) && beginsWord(i)) spaced.Append(' ');
            spaced.Append(text[i]);
        }

        return spaced.ToString();
    }
}
