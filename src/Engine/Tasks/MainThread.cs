using System.Collections.Concurrent;

namespace Grimhold.Engine;

/// <summary>The thread of the loop. What other threads post to it runs with the next task continuations.</summary>
public static class MainThread
{
    // Each run has a mailbox of its own, so that a late response to an earlier run reaches nobody.
    private static Mailbox _mailbox = new();
    private static SynchronizationContext? _former;

    internal static int PostedCount => _mailbox.Letters.Count;

    public static void Post(Action call) => _mailbox.Post(static call => ((Action)call!)(), call);

    /// <summary>Lets a task run on without waiting for it. Its error is logged; a cancellation is not.</summary>
    public static async void Forget(this Task task, object? owner = null)
    {
        try
        {
            await task;
        }
        catch (Exception error)
        {
            Log.Exception(error, owner);
        }
    }

    internal static void Begin()
    {
        _former = SynchronizationContext.Current;
        SynchronizationContext.SetSynchronizationContext(_mailbox = new Mailbox());
    }

    internal static void End() => SynchronizationContext.SetSynchronizationContext(_former);

    internal static void RunPosted(int count)
    {
        while (count-- > 0 && _mailbox.Letters.TryDequeue(out var letter))
        {
            Log.Guard(static letter => letter.Call(letter.State), letter);
        }
    }

    private sealed class Mailbox : SynchronizationContext
    {
        public ConcurrentQueue<(SendOrPostCallback Call, object? State)> Letters { get; } = new();

        public override void Post(SendOrPostCallback call, object? state) => Letters.Enqueue((call, state));

        public override SynchronizationContext CreateCopy() => this;
    }
}
