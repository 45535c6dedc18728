namespace Grimhold.Gameplay;

/// <summary>A place at which enemies arrive, one at a time.</summary>
public sealed class EnemieSpawner : SceneComponent
{
    /// <summary>Seconds from the start of an arrival to <see cref="onCustomStart"/>.</summary>
    [Authored] public float customStartDelay;

    [Authored] public readonly WiredEvent onCustomStart = new();

    /// <summary>Seconds from the start of an arrival to <see cref="onCustomEnd"/>.</summary>
    [Authored] public float customEndDelay;

    [Authored] public readonly WiredEvent onCustomEnd = new();
    [Authored] public readonly WiredEvent onStartSpawn = new();
    [Authored] public readonly WiredEvent onEndSpawn = new();

    /// <summary>An inactive point is never chosen.</summary>
    [Authored] public bool isActive = true;

    /// <summary>An enemy is spawning here, or has reserved the point.</summary>
    public bool isOnSpawn { get; set; }

    public bool IsFree => isActive && !isOnSpawn;

    public SpawnSettings Settings => field ??= FindBelow<SpawnSettings>(includeInactive: true)
        ?? throw new InvalidOperationException($"{this} has no settings.");

    /// <summary>The first free point starting at a random index.</summary>
    public static EnemieSpawner? PickFree(List<EnemieSpawner> points, out int freeCount)
    {
        EnemieSpawner? chosen = null;
        freeCount = 0;
        var first = Rng.Shared.Int(0, points.Count);
        for (var i = 0; i < points.Count; i++)
        {
            var point = points[(first + i) % points.Count];
            if (!point.IsFree) continue;

            freeCount++;
            chosen ??= point;
        }

        return chosen;
    }

    public void OnStartSpawn()
    {
        isOnSpawn = true;
        onStartSpawn.Invoke();
        Raise(onCustomStart, customStartDelay);
        Raise(onCustomEnd, customEndDelay);
    }

    public void OnEndSpawn()
    {
        isOnSpawn = false;
        onEndSpawn.Invoke();
    }

    public void SetActiveSpawner(bool active) => isActive = active;

    private void Raise(WiredEvent cue, float delay)
    {
        if (delay > 0) After(delay, cue, static cue => cue.Invoke());
        else cue.Invoke();
    }
}
