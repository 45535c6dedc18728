/*
 * Turns ballistic results into launch rotations, aiming points, sampled paths and launch
 * velocities. The basic solvers and the time of flight are passed straight on to PhysicsUtility,
 * while the iterative solver calls the direct one repeatedly to lead a moving target. The point
 * variants run a solver and hand its rotation to AimPoint, which turns it into a position. Path
 * methods all end in SamplePathPosition, and the Body overloads only supply the body's present
 * position and velocity. Nothing is stored between calls.
 */
using Util.Helpers.PhysicsUtil;
using static Util.Helpers.PhysicsUtil.PhysicsUtility;

namespace ExtensionsLibrary;

public static partial class GameplayUtilities
{
    /// <summary>
    /// In degrees. Staying short of vertical keeps the cosine, by which the launch speed is
    /// divided, above zero.
    /// </summary>
    private const float SteepestLaunch = 89.99f;

    public static bool CalculateTrajectorySolution(
        Vector3 launchPosition, float speed, Vector3 targetPoint, out Quaternion direct, out Quaternion indirect) =>
        PhysicsUtility.CalculateTrajectorySolution(launchPosition, speed, targetPoint, out direct, out indirect);

    public static bool CalculateDirectTrajectorySolution(
        Vector3 launchPosition, float speed, Vector3 targetPoint, out Quaternion rotation, out float time) =>
        PhysicsUtility.CalculateDirectTrajectorySolution(launchPosition, speed, targetPoint, out rotation, out time);

    public static bool CalculateInDirectTrajectorySolution(
        Vector3 launchPosition, float speed, Vector3 targetPoint, out Quaternion rotation, out float time) =>
        PhysicsUtility.CalculateInDirectTrajectorySolution(launchPosition, speed, targetPoint, out rotation, out time);

    /// <summary>A point above the target: aiming straight at it approximates the flat arc.</summary>
    public static bool CalculateDirectTrajectorySolutionPoint(
        Vector3 launchPosition, float speed, Vector3 targetPoint, out Vector3 newTargetPoint) => AimPoint(
        CalculateDirectTrajectorySolution(launchPosition, speed, targetPoint, out var rotation, out _),
        launchPosition, rotation, targetPoint, out newTargetPoint);

    /// <summary>A point above the target: aiming straight at it approximates the high arc.</summary>
    public static bool CalculateInDirectTrajectorySolutionPoint(
        Vector3 launchPosition, float speed, Vector3 targetPoint, out Vector3 newTargetPoint) => AimPoint(
        CalculateInDirectTrajectorySolution(launchPosition, speed, targetPoint, out var rotation, out _),
        launchPosition, rotation, targetPoint, out newTargetPoint);

    /// <summary>The flat arc that meets a moving target; false when it is, or will be, out of range.</summary>
    public static bool CalculateDirectTrajectorySolutionIterative(Vector3 launchPosition, float speed,
        Vector3 targetPoint, Vector3 velocity, Vector3 angularVelocity, Vector3 acceleration,
        out Quaternion fireRotation, out float time)
    {
        // The first estimate treats the target as standing still. If even that is out of range,
        // the loop is skipped.
        var reaches = CalculateDirectTrajectorySolution(launchPosition, speed, targetPoint, out fireRotation, out time);
        for (var pass = 0; reaches && pass < AimingPasses; pass++)
        {
            // Each pass displaces the original target by the latest flight time, so displacements
            // do not add up over the passes.
            var ahead = targetPoint + GetDisplacement(velocity, angularVelocity, time, acceleration);
            reaches = CalculateDirectTrajectorySolution(launchPosition, speed, ahead, out fireRotation, out var next);
            // The time kept is the estimate that went into this pass, within the tolerance of the
            // new arc's own flight time.
            if (MathF.Abs(next - time) <= AimingTolerance) break;

            // Meeting halfway damps the swings between passes: an estimate of 2 s and an answer of
            // 3 s give 2.5 s. An unreachable prediction gives 0, and the loop condition then ends
            // the search.
            time = reaches ? (time + next) / 2 : 0;
        }

        return reaches;
    }

    public static bool CalculateDirectTrajectorySolutionIterativePoint(Vector3 launchPosition, float speed,
        Vector3 targetPoint, Vector3 velocity, Vector3 angularVelocity, Vector3 acceleration,
        out Vector3 newTargetPoint) => AimPoint(
        CalculateDirectTrajectorySolutionIterative(
            launchPosition, speed, targetPoint, velocity, angularVelocity, acceleration, out var rotation, out _),
        launchPosition, rotation, targetPoint, out newTargetPoint);

