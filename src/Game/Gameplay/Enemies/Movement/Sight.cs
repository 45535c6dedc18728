namespace Grimhold.Gameplay;

/// <summary>The view between two things that stand on the floor.</summary>
internal static class Sight
{
    private const float OverTheFloor = 0.15f;

    /// <summary>Whether an obstacle stands within the first <paramref name="length"/> metres of the way.</summary>
    public static bool IsBlocked(Vector3 from, Vector3 towards, float length, uint obstacles) =>
        length > 0
        && Physics.Ray(from + Vector3.Up * OverTheFloor, (towards - from).Normalized(), length, out _, obstacles);
}
