using Grimhold.Engine.Collision;

namespace Grimhold.Engine;

/// <summary>
/// Spatial queries. They see every object as it stands at the call, take a mask of <see cref="Layers"/> and hit
/// triggers unless told not to.
/// </summary>
public static partial class Physics
{
    private static ColliderId[] _found = new ColliderId[128];

    /// <summary>Finds the first collider along a ray. One that the ray starts in is not hit.</summary>
    /// <param name="direction">Of any length.</param>
    /// <param name="length">How far to look, in metres.</param>
    public static bool Ray(
        Vector3 origin, Vector3 direction, float length, out RayHit hit, uint layers = Layers.All, bool triggers = true)
        => SphereCast(origin, 0, direction, length, out hit, layers, triggers);

    public static bool Ray(Ray ray, float length, out RayHit hit, uint layers = Layers.All, bool triggers = true) =>
        SphereCast(ray.Origin, 0, ray.Direction, length, out hit, layers, triggers);

    /// <summary>Whether anything stands on the straight line between two points.</summary>
    public static bool IsBlocked(Vector3 from, Vector3 to, uint layers, bool triggers = true) =>
        Ray(from, to - from, Vector3.Distance(from, to), out _, layers, triggers);

    /// <summary>Finds what a moving sphere touches first. What it touches at its start is not hit.</summary>
    public static bool SphereCast(
        Vector3 origin,
        float radius,
        Vector3 direction,
        float length,
        out RayHit hit,
        uint layers = Layers.All,
        bool triggers = true)
    {
        // Far beyond every world, yet small enough to calculate with.
        const float farthest = 100_000;

        Sync();
        var isHit = World.SphereCast(
            origin, radius, direction, MathF.Min(length, farthest), out var found, layers, triggers);
        hit = isHit ? new RayHit(ColliderOf(found.Collider), found.Distance, found.Point, found.Normal) : default;
        return isHit;
    }

    /// <summary>Fills the buffer with what a sphere touches, in order of creation, and returns the count.</summary>
    public static int Overlap(
        Vector3 center, float radius, Span<Collider> buffer, uint layers = Layers.All, bool triggers = true)
    {
        Sync();
        if (_found.Length < buffer.Length) _found = new ColliderId[buffer.Length];

        var count = World.OverlapSphere(center, radius, _found.AsSpan(0, buffer.Length), layers, triggers);
        for (var i = 0; i < count; i++) buffer[i] = ColliderOf(_found[i]);
        return count;
    }

    /// <summary>Whether a sphere touches anything at all.</summary>
    public static bool Touches(Vector3 center, float radius, uint layers = Layers.All, bool triggers = true)
    {
        Sync();
        return World.OverlapSphere(center, radius, _found.AsSpan(0, 1), layers, triggers) > 0;
    }

    /// <summary>The box around the colliders on and below an object, or null when it has none that fit.</summary>
    public static Bounds? BoundsOf(
        SceneObject root, uint layers = Layers.All, bool triggers = false, bool includeInactive = false)
    {
        Bounds? all = null;
        foreach (var collider in root.FindAllBelow<Collider>(includeInactive))
        {
            if (!Layers.IsIn(collider.Object.Layer, layers) || (collider.IsTrigger && !triggers)) continue;

            all = all?.Encapsulating(collider.Bounds) ?? collider.Bounds;
        }

        return all;
    }

    /// <summary>Whether two layers stop and notice each other. Queries don't ask this.</summary>
    public static bool LayersMeet(int a, int b) => World.Layers[a, b];
}
