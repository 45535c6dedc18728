using System.Globalization;

namespace Grimhold.Engine;

/// <summary>One run of the engine from its beginning to its end, the same with and without a window.</summary>
public static class Loop
{
    public static bool IsRunning { get; private set; }

    /// <summary>Makes the calling thread the main thread of a fresh engine.</summary>
    public static void Begin(int seed)
    {
        if (IsRunning) throw new InvalidOperationException("The loop is already running.");

        IsRunning = true;
        CultureInfo.CurrentCulture = CultureInfo.DefaultThreadCurrentCulture = CultureInfo.InvariantCulture;
        (Rng.Shared, Rng.Looks) = (new Rng(seed), new Rng(~seed));
        ResetModules();
        MainThread.Begin();
        LoopStreams.Begin();
        Statics.Reset();
        Scenes.Begin();
    }

    /// <summary>Opens the first scene, without waiting for the end of a frame.</summary>
    public static void Open(string scene) => Scenes.Enter(scene, LoadMode.Single);

    /// <summary>One frame, some seconds of real time after the last one.</summary>
    public static void Step(double elapsed, Action? draw = null)
    {
        Time.BeginFrame(elapsed);
        // input

        Physics.Update();

        FrameHooks.Start();
        FrameHooks.Update();

        Routines.Advance(atEndOfFrame: false);
        TaskSlot.Run();
        TweenRunner.Update();
        NavWorld.Update(Time.Delta);

        // animation, particles

        FrameHooks.Start();
        FrameHooks.LateUpdate();
        // camera

        // layout

        draw?.Invoke();

        Routines.Advance(atEndOfFrame: true);
        TaskSlot.RunEndOfFrame();
        Graveyard.Bury();
        Scenes.Advance();
    }

    /// <summary>Runs the last hooks of everything and leaves nothing behind for the next run.</summary>
    public static void End()
    {
        if (!IsRunning) return;

        foreach (var component in Scenes.FindAll<SceneComponent>(includeInactive: true)) component.CallIfAwake(Hook.Quit);
        Graveyard.Bury();
        Scenes.End();
        Statics.Reset();
        ResetModules();
        MainThread.End();
        IsRunning = false;
    }

    /// <summary>Before a scene goes: nothing that it began may hold up the next one.</summary>
    internal static void ClearTheDecks()
    {
        TweenRunner.FinishTransitions();
        Time.RunFreely();
        TweenRunner.StopAll();
    }

    private static void ResetModules()
    {
        Time.Reset();
        FrameHooks.Reset();
        TweenRunner.Reset();
        Physics.Reset();
        NavWorld.Reset();
        Routines.Reset();
        TaskSlot.Reset();
    }
}
