namespace Grimhold.Gameplay;

/// <summary>Knows in which rooms' spawn areas the hero stands.</summary>
public sealed class PlayerRoomSpawnChecker : SceneService<PlayerRoomSpawnChecker>
{
    /// <summary>A room is listed once for each of its areas that he is in.</summary>
    public readonly List<Room> rooms = [];

    public bool HasRoomNumber(int number)
    {
        foreach (var room in rooms)
        {
            if (room.roomNumber == number) return true;
        }

        return false;
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (RoomOf(other) is { } room) rooms.Add(room);
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (RoomOf(other) is { } room) rooms.Remove(room);
    }

    private static Room? RoomOf(Collider area) =>
        area.Object.Tag == Tags.RPESPA ? area.Get<RoomPlayerEnterSpawnArea>()?.room : null;
}
