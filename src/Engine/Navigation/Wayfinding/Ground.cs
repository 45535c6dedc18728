namespace Grimhold.Engine.Wayfinding;

/// <summary>Navigation looks at the world from above: x stays x, z becomes y.</summary>
internal static class Ground
{
    public static Vector2 ToGround(this Vector3 point) => new(point.X, point.Z);

    public static Vector3 ToWorld(this Vector2 place, float height) => new(place.X, height, place.Y);
}
