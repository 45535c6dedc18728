namespace Util.Helpers.PhysicsUtil;

/// <summary>Where to aim a projectile. Gravity is signed here: a negative one pulls down.</summary>
public static class PhysicsUtility
{
    public const float Gravity = -9.81f;

    internal const int AimingPasses = 16;
    internal const float AimingTolerance = 0.001f;

    /// <summary>
    /// The flat arc and the high arc that reach a point; false, with zero rotations, when out of range.
    /// </summary>
    public static bool CalculateTrajectorySolution(Vector3 launchPosition, float speed, Vector3 targetPoint,
        out Quaternion directRotation, out Quaternion indirectRotation, float gravity = Gravity) =>
        CalculateDirectTrajectorySolution(launchPosition, speed, targetPoint, out directRotation, out _, gravity) &
        CalculateInDirectTrajectorySolution(launchPosition, speed, targetPoint, out indirectRotation, out _, gravity);

    public static bool CalculateDirectTrajectorySolution(Vector3 launchPosition, float speed, Vector3 targetPoint,
        out Quaternion directRotation, out float timeOfFlight, float gravity = Gravity) =>
        Solve(targetPoint - launchPosition, speed, gravity, lob: false, out directRotation, out timeOfFlight);

    public static bool CalculateInDirectTrajectorySolution(Vector3 launchPosition, float speed, Vector3 targetPoint,
        out Quaternion indirectRotation, out float timeOfFlight, float gravity = Gravity) =>
        Solve(targetPoint - launchPosition, speed, gravity, lob: true, out indirectRotation, out timeOfFlight);

    public static float GetTimeOfFlight(float horizontalDistance, float speed, float angle) =>
        horizontalDistance / (MathF.Cos(angle * Mathf.Deg2Rad) * speed);

    /// <summary>Points on a trajectory, its start and end included. This one takes gravity as a magnitude.</summary>
    public static Vector3[] CalculatePath(
        Vector3 start, Vector3 initialVelocity, float duration = 1, int resolution = 3, float gravity = -Gravity)
    {
        var path = new Vector3[Math.Max(resolution, 3) + 1];
        path[0] = start;
        CalculatePathNonAlloc(path.AsSpan(1), start, initialVelocity, duration, -gravity);
        return path;
    }

    /// <summary>Fills a buffer with points on a trajectory, including its end but not its start.</summary>
    public static void CalculatePathNonAlloc(
        Span<Vector3> buffer, Vector3 start, Vector3 initialVelocity, float duration = 1, float gravity = Gravity)
    {
        for (var i = 0; i < buffer.Length; i++)
            buffer[i] = PointAt(start, initialVelocity, duration / buffer.Length * (i + 1), gravity);
    }

    /// <summary>How far a target gets while it turns. An acceleration is added whole in each physics step.</summary>
    public static Vector3 GetDisplacement(
        Vector3 velocity, Vector3 angularVelocity, float time, Vector3 acceleration = default)
    {
        var displacement = Vector3.Zero;
        for (var steps = time / Time.FrameLength; steps > 0 && float.IsFinite(steps); steps--)
        {
            var step = Time.FrameLength * MathF.Min(steps, 1);
            velocity = Quaternion.Euler(angularVelocity * step).Rotate(velocity + acceleration);
            displacement += step * velocity;
        }

        return displacement;
    }

    /// <summary>Where a turning target will be when a flat shot arrives; false if it is out of range now.</summary>
    public static bool TryCalculateInterception(Vector3 muzzlePosition, float muzzleSpeed, Vector3 targetPosition,
        Quaternion targetRotation, Vector3 targetVelocity, Vector3 targetAngularVelocity,
        out Vector3 interceptPoint, out Quaternion interceptRotation, float gravity = Gravity)
    {
        (interceptPoint, interceptRotation) = (targetPosition, targetRotation);
        if (!Solve(targetPosition - muzzlePosition, muzzleSpeed, gravity, false, out _, out var time)) return false;

        var turning = Signed(targetAngularVelocity);
        for (var pass = 0; pass < AimingPasses; pass++)
        {
            interceptPoint = targetPosition + GetDisplacement(targetVelocity, turning, time);
            interceptRotation = Quaternion.Euler(turning * time) * targetRotation;
            if (!Solve(interceptPoint - muzzlePosition, muzzleSpeed, gravity, false, out _, out var next)) break;
            if (MathF.Abs(next - time) <= AimingTolerance) break;

            time = (time + next) / 2;
        }

        return true;
    }

    internal static Vector3 PointAt(Vector3 start, Vector3 velocity, float time, float gravity) =>
        start + velocity * time + Vector3.Up * (gravity * time * time / 2);

    /// <summary>Maps angles above 180 degrees to their negative equivalents.</summary>
    internal static Vector3 Signed(Vector3 angles)
    {
        static float Of(float angle) => angle > 180 ? angle - 360 : angle;

        return new(Of(angles.X), Of(angles.Y), Of(angles.Z));
    }

    private static bool Solve(Vector3 way, float speed, float g, bool lob, out Quaternion rotation, out float time)
    {
        (rotation, time) = (default, 0);
        var (x, v2) = (way.Flat().Length(), speed * speed);
        var discriminant = v2 * v2 - g * (g * x * x - 2 * way.Y * v2);
        if (discriminant < 0) return false;

        var root = lob ? MathF.Sqrt(discriminant) : -MathF.Sqrt(discriminant);
        var pitch = MathF.Abs(g) <= 1e-9f ? 0 : MathF.Atan((v2 + root) / (x * g)) * Mathf.Rad2Deg;
        rotation = Quaternion.LookAlong(way.Flat()) * Quaternion.Euler(pitch, 0, 0);
        time = GetTimeOfFlight(x, speed, pitch);
        return true;
    }
}
