namespace Grimhold.Content;

/// <summary>Keeps a new zone out of sight until the room that it lies in has built itself up.</summary>
internal sealed class ZoneArrival : SceneComponent
{
    /// <summary>The flag of the zone's animator.</summary>
    public const string IsWaiting = nameof(IsWaiting);

    private static bool IsBuilding => RoomDropController.instance is { IsBuilding: true };

    // Not on enabling: a room offers its zones just before its build-up begins.
    protected override void OnStarted() => Require<Animator>().Set(IsWaiting, IsBuilding);

    protected override void OnUpdate()
    {
        if (IsBuilding) return;

        Require<Animator>().Set(IsWaiting, false);
        Enabled = false;
    }
}
