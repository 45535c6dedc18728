/*
 * Collects one sample per live frame and prints a summary when the run is over. LiveRun calls
 * BeginFrame after its wait for the next frame, so idle time is left out, and EndFrame once the
 * picture is shown. Both must run on the same thread, because allocated bytes are counted per
 * thread. Print comes last; a script uses only PrintMemory.
 */
using System.Diagnostics;
using Grimhold.Gameplay;

namespace Grimhold.Desktop;

/// <summary>What <c>--measure</c> prints: one figure a line, its name before a colon.</summary>
internal sealed class Measurements
{
    /// <summary>
    /// Grows by one sample a frame for the whole run, loading included.
    /// </summary>
    private readonly List<Sample> _frames = [];
    private long _frameBegan;
    private long _bytesBefore;
    private double? _firstPicture;
    private double? _steerable;
    private double _longestFrameOfPlay;

    /// <summary>
    /// Counts from the start of the process, so the runtime's own start-up is included.
    /// </summary>
    private static double SinceStart
    {
        get
        {
            using var process = Process.GetCurrentProcess();
            return (DateTime.Now - process.StartTime).TotalSeconds;
        }
    }

    /// <summary>
    /// Shifting by 20 bits divides by 1,048,576 and drops the remainder.
    /// </summary>
    public static void PrintMemory() => Print("resident memory in MB", Environment.WorkingSet >> 20);

    public void BeginFrame() =>
        (_frameBegan, _bytesBefore) = (Stopwatch.GetTimestamp(), GC.GetAllocatedBytesForCurrentThread());

    public void EndFrame(Session session)
    {
        var bytes = GC.GetAllocatedBytesForCurrentThread() - _bytesBefore;
        var milliseconds = Stopwatch.GetElapsedTime(_frameBegan).TotalMilliseconds;
        var triangles = 0;
        foreach (var batch in session.Frame.Models.Batches) triangles += batch.Mesh.Triangles * batch.Instances.Length;

        _frames.Add(new Sample(
            milliseconds, Environment.CpuUsage.TotalTime, bytes, triangles, session.Siege?.EnemiesInView ?? 0));
        // Assigned once: later frames find a value and leave it alone.
        _firstPicture ??= SinceStart;
        // Frames of loading are already in the list by now; they are kept out of the two figures
        // below only.
        if (GameController.isOnLoading) return;

        // The frame in which loading ends still lies behind the cover.
        if (_steerable is not null) _longestFrameOfPlay = Math.Max(_longestFrameOfPlay, milliseconds);
        _steerable ??= SinceStart;
    }

    /// <summary>
    /// Only the second half of the run counts as steady: before that, code is compiled and pools fill.
    /// </summary>
    public void Print()
    {
        var steady = _frames[(_frames.Count / 2)..];
        // The processor time is divided by the count less one, so a single sample would divide by
        // zero. Runs of fewer than three frames print nothing.
        if (steady.Count < 2) return;

        // The samples hold running totals, so the last less the first covers one frame fewer than
        // there are samples.
        var processor = (steady[^1].ProcessorTime - steady[0].ProcessorTime) / (steady.Count - 1);
        Print("seconds to the first picture", _firstPicture);
        Print("seconds until the hero can be steered", _steerable);
        Print("median frame in ms", AtShare(0.5, frame => frame.Milliseconds));
        Print("slowest frame of twenty in ms", AtShare(0.95, frame => frame.Milliseconds));
        Print("longest frame of play in ms", _longestFrameOfPlay);
        Print("processor time of a frame on all cores in ms", processor.TotalMilliseconds);
        Print("median garbage of a frame in bytes", AtShare(0.5, frame => frame.Bytes));
        Print("mean garbage of a frame in bytes", steady.Average(frame => frame.Bytes));
        Print("median of the triangles in view", AtShare(0.5, frame => frame.Triangles));
        Print("median of the besiegers in view", AtShare(0.5, frame => frame.Besiegers));
        PrintMemory();

        // Sorts and picks by truncated index, without averaging: of 30 samples, 0.5 takes index 15
        // and 0.95 takes index 28, the second largest. The share must stay below 1.
        double AtShare(double share, Func<Sample, double> value) =>
            steady.Select(value).Order().ElementAt((int)(steady.Count * share));
    }

    /// <summary>
    /// A moment that never came, such as the end of loading, is null and gets no line.
    /// </summary>
    private static void Print(string name, double? value)
    {
        if (value is not null) Console.WriteLine($"{name}: {value:0.###}");
    }

    private readonly record struct Sample(
        double Milliseconds, TimeSpan ProcessorTime, long Bytes, int Triangles, int Besiegers);
}
