namespace Grimhold.Engine;

/// <summary>Where a canvas lies in the world or in the picture: its origin, and one unit along each axis.</summary>
internal readonly record struct CanvasPlane(Vector3 Origin, Vector3 Right, Vector3 Up)
{
    public Vector3 At(Vector2 point) => Origin + Right * point.X + Up * point.Y;

    /// <summary>The point of the canvas that a ray meets; NaN if it meets none.</summary>
    public Vector2 Meet(Vector3 start, Vector3 direction)
    {
        var normal = Vector3.Cross(Right, Up);
        var distance = Vector3.Dot(Origin - start, normal) / Vector3.Dot(direction, normal);
        if (distance <= 0) return Vector2.NaN;

        var offset = start + direction * distance - Origin;
        return new(Vector3.Dot(offset, Right) / Right.LengthSquared(), Vector3.Dot(offset, Up) / Up.LengthSquared());
    }
}
