using Newtonsoft.Json;

namespace Gameplay.Core.Data.Rooms;

/// <summary>Which rooms are open. A closed room has no entry.</summary>
public sealed class RoomProgressDataContainer : DataContainer
{
    [JsonProperty("room_states")] private Dictionary<string, bool> _roomStates = new(256);
    [JsonProperty("room_migration_states")] private Dictionary<string, bool> _areRoomStatesMigrated = new(256);

    public bool IsRoomOpen(string key) => _roomStates.GetValueOrDefault(key);

    public void SetRoomOpen(string key) => SetRoomState(key, true);

    public void SetRoomClosed(string key) => SetRoomState(key, false);

    public void SetRoomState(string key, bool open)
    {
        if (open) SetIfChanged(_roomStates, key, true);
        else if (_roomStates.Remove(key)) SetDirty();
    }

    public bool IsMigrated(string key) => _areRoomStatesMigrated.GetValueOrDefault(key);

    public void SetMigrated(string key) => Set(_areRoomStatesMigrated, key, true);
}

/// <summary>The saved state of a room by the room's name, and the state it gets when it is first seen.</summary>
public static class RoomProgressMigrationHelper
{
    public static string GetRoomKey(string roomName) => roomName + "_isOpen";

    public static bool IsRoomOpen(RoomProgressDataContainer container, string roomName) =>
        container.IsRoomOpen(GetRoomKey(roomName));

    public static void SetRoomOpen(RoomProgressDataContainer container, string roomName) =>
        container.SetRoomOpen(GetRoomKey(roomName));

    public static void SetRoomClosed(RoomProgressDataContainer container, string roomName) =>
        container.SetRoomClosed(GetRoomKey(roomName));

    /// <summary>Opens a new room that its world begins with, or that an older version had opened.</summary>
    public static void TryMigrate(RoomProgressDataContainer container, string roomName, bool isOpenAtStart)
    {
        var key = GetRoomKey(roomName);
        if (container.IsMigrated(key)) return;

        if (isOpenAtStart || PlayerPrefsHelper.GetBoolDirect(key)) container.SetRoomOpen(key);
        container.SetMigrated(key);
    }
}
