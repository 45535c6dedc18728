using System.Diagnostics;
using System.Runtime;

namespace Grimhold.Bench;

/// <summary>What one call costs: its median time, and the memory that it leaves behind on average.</summary>
public readonly record struct Cost(double Milliseconds, double Bytes);

/// <summary>Measures time and garbage on the calling thread.</summary>
public static class Meter
{
    /// <summary>Seconds for which the runtime must have compiled nothing before code counts as optimised.</summary>
    private const double Calm = 0.5;

    private const double LongestWarmUp = 8;

    public static Cost Measure(Action call, int times = 600)
    {
        WarmUp(call);

        var durations = new double[times];
        var bytes = GarbageOf(() =>
        {
            for (var i = 0; i < times; i++) durations[i] = MillisecondsOf(call);
        });

        return new Cost(Median(durations), (double)bytes / times);
    }

    /// <summary>Without what only a run without a window waits for, such as the disk in the frame of a save.</summary>
    public static double MillisecondsOf(Action call)
    {
        var (start, waited) = (Stopwatch.GetTimestamp(), Background.Waited);
        call();
        return (Stopwatch.GetElapsedTime(start) - (Background.Waited - waited)).TotalMilliseconds;
    }

    /// <summary>The bytes that one call allocates.</summary>
    public static long GarbageOf(Action call)
    {
        var before = GC.GetAllocatedBytesForCurrentThread();
        call();
        return GC.GetAllocatedBytesForCurrentThread() - before;
    }

    /// <summary>
    /// The least of several calls, since the game's own timers, such as the regular save, add garbage to some.
    /// </summary>
    public static long LeastGarbageOf(Action call, int times = 7) =>
        Enumerable.Range(0, times).Min(_ => GarbageOf(call));

    public static double MedianTimeOf(Action call, int times = 7) =>
        Median(Enumerable.Range(0, times).Select(_ => MillisecondsOf(call)));

    public static double Median(IEnumerable<double> values)
    {
        var sorted = values.Order().ToArray();
        return sorted[sorted.Length / 2];
    }

    private static void WarmUp(Action call)
    {
        var watch = Stopwatch.StartNew();
        long compiled;
        do
        {
            compiled = JitInfo.GetCompiledMethodCount();
            for (var end = watch.Elapsed.TotalSeconds + Calm; watch.Elapsed.TotalSeconds < end;) call();
        }
        while (JitInfo.GetCompiledMethodCount() != compiled && watch.Elapsed.TotalSeconds < LongestWarmUp);
    }
}
