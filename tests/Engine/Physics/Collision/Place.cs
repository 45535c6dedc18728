/*
 * Builds poses for the tests in short form.
 */
using Grimhold.Engine.Collision;

namespace Grimhold.Tests;

internal static class Place
{
    public static Pose At(float x, float y = 0, float z = 0) => new(new Vector3(x, y, z));

    public static Pose MovedBy(this Pose pose, Vector3 way) => pose with { Position = pose.Position + way };

    /// <summary>
    /// Replaces the rotation instead of adding to it; the axis must have unit length.
    /// </summary>
    public static Pose Turned(this Pose pose, Vector3 axis, float degrees) =>
        pose with { Rotation = Quaternion.CreateFromAxisAngle(axis, float.DegreesToRadians(degrees)) };
}