    public static float GetTimeOfFlight(float horizontalDistance, float speed, float angle) =>
        PhysicsUtility.GetTimeOfFlight(horizontalDistance, speed, angle);

    /// <summary>Points on a trajectory, including its start but not its end. Gravity is a magnitude here.</summary>
    public static Vector3[] CalculatePath(
        Vector3 start, Vector3 velocity, float duration = 1, int resolution = 2, float gravity = -Gravity)
    {
        // At least two points are returned, even for a zero or negative resolution.
        var path = new Vector3[Math.Max(resolution, 2)];
        CalculatePathNonAlloc(path, start, velocity, duration, gravity);
        return path;
    }

    /// <summary>
    /// Fills the whole of the caller's buffer, whose length sets the spacing. An empty one is left
    /// alone.
    /// </summary>
    public static void CalculatePathNonAlloc(
        Span<Vector3> buffer, Vector3 start, Vector3 velocity, float duration = 1, float gravity = -Gravity)
    {
        // Dividing by the length, not by the length minus one, leaves out the end: four points
        // over 1 s fall at 0, 0.25, 0.5 and 0.75 s.
        for (var i = 0; i < buffer.Length; i++)
            buffer[i] = SamplePathPosition(start, velocity, duration / buffer.Length * i, gravity);
    }

    /// <summary>
    /// A negative time yields the start. The magnitude is negated because PointAt takes gravity
    /// with its sign.
    /// </summary>
    public static Vector3 SamplePathPosition(Vector3 start, Vector3 velocity, float time, float gravity = -Gravity) =>
        PointAt(start, velocity, MathF.Max(time, 0), -gravity);

    public static Vector3[] GetCurrentPath(
        Body body, float duration = 1, int resolution = 2, float gravity = -Gravity) =>
        CalculatePath(body.Transform.Position, body.Velocity, duration, resolution, gravity);

    public static Vector3 SamplePathPosition(Body body, float time, float gravity = -Gravity) =>
        SamplePathPosition(body.Transform.Position, body.Velocity, time, gravity);

    /// <summary>The change of velocity that sends a body to a point.</summary>
    public static Vector3 CalculateRequiredVelocity(Body body, Vector3 to, float angle) =>
        CalculateRequiredVelocity(body.Transform.Position, to, angle) - body.Velocity;

    /// <summary>
    /// The velocity that reaches a point at an elevation, which is raised if it would not clear the straight line.
    /// A negative gravity stands for the world's.
    /// </summary>
    public static Vector3 CalculateRequiredVelocity(Vector3 from, Vector3 to, float angle, float gravity = -1)
    {
        if (gravity < 0) gravity = -Gravity;

        var way = to - from;
        // The floor keeps the slope below from dividing by zero when the target is straight above
        // or below.
        var distance = MathF.Max(way.Flat().Length(), 1e-6f);
        var line = MathF.Atan(way.Y / distance) * Mathf.Rad2Deg;
        // One degree above the straight line keeps the divisor of the speed positive. For a target
        // 10 away and 10 up the line is 45 degrees, so a requested 30 becomes 46.
        var elevation = Math.Clamp(MathF.Max(angle, line + 1), -SteepestLaunch, SteepestLaunch) * Mathf.Deg2Rad;
        var (sin, cos) = MathF.SinCos(elevation);
        // Solves height = distance * tan - gravity * distance² / (2 * speed² * cos²) for speed. A
        // level target 10 away at 45 degrees under gravity 10 needs √50 / 0.707, or 10.
        var speed = MathF.Sqrt(distance * distance * gravity / 2 / (distance * sin / cos - way.Y)) / cos;
        return Quaternion.LookAlong(way.Flat()).Rotate(new Vector3(0, sin, cos) * speed);
    }

    private static bool AimPoint(bool reaches, Vector3 launch, Quaternion rotation, Vector3 target, out Vector3 point)
    {
        // Tangent of the angle between the launch direction and the straight line to the target.
        // Times the distance, it gives the height to add: 45 degrees at a distance of 20 adds 20.
        var lift = MathF.Tan(rotation.Rotate(Vector3.Forward).AngleTo(target - launch) * Mathf.Deg2Rad);
        // Without a solution the point is the launch position itself, so check the result before
        // aiming at it.
        point = reaches ? target + Vector3.Up * (target.Distance(launch) * lift) : launch;
        return reaches;
    }
}
