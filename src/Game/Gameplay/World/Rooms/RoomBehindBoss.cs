namespace Grimhold.Gameplay;

/// <summary>Opens a room that has no price when the boss who guards it falls.</summary>
public sealed class RoomBehindBoss : SceneComponent
{
    [Authored] public Room room = null!;
    [Authored] public BossRoomSpawner boss = null!;

    // The kill and the room are saved separately. A game that ended between the two must not leave the way shut
    // forever.
    protected override void OnStarted()
    {
        if (boss.IsKilled()) room.OpenRoom();
        else boss.onKill.Add(room.OpenRoom);
    }
}
