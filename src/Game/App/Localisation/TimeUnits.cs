namespace LocalizationUtility;

/// <summary>The letters for days, hours, minutes and seconds in the current language.</summary>
public static class TimeUnits
{
    private const string English = "dhms";

    /// <summary>"/s", to follow a rate.</summary>
    public static string PerSecond => $"/{Letters[^1]}";

    /// <summary>One for each of <see cref="English"/>.</summary>
    private static string Letters => LocaHelper.HasKey("time_units") ? LocaHelper.GetText("time_units") : English;

    /// <summary>Replaces the units of a time such as "2d 5h" or "11H 59M" in place. It makes no garbage.</summary>
    public static void Translate(Span<char> time)
    {
        foreach (ref var letter in time)
        {
            var unit = English.IndexOf(char.ToLowerInvariant(letter));
            if (unit >= 0 && Letters[unit] != English[unit]) letter = Letters[unit];
        }
    }

    public static string Translated(string time) => string.Create(time.Length, time, static (copy, original) =>
    {
        original.CopyTo(copy);
        Translate(copy);
    });
}
