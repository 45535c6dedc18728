namespace Grimhold.Engine;

/// <summary>Resets the game's static state before the first scene, at a reload and at the end.</summary>
public static class Statics
{
    private static readonly List<Action> Resets = [];
    private static readonly List<Action> RunResets = [];

    /// <summary>Called once for each class, from its static constructor.</summary>
    public static void OnReset(Action reset)
    {
        lock (Resets) Resets.Add(reset);
    }

    /// <summary>The same for state that outlives a reload: it is reset only between two runs.</summary>
    public static void OnNewRun(Action reset)
    {
        lock (RunResets) RunResets.Add(reset);
    }

    internal static void ResetForNewRun()
    {
        Reset();
        for (var i = 0; i < RunResets.Count; i++) Log.Guard(RunResets[i]);
    }

    internal static void Reset()
    {
        // A reset may run another class's static constructor, which then adds its own.
        for (var i = 0; i < Resets.Count; i++) Log.Guard(Resets[i]);
    }
}
