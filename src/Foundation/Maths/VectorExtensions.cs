namespace Grimhold.Foundation;

/// <summary>Helpers that split, combine, reflect and rotate vectors, and generate patterns of points.</summary>
public static partial class VectorExtensions
{
    public static Vector3 InverseScale(this Vector3 v) => Vector3.One / v;

    public static Vector2 InverseScale(this Vector2 v) => Vector2.One / v;

    public static Vector3 CopyWithX(this Vector3 v, float x) => v with { X = x };

    public static Vector3 CopyWithY(this Vector3 v, float y) => v with { Y = y };

    public static Vector3 CopyWithZ(this Vector3 v, float z) => v with { Z = z };

    public static Vector2 CopyWithX(this Vector2 v, float x) => v with { X = x };

    public static Vector2 CopyWithY(this Vector2 v, float y) => v with { Y = y };

    public static Vector3 ToVector3XY(this Vector2 v, float z = 0) => new(v, z);

    public static Vector3 ToVector3XZ(this Vector2 v, float y = 0) => new(v.X, y, v.Y);

    public static Vector3 ToVector3YZ(this Vector2 v, float x = 0) => new(x, v.X, v.Y);

    public static Vector3 Get3D(this Vector2 v, float zAxis = 0) => new(v, zAxis);

    public static Vector2 GetXZVector(this Vector3 v) => new(v.X, v.Z);

    public static Vector2 GetXYVector(this Vector3 v) => new(v.X, v.Y);

    public static Vector2 GetYZVector(this Vector3 v) => new(v.Y, v.Z);

    public static Vector2 GetXOnly(this Vector2 v) => new(v.X, 0);

    public static Vector2 GetYOnly(this Vector2 v) => new(0, v.Y);

    /// <summary>Mirrored at a surface, whose normal may have any length.</summary>
    public static Vector3 ReflectByNormal(this Vector3 v, Vector3 n) =>
        v - 2 * (Vector3.Dot(v, n) / n.LengthSquared()) * n;

    public static Vector2 ReflectByNormal(this Vector2 v, Vector2 n) =>
        v.Get3D().ReflectByNormal(n.Get3D()).GetXYVector();

    public static Vector3 ReflectByPlane(this Vector3 v, Plane plane) => v.ReflectByNormal(plane.Normal);

    public static Vector3 RotatePositionAroundPoint(this Vector3 v, Vector3 point, Quaternion rotation) =>
        point + rotation.Rotate(v - point);

    public static Vector2 RotatePositionAroundPoint(this Vector2 v, Vector3 point, Quaternion rotation) =>
        v.Get3D().RotatePositionAroundPoint(point, rotation).GetXYVector();

    /// <summary>The forward direction after looking along the vector and then rotating.</summary>
    public static Vector3 RotateForward(this Vector3 v, Vector3 upDirection, Quaternion rotation) =>
        (LookRotation(v, upDirection) * rotation).Rotate(Vector3.Forward);

    public static Vector3 RotateForward(this Vector2 v, Vector3 upDirection, Quaternion rotation) =>
        v.Get3D().RotateForward(upDirection, rotation);

    /// <summary>
    /// The rotation that looks along a direction, with its up axis as close to the given up as possible.
    /// </summary>
    public static Quaternion LookRotation(Vector3 direction, Vector3 up)
    {
        var upright = Quaternion.LookAlong(direction);
        if (direction.Normalized() == Vector3.Zero) return upright;

        var top = Quaternion.Inverse(upright).Rotate(up).GetXYVector().Normalized();
        return upright * Quaternion.Around(Vector3.Forward, Vector2.UnitY.SignedAngleDegrees(top));
    }

    public static Vector3 Clamp(this Vector3 value, Vector3 min, Vector3 max) => Vector3.Clamp(value, min, max);

    public static Vector2 Clamp(this Vector2 value, Vector2 min, Vector2 max) => Vector2.Clamp(value, min, max);

    public static Vector3 Pow(this Vector3 value, int power) =>
        new(MathF.Pow(value.X, power), MathF.Pow(value.Y, power), MathF.Pow(value.Z, power));

    public static Vector3 Sqrt(this Vector3 value) => Vector3.SquareRoot(value);

    public static Vector3 Abs(this Vector3 v) => Vector3.Abs(v);

    public static Vector2 Abs(this Vector2 v) => Vector2.Abs(v);

    /// <summary>The rotation from one orientation to another, in the space of the first.</summary>
    public static Quaternion RotationTo(this Quaternion a, Quaternion b) =>
        Quaternion.Conjugate(a) * b is var turn && turn.Length() > 0 ? Quaternion.Normalize(turn) : Quaternion.Identity;

    public static Vector2 Sub(this Vector2 a, Vector2 b) => a - b;

    public static float Cross(this Vector2 a, Vector2 b) => Vector2.Cross(a, b);

    public static float Min(this Vector4 v) => MathF.Min(MathF.Min(v.X, v.Y), MathF.Min(v.Z, v.W));

    public static float Max(this Vector4 v) => MathF.Max(MathF.Max(v.X, v.Y), MathF.Max(v.Z, v.W));

    /// <summary>
    /// Whether it is the identity. Unlike the quaternion's own property, this also accepts the negated form.
    /// </summary>
    public static bool IsIdentity(Quaternion q) => q.ToEuler().AsVector4().Max() <= 1e-6f;
}
