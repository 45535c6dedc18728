namespace Grimhold.Engine;

/// <summary>Static state of the game is put back before the first scene, at a reload and at the end.</summary>
public static class Statics
{
    private static readonly List<Action> Resets = [];

    /// <summary>Called once for each class, from its static constructor.</summary>
    public static void OnReset(Action reset)
    {
        lock (Resets) Resets.Add(reset);
    }

    internal static void Reset()
    {
        // A reset may wake another class, which then adds its own.
        for (var i = 0; i < Resets.Count; i++) Log.Guard(Resets[i]);
    }
}
