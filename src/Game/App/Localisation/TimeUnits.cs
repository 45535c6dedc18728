namespace LocalizationUtility;

/// <summary>What follows the days, hours, minutes and seconds of a time in the current language.</summary>
public static class TimeUnits
{
    private const string Letters = "dhms", English = "d h m s";

    /// <summary>"/s", to follow a rate.</summary>
    public static string PerSecond => $"/{Words[(Words.LastIndexOf(' ') + 1)..]}";

    /// <summary>One for each of <see cref="Letters"/>, with spaces between them.</summary>
    private static string Words => LocaHelper.HasKey("time_units") ? LocaHelper.GetText("time_units") : English;

    /// <summary>Copies a time such as "2d 5h" or "11H 59M" with the player's units. It makes no garbage.</summary>
    /// <returns>How much of the copy is filled. What does not fit is cut off.</returns>
    public static int Translate(ReadOnlySpan<char> time, Span<char> copy)
    {
        var words = Words.AsSpan();
        var units = (stackalloc Range[Letters.Length]);
        words.Split(units, ' ');

        var length = 0;
        foreach (ref readonly var letter in time)
        {
            // Letters that need no translation keep their case.
            var unit = words.SequenceEqual(English) ? -1 : Letters.IndexOf(char.ToLowerInvariant(letter));
            var word = unit < 0 ? new ReadOnlySpan<char>(in letter) : words[units[unit]];
            if (!word.TryCopyTo(copy[length..])) break;

            length += word.Length;
        }

        return length;
    }

    public static string Translated(string time)
    {
        var copy = (stackalloc char[64]);
        return copy[..Translate(time, copy)].ToString();
    }
}
