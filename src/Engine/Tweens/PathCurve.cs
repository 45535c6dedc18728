namespace Grimhold.Engine;

/// <summary>A point that a path goes through. Its handles are offsets from it that pull the path their way.</summary>
public readonly record struct PathAnchor(Vector3 Position, Vector3 HandleIn = default, Vector3 HandleOut = default);

/// <summary>A Bézier path that moves and turns with its object. Sampling it changes nothing.</summary>
public sealed class PathCurve : SceneComponent
{
    /// <summary>At least two, in the object's own space.</summary>
    [Authored] public List<PathAnchor> Anchors = [];

    /// <summary>Whether it leads from the last anchor back to the first.</summary>
    [Authored] public bool IsClosed;

    /// <summary>The world point at a share of the whole path. Each segment takes the same part of that.</summary>
    public Vector3 PointAt(float share)
    {
        var segments = IsClosed ? Anchors.Count : Anchors.Count - 1;
        var along = Mathf.Clamp01(share) * segments;
        var segment = Math.Clamp((int)along, 0, Math.Max(segments - 1, 0));
        return PointOnSegment(segment, along - segment);
    }

    /// <summary>The world point at a share of the way from one anchor to the next.</summary>
    public Vector3 PointOnSegment(int segment, float share) =>
        Sample(segment, AnchorPosition(segment), AnchorPosition((segment + 1) % Anchors.Count), share);

    /// <summary>
    /// The first segment as if its ends lay at two other world points: one shape serves many flights.
    /// </summary>
    public Vector3 PointBetween(Vector3 start, Vector3 end, float share) => Sample(0, start, end, share);

    /// <summary>Where an anchor is in the world.</summary>
    public Vector3 AnchorPosition(int index) => Transform.ToWorld(Anchors[index].Position);

    private Vector3 Sample(int segment, Vector3 start, Vector3 end, float share)
    {
        var leaving = start + InWorld(Anchors[segment].HandleOut);
        var arriving = end + InWorld(Anchors[(segment + 1) % Anchors.Count].HandleIn);
        var t = Mathf.Clamp01(share);
        var rest = 1 - t;
        return rest * rest * rest * start + 3 * rest * t * (rest * leaving + t * arriving) + t * t * t * end;
    }

    private Vector3 InWorld(Vector3 handle) => Vector3.TransformNormal(handle, Transform.Matrix);
}
