using System.Diagnostics;

namespace Grimhold.Tour;

/// <summary>How long a frame took in which a screen opened, and whether this process had opened it before.</summary>
internal sealed record Opening(string Screen, bool IsFirst, double Milliseconds);

/// <summary>
/// Times the frames in which screens open, from the input to the finished picture. What opens while a world loads is
/// left out, since nobody sees it come.
/// </summary>
internal sealed class OpeningTimes
{
    /// <summary>Some pictures are drawn in between, or that of a screen would bring the models of a whole world.</summary>
    private const int FramesPerPicture = 240;

    private static readonly HashSet<string> OpenedBefore = [];

    private HashSet<string> _open = [];
    private List<string> _arriving = [];
    private double _arrival;
    private int _framesSincePicture;

    public List<Opening> Openings { get; } = [];

    private static bool IsLoading => GameController.isOnLoading || ApplicationState.IsReloading;

    public void PlayFrame(double seconds)
    {
        var wasLoading = IsLoading;
        var milliseconds = MillisecondsOf(() => Loop.Step(seconds));
        HashSet<string> open = [.. ScreenLog.FindOpen().Values];
        var opened = wasLoading || IsLoading ? [] : open.Except(_open).ToList();
        var isDue = wasLoading ? !IsLoading : _framesSincePicture++ > FramesPerPicture;
        if (opened.Count + _arriving.Count > 0 || isDue)
        {
            _framesSincePicture = 0;
            milliseconds += MillisecondsOf(() => Photographer.Draw(QualityLevel.Medium, isLive: true).Show());
        }

        // Some of a screen is only built in its second frame. The slower of the two counts.
        var slower = IsLoading ? _arrival : Math.Max(_arrival, milliseconds);
        Openings.AddRange(_arriving.Select(screen => new Opening(screen, OpenedBefore.Add(screen), slower)));
        (_open, _arriving, _arrival) = (open, opened, milliseconds);
    }

    /// <summary>One line for each screen, the slowest first, with the medians of all its openings.</summary>
    public static void Print(List<Outcome> outcomes)
    {
        var screens = outcomes.SelectMany(outcome => outcome.Openings).GroupBy(opening => opening.Screen)
            .Select(openings => (Name: openings.Key, First: Median(openings, true), Again: Median(openings, false)))
            .OrderByDescending(screen => screen.First).ToList();

        foreach (var (name, first, again) in screens)
            Console.WriteLine(FormattableString.Invariant($"{name}: {first:0.0} ms first, {again:0.0} ms again"));

        var untimed = outcomes.SelectMany(outcome => outcome.Reached).Except(screens.Select(screen => screen.Name));
        Console.WriteLine($"Opened only while a world loads: {string.Join(", ", untimed)}");

        static double Median(IEnumerable<Opening> openings, bool isFirst)
        {
            var times = openings.Where(opening => opening.IsFirst == isFirst).Select(opening => opening.Milliseconds)
                .Order().ToList();
            return times.Count == 0 ? 0 : times[times.Count / 2];
        }
    }

    private static double MillisecondsOf(Action call)
    {
        var began = Stopwatch.GetTimestamp();
        call();
        return Stopwatch.GetElapsedTime(began).TotalMilliseconds;
    }
}
