namespace Grimhold.Engine.Wayfinding;

/// <summary>
/// Somebody who walks on a surface. The game may put it anywhere at any time, and it goes on from there.
/// </summary>
public sealed class Agent
{
    /// <summary>How far a warp or a new obstacle may move the agent, in metres.</summary>
    internal const float WarpReach = 5;

    private readonly Surface _surface;

    internal Agent(Surface surface, Vector3 position)
    {
        _surface = surface;
        OwnRoute = new OwnRoute(surface.Grid);
        Position = position;
        Radius = surface.AgentRadius;
    }

    /// <summary>Whether it may walk. One that is put off the surface stands still until it is put back.</summary>
    public bool IsOnSurface => _surface.Contains(Position);

    public Vector3 Position { get; set; }

    /// <summary>In metres per second.</summary>
    public Vector3 Velocity { get; internal set; }

    /// <summary>In metres per second.</summary>
    public float Speed { get; set; } = 3.5f;

    /// <summary>How near to its goal it stops, in metres.</summary>
    public float StoppingDistance { get; set; } = 1;

    /// <summary>How much space it takes among other agents, in metres.</summary>
    public float Radius { get; set; }

    /// <summary>When off, it walks through the others and they through it.</summary>
    public bool AvoidsOthers { get; set; } = true;

    public bool IsStopped { get; set; }

    /// <summary>The actual destination: it may lie beside the requested one, or where the path ends.</summary>
    public Vector3 Destination => Route?.Goal ?? Position;

    /// <summary>Along the path, in metres. Infinite while a path is being searched for, and without a goal.</summary>
    public float RemainingDistance => Route?.DistanceFrom(Position.ToGround(), Aim) ?? float.PositiveInfinity;

    internal IRoute? Route { get; private set; }

    internal OwnRoute OwnRoute { get; }

    internal bool SeeksWay => Route == OwnRoute && OwnRoute.IsSought;

    /// <summary>Where it heads for at the moment.</summary>
    internal Vector2 Aim { get; private set; }

    /// <summary>The cell under its feet when the step began, or -1 off the surface.</summary>
    internal int Cell { get; private set; }

    /// <summary>
    /// Gives the agent a goal of its own. One that lies off the surface is refused, and nothing changes.
    /// </summary>
    public bool SetDestination(Vector3 place)
    {
        if (!_surface.TryNearest(place, Surface.EndTolerance, out var nearest)) return false;

        OwnRoute.LeadTo(nearest);
        Follow(OwnRoute);
        return true;
    }

    public void Chase(ChaseTarget target) => Follow(target);

    public void ClearDestination() => Route = null;

    /// <summary>Puts the agent on the nearest point of the surface, if there is one.</summary>
    public bool Warp(Vector3 position)
    {
        if (!_surface.TryNearest(position, WarpReach, out var nearest)) return false;

        Position = nearest;
        Velocity = Vector3.Zero;
        return true;
    }

    internal void Locate() => Cell = IsOnSurface ? _surface.Grid.CellAt(Position.ToGround()) : -1;

    /// <summary>Gets out from under what was built on its place. Where the floor itself has gone, it stays.</summary>
    internal void StepAside()
    {
        if (Cell < 0 || IsOnSurface) return;
        if (MathF.Abs(_surface.Grid.Height[Cell] - Position.Y) < WarpReach) Warp(Position);
    }

    internal void LookUp()
    {
        if (Cell >= 0 && Route is not null) Aim = Route.AimFrom(Position.ToGround());
    }

    /// <summary>The velocity that it would take if it were alone.</summary>
    internal Vector2 WishedVelocity()
    {
        const float there = 0.05f;

        // Speed limit per remaining metre; without it the agent would overshoot a goal that it has to reach exactly.
        const float braking = 5;

        if (IsStopped || Route is null) return Vector2.Zero;

        var place = Position.ToGround();
        var way = Aim - place;
        var distance = way.Length();
        var left = distance + Vector2.Distance(Aim, Route.Goal.ToGround());
        var hasArrived = distance < there || left < StoppingDistance;
        return hasArrived ? Vector2.Zero : way * (MathF.Min(Speed, left * braking) / distance);
    }

    private void Follow(IRoute route)
    {
        if (route == Route) return;

        Route = route;
        Aim = Position.ToGround();
    }
}
