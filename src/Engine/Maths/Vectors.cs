namespace Grimhold.Engine;

/// <summary>Directions and rotations in our space: x right, y up, z forward, angles in degrees.</summary>
public static class Vectors
{
    private const float Tiny = 1e-5f;

    extension(Vector3 vector)
    {
        public static Vector3 Right => Vector3.UnitX;
        public static Vector3 Up => Vector3.UnitY;
        public static Vector3 Forward => Vector3.UnitZ;

        /// <summary>Length 1, or the zero vector when there is no direction to keep.</summary>
        public Vector3 Normalized() => vector.Length() is var length and > Tiny ? vector / length : Vector3.Zero;

        /// <summary>The same without its height.</summary>
        public Vector3 Flat() => vector with { Y = 0 };

        public Vector3 MovedTowards(Vector3 goal, float step) =>
            Vector3.Distance(vector, goal) <= step ? goal : vector + (goal - vector).Normalized() * step;

        public Vector3 ClampedTo(float length) => vector.Length() > length ? vector.Normalized() * length : vector;

        /// <summary>The angle to another direction, 0 to 180; 0 when either has no length.</summary>
        public float AngleTo(Vector3 other)
        {
            var lengths = vector.Length() * other.Length();
            if (lengths < Tiny * Tiny) return 0;

            return MathF.Acos(Math.Clamp(Vector3.Dot(vector, other) / lengths, -1, 1)) * Mathf.Rad2Deg;
        }
    }

    extension(Vector2 vector)
    {
        /// <summary>Length 1, or the zero vector when there is no direction to keep.</summary>
        public Vector2 Normalized() => vector.Length() is var length and > Tiny ? vector / length : Vector2.Zero;

        /// <summary>
        /// Replaces x (0) or y (1). Never write into a vector by a variable index: optimised code can get that wrong.
        /// </summary>
        public Vector2 WithAxis(int axis, float value) => axis == 0 ? new(value, vector.Y) : new(vector.X, value);
    }

    extension(Quaternion rotation)
    {
        public static Quaternion Euler(float x, float y, float z) =>
            Quaternion.CreateFromYawPitchRoll(y * Mathf.Deg2Rad, x * Mathf.Deg2Rad, z * Mathf.Deg2Rad);

        public static Quaternion Euler(Vector3 angles) => Quaternion.Euler(angles.X, angles.Y, angles.Z);

        public static Quaternion Around(Vector3 axis, float angle) =>
            Quaternion.CreateFromAxisAngle(axis.Normalized(), angle * Mathf.Deg2Rad);

        /// <summary>The upright rotation that faces along a direction; the identity for the zero vector.</summary>
        public static Quaternion LookAlong(Vector3 direction)
        {
            var forward = direction.Normalized();
            if (forward == Vector3.Zero) return Quaternion.Identity;

            var pitch = -MathF.Asin(Math.Clamp(forward.Y, -1, 1));
            return Quaternion.CreateFromYawPitchRoll(MathF.Atan2(forward.X, forward.Z), pitch, 0);
        }

        public Vector3 Rotate(Vector3 vector) => Vector3.Transform(vector, rotation);

        public float AngleTo(Quaternion other) =>
            2 * MathF.Acos(MathF.Min(MathF.Abs(Quaternion.Dot(rotation, other)), 1)) * Mathf.Rad2Deg;

        public Quaternion TurnedTowards(Quaternion goal, float step) =>
            rotation.AngleTo(goal) is var angle && angle <= step
                ? goal
                : Quaternion.Slerp(rotation, goal, step / angle);

        /// <summary>The angles about x, y and z that make this rotation, each from 0 to below 360.</summary>
        public Vector3 ToEuler()
        {
            var (x, y, z, w) = (rotation.X, rotation.Y, rotation.Z, rotation.W);
            var tilt = Math.Clamp(2 * (w * x - y * z), -1, 1);

            // Looking straight up or down, yaw and roll are the same thing (gimbal lock): it all counts as yaw.
            var (yaw, roll) = MathF.Abs(tilt) > 0.999999f
                ? (2 * MathF.Atan2(y, w), 0)
                : (MathF.Atan2(2 * (w * y + x * z), 1 - 2 * (x * x + y * y)),
                    MathF.Atan2(2 * (w * z + x * y), 1 - 2 * (x * x + z * z)));
            return new Vector3(Degrees(MathF.Asin(tilt)), Degrees(yaw), Degrees(roll));
        }
    }

    private static float Degrees(float radians) => (radians * Mathf.Rad2Deg + 360) % 360;
}
