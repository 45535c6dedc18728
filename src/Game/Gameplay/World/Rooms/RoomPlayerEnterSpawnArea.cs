namespace Grimhold.Gameplay;

/// <summary>A trigger tagged "RPESPA": the spawners count the player as in its room while he is inside.</summary>
public sealed class RoomPlayerEnterSpawnArea : SceneComponent
{
    public Room room { get; private set; } = null!;

    protected override void OnWake() => room = FindAbove<Room>()!;
}
