namespace Grimhold.Gameplay;

/// <summary>A gate that holds back a room's enemies while it is shut.</summary>
public sealed class EnemiesRoomSpawnerCondition : SceneComponent
{
    [Authored] public bool state;

    public void SetState(bool isOpen) => state = isOpen;
}
