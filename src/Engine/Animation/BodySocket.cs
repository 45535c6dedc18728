namespace Grimhold.Engine;

/// <summary>
/// Makes a child of a body follow one of its joints, so that it can hold a weapon or a hat. It poses the body in
/// every frame, with or without a window: that is right for a hero and too expensive for a crowd.
/// </summary>
[HookOrder(1000)]
public sealed class BodySocket : SceneComponent
{
    [Authored] public BodyRenderer Body = null!;

    [Authored] public BodyPart Part;

    /// <summary>Where it sits, seen from the joint.</summary>
    [Authored] public Vector3 Offset;

    protected override void OnLateUpdate()
    {
        var pose = Body.PoseOf(Part);
        var (up, forward) = (Vector3.TransformNormal(Vector3.Up, pose), Vector3.TransformNormal(Vector3.Forward, pose));

        Transform.LocalPosition = Vector3.Transform(Offset, pose);
        Transform.LocalScale = new Vector3(forward.Length());
        if (forward.Normalized() == Vector3.Zero) return;

        // That matrix looks along its negative z, hence the sign.
        Transform.LocalRotation =
            Quaternion.CreateFromRotationMatrix(Matrix4x4.CreateWorld(Vector3.Zero, -forward, up));
    }
}
