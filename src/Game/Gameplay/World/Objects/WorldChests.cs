namespace Grimhold.Gameplay;

/// <summary>Stand-in for a world's chests: none ever appears.</summary>
public sealed class WorldChests : SceneComponent
{
    public void Init() { }

    public void ActivateChestOnRoomOpen(Room room) { }
}
