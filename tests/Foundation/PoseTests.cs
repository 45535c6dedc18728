/*
 * Checks how a stored pose is written to a transform and converted between world and local space.
 * All tests share one parent pose, applied to a real parent in the constructor, and one pose to
 * write. A table maps a short name to each kind of write, since test attributes can carry only
 * constants. The expected figures are x, z, yaw and scale, with the height expected to be 0.
 */
namespace Grimhold.Tests;

/// <summary>The parent stands 10 m to the right, faces right, and is twice the size.</summary>
public sealed class PoseTests : IDisposable
{
    private static readonly TransformData Parent = new(new(10, 0, 0), Quaternion.Euler(0, 90, 0), new(2));
    /// <summary>
    /// In the parent's space this lies at x = 10 + 2 * 4 = 18 with a yaw of 90 + 30 = 120.
    /// </summary>
    private static readonly TransformData Pose = new(new(0, 0, 4), Quaternion.Euler(0, 30, 0), new(3));

    private static readonly Dictionary<string, Action<Transform>> Writes = new()
    {
        ["PRS"] = child => child.SetTransformData(Pose),
        ["PS"] = child => Pose.ApplyPS(child),
        ["RS"] = child => Pose.ApplyRS(child),
        ["local PRS"] = child => Pose.ApplyLocalTo(child),
        ["local PS"] = child => Pose.ApplyLocalPS(child),
        ["local RS"] = child => Pose.ApplyLocalRS(child),
        ["reset P"] = child => child.ResetP(),
        ["reset R"] = child => child.ResetR(),
        ["reset local P"] = child => child.ResetLocalP(),
        ["reset local R"] = child => child.ResetLocalR(),
        ["reset local S"] = child => child.ResetLocalS(),
        ["reset local PR"] = child => child.ResetLocal(),
        ["reset local PRS"] = child => child.ResetLocalPRS(),
    };

    private readonly Stage _stage = Stage.Start();
    private readonly Transform _parent = new SceneObject("Parent").Transform;

    public PoseTests() => Parent.ApplyTo(_parent);

    public void Dispose() => _stage.Dispose();

    /// <summary>
    /// Figures that a write must leave alone are those of the untouched child: x = 10 + 2 * 1 = 12,
    /// z = 0, yaw = 90 + 10 = 100 and local scale 5.
    /// </summary>
    [Theory]
    [InlineData("PRS", 0, 4, 30, 3)]
    [InlineData("PS", 0, 4, 100, 3)]
    [InlineData("RS", 12, 0, 30, 3)]
    [InlineData("local PRS", 18, 0, 120, 3)]
    [InlineData("local PS", 18, 0, 100, 3)]
    [InlineData("local RS", 12, 0, 120, 3)]
    [InlineData("reset P", 0, 0, 100, 5)]
    [InlineData("reset R", 12, 0, 0, 5)]
    [InlineData("reset local P", 10, 0, 100, 5)]
    [InlineData("reset local R", 12, 0, 90, 5)]
    [InlineData("reset local S", 12, 0, 100, 1)]
    [InlineData("reset local PR", 10, 0, 90, 5)]
    [InlineData("reset local PRS", 10, 0, 90, 1)]
    public void A_write_changes_only_its_parts_in_its_space(string write, float x, float z, float yaw, float scale)
    {
        var child = _parent.Object.AddChild("Child", Vector3.Forward).Transform;
        (child.LocalEuler, child.LocalScale) = (new(0, 10, 0), new(5));

        Writes[write](child);

        // The local scale replaces the one read from the transform, because the writes in both
        // spaces set the scale as a local value: 3 stays 3 under a parent of size 2.
        AssertPose(x, z, yaw, scale, child.GetTransformData() with { scale = child.LocalScale });
    }

    [Fact]
    public void A_pose_is_carried_into_the_world_and_back()
    {
        var inWorld = Parent.GetWorldTransform(Pose, useScale: true);

        AssertPose(18, 0, 120, 6, inWorld);
        // The flag decides only whether the offset is stretched, 10 + 4 instead of 10 + 8; the
        // scale is still multiplied to 3 * 2 = 6.
        AssertPose(14, 0, 120, 6, Parent.GetWorldTransform(Pose, useScale: false));
        AssertPose(0, 4, 30, 3, Parent.GetLocalTransform(inWorld, useScale: true));
        AssertPose(0, 4, 30, 3, inWorld.ToLocal(_parent));
    }

    [Fact]
    public void Through_a_transform_a_pose_loses_its_roll()
    {
        var inWorld = Pose.WithRotation(Quaternion.Euler(0, 30, 45)).WithPosition(Vector3.Forward).ToWorld(_parent);

        AssertPose(12, 0, 120, 6, inWorld);
        // AssertPose compares forward directions, which a roll does not change, so the loss of the
        // 45 degrees shows only in the up vector.
        AssertNear(Vector3.Up, inWorld.up);
    }

    private static void AssertPose(float x, float z, float yaw, float scale, TransformData pose)
    {
        AssertNear(new Vector3(x, 0, z), pose.position);
        // Comparing directions instead of angles makes yaws that differ by a full turn count as
        // equal.
        AssertNear(Quaternion.Euler(0, yaw, 0).Rotate(Vector3.Forward), pose.forward);
        AssertNear(new Vector3(scale), pose.scale);
    }
}
