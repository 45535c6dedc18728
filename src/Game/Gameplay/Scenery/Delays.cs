namespace Grimhold.Gameplay;

/// <summary>Destroys its object a while after its start.</summary>
public sealed class DelayDestroy : SceneComponent
{
    /// <summary>Seconds of game time.</summary>
    [Authored] public float delay = 1;

    protected override void OnStarted() => Object.DestroyAfter(delay);
}

/// <summary>Hides its object a while after each time that it is shown.</summary>
public sealed class DelayDisable : SceneComponent
{
    /// <summary>Seconds of real time.</summary>
    [Authored] public float delay = 1;

    private double _due;

    protected override void OnEnabled() => _due = Time.Real.Seconds + delay;

    protected override void OnUpdate()
    {
        if (Time.Real.Seconds >= _due) Object.SetActive(false);
    }
}
