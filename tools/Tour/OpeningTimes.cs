using System.Diagnostics;

namespace Grimhold.Tour;

/// <summary>How long a frame took in which a screen opened, and whether this process had opened it before.</summary>
internal sealed record Opening(string Screen, bool IsFirst, double Milliseconds);

/// <summary>
/// Times the frames in which screens open, up to the point at which the graphics driver would take over. What opens
/// while a world loads is left out, since nobody sees it come.
/// </summary>
internal sealed class OpeningTimes
{
    private const int FramesPerPicture = 20;

    private static readonly HashSet<string> OpenedBefore = [];

    // One for all steps of a process, since the canvas remembers where things lie in the frame's atlas.
    private static readonly Frame Picture = new() { IsLive = true };

    private HashSet<string> _open = [];
    private List<string> _arriving = [];
    private double _arrival;

    public List<Opening> Openings { get; } = [];

    private static bool IsLoading => GameController.isOnLoading || ApplicationState.IsReloading;

    public void PlayFrame(double seconds)
    {
        var wasLoading = IsLoading;
        var milliseconds = MillisecondsOf(() => Loop.Step(seconds));
        HashSet<string> open = [.. ScreenLog.FindOpen().Values];
        var opened = wasLoading || IsLoading ? [] : open.Except(_open).ToList();

        // Now and then in between too, or a screen would also be charged for what the game itself shows.
        if (opened.Count + _arriving.Count > 0 || Time.Frame % FramesPerPicture == 0)
            milliseconds += MillisecondsOf(() => Picture.Gather(QualityLevel.Medium));
        Picture.Atlas.Patches.Clear();

        // Some of a screen is only built in its second frame. The slower of the two counts.
        var slower = IsLoading ? _arrival : Math.Max(_arrival, milliseconds);
        Openings.AddRange(_arriving.Select(screen => new Opening(screen, OpenedBefore.Add(screen), slower)));
        (_open, _arriving, _arrival) = (open, opened, milliseconds);
    }

    /// <summary>
    /// One line for each screen, the slowest first. First openings differ, so their median counts; of later ones the
    /// quickest does, since all that differs is what else the machine had to do.
    /// </summary>
    public static void Print(List<Outcome> outcomes)
    {
        var screens = outcomes.SelectMany(outcome => outcome.Openings).GroupBy(opening => opening.Screen)
            .Select(openings => (Name: openings.Key, First: TimeOf(openings, true), Again: TimeOf(openings, false)))
            .OrderByDescending(screen => screen.First).ToList();

        foreach (var (name, first, again) in screens)
            Console.WriteLine(FormattableString.Invariant($"{name}: {first:0.0} ms first, {again:0.0} ms again"));

        var untimed = outcomes.SelectMany(outcome => outcome.Reached).Except(screens.Select(screen => screen.Name));
        Console.WriteLine($"Opened only while a world loads: {string.Join(", ", untimed)}");

        static double TimeOf(IEnumerable<Opening> openings, bool isFirst)
        {
            var times = openings.Where(opening => opening.IsFirst == isFirst).Select(opening => opening.Milliseconds)
                .Order().ToList();
            return times.ElementAtOrDefault(isFirst ? times.Count / 2 : 0);
        }
    }

    private static double MillisecondsOf(Action call)
    {
        var (began, waited) = (Stopwatch.GetTimestamp(), Background.Waited);
        call();
        return (Stopwatch.GetElapsedTime(began) - (Background.Waited - waited)).TotalMilliseconds;
    }
}
