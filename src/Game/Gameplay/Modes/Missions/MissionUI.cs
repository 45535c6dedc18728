namespace Grimhold.Gameplay;

/// <summary>A bar of the missions menu, which shows either its playable or its locked face.</summary>
public sealed class MissionUI : SceneComponent
{
    [Authored] public SceneObject? activeMenuBar;
    [Authored] public SceneObject? dActiveeMenuBar;

    public bool isActive { get; private set; }

    public void SetActiveMenuBar(bool state)
    {
        isActive = state;
        activeMenuBar?.SetActive(state);
        dActiveeMenuBar?.SetActive(!state);
    }
}
