using Grimhold.Engine.Wayfinding;

namespace Grimhold.Engine;

/// <summary>
/// Walks its object over the surface, around obstacles and other agents. The game may put the object anywhere at any
/// time: the agent goes on from there, and stands still off the surface. Switching it off clears its goal.
/// </summary>
public sealed class NavAgent : SceneComponent
{
    /// <summary>In metres per second.</summary>
    [Authored] public float Speed = 3.5f;

    /// <summary>How near to its goal it stops, in metres.</summary>
    [Authored] public float StoppingDistance;

    /// <summary>In degrees per second.</summary>
    [Authored] public float TurnSpeed = 360;

    /// <summary>Whether it turns its object to where it is heading.</summary>
    [Authored] public bool Turns = true;

    /// <summary>
    /// How much space it takes among other agents, in metres. For walls the surface's radius applies.
    /// </summary>
    [Authored] public float Radius = 0.4f;

    /// <summary>When off, it walks through other agents and they through it.</summary>
    [Authored] public bool AvoidsOthers = true;

    private Surface? _surface;
    private Agent? _agent;
    private Vector3? _place;
    private Transform? _quarry;

    /// <summary>Where the agent last knew its object to be. Any other place was chosen by the game.</summary>
    private Vector3 _shownAt;

    /// <summary>While set, it stands and keeps its goal.</summary>
    public bool IsStopped { get; set; }

    public bool IsOnSurface => Located()?.IsOnSurface ?? false;

    /// <summary>In metres per second.</summary>
    public Vector3 Velocity => IsOnSurface ? _agent!.Velocity : Vector3.Zero;

    /// <summary>Whether it has a goal and a path. The path to an unreachable goal ends as near as it can.</summary>
    public bool HasPath => float.IsFinite(RemainingDistance);

    /// <summary>Whether it has a goal and has no path yet.</summary>
    public bool IsSeeking => (_place is not null || _quarry is not null) && !HasPath;

    /// <summary>The actual destination: it may lie beside the requested one, or where the path ends.</summary>
    public Vector3 Destination => Located()?.Destination ?? Transform.Position;

    /// <summary>Along the path, in metres. Infinite while a path is being searched for, and without a goal.</summary>
    public float RemainingDistance => IsOnSurface ? _agent!.RemainingDistance : float.PositiveInfinity;

    /// <summary>
    /// Sends it to a place. One that lies more than 0.5 m off the surface is refused, and nothing changes. Each new
    /// place needs a new path, so follow whatever moves with <see cref="Chase"/>.
    /// </summary>
    public bool SetDestination(Vector3 place)
    {
        if (Located() is not { } agent || !agent.SetDestination(place)) return false;

        (_place, _quarry) = (place, null);
        return true;
    }

    /// <summary>
    /// Runs after something until it is destroyed, and waits while no path leads there. Calling it again in every frame
    /// costs nothing.
    /// </summary>
    public void Chase(Transform quarry)
    {
        if (_quarry == quarry) return;

        (_place, _quarry) = (null, quarry);
        Located()?.Chase(NavWorld.TargetFor(quarry));
    }

    public void ClearDestination()
    {
        (_place, _quarry) = (null, null);
        _agent?.ClearDestination();
    }

    /// <summary>Puts the object on the nearest point of the surface, if there is one within 5 m.</summary>
    public bool Warp(Vector3 position)
    {
        if (!NavSurface.TryNearest(position, Agent.WarpReach, out var nearest)) return false;

        Transform.Position = nearest;
        if (_agent is null) return true;

        (_agent.Position, _agent.Velocity, _shownAt) = (nearest, Vector3.Zero, Transform.Position);
        return true;
    }

    /// <summary>Carries it along, as a ferry does. That may lead off the surface.</summary>
    public void Move(Vector3 way) => Transform.Position += way;

    protected override void OnEnabled() => NavWorld.Add(this);

    protected override void OnDisabled()
    {
        ClearDestination();
        NavWorld.Remove(this);
    }

    /// <summary>Changes over to another surface or to none, with its goal and its speed.</summary>
    internal void Enter(Surface? surface)
    {
        var velocity = _agent?.Velocity ?? Vector3.Zero;
        if (_agent is not null) _surface!.Remove(_agent);

        _surface = surface;
        _shownAt = Transform.Position;
        _agent = surface?.AddAgent(_shownAt);
        if (_agent is null) return;

        _agent.Velocity = velocity;
        if (_quarry is not null) _agent.Chase(NavWorld.TargetFor(_quarry));
        else if (_place is { } place && !_agent.SetDestination(place)) _place = null;
    }

    internal void BeforeStep()
    {
        if (_quarry is not null && !_quarry.IsAlive()) ClearDestination();

        var agent = Located()!;
        agent.Speed = MathF.Max(Speed, 0);
        agent.StoppingDistance = StoppingDistance;
        agent.IsStopped = IsStopped;
        agent.Radius = Radius;
        agent.AvoidsOthers = AvoidsOthers;
    }

    internal void AfterStep(float seconds)
    {
        const float noticeable = 1e-4f;

        var agent = _agent!;
        if (Vector3.DistanceSquared(agent.Position, _shownAt) > noticeable * noticeable)
        {
            Transform.Position = agent.Position;
            _shownAt = Transform.Position;
        }

        if (Turns && !IsStopped && agent.Route is not null && agent.Cell >= 0) Face(agent.Aim, seconds);
    }

    /// <summary>It faces its aim and not its velocity, so that a crowd's jostling doesn't spin it around.</summary>
    private void Face(Vector2 aim, float seconds)
    {
        const float nearest = 0.2f;

        var way = (aim - _shownAt.ToGround()).ToWorld(0);
        if (way.LengthSquared() < nearest * nearest) return;

        var rotation = Transform.Rotation;
        var turned = rotation.TurnedTowards(Quaternion.LookAlong(way), TurnSpeed * seconds);
        if (turned != rotation) Transform.Rotation = turned;
    }

    private Agent? Located()
    {
        var position = Transform.Position;
        if (_agent is not null && position != _shownAt) _agent.Position = _shownAt = position;
        return _agent;
    }
}
