namespace Grimhold.Gameplay;

/// <summary>Stand-in for a mission's bar: it knows whether it is unlocked, and shows nothing.</summary>
public sealed class MissionUI : SceneComponent
{
    public bool isActive { get; private set; }

    public void SetActiveMenuBar(bool active) => isActive = active;
}
