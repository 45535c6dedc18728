namespace Grimhold.Engine;

/// <summary>A point of a curve, with the slopes at which the curve arrives there and leaves.</summary>
public readonly record struct CurveKey(float Time, float Value, float InTangent = 0, float OutTangent = 0);

/// <summary>A value over time, drawn through keys. It is constant outside them and never changes.</summary>
public sealed class Curve
{
    private readonly CurveKey[] _keys;

    /// <summary>Without keys it is 0 everywhere.</summary>
    public Curve(params CurveKey[] keys) => _keys = [.. keys.OrderBy(key => key.Time)];

    /// <summary>The time of the last key.</summary>
    public float EndTime => _keys.Length == 0 ? 0 : _keys[^1].Time;

    public static Curve Constant(float value) => new(new CurveKey(0, value));

    /// <summary>A straight line from time 0 to 1.</summary>
    public static Curve Linear(float from = 0, float to = 1) => Lines((0, from), (1, to));

    /// <summary>From time 0 to 1, level at both ends.</summary>
    public static Curve EaseInOut(float from = 0, float to = 1) => new(new(0, from), new(1, to));

    /// <summary>From 0 at time 0 up to a height and back to 0 at time 1, like a thrown stone.</summary>
    public static Curve Arc(float height = 1) => new(new(0, 0, 0, 4 * height), new(1, 0, -4 * height));

    /// <summary>Straight lines through points that are given in order of time.</summary>
    public static Curve Lines(params (float Time, float Value)[] points) =>
        new([.. points.Select((p, i) => new CurveKey(p.Time, p.Value, Slope(points, i - 1), Slope(points, i)))]);

    /// <summary>A smooth curve through points that are given in order of time. It is level at peaks and dips.</summary>
    public static Curve Smooth(params (float Time, float Value)[] points)
    {
        return new([.. points.Select((p, i) => new CurveKey(p.Time, p.Value, Tangent(i), Tangent(i)))]);

        float Tangent(int index)
        {
            var (before, after) = (Slope(points, index - 1), Slope(points, index));
            if (index == 0 || index == points.Length - 1) return before + after;

            // This mean stays near the gentler slope, so the curve never swings beyond a point.
            return before * after > 0 ? 2 * before * after / (before + after) : 0;
        }
    }

    public float Evaluate(float time)
    {
        if (_keys.Length == 0) return 0;
        if (time <= _keys[0].Time) return _keys[0].Value;

        for (var i = 1; i < _keys.Length; i++)
        {
            if (time < _keys[i].Time) return Between(_keys[i - 1], _keys[i], time);
        }

        return _keys[^1].Value;
    }

    private static float Between(in CurveKey from, in CurveKey to, float time)
    {
        var span = to.Time - from.Time;
        var t = (time - from.Time) / span;
        var bend = (1 - t) * from.OutTangent - t * to.InTangent;
        return float.Lerp(from.Value, to.Value, t * t * (3 - 2 * t)) + span * t * (1 - t) * bend;
    }

    /// <summary>From a point to the next, and 0 where there is no such pair.</summary>
    private static float Slope((float Time, float Value)[] points, int index)
    {
        if (index < 0 || index + 1 == points.Length) return 0;

        var (from, to) = (points[index], points[index + 1]);
        return to.Time == from.Time ? 0 : (to.Value - from.Value) / (to.Time - from.Time);
    }
}
