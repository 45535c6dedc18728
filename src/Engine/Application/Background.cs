using System.Diagnostics;

namespace Grimhold.Engine;

/// <summary>
/// Work on other threads whose result comes back with the frame's task continuations. Without a window the result
/// always arrives in the next frame, however fast the machine is, so that runs can be repeated.
/// </summary>
public static class Background
{
    /// <summary>How long frames without a window have waited for it. In a window they never do.</summary>
    public static TimeSpan Waited { get; private set; }

    public static Task<T> Run<T>(Func<T> work) => Deliver(Task.Run(work));

    internal static async Task<T> Deliver<T>(Task<T> work)
    {
        if (App.IsHeadless) AwaitNow(work);

        do await Wait.NextFrame();
        while (!work.IsCompleted);
        return await work;
    }

    private static void AwaitNow(Task work)
    {
        var began = Stopwatch.GetTimestamp();
        Task.WaitAny(work);
        Waited += Stopwatch.GetElapsedTime(began);
    }
}
