/*
 * Keeps one mixing function for each supported type, which For looks up by its type argument and
 * returns strongly typed, so that a caller can keep it and mix without further lookups.
 */
namespace Grimhold.Engine;

/// <summary>How values of each kind mix. None is clamped, since eases overshoot and loops add up.</summary>
internal static class Blends
{
    /// <summary>
    /// Each lambda must take and return exactly the type of its key, because For casts it to that
    /// Func: a mismatch would throw the same exception as a missing type.
    /// </summary>
    private static readonly Dictionary<Type, Delegate> ByType = new()
    {
        [typeof(float)] = (float from, float to, float share) => float.Lerp(from, to, share),
        [typeof(double)] = (double from, double to, float share) => double.Lerp(from, to, share),
        [typeof(Vector2)] = (Vector2 from, Vector2 to, float share) => Vector2.Lerp(from, to, share),
        [typeof(Vector3)] = (Vector3 from, Vector3 to, float share) => Vector3.Lerp(from, to, share),
        [typeof(Vector4)] = (Vector4 from, Vector4 to, float share) => Vector4.Lerp(from, to, share),
        [typeof(Quaternion)] = (Quaternion from, Quaternion to, float share) => Quaternion.Slerp(from, to, share),
        [typeof(Color)] = (Color from, Color to, float share) =>
            Color.From(Vector4.Lerp(from.ToVector(), to.ToVector(), share)),
    };

    public static Func<T, T, float, T> For<T>() =>
        ByType.GetValueOrDefault(typeof(T)) as Func<T, T, float, T>
        ?? throw new NotSupportedException($"Values of type {typeof(T).Name} cannot be tweened.");
}
