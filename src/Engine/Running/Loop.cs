using System.Globalization;

namespace Grimhold.Engine;

/// <summary>One run of the engine from its beginning to its end, the same with and without a window.</summary>
public static class Loop
{
    public static bool IsRunning { get; private set; }

    /// <summary>Makes the calling thread the main thread of a fresh engine.</summary>
    /// <param name="desktop">Null for a run without a window.</param>
    /// <param name="userFolder">Where the player's files are, if not in the usual place.</param>
    public static void Begin(int seed, IDesktop? desktop = null, string? userFolder = null)
    {
        if (IsRunning) throw new InvalidOperationException("The loop is already running.");

        IsRunning = true;
        CultureInfo.CurrentCulture = CultureInfo.DefaultThreadCurrentCulture = CultureInfo.InvariantCulture;
        (Rng.Shared, Rng.Looks) = (new Rng(seed), new Rng(~seed));
        ResetModules();
        App.Begin(desktop, userFolder);
        MainThread.Begin();
        LoopStreams.Begin();
        Statics.ResetForNewRun();
        Scenes.Begin();
    }

    /// <summary>Opens the first scene, without waiting for the end of a frame.</summary>
    public static void Open(string scene) => App.Open(scene);

    /// <summary>One frame, some seconds of real time after the last one.</summary>
    public static void Step(double elapsed, Action? draw = null)
    {
        Time.BeginFrame(elapsed);
        if (App.IsClosing)
        {
            // An upload goes on. Whatever else came due would change a saved game that has been sent already.
            TaskSlot.Run();
            return;
        }

        Input.Step();

        Physics.Update();

        FrameHooks.Start();
        App.Step();
        Container.TickAll();
        FrameHooks.Update();

        Routines.Advance(atEndOfFrame: false);
        TaskSlot.Run();
        TweenRunner.Update();
        NavWorld.Update(Time.Delta);

        FrameHooks.Start();
        FrameHooks.LateUpdate();
        Camera.Main?.Step(Time.RealDelta);

        Canvases.Step();
        draw?.Invoke();

        Routines.Advance(atEndOfFrame: true);
        TaskSlot.RunEndOfFrame();
        Graveyard.Bury();
        Scenes.Advance();
    }

    /// <summary>A picture without a frame, for a suspended game whose window may have changed its size.</summary>
    public static void Redraw(Action draw)
    {
        Canvases.Step();
        draw();
    }

    /// <summary>Runs the last hooks of everything and leaves nothing behind for the next run.</summary>
    public static void End()
    {
        if (!IsRunning) return;

        App.AnnounceQuitting();
        var components = Scenes.FindAll<SceneComponent>(includeInactive: true);
        foreach (var component in components) component.CallIfAwake(Hook.Quit);
        Graveyard.Bury();
        Scenes.End();
        Statics.ResetForNewRun();
        App.End();
        Sound.Close();
        ResetModules();
        MainThread.End();
        IsRunning = false;
    }

    /// <summary>Before a scene goes: nothing that it began may hold up the next one.</summary>
    internal static void ClearTheDecks()
    {
        TweenRunner.FinishTransitions();
        Input.ReleaseBlocks();
        Time.RunFreely();
        TweenRunner.StopAll();
        SharedEffects.Reset();
    }

    private static void ResetModules()
    {
        Time.Reset();
        Quality.Level = default;
        RenderPipeline.Current = new();
        FrameHooks.Reset();
        TweenRunner.Reset();
        Physics.Reset();
        NavWorld.Reset();
        Sound.Reset();
        SharedEffects.Reset();
        Routines.Reset();
        TaskSlot.Reset();
        Screen.Reset();
        Input.Reset();
        Canvases.Reset();
    }
}
