namespace Grimhold.Engine;

/// <summary>
/// What a camera sees at one moment: its directions, its projection, and what lies inside the picture.
/// </summary>
public readonly struct View
{
    private readonly float _slopeX;
    private readonly float _slopeY;
    private readonly float _far;

    /// <param name="fieldOfView">Vertical field of view in degrees.</param>
    /// <param name="size">The picture's size in pixels.</param>
    public View(Vector3 position, Quaternion rotation, float fieldOfView, Vector2 size, float near, float far)
    {
        var opening = float.DegreesToRadians(fieldOfView);

        (Position, Size, _far) = (position, size, far);
        Right = Vector3.Transform(Vector3.UnitX, rotation);
        Up = Vector3.Transform(Vector3.UnitY, rotation);
        Forward = Vector3.Transform(Vector3.UnitZ, rotation);
        _slopeY = MathF.Tan(opening / 2);
        _slopeX = _slopeY * size.X / size.Y;
        ViewProjection = Matrix4x4.CreateLookToLeftHanded(position, Forward, Up)
            * Projection.Perspective(opening, size.X / size.Y, near, far);
    }

    public Vector3 Position { get; }
    public Vector3 Right { get; }
    public Vector3 Up { get; }
    public Vector3 Forward { get; }
    public Vector2 Size { get; }
    public Matrix4x4 ViewProjection { get; }

    /// <summary>The point of the ground in the middle of the picture. Light and shadows gather around it.</summary>
    public Vector3 Focus => GroundBehind(Size / 2);

    /// <summary>Whether any of a sphere may be in the picture.</summary>
    public bool Sees(Vector3 centre, float radius)
    {
        var offset = centre - Position;
        var depth = Vector3.Dot(offset, Forward);

        return depth > -radius
            && depth < _far + radius
            && IsWithin(Vector3.Dot(offset, Right), depth, _slopeX, radius)
            && IsWithin(Vector3.Dot(offset, Up), depth, _slopeY, radius);
    }

    /// <summary>Whether any of a box may be in the picture.</summary>
    public bool Sees(in Bounds box)
    {
        var (offset, half) = (box.Center - Position, box.Extents);
        var (sideways, upwards) = (Forward * _slopeX, Forward * _slopeY);

        return Reaches(Right - sideways, offset, half)
            && Reaches(-Right - sideways, offset, half)
            && Reaches(Up - upwards, offset, half)
            && Reaches(-Up - upwards, offset, half)
            && Reaches(Forward, offset - Forward * _far, half);
    }

    /// <summary>How many pixels a metre measures at a point.</summary>
    public float PixelsPerMetre(Vector3 point) =>
        Size.Y / (2 * _slopeY * MathF.Max(0.1f, Vector3.Dot(point - Position, Forward)));

    /// <summary>Pixels from the lower left, and the depth in metres, which is negative behind the camera.</summary>
    public Vector3 WorldToScreen(Vector3 point)
    {
        var offset = point - Position;
        var depth = Vector3.Dot(offset, Forward);
        var slant = new Vector2(Vector3.Dot(offset, Right) / _slopeX, Vector3.Dot(offset, Up) / _slopeY);
        if (depth != 0) slant /= depth;

        return new Vector3((slant + Vector2.One) * Size / 2, depth);
    }

    /// <summary>The point that lies at a depth behind a pixel.</summary>
    public Vector3 ScreenToWorld(Vector2 pixel, float depth)
    {
        var slant = pixel / Size * 2 - Vector2.One;
        return Position + (Forward + Right * (slant.X * _slopeX) + Up * (slant.Y * _slopeY)) * depth;
    }

    /// <summary>Where a pixel shows the ground at height 0; towards the horizon, a point well short of it.</summary>
    public Vector3 GroundBehind(Vector2 pixel)
    {
        const float flattestDescent = 0.2f;

        var direction = ScreenToWorld(pixel, 1) - Position;
        var depth = MathF.Max(1, Position.Y) / MathF.Max(flattestDescent, -direction.Y);
        return (Position + direction * depth).Flat();
    }

    /// <summary>Whether a box reaches to the inner side of a plane through the origin.</summary>
    private static bool Reaches(Vector3 outwards, Vector3 centre, Vector3 half) =>
        Vector3.Dot(centre, outwards) <= Vector3.Dot(half, Vector3.Abs(outwards));

    private static bool IsWithin(float aside, float depth, float slope, float radius) =>
        MathF.Abs(aside) - depth * slope <= radius * MathF.Sqrt(1 + slope * slope);
}
