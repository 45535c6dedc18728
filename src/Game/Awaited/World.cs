/*
 * Groups a world's number and respawn points, and passes the opened room to onRoomOpen's
 * listeners.
 */
namespace Grimhold.Gameplay;

public sealed class World : SceneComponent
{
    public int worldNumber;
    public RespawnPointsController respawnPointsController = null!;
    public readonly WiredEvent<Room> onRoomOpen = new();
}
