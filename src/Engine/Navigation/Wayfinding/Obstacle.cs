namespace Grimhold.Engine.Wayfinding;

/// <summary>Something that agents walk around. To move it, remove it and add another.</summary>
public readonly record struct Obstacle
{
    private Obstacle(Footprint footprint) => Footprint = footprint;

    internal Footprint Footprint { get; }

    /// <param name="yaw">In degrees.</param>
    public static Obstacle Box(Vector3 center, Vector3 size, float yaw = 0)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(yaw));
        return new(new Footprint(center.ToGround(), size.ToGround() / 2, sin, cos));
    }

    public static Obstacle Capsule(Vector3 center, float radius) =>
        new(new Footprint(center.ToGround(), Vector2.Zero, Radius: radius));
}
