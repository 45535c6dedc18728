namespace Grimhold.Gameplay;

/// <summary>The line of sight between two objects on the floor.</summary>
internal static class Sight
{
    private const float OverTheFloor = 0.15f;

    /// <summary>Whether an obstacle stands within the first <paramref name="length"/> metres of the line.</summary>
    public static bool IsBlocked(Vector3 from, Vector3 towards, float length, uint obstacles) =>
        length > 0
        && Physics.Ray(from + Vector3.Up * OverTheFloor, (towards - from).Normalized(), length, out _, obstacles);
}
