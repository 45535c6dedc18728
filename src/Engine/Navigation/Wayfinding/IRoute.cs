namespace Grimhold.Engine.Wayfinding;

/// <summary>Leads agents to a goal.</summary>
internal interface IRoute
{
    Vector3 Goal { get; }

    /// <summary>Where to head for: the farthest point of the path that is in plain sight.</summary>
    Vector2 AimFrom(Vector2 place);

    /// <summary>The distance to the goal via the aim, in metres. Infinite while no path is known.</summary>
    float DistanceFrom(Vector2 place, Vector2 aim);
}
