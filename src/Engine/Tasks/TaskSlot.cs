using System.Runtime.ExceptionServices;

namespace Grimhold.Engine;

/// <summary>The tasks that wait on the loop. They are continued directly, so that none loses a frame.</summary>
internal static class TaskSlot
{
    private static readonly List<Held> InTheSlot = [];
    private static readonly List<Held> AtEndOfFrame = [];
    private static ExceptionDispatchInfo? _failedTest;

    public static void Hold(in Wait wait, Action continuation) =>
        (wait.IsForEndOfFrame ? AtEndOfFrame : InTheSlot).Add(new Held(wait, continuation));

    public static void Run()
    {
        var posted = MainThread.PostedCount;
        Time.Real.Timers.Ring();
        Time.Game.Timers.Ring();
        Continue(InTheSlot);
        MainThread.RunPosted(posted);
        LoopStreams.Tick();
    }

    public static void RunEndOfFrame() => Continue(AtEndOfFrame);

    /// <summary>Rethrows the error of a wait's condition in the task that is being resumed because of it.</summary>
    public static void ThrowIfTestFailed() => Interlocked.Exchange(ref _failedTest, null)?.Throw();

    public static void Reset()
    {
        InTheSlot.Clear();
        AtEndOfFrame.Clear();
    }

    /// <summary>Waits that begin during the iteration are appended, and kept for the next one.</summary>
    private static void Continue(List<Held> waiting)
    {
        var count = waiting.Count;
        var kept = 0;
        for (var i = 0; i < count; i++)
        {
            var held = waiting[i];
            if (IsOver(held.Wait)) Log.Guard(held.Continuation);
            else waiting[kept++] = held;
        }

        waiting.RemoveRange(kept, count - kept);
    }

    private static bool IsOver(in Wait wait)
    {
        try
        {
            return wait.IsOver;
        }
        catch (Exception error)
        {
            _failedTest = ExceptionDispatchInfo.Capture(error);
            return true;
        }
    }

    private readonly record struct Held(Wait Wait, Action Continuation);
}
