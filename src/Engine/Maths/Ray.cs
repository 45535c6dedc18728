namespace Grimhold.Engine;

/// <summary>A start and a direction of length 1.</summary>
public readonly record struct Ray(Vector3 Origin, Vector3 Direction)
{
    public Vector3 Direction { get; } = Direction.Normalized();

    public Vector3 PointAt(float distance) => Origin + Direction * distance;

    /// <summary>Finds where the ray meets a level plane. One that runs along it or away from it never does.</summary>
    public bool TryReachHeight(float height, out Vector3 point)
    {
        var distance = (height - Origin.Y) / Direction.Y;
        var reaches = float.IsFinite(distance) && distance >= 0;
        point = reaches ? PointAt(distance) : Origin;
        return reaches;
    }
}
