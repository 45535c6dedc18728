using System.Globalization;

namespace Grimhold.Foundation;

/// <summary>Distances, angles, approximate equality and overlap.</summary>
public static class MathExtensions
{
    public static float Distance(this Vector3 v1, Vector3 v2) => Vector3.Distance(v1, v2);

    public static float Distance(this Vector2 v1, Vector2 v2) => Vector2.Distance(v1, v2);

    public static float SqrDistance(this Vector3 v1, Vector3 v2) => Vector3.DistanceSquared(v1, v2);

    public static float SqrDistance(this Vector2 v1, Vector2 v2) => Vector2.DistanceSquared(v1, v2);

    public static float AngleDegrees(this Vector3 v1, Vector3 v2) => v1.AngleTo(v2);

    public static float AngleDegrees(this Vector2 v1, Vector2 v2) => v1.Get3D().AngleTo(v2.Get3D());

    /// <summary>Positive counter-clockwise.</summary>
    public static float SignedAngleDegrees(this Vector2 v1, Vector2 v2) =>
        Vector2.Cross(v1, v2) < 0 ? -v1.AngleDegrees(v2) : v1.AngleDegrees(v2);

    /// <summary>Equal within a relative tolerance of one millionth.</summary>
    public static bool Approximately(this float f1, float f2) =>
        MathF.Abs(f2 - f1) < MathF.Max(1e-6f * MathF.Max(MathF.Abs(f1), MathF.Abs(f2)), 8 * float.Epsilon);

    public static bool Approximately(this Vector3 v1, Vector3 v2) =>
        v1.X.Approximately(v2.X) && v1.Y.Approximately(v2.Y) && v1.Z.Approximately(v2.Z);

    public static Vector2 SwizzleXZ(this Vector3 v) => v.GetXZVector();

    /// <summary>Scaled about its centre.</summary>
    public static Box2 Scaled(this Box2 rect, Vector2 scale) => Box2.Around(rect.Center, rect.Size * scale);

    /// <summary>The left corners, then the right ones: reorder them before using them as a polygon.</summary>
    public static IEnumerable<Vector2> Corners(this Box2 rect) =>
        [rect.Min, new(rect.Min.X, rect.Max.Y), new(rect.Max.X, rect.Min.Y), rect.Max];

    /// <summary>Rounds to a number of decimals; halves round to even.</summary>
    public static float Round(this float value, int digits = 0)
    {
        var scale = MathF.Pow(10, digits);
        return MathF.Round(value * scale) / scale;
    }

    /// <summary>"02:05". The minutes go on beyond an hour.</summary>
    public static string TimeFormatSecondsToMinute(this float time) => $"{(int)time / 60:00}:{(int)time % 60:00}";

    /// <summary>The exponent of the greatest power of two that is not above the value.</summary>
    public static int ReturnBasePowerOfTwo(this int value) => int.Log2(Math.Max(value, 0));

    public static int ReturnBasePowerOfTwo(this uint value) => BitOperations.Log2(value);

    public static int GetDecimalCount(this float f)
    {
        var text = f.ToString(CultureInfo.InvariantCulture);
        return text.Contains('.') ? text.Length - text.IndexOf('.') - 1 : 0;
    }

    /// <summary>Whether two convex polygons, with their corners in winding order, overlap or touch.</summary>
    public static bool IsIntersecting(
        ReadOnlySpan<Vector2> corners1, int len1, ReadOnlySpan<Vector2> corners2, int len2) =>
        !HasSeparatingEdge(corners1[..len1], corners2[..len2])
        && !HasSeparatingEdge(corners2[..len2], corners1[..len1]);

    private static bool HasSeparatingEdge(ReadOnlySpan<Vector2> polygon, ReadOnlySpan<Vector2> other)
    {
        for (var i = 0; i < polygon.Length; i++)
        {
            var edge = polygon[(i + 1) % polygon.Length] - polygon[i];
            var axis = new Vector2(-edge.Y, edge.X);
            var (own, others) = (Project(polygon, axis), Project(other, axis));
            if (own.Max < others.Min || others.Max < own.Min) return true;
        }

        return false;
    }

    private static (double Min, double Max) Project(ReadOnlySpan<Vector2> corners, Vector2 axis)
    {
        var (min, max) = (double.MaxValue, double.MinValue);
        foreach (var corner in corners)
        {
            var along = (double)corner.X * axis.X + (double)corner.Y * axis.Y;
            (min, max) = (Math.Min(min, along), Math.Max(max, along));
        }

        return (min, max);
    }
}
