namespace Grimhold.Engine.Wayfinding;

/// <summary>Leads agents to a goal.</summary>
internal interface IRoute
{
    Vector3 Goal { get; }

    /// <summary>Where to head for: the farthest point of the way that is in plain sight.</summary>
    Vector2 AimFrom(Vector2 place);

    /// <summary>By way of the aim, in metres. Infinite while no way is known.</summary>
    float DistanceFrom(Vector2 place, Vector2 aim);
}
