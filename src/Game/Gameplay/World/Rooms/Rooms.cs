namespace Grimhold.Gameplay;

/// <summary>All rooms of a world. Their order below it gives them the numbers under which they are saved.</summary>
public sealed class Rooms : SceneComponent
{
    public Room[] roomsArray { get; private set; } = [];

    public int totalRoomCount => roomsArray.Length;

    public int safeRoomCount { get; private set; }

    public int normalRoomCount => totalRoomCount - safeRoomCount;

    public void Init()
    {
        roomsArray = [.. FindAllBelow<Room>()];
        safeRoomCount = roomsArray.Count(room => room.isSafeRoom);
        foreach (var room in roomsArray) room.Init();
    }

    public void UpdateAllOpeners()
    {
        foreach (var room in roomsArray) room.UpdateOpeners();
    }

    public void UpdateAllSpawnOnStart()
    {
        foreach (var room in roomsArray)
        {
            if (room.IsOpen) room.onRoomSpawned.Invoke();
        }
    }
}
