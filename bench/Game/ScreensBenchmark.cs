using System.Diagnostics;
using System.Globalization;
using System.Text.RegularExpressions;

namespace Grimhold.Bench;

/// <summary>
/// The frame in which a screen appears: its construction, its layout, the painting of its pictures and the drawing. The
/// tour opens them, in both profiles.
/// </summary>
public sealed partial class ScreensBenchmark : IBenchmark
{
    private static readonly string Tour = Path.Combine(AppContext.BaseDirectory, "../../Tour/ahead/Grimhold.Tour.dll");

    public Subject Subject => Subject.Game;

    public IEnumerable<Figure> Measure()
    {
        using var tour = Process.Start(new ProcessStartInfo("dotnet", [Tour, "--times"]) { RedirectStandardOutput = true })!;
        var printed = tour.StandardOutput.ReadToEnd();
        tour.WaitForExit();
        if (tour.ExitCode != 0) throw new InvalidOperationException(printed);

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
}
