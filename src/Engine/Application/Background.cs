using System.Diagnostics;

namespace Grimhold.Engine;

/// <summary>
/// Work on other threads whose result comes back with the frame's task continuations. Without a window the result
/// always arrives in the next frame, however fast the machine is, so that runs can be repeated. A suspended game has no
/// next frame, so there it arrives within the call.
/// </summary>
public static class Background
{
    /// <summary>How long frames without a window have waited for it. In a window they never do.</summary>
    public static TimeSpan Waited { get; private set; }

    public static Task<T> Run<T>(Func<T> work) => Deliver(Task.Run(work));

    internal static async Task<T> Deliver<T>(Task<T> work)
    {
        var isResting = App.IsSuspended && !App.IsClosing;
        if (isResting || App.IsHeadless) AwaitNow(work);
        if (isResting) return await work;

        do await Wait.NextFrame();
        while (!work.IsCompleted);
        return await work;
    }

    internal static void AwaitNow(Task work)
    {
        var began = Stopwatch.GetTimestamp();
        Task.WaitAny(work);
        Waited += Stopwatch.GetElapsedTime(began);
    }
}
