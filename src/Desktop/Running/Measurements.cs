using System.Diagnostics;

namespace Grimhold.Desktop;

/// <summary>What <c>--measure</c> prints: one figure a line, its name before a colon.</summary>
internal sealed class Measurements
{
    private readonly List<(double Milliseconds, long Bytes)> _frames = [];
    private long _frameBegan;
    private long _bytesBefore;
    private double? _firstPicture;
    private double? _firstWorld;

    private static double SinceStart
    {
        get
        {
            using var process = Process.GetCurrentProcess();
            return (DateTime.Now - process.StartTime).TotalSeconds;
        }
    }

    public void BeginFrame() =>
        (_frameBegan, _bytesBefore) = (Stopwatch.GetTimestamp(), GC.GetAllocatedBytesForCurrentThread());

    public void EndFrame(Frame frame)
    {
        var bytes = GC.GetAllocatedBytesForCurrentThread() - _bytesBefore;
        _frames.Add((Stopwatch.GetElapsedTime(_frameBegan).TotalMilliseconds, bytes));

        _firstPicture ??= SinceStart;
        if (frame.Models.Count > 0) _firstWorld ??= SinceStart;
    }

    /// <summary>
    /// Only the second half of the run counts as steady: before that, code is compiled and pools fill.
    /// </summary>
    public void Print()
    {
        var steady = _frames[(_frames.Count / 2)..];
        if (steady.Count == 0) return;

        var times = steady.Select(frame => frame.Milliseconds).Order().ToArray();
        var garbage = steady.Select(frame => frame.Bytes).Order().ToArray();

        Console.WriteLine($"seconds to the first picture: {_firstPicture:0.000}");
        if (_firstWorld is not null) Console.WriteLine($"seconds to the first world: {_firstWorld:0.000}");
        Console.WriteLine($"median frame in ms: {times[times.Length / 2]:0.00}");
        Console.WriteLine($"slowest frame of twenty in ms: {times[times.Length * 19 / 20]:0.00}");
        Console.WriteLine($"median garbage of a frame in bytes: {garbage[garbage.Length / 2]}");
        Console.WriteLine($"mean garbage of a frame in bytes: {garbage.Average():0.0}");
        Console.WriteLine($"resident memory in MB: {Environment.WorkingSet >> 20}");
    }
}
