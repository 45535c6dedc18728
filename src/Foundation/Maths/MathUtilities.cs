namespace Grimhold.Foundation;

/// <summary>Divides segments.</summary>
public static class MathUtilities
{
    /// <summary>At least one point, evenly spaced between two others and on neither of them.</summary>
    public static Vector3[] Parse(Vector3 start, Vector3 end, uint count)
    {
        var points = new Vector3[Math.Max(count, 1)];
        var step = (end - start) / (points.Length + 1);
        for (var i = 0; i < points.Length; i++) points[i] = start + step * (i + 1);
        return points;
    }
}
