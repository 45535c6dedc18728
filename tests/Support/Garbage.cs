namespace Grimhold.Tests;

/// <summary>Measures what a piece of code leaves for the collector.</summary>
public static class Garbage
{
    /// <summary>The bytes that a call allocates, once earlier calls have let its lists and pools grow.</summary>
    public static long Of(Action call, int warmUps = 3)
    {
        for (var i = 0; i < warmUps; i++) call();

        var before = GC.GetAllocatedBytesForCurrentThread();
        call();
        return GC.GetAllocatedBytesForCurrentThread() - before;
    }
}
