namespace Grimhold.Ui;

/// <summary>A timeline of switches, effects and events that plays as one element of a screen's transition.</summary>
public sealed class GenericUIActions : SceneComponent, ITransitionable
{
    [Authored] public ActionStep[] introSteps = [], outroSteps = [];
    [Authored] public TimingMode timingMode;

    /// <summary>The elements after this one wait until its steps are over.</summary>
    [Authored] public bool blockFollowingItems;

    /// <summary>Seconds that they wait on top of that.</summary>
    [Authored] public float extraHoldSeconds;

    /// <summary>The objects of the steps are first switched to <see cref="defaultObjectActiveState"/>.</summary>
    [Authored] public bool resetOnStart = true;

    [Authored] public bool defaultObjectActiveState;

    /// <summary>That reset also clears their effects.</summary>
    [Authored] public bool resetParticlesAtStart = true;

    public enum TimingMode
    {
        /// <summary>Each step has its own time.</summary>
        AbsoluteTimes,

        /// <summary>Each step begins when the one before is over.</summary>
        Sequential,
    }

    public TransitionCallbackStruct StartTransitions(bool isIntro = false)
    {
        var sequence = new Sequence().InRealTime().EndWith(this);
        var total = 0f;
        foreach (var step in isIntro ? introSteps : outroSteps)
        {
            if (resetOnStart) Reset(step);

            var start = timingMode == TimingMode.Sequential ? total : MathF.Max(step.startAfterSeconds, 0);
            sequence.Insert(start, step.Execute);
            total = MathF.Max(total, start + MathF.Max(step.durationSeconds, 0));
        }

        var length = blockFollowingItems ? total + MathF.Max(extraHoldSeconds, 0) : 0;
        return new TransitionCallbackStruct(sequence.Interval(length), length);
    }

    public void OnTransitionFinished() { }

    /// <summary>For content: switches to sequential timing, and writes into each step when it then begins.</summary>
    public void MakeIntroSequential() => MakeSequential(introSteps);

    public void MakeOutroSequential() => MakeSequential(outroSteps);

    /// <summary>For content: raises negative times to 0.</summary>
    public void ClampToZero()
    {
        foreach (var step in introSteps.Concat(outroSteps))
        {
            step.startAfterSeconds = MathF.Max(step.startAfterSeconds, 0);
            step.durationSeconds = MathF.Max(step.durationSeconds, 0);
        }
    }

    private void MakeSequential(ActionStep[] steps)
    {
        timingMode = TimingMode.Sequential;
        var start = 0f;
        foreach (var step in steps)
        {
            step.startAfterSeconds = start;
            start += MathF.Max(step.durationSeconds, 0);
        }
    }

    private void Reset(ActionStep step)
    {
        step.targetObject?.SetActive(defaultObjectActiveState);
        if (resetParticlesAtStart) step.StopParticles();
    }

    /// <summary>One thing that happens. What it has no target for is skipped.</summary>
    public sealed class ActionStep
    {
        public readonly WiredEvent sceneEvent = new();

        /// <summary>Its time in seconds, unless the steps are sequential.</summary>
        public float startAfterSeconds;

        /// <summary>Seconds that it takes up on the timeline.</summary>
        public float durationSeconds;

        public ActionType type;
        public SceneObject? targetObject;
        public Effect? particleSystem;

        public enum ActionType
        {
            EnableObject,
            DisableObject,
            ToggleObject,
            PlayParticles,
            StopParticles,
            InvokeSceneEvent,
        }

        public void Execute()
        {
            switch (type)
            {
                case ActionType.EnableObject: targetObject?.SetActive(true); break;
                case ActionType.DisableObject: targetObject?.SetActive(false); break;
                case ActionType.ToggleObject: targetObject?.SetActive(!targetObject.IsActiveSelf); break;
                case ActionType.PlayParticles: particleSystem?.Play(); break;
                case ActionType.StopParticles: StopParticles(); break;
                case ActionType.InvokeSceneEvent: sceneEvent.Invoke(); break;
            }
        }

        internal void StopParticles()
        {
            particleSystem?.Stop();
            particleSystem?.Clear();
        }
    }
}
