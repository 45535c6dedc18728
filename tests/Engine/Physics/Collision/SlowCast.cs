/*
 * Gives the exact answer that casts of the collision world are compared with. Every shape is a
 * core box, given by its half size, with a rounding radius around it, so one distance formula
 * serves spheres, capsules and boxes. DistanceToTouch calls FreeDistance again and again along the
 * path.
 */
using Grimhold.Engine.Collision;

namespace Grimhold.Tests;

/// <summary>
/// A moving sphere against one shape, as a slow reference in double precision: it advances by the free distance until
/// none is left.
/// </summary>
internal sealed record SlowCast(Shape Shape, Pose Pose, Vector3 HalfCore, float Radius)
{
    /// <summary>
    /// Near a shape the steps shrink without reaching zero, so a small remainder has to count as
    /// contact.
    /// </summary>
    private const double Touching = 1e-6;

    public static SlowCast Random(Random random)
    {
        var axis = Vector3.Normalize(Between(random, -1, 1));
        var pose = new Pose(Between(random, -10, 10), Quaternion.CreateFromAxisAngle(axis, random.NextSingle() * 6));
        var size = Between(random, 0.1f, 3);
        // Leaves a core of length size.Y between the round ends: radius 0.5 and size.Y 1 give
        // height 2.
        var height = 2 * size.X + size.Y;
        return random.Next(3) switch
        {
            0 => new(Shape.Sphere(size.X), pose, Vector3.Zero, size.X),
            1 => new(Shape.Capsule(size.X, height), pose, new(0, size.Y / 2, 0), size.X),
            _ => new(Shape.Box(size), pose, size / 2, 0),
        };
    }

    public static Vector3 Between(Random random, float low, float high) =>
        new Vector3(random.NextSingle(), random.NextSingle(), random.NextSingle()) * (high - low) + new Vector3(low);

    /// <summary>Infinite when the sphere passes, or touches the shape at its start.</summary>
    public double DistanceToTouch(Vector3 origin, Vector3 direction, double radius, double length)
    {
        var travelled = 0.0;
        while (travelled <= length)
        {
            var free = FreeDistance(origin, direction, travelled) - radius;
            if (free <= Touching) return travelled == 0 ? double.PositiveInfinity : travelled;

            // Nothing is nearer than the free distance, so the step cannot jump over the shape.
            // This needs a direction of unit length.
            travelled += free;
        }

        return double.PositiveInfinity;
    }

    public double FreeDistance(Vector3 origin, Vector3 direction = default, double travelled = 0)
    {
        var toLocal = Matrix4x4.CreateFromQuaternion(Quaternion.Conjugate(Pose.Rotation));
        var start = Vector3.Transform(origin - Pose.Position, toLocal);
        var heading = Vector3.TransformNormal(direction, toLocal);
        var square = 0.0;
        for (var axis = 0; axis < 3; axis++)
        {
            // Inside the core this is 0 on each axis, so the result there is minus the radius,
            // however deep the point lies.
            var outside = Math.Max(Math.Abs(start[axis] + heading[axis] * travelled) - HalfCore[axis], 0);
            square += outside * outside;
        }

        return Math.Sqrt(square) - Radius;
    }
}
