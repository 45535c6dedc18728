namespace Grimhold.Publisher;

/// <summary>Runs work of the SDK outside the call that asks for it.</summary>
public static class ZentarMainThread
{
    /// <summary>Runs it in the next frame's task slot.</summary>
    public static void Post(Action work) => RunNextFrame(work).Forget();

    private static async Task RunNextFrame(Action work)
    {
        await Wait.NextFrame();
        work();
    }
}
