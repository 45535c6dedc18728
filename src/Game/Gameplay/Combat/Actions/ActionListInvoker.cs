namespace Grimhold.Gameplay;

/// <summary>Raises a list of events one after the other, each after its own delay.</summary>
public sealed class ActionListInvoker : SceneComponent
{
    [Authored] public ActionToInvoke[] actionToInvokes = [];

    /// <summary>The delays count in game time; otherwise they go on in a pause.</summary>
    [Authored] public bool useTimeScale;

    public void BeginActions() => BeginActions(1);

    /// <param name="timeSpeedMul">The delays are divided by it.</param>
    public void BeginActions(float timeSpeedMul) => Run(Play(timeSpeedMul, null));

    public void BeginActions(Action? onComplete) => Run(Play(1, onComplete));

    private IEnumerator<Wait> Play(float speed, Action? onComplete)
    {
        foreach (var step in actionToInvokes)
        {
            var seconds = step.delay / speed;
            if (step.delay > 0) yield return useTimeScale ? Wait.Seconds(seconds) : Wait.RealSeconds(seconds);
            step.action.Invoke();
        }

        onComplete?.Invoke();
    }

    /// <summary>One step of the list.</summary>
    public sealed class ActionToInvoke
    {
        /// <summary>Seconds after the step before.</summary>
        [Authored] public float delay;

        [Authored] public readonly WiredEvent action = new();
    }
}
