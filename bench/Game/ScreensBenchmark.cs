using System.Diagnostics;
using System.Globalization;
using System.Text.RegularExpressions;

namespace Grimhold.Bench;

/// <summary>
/// The frame in which a screen appears, with its construction, its layout and the painting of its pictures and letters.
/// The tour opens them, in both profiles. Drawing comes on top and takes no longer than in other frames.
/// </summary>
public sealed partial class ScreensBenchmark : IBenchmark
{
    private static readonly string Tour = Path.Combine(AppContext.BaseDirectory, "../../Tour/ahead/Grimhold.Tour.dll");

    public Subject Subject => Subject.Game;

    public IEnumerable<Figure> Measure()
    {
        var start = new ProcessStartInfo("dotnet", [Tour, "--times"]) { RedirectStandardOutput = true };
        using var tour = Process.Start(start)!;
        var printed = tour.StandardOutput.ReadToEnd();
        tour.WaitForExit();
        if (tour.ExitCode != 0) throw new InvalidOperationException(printed);

        foreach (Match line in Untimed().Matches(printed)) Console.WriteLine($"  {line.Value}");
        var screens = Line().Matches(printed).Select(line => line.Groups).ToList();
        return
        [
            new("screens that were opened", screens.Count, "", 125) { AtLeast = true },
            Slowest("first", "the slowest first opening", 50),
            Slowest("again", "the slowest to open again", Figure.Frame),
        ];

        Figure Slowest(string time, string name, double budget)
        {
            var slowest = screens.MaxBy(MillisecondsOf)!;
            return new($"{name} ({slowest["screen"]})", MillisecondsOf(slowest), "ms", budget);

            double MillisecondsOf(GroupCollection line) =>
                double.Parse(line[time].Value, CultureInfo.InvariantCulture);
        }
    }

    /// <summary>What the tour prints of each screen.</summary>
    [GeneratedRegex(@"^(?<screen>.+): (?<first>[\d.]+) ms first, (?<again>[\d.]+) ms again$", RegexOptions.Multiline)]
    private static partial Regex Line();

    /// <summary>The screens that it could not time, with the reason.</summary>
    [GeneratedRegex("^(Never opened|Opened only).*$", RegexOptions.Multiline)]
    private static partial Regex Untimed();
}
