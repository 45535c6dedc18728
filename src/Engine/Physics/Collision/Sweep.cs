using System.Runtime.CompilerServices;

namespace Grimhold.Engine.Collision;

/// <summary>The path of a moving sphere. A ray is a sphere without radius.</summary>
internal struct Sweep
{
    public const float Miss = float.PositiveInfinity;

    private readonly Vector3 _origin;
    private readonly Vector3 _direction;
    private readonly float _radius;

    // Prepared for boxes: growing a box by the radius is the same as moving the origin towards it. The W components
    // stand for the path itself, from 0 to its length, so that one test covers the three axes and the length.
    private readonly Vector4 _originForLow;
    private readonly Vector4 _originForHigh;
    private Vector4 _inverseDirection;

    public Sweep(Vector3 origin, Vector3 direction, float radius, float length)
    {
        _origin = origin;
        _direction = direction;
        _radius = radius;
        _originForLow = new Vector4(origin + new Vector3(radius), 0);
        _originForHigh = new Vector4(origin - new Vector3(radius), 0);
        _inverseDirection = new Vector4(Inverse(direction), MathF.Min(length, float.MaxValue));
    }

    public float Length
    {
        readonly get => _inverseDirection.W;
        set => _inverseDirection.W = value;
    }

    /// <summary>Where the sphere at the end of its way touches a surface with this normal.</summary>
    public readonly Vector3 PointOfTouch(Vector3 normal) => _origin + _direction * Length - normal * _radius;

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public readonly float DistanceTo(in Bounds box)
    {
        var toLow = (box.Low - _originForLow) * _inverseDirection;
        var toHigh = (box.High - _originForHigh) * _inverseDirection;
        var enter = Vector4.MinNative(toLow, toHigh);
        var leave = Vector4.MaxNative(toLow, toHigh);

        // Slab test: the path is inside once it has entered on all axes, and until it leaves on the first.
        enter = Vector4.MaxNative(enter, Vector4.Shuffle(enter, 2, 3, 0, 1));
        enter = Vector4.MaxNative(enter, Vector4.Shuffle(enter, 1, 0, 3, 2));
        leave = Vector4.MinNative(leave, Vector4.Shuffle(leave, 2, 3, 0, 1));
        leave = Vector4.MinNative(leave, Vector4.Shuffle(leave, 1, 0, 3, 2));
        return enter.X <= leave.X ? enter.X : Miss;
    }

    /// <summary>Where the sphere first touches the shape. What it touches at its start is no hit.</summary>
    public readonly float DistanceTo(in PlacedShape shape, out Vector3 normal)
    {
        var start = shape.PointToLocal(_origin);
        var heading = shape.DirectionToLocal(_direction);
        var reach = _radius + shape.Radius;

        // Nothing can be touched before the box around the core, grown by the reach.
        var enter = EnterBox(start, heading, shape.HalfCore + new Vector3(reach), out var face);
        if (enter <= Length && reach > 0)
        {
            return Approach(shape, start, heading, reach, MathF.Max(enter, 0), out normal);
        }

        // A ray meets a box there and then.
        normal = shape.DirectionToWorld(face);
        return enter > 0 && enter <= Length ? enter : Miss;
    }

    private static float EnterBox(Vector3 start, Vector3 heading, Vector3 halfSize, out Vector3 face)
    {
        var inverse = Inverse(heading);
        var toLow = (-halfSize - start) * inverse;
        var toHigh = (halfSize - start) * inverse;
        var enters = Vector3.Min(toLow, toHigh);
        var leaves = Vector3.Max(toLow, toHigh);
        var enter = MathF.Max(enters.X, MathF.Max(enters.Y, enters.Z));
        var leave = MathF.Min(leaves.X, MathF.Min(leaves.Y, leaves.Z));

        // The side that is entered last.
        if (enter == enters.X) face = new Vector3(-MathF.Sign(heading.X), 0, 0);
        else if (enter == enters.Y) face = new Vector3(0, -MathF.Sign(heading.Y), 0);
        else face = new Vector3(0, 0, -MathF.Sign(heading.Z));

        return enter <= leave && leave >= 0 ? enter : Miss;
    }

    /// <summary>
    /// Advances by a distance within which the sphere cannot touch the shape. Since the distance to a convex shape is
    /// convex along a line, these steps never jump over the first touch, and a handful of them find it.
    /// </summary>
    private readonly float Approach(
        in PlacedShape shape, Vector3 start, Vector3 heading, float reach, float travelled, out Vector3 normal)
    {
        const int steps = 24;
        const float touching = 1e-4f;

        normal = default;
        for (var i = 0; i < steps && travelled <= Length; i++)
        {
            var gap = shape.LocalGapTo(start + heading * travelled);
            var distance = gap.Length();
            if (travelled == 0 && distance <= reach) return Miss;

            if (distance <= reach + touching)
            {
                normal = shape.DirectionToWorld(gap / distance);
                return travelled;
            }

            var approach = -Vector3.Dot(heading, gap) / distance;
            if (approach < 1e-5f) return Miss;

            travelled += (distance - reach) / approach;
        }

        return Miss;
    }

    private static Vector3 Inverse(Vector3 direction) =>
        new(Inverse(direction.X), Inverse(direction.Y), Inverse(direction.Z));

    /// <summary>Stays finite, since infinity times zero is NaN.</summary>
    private static float Inverse(float value) => MathF.Abs(value) < 1e-9f ? 1e9f : 1 / value;
}
