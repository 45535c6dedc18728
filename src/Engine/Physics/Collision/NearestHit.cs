/*
 * Shortens its sweep to each hit it accepts, so later candidates must be at least as near.
 * SphereCast passes it by reference through both trees, then calls TryGet.
 */
namespace Grimhold.Engine.Collision;

/// <summary>Keeps the nearest collider along a sweep. Of two that are equally near, the older one counts.</summary>
internal struct NearestHit(ColliderData[] colliders, Sweep sweep, bool triggers)
{
    private Sweep _sweep = sweep;
    private ColliderId _collider;
    private Vector3 _normal;

    public readonly float Length => _sweep.Length;

    public readonly float DistanceTo(in Bounds box) => _sweep.DistanceTo(box);

    public void Visit(int slot)
    {
        ref var collider = ref colliders[slot];
        if (collider.IsTrigger && !triggers) return;

        var distance = _sweep.DistanceTo(collider.Shape, out var normal);
        if (distance > Length) return;

        // Before the first hit, the default id's birth of 0 would pass for older and reject a
        // collider exactly at full length.
        var isTie = distance == Length && _collider != default;
        if (isTie && _collider.CompareTo(collider.Id) < 0) return;

        _sweep.Length = distance;
        _collider = collider.Id;
        _normal = normal;
    }

    public readonly bool TryGet(out Hit hit)
    {
        hit = new Hit(_collider, Length, _sweep.PointOfTouch(_normal), _normal);
        // Births start at 1, so a default id means no hit.
        return _collider != default;
    }
}
