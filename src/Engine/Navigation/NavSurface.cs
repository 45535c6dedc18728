namespace Grimhold.Engine;

/// <summary>
/// The ground of a world that agents walk on: the tops of all box colliders on the layer Floor, less what the
/// <see cref="NavObstacle"/>s cut out. It follows their changes by itself. The one switched on last counts.
/// </summary>
public sealed class NavSurface : SceneComponent
{
    /// <summary>How far agents keep from obstacles and edges, in metres. No less than 0.25.</summary>
    [Authored] public float AgentRadius = 0.4f;

    /// <summary>False from switching on or <see cref="Rebuild"/> until all resting parts are in the surface.</summary>
    public bool IsReady => NavWorld.Owner == this && NavWorld.IsReady;

    /// <summary>Whether an agent may stand at a point.</summary>
    public static bool Contains(Vector3 point) => NavWorld.Surface?.Contains(point) ?? false;

    /// <summary>
    /// Finds the nearest point of the surface, height included. Without one the point stays as it is.
    /// </summary>
    public static bool TryNearest(Vector3 point, float radius, out Vector3 nearest)
    {
        nearest = point;
        return NavWorld.Surface?.TryNearest(point, radius, out nearest) ?? false;
    }

    /// <summary>
    /// Fills in the corners of a path, without its start and with its end. It searches synchronously, which takes
    /// milliseconds for a goal that is out of reach.
    /// </summary>
    public static PathKind FindPath(Vector3 from, Vector3 to, List<Vector3> corners)
    {
        corners.Clear();
        return NavWorld.Surface?.FindPath(from, to, corners) ?? PathKind.None;
    }

    /// <summary>For whoever has changed the world and wants to wait for <see cref="IsReady"/>.</summary>
    public void Rebuild()
    {
        if (NavWorld.Owner == this) NavWorld.Rebuild();
    }

    protected override void OnEnabled() => NavWorld.Add(this);

    protected override void OnDisabled() => NavWorld.Remove(this);
}
