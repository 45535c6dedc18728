namespace Grimhold.Gameplay;

/// <summary>Takes the position or the rotation of another object in every frame.</summary>
public sealed class CopyTransform : SceneComponent
{
    [Authored] public Transform targetTransform = null!;
    [Authored] public bool followPosition;
    [Authored] public bool followRotation;

    protected override void OnUpdate()
    {
        if (followPosition) Transform.Position = targetTransform.Position;
        if (followRotation) Transform.Rotation = targetTransform.Rotation;
    }
}

/// <summary>Takes the rotation of another object after all updates.</summary>
public sealed class CopyRotation : SceneComponent
{
    [Authored] public Transform target = null!;

    protected override void OnLateUpdate() => Transform.Rotation = target.Rotation;
}

/// <summary>Keeps its object at the height of the floor that a room checker has found.</summary>
public sealed class YUpdater : SceneComponent
{
    /// <summary>Metres above that floor.</summary>
    [Authored] public float plusY;

    /// <summary>Metres a second.</summary>
    [Authored] public float speed = 1;

    /// <summary>The highest step that it climbs, in metres. It follows any step down.</summary>
    [Authored] public float maxStepHeight;

    [Authored] public RoomChecker roomChecker = null!;

    protected override void OnUpdate()
    {
        if (PlayerHealth.instance.isDead || !PlayerController.instance.isControllEnabled) return;
        if (roomChecker.currentRoom is null) return;

        var (place, goal) = (Transform.Position, roomChecker.floorPoint.Y + plusY);
        if (goal - place.Y <= maxStepHeight)
            Transform.Position = place with { Y = Mathf.MoveTowards(place.Y, goal, speed * Time.Delta) };
    }
}
