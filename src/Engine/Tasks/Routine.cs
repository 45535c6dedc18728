namespace Grimhold.Engine;

/// <summary>A coroutine: steps with waits between them. It ends for good when its object is switched off.</summary>
public sealed class Routine
{
    private readonly SceneComponent _owner;
    private readonly int _round;
    private IEnumerator<Wait>? _steps;
    private Stack<IEnumerator<Wait>>? _callers;
    private Wait _wait;

    internal Routine(SceneComponent owner, IEnumerator<Wait>? steps) =>
        (_owner, _round, _steps) = (owner, owner.RoutineRound, steps);

    public bool IsRunning => _steps is not null && _round == _owner.RoutineRound;

    public void Stop() => _steps = null;

    /// <summary>Goes on if the wait is over and belongs to this part of the frame.</summary>
    internal void Advance(bool atEndOfFrame)
    {
        try
        {
            if (IsRunning && _wait.IsForEndOfFrame == atEndOfFrame && _wait.IsOver) RunToNextWait();
        }
        catch (Exception error)
        {
            Stop();
            Log.Exception(error, _owner);
        }
    }

    private void RunToNextWait()
    {
        while (IsRunning)
        {
            // As in a task, a cancelled wait ends the routine. Going on would hang the frame in a loop of such waits.
            if (_wait.IsCancelled)
            {
                Stop();
                return;
            }

            var steps = _steps!;
            var hasMore = steps.MoveNext();
            if (!IsRunning) return;

            if (!hasMore)
            {
                _steps = _callers is { Count: > 0 } ? _callers.Pop() : null;
            }
            else if (steps.Current.Nested is { } nested)
            {
                (_callers ??= []).Push(steps);
                _steps = nested;
            }
            else if (!(_wait = steps.Current).IsCompleted)
            {
                return;
            }
        }
    }
}

/// <summary>All running routines, in the order in which they began.</summary>
internal static class Routines
{
    private static readonly List<Routine> Running = [];

    public static Routine Start(SceneComponent owner, IEnumerator<Wait> steps)
    {
        if (owner.IsGone || !owner.Object.IsActive)
        {
            Log.Warning("A routine was not started, because its object is not active.", owner);
            return new Routine(owner, null);
        }

        var routine = new Routine(owner, steps);
        routine.Advance(atEndOfFrame: false);
        if (routine.IsRunning) Running.Add(routine);
        return routine;
    }

    public static void StopAllOf(SceneComponent owner) => owner.RoutineRound++;

    public static void Advance(bool atEndOfFrame)
    {
        for (int i = 0, count = Running.Count; i < count; i++) Running[i].Advance(atEndOfFrame);
        if (atEndOfFrame) Running.RemoveAll(static routine => !routine.IsRunning);
    }

    public static void Reset() => Running.Clear();
}
