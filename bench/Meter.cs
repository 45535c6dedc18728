using System.Diagnostics;

namespace Grimhold.Bench;

/// <summary>What one call costs: its median time, and the memory that it leaves behind on average.</summary>
public readonly record struct Cost(double Milliseconds, double Bytes);

/// <summary>Measures time and garbage on the calling thread.</summary>
public static class Meter
{
    /// <summary>The runtime optimises hot code on another thread, and needs about this long for it.</summary>
    private static readonly TimeSpan WarmUp = TimeSpan.FromSeconds(1);

    public static Cost Measure(Action call, int times = 600)
    {
        var warmingSince = Stopwatch.GetTimestamp();
        while (Stopwatch.GetElapsedTime(warmingSince) < WarmUp) call();

        var durations = new double[times];
        var bytes = GarbageOf(() =>
        {
            for (var i = 0; i < times; i++) durations[i] = MillisecondsOf(call);
        });

        return new Cost(Median(durations), (double)bytes / times);
    }

    public static double MillisecondsOf(Action call)
    {
        var start = Stopwatch.GetTimestamp();
        call();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    /// <summary>The bytes that one call allocates.</summary>
    public static long GarbageOf(Action call)
    {
        var before = GC.GetAllocatedBytesForCurrentThread();
        call();
        return GC.GetAllocatedBytesForCurrentThread() - before;
    }

    public static double Median(IEnumerable<double> values)
    {
        var sorted = values.Order().ToArray();
        return sorted[sorted.Length / 2];
    }
}
