namespace Grimhold.Gameplay;

/// <summary>A trigger tagged "RPESPA": whoever is in it has entered its room as far as the spawners go.</summary>
public sealed class RoomPlayerEnterSpawnArea : SceneComponent
{
    public Room room { get; private set; } = null!;

    protected override void OnWake() => room = FindAbove<Room>()!;
}
