namespace Grimhold.Foundation;

/// <summary>A trigger that raises events when a <see cref="TriggerEnterAgent"/> enters or leaves.</summary>
public sealed class TriggerEnterZone : SceneComponent
{
    [Authored] public readonly WiredEvent onAgentEnter = new();
    [Authored] public readonly WiredEvent onAgentExit = new();

    public void OnAgentEnter() => onAgentEnter.Invoke();

    public void OnAgentExit() => onAgentExit.Invoke();
}
