namespace ExtensionsLibrary;

/// <summary>Helpers for trajectories, camera framing, point distributions and weighted choices.</summary>
public static partial class GameplayUtilities
{
    private const float GoldenAngle = 2.3999631f;

    public static float CalculateHorizontalFOV(float verticalFov, float aspect) =>
        CameraUtility.CalculateHorizontalFOV(verticalFov, aspect);

    public static bool IsInViewCone(
        float verticalFov, float aspect, Vector3 cameraPosition, Quaternion cameraRotation, Vector3 point) =>
        CameraUtility.IsInViewCone(
            cameraPosition, cameraRotation, verticalFov, CalculateHorizontalFOV(verticalFov, aspect), point);

    /// <summary>
    /// Half the height that an orthographic view needs to frame some points; without any, its current size.
    /// </summary>
    public static float CalculateOrthoSize(
        Transform camera, float aspect, float currentSize, IReadOnlyList<Vector3> points, Vector2 padding)
    {
        if (points.Count == 0) return currentSize;

        var seen = points.Select(camera.ToLocal).ToList();
        var span = seen.Aggregate(Vector3.Max) - seen.Aggregate(Vector3.Min);
        var used = Vector2.One - Vector2.Min(padding.Abs(), new Vector2(0.99f));
        var height = span.Y * aspect < span.X ? span.X / aspect / used.X : span.Y / used.Y;
        return height > 0 ? height / 2 : currentSize;
    }

    /// <summary>Points spread evenly over the unit sphere.</summary>
    public static Vector3[] UniformPointsOnSphere(int count)
    {
        var points = new Vector3[count];
        for (var i = 0; i < count; i++)
        {
            var y = (2f * i + 1) / count - 1;
            var radius = MathF.Sqrt(1 - y * y);
            var (sin, cos) = MathF.SinCos(i * GoldenAngle);
            points[i] = new Vector3(cos * radius, y, sin * radius);
        }

        return points;
    }

    public static Vector3[] Parse(Vector3 start, Vector3 end, uint count) => MathUtilities.Parse(start, end, count);

    /// <summary>A weighted random index; 0 when there are no weights.</summary>
    public static int ReturnBiasedRandomObjectIndex(float[] weights) => Math.Max(DrawIndex(weights), 0);

    public static T? ReturnBiasedRandomObject<T>(BiasedRandomElement<T>[] elements)
    {
        var index = DrawIndex(Array.ConvertAll(elements, element => element.IsValid ? element.Weight : 0));
        return index < 0 ? default : elements[index].Object;
    }

    private static int DrawIndex(float[] weights)
    {
        var left = weights.Sum() * Rng.Shared.Float();
        return Array.FindIndex(weights, weight => (left -= weight) <= 0);
    }

    /// <summary>A choice and its weight. One without an object has weight 0.</summary>
    public readonly record struct BiasedRandomElement<T>(T Object, float Weight)
    {
        public bool IsValid => Object is not null;
    }
}
