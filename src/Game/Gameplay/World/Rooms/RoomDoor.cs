namespace Grimhold.Gameplay;

/// <summary>A door that swings or slides, and stays open until all who opened it have closed it.</summary>
public sealed class RoomDoor : SceneComponent
{
    /// <summary>How far it turns about its own axes, in degrees.</summary>
    [Authored] public Vector3 openRotAngles;

    /// <summary>Degrees a second.</summary>
    [Authored] public float rotSpeed;

    /// <summary>How far it moves, in metres along the world's axes.</summary>
    [Authored] public Vector3 operPosOffset;

    /// <summary>Metres a second.</summary>
    [Authored] public float posOffsetSpeed;

    private Quaternion closedRot;
    private Quaternion openRot;
    private Vector3 closedPos;
    private Vector3 openPos;
    private int openCount;

    public void OpenDoor()
    {
        if (openCount++ == 0) MoveTo(openRot, openPos);
    }

    public void CloseDoor()
    {
        if (openCount-- == 1) MoveTo(closedRot, closedPos);
    }

    protected override void OnWake()
    {
        (closedRot, closedPos) = (Transform.Rotation, Transform.Position);
        (openRot, openPos) = (closedRot * Quaternion.Euler(openRotAngles), closedPos + operPosOffset);
    }

    private void MoveTo(Quaternion rotation, Vector3 position)
    {
        StopRoutines();
        Run(Motion(rotation, position));
    }

    private IEnumerator<Wait> Motion(Quaternion rotation, Vector3 position)
    {
        while (MathF.Abs(Quaternion.Dot(Transform.Rotation, rotation)) <= 0.999999f
            || Vector3.DistanceSquared(Transform.Position, position) >= 1e-10f)
        {
            Transform.SetPose(
                Transform.Position.MovedTowards(position, posOffsetSpeed * Time.Delta),
                Transform.Rotation.TurnedTowards(rotation, rotSpeed * Time.Delta));
            yield return Wait.NextFrame();
        }
    }
}
