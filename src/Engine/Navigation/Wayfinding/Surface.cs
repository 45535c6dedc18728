using System.Runtime.InteropServices;

namespace Grimhold.Engine.Wayfinding;

/// <summary>
/// The ground of a world that agents can walk on: floors without obstacles, one height for each cell.
/// </summary>
public sealed class Surface
{
    /// <summary>How far beside the surface a path may begin or end, in metres.</summary>
    internal const float EndTolerance = 0.5f;

    /// <summary>How far a point may lie above or below the floor and still be on it, in metres.</summary>
    private const float HeightTolerance = 0.5f;

    private readonly List<FloorPatch> _floors = new(capacity: 256);
    private readonly List<Obstacle> _obstacles = new(capacity: 1024);
    private readonly List<int> _way = [];
    private readonly GridBuilder _builder;
    private readonly PathSearch _search;
    private readonly Crowd _crowd;
    private Area? _changed;

    /// <param name="area">Of the whole world.</param>
    /// <param name="agentRadius">How far agents keep from obstacles and edges, in metres. No less than a cell.</param>
    public Surface(Area area, float agentRadius = 0.4f)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(agentRadius, CellGrid.CellSize);

        Area = area;
        Grid = new CellGrid(area);
        AgentRadius = agentRadius;
        _builder = new GridBuilder(Grid, agentRadius);
        _search = new PathSearch(Grid);
        _crowd = new Crowd(this);
        _changed = area;
    }

    public Area Area { get; }

    public float AgentRadius { get; }

    /// <summary>False while a change waits to be built. Until then the old surface holds.</summary>
    public bool IsReady => _changed is null;

    internal CellGrid Grid { get; }

    public void Add(FloorPatch floor)
    {
        _floors.Add(floor);
        Change(floor.Area);
    }

    public void Remove(FloorPatch floor)
    {
        if (_floors.Remove(floor)) Change(floor.Area);
    }

    public void Add(Obstacle obstacle)
    {
        _obstacles.Add(obstacle);
        Change(obstacle.Footprint.Bounds);
    }

    public void Remove(Obstacle obstacle)
    {
        if (_obstacles.Remove(obstacle)) Change(obstacle.Footprint.Bounds);
    }

    public bool Contains(Vector3 point)
    {
        var cell = Grid.CellAt(point.ToGround());
        return Grid.IsFree[cell] && MathF.Abs(Grid.Height[cell] - point.Y) <= HeightTolerance;
    }

    /// <summary>
    /// Finds the nearest point of the surface, height included. Without one the point stays as it is.
    /// </summary>
    public bool TryNearest(Vector3 point, float radius, out Vector3 nearest)
    {
        var search = new NearestSearch(Grid, point, radius);
        search.Run();
        nearest = search.Found ?? point;
        return search.Found is not null;
    }

    /// <summary>
    /// Fills in the corners of the path, its end included. It searches synchronously, however long that takes.
    /// </summary>
    public PathKind FindPath(Vector3 from, Vector3 to, List<Vector3> corners)
    {
        corners.Clear();
        if (!TryNearest(from, EndTolerance, out from) || !TryNearest(to, EndTolerance, out to)) return PathKind.None;

        var unlimited = int.MaxValue;
        _search.Start(from.ToGround(), to.ToGround());
        _search.Continue(ref unlimited);
        var kind = _search.GetWay(_way);
        PullStraight(from.ToGround(), _search.End, corners);
        return kind;
    }

    public Agent AddAgent(Vector3 position) => _crowd.AddAgent(position);

    public void Remove(Agent agent) => _crowd.Remove(agent);

    public ChaseTarget AddTarget(Vector3 position) => _crowd.AddTarget(position);

    public void Remove(ChaseTarget target) => _crowd.Remove(target);

    /// <summary>Builds what has changed, and moves the agents. Once a frame.</summary>
    public void Step(float seconds)
    {
        if (_changed is { } area)
        {
            _crowd.Locate();
            _builder.Build(area, _floors, _obstacles);
            _changed = null;
            _crowd.AdaptToSurface();
        }

        if (seconds > 0) _crowd.Step(seconds);
    }

    private void PullStraight(Vector2 from, Vector2 end, List<Vector3> corners)
    {
        // Only this many cells are looked at together, since a long path may come back into sight behind a corner.
        const int lookAhead = 64;

        var rest = CollectionsMarshal.AsSpan(_way);
        while (rest.Length > 0 && !Grid.Sees(from, end))
        {
            var seen = Grid.FarthestSeen(from, rest[..Math.Min(rest.Length, lookAhead)]);
            from = Grid.CenterOf(rest[seen]);
            corners.Add(from.ToWorld(Grid.HeightAt(from)));
            rest = rest[(seen + 1)..];
        }

        corners.Add(end.ToWorld(Grid.HeightAt(end)));
    }

    private void Change(in Area area) => _changed = _changed?.Union(area) ?? area;
}
