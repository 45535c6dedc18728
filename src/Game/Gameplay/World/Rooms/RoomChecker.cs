namespace Grimhold.Gameplay;

/// <summary>Finds the room that an actor stands in, and hands that room's view to the camera.</summary>
public sealed class RoomChecker : SceneComponent
{
    [Authored] public uint layerMask = Layers.Mask(Layers.Floor);

    /// <summary>The sphere that is dropped to find the floor: its radius, start height and reach, in metres.</summary>
    [Authored] public float castSphereRadius = 0.2f, castHeight = 1, castDist = 3;

    /// <summary>The last room that he stood in.</summary>
    public Room? currentRoom { get; set; }

    public Vector3 floorPoint { get; private set; }

    public bool isStoped { get; private set; }

    /// <param name="value">True stops the checks, false resumes them.</param>
    public void SetActiveChecker(bool value) => isStoped = value;

    protected override void OnUpdate()
    {
        if (isStoped) return;

        var from = Transform.Position + Vector3.Up * castHeight;
        if (!Physics.SphereCast(from, castSphereRadius, -Vector3.Up, castDist, out var hit, layerMask)) return;

        floorPoint = hit.Point;
        if (hit.Object.FindAbove<Room>() is not { } room || room.roomNumber == currentRoom?.roomNumber) return;

        currentRoom = room;
        FollowCamera.instance?.SetFollowCameraSettings(room.followCameraSettings);
    }
}
