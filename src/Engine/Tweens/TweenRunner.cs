namespace Grimhold.Engine;

/// <summary>Moves all tweens once a frame, in the order in which they began.</summary>
internal static class TweenRunner
{
    // Calls made by tweens add to the list while it is walked. So it is walked by index, and only Update removes.
    private static readonly List<Tween> Tweens = [];
    private static readonly List<Tween> Fresh = [];

    public static void Add(Tween tween) => Tweens.Add(tween);

    /// <summary>What is created meanwhile waits for the next frame.</summary>
    public static void Update()
    {
        var (game, real) = (Time.Delta, Time.RealDelta);
        var count = Tweens.Count;
        for (var i = 0; i < count; i++)
        {
            var tween = Tweens[i];
            if (IsOurs(tween)) tween.Advance(tween.UsesRealTime ? real : game);
        }

        Tidy();
    }

    public static bool Has(object key)
    {
        foreach (var tween in Tweens)
        {
            if (Matches(tween, key)) return true;
        }

        return false;
    }

    public static void Stop(object key)
    {
        for (int i = 0, count = Tweens.Count; i < count; i++)
        {
            if (Matches(Tweens[i], key)) Tweens[i].Stop();
        }
    }

    public static void Finish(object key, bool steps)
    {
        for (int i = 0, count = Tweens.Count; i < count; i++)
        {
            if (Matches(Tweens[i], key)) Tweens[i].Finish(steps);
        }
    }

    /// <summary>The end of one transition may begin another, which is finished too.</summary>
    public static void FinishTransitions()
    {
        // Transitions that start each other in a cycle must not hold up the load.
        const int mostFollowers = 1000;

        var limit = Tweens.Count + mostFollowers;
        for (var i = 0; i < Math.Min(Tweens.Count, limit); i++)
        {
            if (IsOurs(Tweens[i]) && Tweens[i].IsTransition) Tweens[i].Finish(steps: true);
        }
    }

    public static void StopAll()
    {
        for (int i = 0, count = Tweens.Count; i < count; i++) Tweens[i].Stop();
    }

    /// <summary>Forgets all tweens of an earlier run, without waking anyone who awaits them.</summary>
    public static void Reset() => Tweens.Clear();

    private static bool IsOurs(Tween tween) => tween.IsRunning && tween.Parent is null;

    private static bool Matches(Tween tween, object key) =>
        IsOurs(tween) && (key is string name ? tween.Name == name : tween.Target == key || tween.Owner == key);

    /// <summary>Drops what has ended, and puts what has just begun behind the rest, where it writes last.</summary>
    private static void Tidy()
    {
        var kept = 0;
        for (var i = 0; i < Tweens.Count; i++)
        {
            var tween = Tweens[i];
            if (!IsOurs(tween)) continue;

            if (tween.IsFresh) Fresh.Add(tween);
            else if (kept++ != i) Tweens[kept - 1] = tween;
            tween.IsFresh = false;
        }

        Tweens.RemoveRange(kept, Tweens.Count - kept);
        Tweens.AddRange(Fresh);
        Fresh.Clear();
    }
}
