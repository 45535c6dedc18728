using R3;

namespace Grimhold.Engine;

/// <summary>
/// Runs R3's streams on the engine's loop: its frames are the loop's, and its intervals count game time.
/// </summary>
internal sealed class LoopStreams : FrameProvider
{
    private static readonly List<IFrameRunnerWorkItem> Runners = [];

    public static void Begin()
    {
        Runners.Clear();
        ObservableSystem.DefaultFrameProvider = new LoopStreams();
        ObservableSystem.DefaultTimeProvider = Time.Game;
        ObservableSystem.RegisterUnhandledExceptionHandler(static error => Log.Exception(error));
    }

    public static void Tick()
    {
        var count = Runners.Count;
        var kept = 0;
        for (var i = 0; i < count; i++)
        {
            if (GoesOn(Runners[i])) Runners[kept++] = Runners[i];
        }

        Runners.RemoveRange(kept, count - kept);
    }

    public override long GetFrameCount() => Time.Frame;

    public override void Register(IFrameRunnerWorkItem callback) => Runners.Add(callback);

    private static bool GoesOn(IFrameRunnerWorkItem runner)
    {
        try
        {
            return runner.MoveNext(Time.Frame);
        }
        catch (Exception error)
        {
            Log.Exception(error);
            return false;
        }
    }
}
