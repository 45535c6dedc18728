namespace Grimhold.Engine;

/// <summary>
/// Work on other threads whose result comes back with the frame's task continuations. Without a window the result
/// always arrives in the next frame, however fast the machine is, so that runs can be repeated.
/// </summary>
public static class Background
{
    public static Task<T> Run<T>(Func<T> work) => Deliver(Task.Run(work));

    internal static async Task<T> Deliver<T>(Task<T> work)
    {
        if (App.IsHeadless) Task.WaitAny(work);

        do await Wait.NextFrame();
        while (!work.IsCompleted);
        return await work;
    }
}
