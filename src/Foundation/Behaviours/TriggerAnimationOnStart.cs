namespace Grimhold.Foundation;

/// <summary>Sets a trigger of an animator each time it is shown.</summary>
public sealed class TriggerAnimationOnStart : SceneComponent
{
    [Authored] public string triggerKey = "";

    /// <summary>The object's own animator if not set.</summary>
    [Authored] public Animator? animator;

    // Once for each showing: a second trigger would stay set and play the animation again.
    protected override void OnEnabled()
    {
        if (HasStarted) OnStarted();
    }

    protected override void OnStarted() => (animator ??= Get<Animator>())?.Trigger(triggerKey);
}
