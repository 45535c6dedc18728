namespace Grimhold.Engine.Wayfinding;

/// <summary>Something to run after, such as the player. All who chase it share one flow field.</summary>
public sealed class ChaseTarget : IRoute
{
    /// <summary>How far off the surface the target may be, in metres. Its chasers wait at the nearest point.</summary>
    private const float Reach = 5;

    private readonly Surface _surface;
    private readonly FlowField _field;
    private bool _isOutdated = true;

    internal ChaseTarget(Surface surface, Vector3 position)
    {
        _surface = surface;
        _field = new FlowField(surface.Grid);
        Position = position;
        Goal = position;
    }

    /// <summary>The game keeps it up to date.</summary>
    public Vector3 Position { get; set; }

    /// <summary>The point of the surface where the chase ends.</summary>
    public Vector3 Goal { get; private set; }

    Vector2 IRoute.AimFrom(Vector2 place) => _field.AimFrom(place, Goal.ToGround());

    float IRoute.DistanceFrom(Vector2 place, Vector2 aim)
    {
        // An agent that heads for the target itself measures to where it is now, since the field may be a little old.
        const float movedSinceLookUp = 1;

        var rest = Vector2.Distance(aim, Goal.ToGround());
        if (rest > movedSinceLookUp) rest = _field.DistanceFrom(_surface.Grid.CellAt(aim));
        return Vector2.Distance(place, aim) + rest;
    }

    /// <summary>The surface has changed, so the field must be computed again.</summary>
    internal void Reconsider() => _isOutdated = true;

    /// <summary>Spends a budget of cells on the field, if there is anything to compute.</summary>
    internal void Update(int budget, ReadOnlySpan<int> chasers)
    {
        if (!_surface.TryNearest(Position, Reach, out var goal)) return;

        Goal = goal;
        var cell = _surface.Grid.CellAt(goal.ToGround());
        if (!_field.IsComputing && (_isOutdated || cell != _field.Target || !_field.Reaches(chasers)))
        {
            _field.Start(cell);
            _isOutdated = false;
        }

        if (_field.IsComputing) _field.Compute(budget, chasers);
    }
}
