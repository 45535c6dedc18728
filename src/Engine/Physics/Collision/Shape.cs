namespace Grimhold.Engine.Collision;

internal enum ShapeKind : byte
{
    Sphere,
    Capsule,
    Box,
}

/// <summary>
/// The shape of a collider, in metres. Every shape is a core with a radius around it: a point makes a sphere, a line a
/// capsule, a box has no radius. So one distance test serves them all.
/// </summary>
public readonly record struct Shape
{
    private Shape(ShapeKind kind, Vector3 halfCore, float radius)
    {
        Kind = kind;
        HalfCore = halfCore;
        Radius = radius;
    }

    internal ShapeKind Kind { get; }

    internal Vector3 HalfCore { get; }

    internal float Radius { get; }

    public static Shape Sphere(float radius) => new(ShapeKind.Sphere, Vector3.Zero, radius);

    /// <summary>Stands along its own y axis. The height includes both round ends.</summary>
    public static Shape Capsule(float radius, float height)
    {
        var halfLine = MathF.Max(0, height / 2 - radius);
        return new(ShapeKind.Capsule, new Vector3(0, halfLine, 0), radius);
    }

    public static Shape Box(Vector3 size) => new(ShapeKind.Box, size / 2, 0);
}
