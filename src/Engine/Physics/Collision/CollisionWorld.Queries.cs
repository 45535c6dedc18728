using System.Runtime.InteropServices;

namespace Grimhold.Engine.Collision;

public sealed partial class CollisionWorld
{
    private readonly List<int> _near = [];
    private readonly List<ColliderId> _found = [];

    /// <summary>Finds the first collider along a ray. One that the ray starts in is not hit.</summary>
    /// <param name="direction">Of any length.</param>
    /// <param name="length">How far to look, in metres.</param>
    public bool Ray(
        Vector3 origin,
        Vector3 direction,
        float length,
        out Hit hit,
        uint layers = LayerTable.All,
        bool triggers = true) => SphereCast(origin, 0, direction, length, out hit, layers, triggers);

    /// <summary>Finds what a moving sphere touches first. What it touches at its start is not hit.</summary>
    public bool SphereCast(
        Vector3 origin,
        float radius,
        Vector3 direction,
        float length,
        out Hit hit,
        uint layers = LayerTable.All,
        bool triggers = true)
    {
        hit = default;
        var size = direction.Length();
        if (size == 0) return false;

        var search = new NearestHit(_colliders, new Sweep(origin, direction / size, radius, length), triggers);
        _fixed.Follow(layers, ref search);
        _moving.Follow(layers, ref search);
        return search.TryGet(out hit);
    }

    /// <summary>
    /// Fills the buffer with what a sphere touches, in order of creation, and returns how many it wrote.
    /// </summary>
    public int OverlapSphere(
        Vector3 center,
        float radius,
        Span<ColliderId> buffer,
        uint layers = LayerTable.All,
        bool triggers = true)
    {
        _found.Clear();
        foreach (var slot in FindNear(Bounds.Around(center, radius), layers))
        {
            ref var collider = ref _colliders[slot];
            if (collider.IsTrigger && !triggers) continue;

            var reach = radius + collider.Shape.Radius;
            if (collider.Shape.GapTo(center).LengthSquared() <= reach * reach) _found.Add(collider.Id);
        }

        var found = CollectionsMarshal.AsSpan(_found);
        found.Sort();
        var count = Math.Min(found.Length, buffer.Length);
        found[..count].CopyTo(buffer);
        return count;
    }

    private Span<int> FindNear(in Bounds bounds, uint layers)
    {
        _near.Clear();
        _fixed.Find(bounds, layers, _near);
        _moving.Find(bounds, layers, _near);
        return CollectionsMarshal.AsSpan(_near);
    }
}
